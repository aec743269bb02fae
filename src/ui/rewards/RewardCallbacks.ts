// Result of a video or a share. Exactly one of the callbacks runs, once.
export interface RewardCallbacks {
  success?: () => void;
  /** `reason` is the message for the player. */
  fail?: (reason: string) => void;
}

export const NO_VIDEO = '暂无视频';
export const VIDEO_LEFT_EARLY = '视频未播放完成';
