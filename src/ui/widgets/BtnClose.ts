/*
 * Passes a press on to `closePanel`, which it inherits from `UiComponent`.
 */
import { UiComponent } from '../UiComponent';

export class BtnClose extends UiComponent {
  onPressed(): void {
    this.closePanel();
  }
}
