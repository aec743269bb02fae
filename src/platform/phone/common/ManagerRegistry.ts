// One manager for each platform; the first to be registered stays.
import { log } from '../../../engine/log';

export class ManagerRegistry<M extends object> {
  private readonly managers = new Map<string, M>();

  /** What it registers, as the log calls it: "广告". */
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

  /** A missing one is told to the log at each request. */
  find(platform: string): M | undefined {
    const manager = this.managers.get(platform);
    if (!manager) log.info(`未找到${this.kind}管理器: ${platform}`);
    return manager;
  }

  clear(): void {
    this.managers.clear();
  }
}
