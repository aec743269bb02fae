// Holds one manager per platform. The first one registered stays.
import { log } from '../../../engine/log';
import { QV_GlobalConfig } from '../../opening/QV_GlobalConfig';

export class ManagerRegistry<M extends { init(): void }> {
  private readonly managers = new Map<string, M>();

  /** `kind` names the managers in the log, such as "广告". */
  constructor(private readonly kind: string) {}

  add(platform: string, type: new () => M): void {
    if (this.managers.has(platform)) {
      log.info(`重复添加${this.kind}管理器: ${platform}`);
      return;
    }
    const manager = new type();
    this.managers.set(platform, manager);
    log.info(`添加${this.kind}管理器: ${platform}------ ${manager}`);
  }

  find(platform: string): M | undefined {
    const manager = this.managers.get(platform);
    if (!manager) log.info(`未找到${this.kind}管理器: ${platform}`);
    return manager;
  }

  /** Starts the current platform's manager and returns the platform's name. */
  init(): string {
    log.info(`初始化${this.kind}管理器`);
    const platform = QV_GlobalConfig.getPlatformType();
    this.find(platform)?.init();
    log.info(`当前运行平台: ${platform}`);
    return platform;
  }

  clear(): void {
    this.managers.clear();
  }
}
