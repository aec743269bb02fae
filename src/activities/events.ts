// Events of the guide, goals, daily activities, shop, chests and reward videos.
import type { OpenParams } from '../core/ui';
import type { GrowAimRow } from '../tables/activities/GrowAimConfig';

declare module '../core/events' {
  interface GameEvents {
    // Guide

    GUIDE_STEP_CHANGED: [step: string];
    /** Emitted while the step is still the current one. */
    ON_GUIDE_FINISHED: [step: string];
    GUIDE_GOTO_NEXT_STEP: [];
    /** The guide's overlay no longer catches every tap; the step may still be running. */
    GUIDE_LETS_GO: [];
    GET_CAT_TIP_REWARD: [];
    PLAYER_GIVEN_FIVE_STAR: [];
    ON_PRESSED_GUIDE_MASK: [];
    /**
     * No panel is open in the village. Sent when the village has opened, the last panel has closed, or something was
     * earned or built.
     */
    PLAYER_AT_LEISURE: [];
    /** The guide's overlay that just opened allows dragging the village. */
    ENABLE_CAMERA_MOVE: [];
    // Emitted by guide steps, as named in the guide table.
    DISABLE_ADVENTER_PANEL_SCROLL: [];
    ENABLE_ADVENTER_PANEL_SCROLL: [];
    DISABLE_GROW_AIM_SCROLL: [];
    ENABLE_GROW_AIM_SCROLL: [];

    // Navigation links, named in tables

    /** Building selector, e.g. "kindWood;<:5". */
    OPEN_PANEL_UNIT: [selector: string];
    /** Building class and technology, e.g. "kindWood:auto_cut". */
    OPEN_PANEL_TECH: [link: string];
    OPEN_PANEL_ADVENTURE: [];
    ACHIEVEMENT_OPEN_PANEL: [panel: string];
    /** Screen edge, x and y, e.g. "bottom:360:170:1". */
    FOCUS_UI: [spot: string];

    /** A feature was unlocked; `tag` is its row in the unlock table. */
    UI_MODULE_UNLOCK: [tag: string];
    MANUAL_COLLECTION_BTN_UNLOCK: [];

    // Goals

    /** If the goal is complete from the start, its progress events come first. */
    NEW_GROW_AIM_ADDED: [id: string];
    GROW_AIM_PROGRESS_CHANGED: [id: string];
    GROW_AIM_COMPLETE: [id: string];
    GROW_AIM_REWARD_CLAIMED: [id: string, row: GrowAimRow];
    GROW_AIM_DOUBLE_REWARD_CLAIMED: [id: string];
    ON_CLICK_ACHIVEMENT_REWARD: [];

    // Daily activities

    OPEN_SIGN_PANEL: [options?: OpenParams];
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
    /** `draws` is 10 for ten chests at once. */
    TREASURE_BOX_OPENED: [type: 'normal' | 'super', draws: number];
    ON_VIDEO_AD_SHOW: [rewardScene: string];
    /** Emitted after the reward was granted. */
    ON_WATCH_VIDEO_SUCCESS: [rewardScene: string];
    ON_WATCH_VIDEO_FAIL: [rewardScene: string];
  }
}
