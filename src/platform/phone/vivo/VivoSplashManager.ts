/*
 * Shows the splash ad through VivoAd; polling starts only if at least one of its three callbacks
 * is given.
 */
import type { SplashAdInterface, ThreeEnds } from '../common/AdInterfaces';
import { VivoAd } from './VivoAd';

export class VivoSplashManager extends VivoAd implements SplashAdInterface {
  protected readonly showMethod = 'showSplashAd';
  protected override readonly logName = 'VivoSplashManager';

  init(tag: string): this {
    return this.setTag(tag);
  }

  show(...ends: ThreeEnds): void {
    this.showAd(...ends);
  }
}
