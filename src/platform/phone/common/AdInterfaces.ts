/**
 * Types the ads by the arguments of their `show` method, which BaseAdMgr passes on unchanged.
 * Callbacks go by position and may be undefined, so an ad must check each before calling it. Kinds
 * that can be taken off the screen add `hide`.
 */
export type Callback = (() => void) | undefined;

/** Callbacks: watched or closed normally, closed early, not shown. */
export type ThreeEnds = [finished?: Callback, cancelled?: Callback, failed?: Callback];
export type TwoEnds = [closed?: Callback, failed?: Callback];
/** Arguments of kinds that no platform offers yet. */
export type TwoValues = [first?: unknown, second?: unknown];

export interface Advert<A extends unknown[]> {
  show(...args: A): void;
}

export interface HidingAdvert<A extends unknown[]> extends Advert<A> {
  hide(): void;
}

export type SplashAdInterface = Advert<ThreeEnds>;
export type RewardInterface = Advert<ThreeEnds>;
export type FloatIconAdInterface = Advert<ThreeEnds>;
export type CustomInterface = Advert<TwoEnds>;
export type BannerInterface = HidingAdvert<TwoEnds>;
/**
 * Takes no callbacks, so QV_GlobalAdMgr repeats it by timer, not after each close.
 */
export type InterstitialInterface = Advert<[]>;
export type BoxBannerInterface = HidingAdvert<TwoValues>;
export type BoxPortalInterface = HidingAdvert<TwoValues>;
export type RenderInterface = Advert<TwoValues>;
