// Payments through the platform's payment manager.
import { log } from '../../engine/log';
import { eachRun } from '../../engine/run';
import { QV_GlobalConfig } from '../opening/QV_GlobalConfig';
import { ManagerRegistry } from './common/ManagerRegistry';
import type { IPayBase } from './IPayBase';
import { QV_LoginMgr } from './tools/QV_LoginMgr';

/**
 * Forwards payments to the manager registered for the current platform, but only after a login.
 * `init` starts that manager and stores the platform that `pay` looks up.
 */
class PayFacade {
  readonly payMgrs = new ManagerRegistry<IPayBase>('支付');
  platform = QV_GlobalConfig.getPlatformType();

  addPayMgr(platform: string, type: new () => IPayBase): void {
    this.payMgrs.add(platform, type);
  }

  init(): void {
    this.platform = this.payMgrs.init();
  }

  pay(first?: unknown, second?: unknown, third?: unknown, fourth?: unknown): void {
    if (!QV_LoginMgr.isLogin) {
      log.error('当前未登录，不可使用支付能力');
      return;
    }
    // Without a manager for the platform, `find` logs that and the payment is dropped.
    this.payMgrs.find(this.platform)?.pay(first, second, third, fourth);
  }
}

export const QV_PayMgr = new PayFacade();

// Managers left from an earlier run would make the registry ignore new ones as duplicates.
eachRun(() => QV_PayMgr.payMgrs.clear());
