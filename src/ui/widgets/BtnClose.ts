// Closes the panel around it.
import { UiComponent } from '../UiComponent';

export class BtnClose extends UiComponent {
  onPressed(): void {
    this.closePanel();
  }
}
