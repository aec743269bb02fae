// What is said on the bus about other games that this one promotes.
export {};

declare module '../core/events' {
  interface GameEvents {
    /** The player was taken there. */
    CLICK_EXCITATION: [appId: string];
    /** A reward for trying a game was paid. */
    PLAYER_EXCITATION_CHANGE: [];
  }
}
