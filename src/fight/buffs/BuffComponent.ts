// Holds a fighter's buffs, one of each id.
import { Utils } from '../../core/Utils';
import { log } from '../../engine/log';
import type { BuffRow } from '../../tables/battle/BuffConfig';
import type { Character } from '../fighters/Character';
import { RoleComponent } from '../fighters/RoleComponent';
import { BuffBase } from './BuffBase';
import './buffKinds';

export class BuffComponent extends RoleComponent<Character> {
  buffComponents = new Map<string, BuffBase>();

  protected override onInitRole(): void {
    this.buffComponents = new Map();
  }

  protected override registMessage(): void {
    this.onMessage('ADD_BUFF', this.addBuff);
    this.onMessage('REMOVE_BUFF', this.removeBuff);
    this.onMessage('ON_DEAD_AFTER', this.onDeadAfter);
    this.onMessage('BUFF_COMPONENT_REMOVE', this.removeBuffComponent);
  }

  private addBuff(buffId: string, count?: number): void {
    const row = Utils.getRootModel('ConfigMgr')?.getBuffConfig(buffId);
    if (!row) {
      reportError('add buff error! no buff config:', buffId);
      return;
    }
    const buff = this.buffComponents.get(buffId) ?? this.make(buffId, row);
    buff?.addCount(count || 1);
  }

  private make(buffId: string, row: BuffRow): BuffBase | undefined {
    const buff = this.role.addRoleComponent(row.component);
    if (!(buff instanceof BuffBase)) {
      reportError('init buff component failed!', buffId);
      return undefined;
    }
    buff.init(buffId, row);
    // A buff that was used up earlier in the run removes itself in `init`.
    if (!buff.valid) return undefined;
    this.buffComponents.set(buffId, buff);
    return buff;
  }

  /**
   * Whether another one would have no effect, because a buff with the same `overFlag` is held or was used in this run.
   */
  isSpent(buffId: string): boolean {
    const flag = Utils.getRootModel('ConfigMgr')?.getBuffConfig(buffId)?.overFlag;
    const isHeld = () => [...this.buffComponents.values()].some(({ config }) => config.overFlag === flag);
    return !!flag && (!!this.role.getBuffFlag(flag) || isHeld());
  }

  private removeBuff(buffId: string, count?: number): void {
    this.buffComponents.get(buffId)?.removeCount(count);
  }

  private removeBuffComponent(buffId: string): void {
    this.buffComponents.delete(buffId);
  }

  /** Uses a copy of the keys, because the end of one buff may end others. */
  private onDeadAfter(): void {
    for (const buffId of [...this.buffComponents.keys()]) this.buffComponents.get(buffId)?.removeAll();
  }
}

function reportError(what: string, buffId: string): void {
  log.error(what, buffId);
  Utils.showTip(what + buffId);
}
