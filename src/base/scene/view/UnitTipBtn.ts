// Bubble above a building that shows an available action. The building removes it.
import { Component } from '../../../engine/component';

export class UnitTipBtn extends Component {
  private clickCallback: (() => void) | undefined;

  init({ clickCallback }: { clickCallback: () => void }): void {
    this.clickCallback = clickCallback;
  }

  onclickBtn(): void {
    this.clickCallback?.();
  }
}
