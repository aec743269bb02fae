// Events about the privacy policy and promoted games.
export {};

declare module '../core/events' {
  interface GameEvents {
    /** Loads the full font, because the policy has characters that the first screens lack. */
    POLICY_OPENED: [];
    /** The player was taken to this game. */
    CLICK_EXCITATION: [appId: string];
    /** A reward for trying a game was paid. */
    PLAYER_EXCITATION_CHANGE: [];
  }
}
