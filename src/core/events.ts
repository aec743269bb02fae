// The events of the bus, each with its arguments. Every folder adds those that it sends:
//   declare module './events' { interface GameEvents { STAGE_PASS: [index: number, type: StageType] } }
import type { Touch } from '../engine/input';

export interface GameEvents {
  /** Any touch, after the nodes under it had it. */
  ON_SCREEN_TOUCH_BEGIN: [touches: Touch[]];
  ON_SCREEN_TOUCH_MOVE: [touches: Touch[]];
  ON_SCREEN_TOUCH_END: [touches: Touch[]];
  ON_SCREEN_TOUCH_CANCEL: [touches: Touch[]];

  /** Nothing can be touched until the mask is hidden as often; with true, five taps free a player who is stuck. */
  SHOW_MASK_ALL: [tapsRelease?: boolean];
  HIDE_MASK_ALL: [];

  ON_GAME_HIDE: [];
  ON_GAME_SHOW: [];
  ON_SERVER_TIME_LOADED: [];
  /** A new day has begun, by the game's clock. */
  DAILY_RESET: [];

  // Said by the phone's side

  SDK_INIT_COMPLETE: [];
  ANTI_ADDICTIONFOECE_LOGOUT: [];
  ANTI_ADDICTION_ERR: [isDue: unknown];
  ON_PRESSED_BACK: [];
  TALENT_GUIDE_END: [];
  /** The main scene has finished its opening steps. */
  MAIN_SCENE_OPEN_OVER: [];
}
