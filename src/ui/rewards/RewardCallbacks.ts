// How a video or a share tells its end: one of the two is called, once.
export interface RewardCallbacks {
  success?: () => void;
  /** With what the player is told. */
  fail?: (reason: string) => void;
}

export const NO_VIDEO = '暂无视频';
export const VIDEO_LEFT_EARLY = '视频未播放完成';
