/*
 * Shows the floating icon ad through VivoAd, which polls its state if at least one of the three
 * callbacks is given.
 */
import type { FloatIconAdInterface, ThreeEnds } from '../common/AdInterfaces';
import { VivoAd } from './VivoAd';

export class VivoFloatIconManager extends VivoAd implements FloatIconAdInterface {
  protected readonly showMethod = 'showFloatIconAd';
  protected override readonly logName = 'VivoFloatIconManager';

  init(tag: string): this {
    return this.setTag(tag);
  }

  show(...ends: ThreeEnds): void {
    this.showAd(...ends);
  }
}
