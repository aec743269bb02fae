// A bubble over a building that says what can be done there. It stays until the building takes it away.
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
