// What the interface says on the bus, in the order in which one panel's life sends it. The guide waits for most of these.
// Names follow the panel: `UI_PANEL_OPENED_CommonDialog`.

export {};

declare module '../core/events' {
  interface GameEvents {
    [starts: `START_OPEN_UI_${string}`]: [];
    /** Without a name from what only behaves like a panel, as the main scene's side bar. */
    UI_PANEL_OPENED: [name?: string];
    [opened: `UI_PANEL_OPENED_${string}`]: [];
    SHOW_BANNER_ADS: [];

    UI_PANEL_START_CLOSE: [name?: string];
    [closes: `UI_PANEL_START_CLOSE_${string}`]: [];
    HIDE_BANNER_ADS: [];
    BANNER_LOAD_FAILED: [];
    UI_PANEL_CLOSED: [name?: string];
    [closed: `UI_PANEL_CLOSED_${string}`]: [];

    /** A button that offers something for a video is on the screen; with the name of the offer. */
    ON_VIDEO_BTN_SHOW: [rewardScene: string];

    /** Somebody could not pay, and there is no way yet to more of what he lacks. */
    NO_ITEM_ACCESS: [];

    /** Every panel that is fully open closes. */
    HIDE_ALL_UI_PANEL: [];
    /** The last one has closed, and none waits. */
    ALL_PANELS_CLOSED: [];
  }
}
