// Decides whether the player has to be asked before the game begins.
import { log } from '../../engine/log';
import { PlatformType, QV_GlobalConfig } from '../opening/QV_GlobalConfig';
import { HuaWeiManager } from './HuaWeiManager';

export const QV_PlatformMgr = {
  init(): void {
    if (QV_GlobalConfig.getPlatformType() === PlatformType.BYTEDANCE) {
      // That app has asked for itself.
      log.info('字节小游戏平台初始化');
      HuaWeiManager.getInstance().addYinSiTiShiSuccess();
    } else HuaWeiManager.getInstance().addYinSiTiShi();
  },
};
