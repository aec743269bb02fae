// The logic of a panel, or of a part inside one. A panel's own components hear of its life in the order of their adding.
import type { OpenParams } from '../core/ui';
import { Component } from '../engine/component';
import type { Point } from '../engine/node';

export interface CloseOptions {
  /** A point of the scene towards which the panel shrinks. */
  closePosition?: Point;
}

declare module '../engine/node' {
  interface NodeEvents {
    /** Closes the nearest panel around the node that sends it. */
    CLOSE_PANEL: CloseOptions | undefined;
  }
}

export abstract class UiComponent extends Component {
  /** At every opening, before anything is seen: fill in everything anew. */
  onInit(_params: OpenParams): void {}

  onOpened(): void {}

  /** Off the screen: give back pooled parts, and call whoever waits for an answer. */
  onClosed(): void {}

  closePanel(options?: CloseOptions): void {
    this.node.dispatch('CLOSE_PANEL', options);
  }
}
