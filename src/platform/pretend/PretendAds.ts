// Simulated ad service of the phone.
import { loadBundle } from '../../engine/bundles';
import { type Answers, type PhoneAnswers, PLAYER } from './PhoneAnswers';
import { Question } from './Question';
import { showAdvert } from './showAdvert';

type Kind = 'splash' | 'rewardVideo' | 'banner' | 'nativeExpress' | 'floatIcon';

export class PretendAds {
  /**
   * While this is false, `getInitResult` gives 'none' without using up an answer.
   */
  private isStarted = false;
  private readonly started: Question;
  /**
   * Keyed by kind and id, such as 'banner 2'. Entries are never removed, because `show` derives
   * the next id from the size.
   */
  private readonly adverts = new Map<string, () => string>();

  constructor(private readonly answers: PhoneAnswers) {
    this.started = new Question(answers.init);
  }

  // Ad ids are ignored.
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

  /** The result is never queried. */
  showInterstitialAd(): string {
    return 'interstitial';
  }

  /**
   * Asking may advance a scripted ad to its next answer, so each query counts. The tag must be the
   * kind that was shown; an unknown pair gives 'none'.
   */
  getAdState(tag: string, id: string): string {
    return this.adverts.get(`${tag} ${id}`)?.() ?? 'none';
  }

  /**
   * Ids run across all kinds: a splash ad gets '1' and a banner after it '2'. The answers are read
   * here, so a change to them reaches the next ad but not this one.
   */
  private show(kind: Kind): string {
    const id = String(this.adverts.size + 1);
    this.adverts.set(`${kind} ${id}`, this.run(kind, this.answers[kind]));
    return id;
  }

  /** Returns a function that gives the ad's current state. */
  private run(kind: Kind, answers: Answers): () => string {
    if (answers !== PLAYER) {
      const question = new Question(answers);
      return () => question.next();
    }
    // Must exist before `showAdvert` is called, which reports 'error' at once if the prefab is
    // missing. Otherwise it stays 'wait' until the ad ends.
    let state = 'wait';
    const end = (ending: string) => {
      state = ending;
    };
    // The splash ad may be requested before its bundle is loaded.
    if (kind === 'splash') loadBundle('start', () => showAdvert('SplashAdvert', end));
    else showAdvert('VideoAdvert', end);
    return () => state;
  }
}
