// Animations of magic units that are figures. Frame events call methods of the unit itself.
import { callByText } from '../../engine/callByText';
import { AnimationComponent } from '../fighters/body/AnimationComponent';

export class MagicUnitAnimComp extends AnimationComponent {
  protected override frameEventHandler(text: string): void {
    callByText(text, this.role);
  }
}
