// Full-screen ad between two scenes. Its result is ignored.
import type { InterstitialInterface } from '../common/AdInterfaces';
import { VivoAd } from './VivoAd';

export class InterstitialManager extends VivoAd implements InterstitialInterface {
  protected readonly showMethod = 'showInterstitialAd';

  init(tag: string): this {
    return this.setTag(tag);
  }

  show(): void {
    this.showAd();
  }
}
