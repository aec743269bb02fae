// UI events, in the order in which a panel emits them. The guide waits for most of them. Some contain the panel's name,
// such as `UI_PANEL_OPENED_CommonDialog`.

export {};

declare module '../core/events' {
  interface GameEvents {
    [starts: `START_OPEN_UI_${string}`]: [];
    /** Without a name if the sender only behaves like a panel, such as the side bar of the main scene. */
    UI_PANEL_OPENED: [name?: string];
    [opened: `UI_PANEL_OPENED_${string}`]: [];
    SHOW_BANNER_ADS: [];

    UI_PANEL_START_CLOSE: [name?: string];
    [closes: `UI_PANEL_START_CLOSE_${string}`]: [];
    HIDE_BANNER_ADS: [];
    BANNER_LOAD_FAILED: [];
    UI_PANEL_CLOSED: [name?: string];
    [closed: `UI_PANEL_CLOSED_${string}`]: [];

    /** A button that offers a reward for a video is visible. `rewardScene` identifies the offer. */
    ON_VIDEO_BTN_SHOW: [rewardScene: string];

    /** The player can't afford something, and there is no way yet to get more of it. */
    NO_ITEM_ACCESS: [];

    /** Closes every fully open panel. */
    HIDE_ALL_UI_PANEL: [];
    /** The last panel has closed, and none is queued. */
    ALL_PANELS_CLOSED: [];
  }
}
