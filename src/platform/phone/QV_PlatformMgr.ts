// Asks for consent to the privacy policy, unless the platform has already done so.
import { log } from '../../engine/log';
import { PlatformType, QV_GlobalConfig } from '../opening/QV_GlobalConfig';
import { HuaWeiManager } from './HuaWeiManager';

export const QV_PlatformMgr = {
  init(): void {
    if (QV_GlobalConfig.getPlatformType() === PlatformType.BYTEDANCE) {
      // This app asks for consent itself.
      log.info('字节小游戏平台初始化');
      HuaWeiManager.getInstance().addYinSiTiShiSuccess();
    } else HuaWeiManager.getInstance().addYinSiTiShi();
  },
};
