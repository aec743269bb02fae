// Banner ad. The phone hides it by itself.
import type { BannerInterface, TwoEnds } from '../common/AdInterfaces';
import { VivoAd } from './VivoAd';

export class BannerManager extends VivoAd implements BannerInterface {
  protected readonly showMethod = 'showBannerAd';
  /**
   * A "cancel" state doesn't end the polling; VivoAd goes on asking until the ad finishes or
   * fails.
   */
  protected override readonly canBeCancelled = false;

  Init(tag: string): this {
    return this.setTag(tag);
  }

  show(...[onclose, onfail]: TwoEnds): void {
    // The gap is the cancel callback, which a banner never calls.
    this.showAd(onclose, undefined, onfail);
  }

  hide(): void {}
}
