// The phone's ad service.
import { loadBundle } from '../../engine/bundles';
import { type Answers, type PhoneAnswers, PLAYER } from './PhoneAnswers';
import { Question } from './Question';
import { showAdvert } from './showAdvert';

type Kind = 'splash' | 'rewardVideo' | 'banner' | 'nativeExpress' | 'floatIcon';

export class PretendAds {
  private isStarted = false;
  private readonly started: Question;
  private readonly adverts = new Map<string, () => string>();

  constructor(private readonly answers: PhoneAnswers) {
    this.started = new Question(answers.init);
  }

  // Ids mean nothing here.
  setWxAppId(): void {}
  setSplashAdId(): void {}
  setFloatIconAdId(): void {}
  setNativeExpressAdId(): void {}
  setBannerAdId(): void {}
  setInterstitialAdId(): void {}
  setRewardVideoAdId(): void {}

  init(): void {
    this.isStarted = true;
  }

  getInitResult(): string {
    return this.isStarted ? this.started.next() : 'none';
  }

  showSplashAd(): string {
    return this.show('splash');
  }

  showRewardVideoAd(): string {
    return this.show('rewardVideo');
  }

  showBannerAd(): string {
    return this.show('banner');
  }

  showNativeExpressAd(): string {
    return this.show('nativeExpress');
  }

  showFloatIconAd(): string {
    return this.show('floatIcon');
  }

  /** Nobody asks how one ends. */
  showInterstitialAd(): string {
    return 'interstitial';
  }

  getAdState(tag: string, id: string): string {
    return this.adverts.get(`${tag} ${id}`)?.() ?? 'none';
  }

  private show(kind: Kind): string {
    const id = String(this.adverts.size + 1);
    this.adverts.set(`${kind} ${id}`, this.run(kind, this.answers[kind]));
    return id;
  }

  /** Returns how the advert is asked for its state. */
  private run(kind: Kind, answers: Answers): () => string {
    if (answers !== PLAYER) {
      const question = new Question(answers);
      return () => question.next();
    }
    let state = 'wait';
    const end = (ending: string) => {
      state = ending;
    };
    // The opening one is asked for while its pictures are still being drawn.
    if (kind === 'splash') loadBundle('start', () => showAdvert('SplashAdvert', end));
    else showAdvert('VideoAdvert', end);
    return () => state;
  }
}
