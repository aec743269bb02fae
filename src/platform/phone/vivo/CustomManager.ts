// Native ad, styled like the phone's own cards.
import type { CustomInterface, TwoEnds } from '../common/AdInterfaces';
import { VivoAd } from './VivoAd';

export class CustomManager extends VivoAd implements CustomInterface {
  protected readonly showMethod = 'showNativeExpressAd';
  /**
   * With this, "cancel" counts as still running, and polling continues until another final state.
   */
  protected override readonly canBeCancelled = false;
  protected override readonly logName = 'CustomManager';

  init(tag: string): this {
    return this.setTag(tag);
  }

  show(...[onclose, onfail]: TwoEnds): void {
    // Without either callback the ad is shown but its state is never polled.
    this.showAd(onclose, undefined, onfail);
  }
}
