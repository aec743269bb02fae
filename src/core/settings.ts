// Settings of the operator: addresses, salts, accounts. Each is read from the build environment (`VITE_SERVER_HOST`
// etc.); without it, its feature stays off.

const env: Record<string, string | undefined> = import.meta.env ?? {};

export const settings = {
  serverHost: env.VITE_SERVER_HOST ?? '',
  /** Secret shared with the game server. Without it, signed responses are rejected. */
  signatureSalt: env.VITE_SIGNATURE_SALT ?? '',
  internetTimeUrl: env.VITE_INTERNET_TIME_URL ?? '',
  /** Shows the developer panel to everyone. `main.ts` sets it on the development server. */
  everybodyIsMaster: false,
  /** Accounts that see the developer panel in production builds. */
  gameMasters: (env.VITE_GAME_MASTERS ?? '').split(',').filter(Boolean),
  gameId: Number(env.VITE_GAME_ID ?? 0),
  /** The same for the chat app, by open id. */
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
