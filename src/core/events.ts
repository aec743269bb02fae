// Events of the global bus, with their arguments. Each folder declares the ones that it sends:
//   declare module './events' { interface GameEvents { STAGE_PASS: [index: number, type: StageType] } }
import type { Touch } from '../engine/input';

export interface GameEvents {
  /** Every touch, sent after the events of the nodes under it. */
  ON_SCREEN_TOUCH_BEGIN: [touches: Touch[]];
  ON_SCREEN_TOUCH_MOVE: [touches: Touch[]];
  ON_SCREEN_TOUCH_END: [touches: Touch[]];
  ON_SCREEN_TOUCH_CANCEL: [touches: Touch[]];

  /** Blocks all touches until `HIDE_MASK_ALL` has been sent as often. With `tapsRelease`, five taps unblock them. */
  SHOW_MASK_ALL: [tapsRelease?: boolean];
  HIDE_MASK_ALL: [];

  ON_GAME_HIDE: [];
  ON_GAME_SHOW: [];
  ON_SERVER_TIME_LOADED: [];
  /** A new day has begun, by the game's clock. */
  DAILY_RESET: [];

  // Sent by the platform

  SDK_INIT_COMPLETE: [];
  ANTI_ADDICTIONFOECE_LOGOUT: [];
  ANTI_ADDICTION_ERR: [isDue: unknown];
  ON_PRESSED_BACK: [];
  TALENT_GUIDE_END: [];
  /** The main scene has finished its opening steps. */
  MAIN_SCENE_OPEN_OVER: [];
}
