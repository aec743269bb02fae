// What belongs to whoever runs the game, not to its source: addresses, salts, accounts. Each is read from the build's
// environment (`VITE_SERVER_HOST` and so on); without it the feature behind it stays off.

const env: Record<string, string | undefined> = import.meta.env ?? {};

export const settings = {
  /** Base address of the game server. */
  serverHost: env.VITE_SERVER_HOST ?? '',
  /** Shared with the game server; signed answers count for nothing without it. */
  signatureSalt: env.VITE_SIGNATURE_SALT ?? '',
  internetTimeUrl: env.VITE_INTERNET_TIME_URL ?? '',
  /** While the game is being worked on everybody sees the developer panel: see `main.ts`. */
  everybodyIsMaster: false,
  /** Account ids that see it in the built game. */
  gameMasters: (env.VITE_GAME_MASTERS ?? '').split(',').filter(Boolean),
  gameId: Number(env.VITE_GAME_ID ?? 0),
  /** Those who see it in the chat app, by their open ids there. */
  gameMasterOpenIds: (env.VITE_GAME_MASTER_OPEN_IDS ?? '').split(',').filter(Boolean),
  supportMail: env.VITE_SUPPORT_MAIL ?? '',

  bannerUnitId: env.VITE_WX_BANNER_UNIT_ID ?? '',
  videoUnitId: env.VITE_WX_VIDEO_UNIT_ID ?? '',
  shareImageUrl: env.VITE_SHARE_IMAGE_URL ?? '',

  playerGroup: env.VITE_PLAYER_GROUP ?? '',
  playerGroupIos: env.VITE_PLAYER_GROUP_IOS ?? '',
  playerGroupJrtt: env.VITE_PLAYER_GROUP_JRTT ?? '',

  userProtocolUrl: env.VITE_USER_PROTOCOL_URL ?? '',
  privacyProtocolUrl: env.VITE_PRIVACY_PROTOCOL_URL ?? '',
  systemPriorityUrl: env.VITE_SYSTEM_PRIORITY_URL ?? '',
  sdkListUrl: env.VITE_SDK_LIST_URL ?? '',
  userInfoCollectUrl: env.VITE_USER_INFO_COLLECT_URL ?? '',
};
