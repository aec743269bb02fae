// For magic units that are drawn as figures: what their motions ask for they do themselves.
import { callByText } from '../../engine/callByText';
import { AnimationComponent } from '../fighters/body/AnimationComponent';

export class MagicUnitAnimComp extends AnimationComponent {
  protected override frameEventHandler(text: string): void {
    callByText(text, this.role);
  }
}
