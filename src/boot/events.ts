// What is said on the bus from the login scene on: bundles, the way into a scene, sounds, languages.
import type { StageType } from '../core/GameEnum';

declare module '../core/events' {
  interface GameEvents {
    /** A frame after the bundle itself is ready; `BUNDLE_LOADED_ui` follows. */
    BUNDLE_LOADED: [bundle: string];
    [loaded: `BUNDLE_LOADED_${string}`]: [];
    NESSASERY_BUNDLES_LOADED: [];
    ALL_BUNDLES_LOADED: [];
    /** For the reports: nothing is left to load. */
    LOGIN_GAME_LOADED: [];

    /** Replaces the words under the loading bar. */
    SET_LOGIN_TIP: [text: string];
    START_GAME: [];
    LOGIN_OVER: [scene: string];
    /** In the main scene, when the player comes from the login. */
    ON_ENTER_GAME: [];
    BEFORE_GOTO_BATTLE: [stageIndex: number, type: StageType];
    START_BATTLE: [stageIndex: number, type: StageType, firstRoom?: number, params?: Record<string, unknown>];
    /** Goes on with a run that was left, from its saved record. */
    START_BATTLE_WITH_TEMP_DATA: [record: string];

    READY_TO_TRANSFORM_SCENE: [scene: string];
    /** The loading screen has gone. */
    [opened: `SCENE_OPENED_${string}`]: [];
    /** The loading screen before these scenes waits for them. The first may come twice. */
    MAIN_SCENE_READY: [];
    BATTLE_ROOM_INITED: [];

    LANGUAGE_CHANGED: [language: string];
    VIDEO_AD_START: [rewardScene?: string];
    VIDEO_AD_CLOSE: [rewardScene?: string, result?: unknown];
    ON_AUDIO_INTERUPTION_END: [];
  }
}
