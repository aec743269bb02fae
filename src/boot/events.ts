// Global events of start-up: bundles, scene changes, sounds, languages.
import type { StageType } from '../core/GameEnum';

declare module '../core/events' {
  interface GameEvents {
    /** Sent one frame after the bundle is ready, followed by `BUNDLE_LOADED_<bundle>`. */
    BUNDLE_LOADED: [bundle: string];
    [loaded: `BUNDLE_LOADED_${string}`]: [];
    NESSASERY_BUNDLES_LOADED: [];
    ALL_BUNDLES_LOADED: [];
    /** For analytics: everything is loaded. */
    LOGIN_GAME_LOADED: [];

    SET_LOGIN_TIP: [text: string];
    START_GAME: [];
    LOGIN_OVER: [scene: string];
    /** The player has entered the main scene from the login. */
    ON_ENTER_GAME: [];
    BEFORE_GOTO_BATTLE: [stageIndex: number, type: StageType];
    START_BATTLE: [stageIndex: number, type: StageType, firstRoom?: number, params?: Record<string, unknown>];
    /** Resumes an interrupted run from its saved record. */
    START_BATTLE_WITH_TEMP_DATA: [record: string];

    READY_TO_TRANSFORM_SCENE: [scene: string];
    /** The loading screen has gone. */
    [opened: `SCENE_OPENED_${string}`]: [];
    /** The loading screen waits for these two. `MAIN_SCENE_READY` may be sent twice. */
    MAIN_SCENE_READY: [];
    BATTLE_ROOM_INITED: [];

    LANGUAGE_CHANGED: [language: string];
    VIDEO_AD_START: [rewardScene?: string];
    VIDEO_AD_CLOSE: [rewardScene?: string, result?: unknown];
    ON_AUDIO_INTERUPTION_END: [];
  }
}
