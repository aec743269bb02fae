// Sharing through the platform's share manager.
import { eachRun } from '../../engine/run';
import { QV_GlobalConfig } from '../opening/QV_GlobalConfig';
import { ManagerRegistry } from './common/ManagerRegistry';

/**
 * Hands share requests to the manager registered for the current platform. Managers are added per
 * platform, `init` starts the current one, and `share` passes its arguments on unchanged, or does
 * nothing but log when no manager is found.
 */
export interface ShareManager {
  init(): void;
  share(first?: unknown, second?: unknown, third?: unknown): void;
}

class ShareFacade {
  readonly shareMgrs = new ManagerRegistry<ShareManager>('分享');
  platform = QV_GlobalConfig.getPlatformType();

  addShareMgr(platform: string, type: new () => ShareManager): void {
    this.shareMgrs.add(platform, type);
  }

  init(): void {
    this.platform = this.shareMgrs.init();
  }

  /**
   * Unlike `pay` in QV_PayMgr, this needs no login.
   */
  share(first?: unknown, second?: unknown, third?: unknown): void {
    this.shareMgrs.find(this.platform)?.share(first, second, third);
  }
}

export const QV_ShareMgr = new ShareFacade();

eachRun(() => QV_ShareMgr.shareMgrs.clear());
