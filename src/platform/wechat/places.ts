// Names of video offers and panel buttons in the analytics reports.
import { Define } from '../../core/Define';
import { BattleResult } from '../../core/GameEnum';

/**
 * Translates the game's keys into the positions, numbers and texts of the analytics reports. The
 * reports look up a video offer by its scene, a button by its key and a fight by its result. An
 * offer or button without an entry isn't reported, so adding a row here is what switches its
 * report on.
 */
const SCENE = Define.EXTRA_REWARD_SCENE;

/** Not reported: faster research and a new choice of skills. */
export const AD_POSITION_INFO: Readonly<Record<string, readonly [position: string, type: string]>> = {
  [SCENE.SHOP_VIDEO_TIMES]: ['shop_add_count', '加视频次数'],
  [SCENE.SHOP_GEM_BIG]: ['shop_gem_big', '大钻石'],
  [SCENE.SHOP_GEM_MID]: ['shop_gem_mid', '中钻石'],
  [SCENE.SHOP_GEM_SMALL]: ['shop_gem_small', '小钻石'],
  [SCENE.SHOP_REFRESH]: ['shop_refresh', '商店刷新'],
  [SCENE.BATTLE_REVIVE]: ['battle_revival', '战斗复活'],
  [SCENE.COMPLETE_MINE]: ['complete_mine', '挖矿加速'],
  [SCENE.WORKSHOP_ACCELERATION]: ['complete_make', '制造加速'],
  [SCENE.COMPLETE_SWEEP]: ['complete_sweep', '扫荡加速'],
  [SCENE.DAILY_SIGN_DOUBLE]: ['double_daily_sign', '签到翻倍'],
  [SCENE.GROW_AIM_DOUBLE_REWARD]: ['double_grow_aim', '成长目标翻倍'],
  [SCENE.DOUBLE_OFFLINE_REWARD]: ['double_offline', '离线奖励翻倍'],
  [SCENE.REFRESH_TCO]: ['battle_passive', '被动三选一'],
  [SCENE.EXTRA_STAGE_REWARD]: ['stage_reward', '通关额外奖励'],
  [SCENE.UNLOCK_FOMULA]: ['unlock_fomula', '解锁配方'],
  [SCENE.FREE_ENERGY]: ['free_energy', '兑换体力'],
  [SCENE.NORMAL_BOX]: ['normal_box', '普通宝箱'],
  [SCENE.RARE_BOX]: ['rare_box', '稀有宝箱'],
  [SCENE.EXCHANGE_COIN]: ['exchange_coin', '免费金币'],
  [SCENE.BATTLE_SETTLE_EXTRA]: ['battle_settle_extra', '战斗结算额外奖励'],
  [SCENE.EXPERIENCE_EQUIPMENT]: ['experience_equipment', '试用超级武器'],
  [SCENE.SWEEP_REWARD_X3]: ['sweep_reward_x3', '扫荡三倍奖励'],
};

/**
 * Buttons are numbered from 1 within their page, so only both numbers together identify one:
 * 'SignClaim' is 2, 1 and 'BattleRevive' is 3, 1. Keep each pair unique when adding a button.
 */
export const FUNCTION_BTN_INFO: Readonly<Record<string, readonly [page: number, button: number, name: string]>> = {
  ShopAddVideoTimes: [1, 1, '商店加视频次数'],
  GemVideoBig: [1, 2, '商店大钻石看视频'],
  GemVideoMid: [1, 3, '商店中钻石看视频'],
  GemVideoSmall: [1, 4, '商店小钻石看视频'],
  GemFree: [1, 5, '商店免费钻石'],
  ShopRefresh: [1, 6, '商店立即刷新'],
  SignClaim: [2, 1, '签到领取'],
  SignClaimAgain: [2, 2, '签到再次领取'],
  BattleRevive: [3, 1, '战斗复活'],
  MiningSpeedUp: [4, 1, '挖矿加速'],
  MakeSpeedUp: [5, 1, '制造加速'],
  OfflineRewardDouble: [6, 1, '离线双倍'],
  StageSweepComplete: [7, 1, '扫荡加速'],
};

/**
 * Keyed by the enum, unlike the tables above, so a new battle result without a text here fails the
 * type check.
 */
export const BATTLE_RESULT_TEXT: Readonly<Record<BattleResult, string>> = {
  [BattleResult.FAIL]: '失败',
  [BattleResult.SUCCESS]: '成功',
  [BattleResult.SURRENDER]: '未完成',
  [BattleResult.TIME_OUT]: '超时',
};
