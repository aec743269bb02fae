// What is said on the bus about the policy, and about other games that this one promotes.
export {};

declare module '../core/events' {
  interface GameEvents {
    /** Its text has letters that the first screens do without. */
    POLICY_OPENED: [];
    /** The player was taken there. */
    CLICK_EXCITATION: [appId: string];
    /** A reward for trying a game was paid. */
    PLAYER_EXCITATION_CHANGE: [];
  }
}
