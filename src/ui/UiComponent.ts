// Base class for the logic of a panel or of a part inside one. A panel notifies its own components in the order in
// which they were added.
import type { OpenParams } from '../core/ui';
import { Component } from '../engine/component';
import type { Point } from '../engine/node';

export interface CloseOptions {
  /** World position towards which the panel shrinks. */
  closePosition?: Point;
}

declare module '../engine/node' {
  interface NodeEvents {
    /** Closes the nearest panel that contains the sending node. */
    CLOSE_PANEL: CloseOptions | undefined;
  }
}

export abstract class UiComponent extends Component {
  /** Runs at every opening, before the panel is visible. Set everything anew here. */
  onInit(_params: OpenParams): void {}

  onOpened(): void {}

  /** Runs after the panel has disappeared. Return pooled nodes and call pending callbacks here. */
  onClosed(): void {}

  closePanel(options?: CloseOptions): void {
    this.node.dispatch('CLOSE_PANEL', options);
  }
}
