// Base class of everything that a fighter sends out to attack, such as bullets and magic units. Units have no hit
// points. Stats that they weren't given come from the launcher.
import { Utils } from '../../core/Utils';
import { Role } from '../fighters/Role';
import type { UnitRequest } from '../types';

const STATS = ['attack', 'defence', 'repel', 'crit', 'strike', 'stiff'] as const;

export abstract class Unit extends Role {
  /** Seconds; 0: no limit. */
  lifeTime = 0;
  private stats = new Map<string, number>();

  override init(request: UnitRequest): void {
    super.init(request);
    const { templateId, launcher, position, lifeTime = 0 } = request;
    this.roleId = templateId;
    this.launcher = launcher;
    this.group = launcher.group;
    this.lifeTime = lifeTime;
    this.stats = new Map(STATS.flatMap((name) => (request[name] === undefined ? [] : [[name, request[name]]])));
    this.setLogicPosition(position.x, position.y);
  }

  override getProperty(name: string, fallback = 0): number {
    const { launcher } = this;
    return this.stats.get(name) ?? (launcher?.valid ? launcher.getProperty(name, fallback) : fallback);
  }

  override canBeTarget(_effectType?: string): boolean {
    return false;
  }

  override onKillTarget(target: Role): void {
    this.launcher?.onKillTarget(target);
  }

  protected decreaseLifeTime(dt: number): void {
    if (this.lifeTime <= 0) return;
    this.lifeTime -= dt;
    if (this.lifeTime <= 0) this.removeSelf();
  }

  /** Called by events of clips. */
  playSound(key: string): void {
    Utils.getRootModel('AudioMgr')?.playEffect(key);
  }
}
