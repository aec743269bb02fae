// What is said on the bus by the guide, goals, daily things, shop, chests and reward videos.
import type { GrowAimRow } from '../tables/activities/GrowAimConfig';

declare module '../core/events' {
  interface GameEvents {
    // Guide

    GUIDE_STEP_CHANGED: [step: string];
    /** Said while the step still counts as the current one. */
    ON_GUIDE_FINISHED: [step: string];
    GUIDE_GOTO_NEXT_STEP: [];
    /** Its overlay no longer takes every tap, though the step may go on. */
    GUIDE_LETS_GO: [];
    GET_CAT_TIP_REWARD: [];
    PLAYER_GIVEN_FIVE_STAR: [];
    ON_PRESSED_GUIDE_MASK: [];
    /** He has just earned something in the village, and no panel is open. */
    PLAYER_AT_LEISURE: [];
    /** The overlay that just opened leaves the village free to be dragged. */
    ENABLE_CAMERA_MOVE: [];
    // Said by steps of the guide, whose table names them.
    DISABLE_ADVENTER_PANEL_SCROLL: [];
    ENABLE_ADVENTER_PANEL_SCROLL: [];
    DISABLE_GROW_AIM_SCROLL: [];
    ENABLE_GROW_AIM_SCROLL: [];

    // Links that lead somewhere, named by tables

    /** "kindWood;<:5" */
    OPEN_PANEL_UNIT: [selector: string];
    /** "kindWood:auto_cut" */
    OPEN_PANEL_TECH: [link: string];
    OPEN_PANEL_ADVENTURE: [];
    ACHIEVEMENT_OPEN_PANEL: [panel: string];
    /** "bottom:360:170:1" */
    FOCUS_UI: [spot: string];

    /** A part of the game has opened; with its row in the table of unlocks. */
    UI_MODULE_UNLOCK: [tag: string];
    MANUAL_COLLECTION_BTN_UNLOCK: [];

    // Goals

    /** When a goal is complete from the start, its progress is told before. */
    NEW_GROW_AIM_ADDED: [id: string];
    GROW_AIM_PROGRESS_CHANGED: [id: string];
    GROW_AIM_COMPLETE: [id: string];
    GROW_AIM_REWARD_CLAIMED: [id: string, row: GrowAimRow];
    GROW_AIM_DOUBLE_REWARD_CLAIMED: [id: string];
    ON_CLICK_ACHIVEMENT_REWARD: [];

    // Every day

    OPEN_SIGN_PANEL: [options?: { closeCallback?: () => void }];
    CHECK_ACTIVITY_AUTO_OPEN_OVER: [];
    DAILY_SIGNIN_INDEX_CHANGED: [];
    DAILY_SIGNIN_STATE_CHANGED: [];
    DAILYSIGN_REWARDED_CHANGED: [];
    UPDATE_DAILY_DOUBLE_REWARD_BTN: [];
    ACTIVITIES_DAILY_RESET: [];
    DAILY_TASK_RESET: [];
    DAILY_TASK_PROGRESS_ADDED: [id: string, amount: number];
    DAILYTASK_ITEM_REWARDED_CHANGED: [];
    BLESS_SUCCESS: [];

    // Shop, chests and videos

    ADD_SHOP_VIDEO_TIMES: [];
    DAILY_VIDEO_TIMES_CHANGED: [];
    /** Ten chests opened at once are ten draws. */
    TREASURE_BOX_OPENED: [type: 'normal' | 'super', draws: number];
    ON_VIDEO_AD_SHOW: [rewardScene: string];
    /** After the reward. */
    ON_WATCH_VIDEO_SUCCESS: [rewardScene: string];
    ON_WATCH_VIDEO_FAIL: [rewardScene: string];
  }
}
