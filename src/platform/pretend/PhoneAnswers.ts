// What the pretend phone says. Each entry is one answer, or the answers to one question asked again and again, the last
// of which stays.
export type Answers = string | readonly string[];

export interface PhoneAnswers {
  /** Whether the ad service has started. */
  init: Answers;
  /** How an advert ends; "player": it stands on the screen, and the player ends it. */
  splash: Answers;
  rewardVideo: Answers;
  banner: Answers;
  nativeExpress: Answers;
  floatIcon: Answers;
  /** Who has logged in. */
  uid: Answers;
  missOrder: Answers;
  pay: Answers;
}

export const PLAYER = 'player';

/** Small adverts beside the game would only be in the way here. */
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
