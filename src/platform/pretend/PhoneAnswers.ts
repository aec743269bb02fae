// Answers of the simulated phone. A list answers repeated queries one by one; its last entry repeats.
export type Answers = string | readonly string[];

export interface PhoneAnswers {
  /** Whether the ad service has started. */
  init: Answers;
  /** How an ad ends. "player": the ad appears and the player closes it. */
  splash: Answers;
  rewardVideo: Answers;
  banner: Answers;
  nativeExpress: Answers;
  floatIcon: Answers;
  uid: Answers;
  missOrder: Answers;
  pay: Answers;
}

export const PLAYER = 'player';

/** Banner, native and icon ads are off by default, so that they don't cover the game. */
export const USUAL_ANSWERS: PhoneAnswers = {
  init: ['wait', 'true'],
  splash: PLAYER,
  rewardVideo: PLAYER,
  banner: 'error',
  nativeExpress: 'error',
  floatIcon: 'error',
  uid: ['wait', 'wait', 'moss-player'],
  missOrder: 'none',
  pay: 'cancel',
};
