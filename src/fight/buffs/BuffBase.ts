// Base class of buffs: stacks, duration and visual effect. Each kind of buff parses its settings in `parseParamList`
// and overrides the hooks that it needs.
import { Define } from '../../core/Define';
import { parseNames } from '../../data/cells';
import { log } from '../../engine/log';
import type { BuffRow } from '../../tables/battle/BuffConfig';
import type { BattleEffect } from '../effects/BattleEffect';
import type { Character } from '../fighters/Character';
import type { Role } from '../fighters/Role';
import { RoleComponent } from '../fighters/RoleComponent';

/** Parsed settings by table row, shared by all holders; false if invalid. */
const knownParams = new WeakMap<BuffRow, object | false>();

export abstract class BuffBase<P extends object = object> extends RoleComponent<Character> {
  buffId = '';
  config!: BuffRow;
  effect: BattleEffect | undefined;
  tagList: readonly string[] = [];
  /** What the HUD shows next to the buff's icon. */
  private hudValue: 'count' | 'duration' | 'cd' | undefined;
  private stacks = 0;
  private time = 0;

  /**
   * Parses the fields of the `params` cell. Returns undefined if a required one is missing: the buff then counts stacks
   * but has no effect.
   */
  protected abstract parseParamList(fields: readonly string[]): P | undefined;

  // Hooks; not called if the settings are invalid

  /** Called once, before the first stack is added. */
  protected onInit(): void {}
  protected onAdd(_count: number): void {}
  protected onRemove(_count: number): void {}
  /** Called when the buff ends. Undo here what `onRemove` doesn't undo. */
  protected onEnd(): void {}

  protected override registMessage(): void {
    this.onMessage('ON_ADD_TO_ROOM', () => this.effect?.onLauncherAddToRoom());
  }

  init(buffId: string, row: BuffRow): void {
    this.buffId = buffId;
    this.config = row;
    this.tagList = parseNames(row.tags);
    if (row.removeEvent) this.listen(row.removeEvent, this.removeAll);
    if (row.onAddEvent) this.role.messages.emitText(row.onAddEvent, this);
    if (this.role.group === Define.ROLE_GROUP.HERO) this.hudValue = hudValueOf(row);
    if (this.hasValidParams) this.onInit();
  }

  /** Listens to a role message whose name comes from a table. */
  protected listen(message: string, fn: (this: this, ...args: any[]) => void): void {
    this.role.messages.onText(message, fn, this);
  }

  protected get params(): P {
    return this.findParams() as P;
  }

  protected get hasValidParams(): boolean {
    return !!this.findParams();
  }

  private findParams(): P | false {
    let params = knownParams.get(this.config);
    if (params === undefined) {
      params = this.parseParamList(this.config.params.split('|')) ?? false;
      if (!params) log.error('Buff config error: param error', this.buffId);
      knownParams.set(this.config, params);
    }
    return params as P | false;
  }

  get count(): number {
    return this.stacks;
  }

  set count(count: number) {
    this.stacks = count;
    if (this.hudValue === 'count') this.emit('ON_SHOWN_BUFF_COUNT_CHANGED', this.buffId, count);
  }

  addCount(wanted: number): void {
    const count = this.getCanAddCount(wanted);
    if (count <= 0) return;
    this.count += count;
    this.showEffect();
    if (this.hasValidParams) this.onAdd(count);
  }

  /** Timed buffs have a single stack: adding more extends the duration, or restarts it with `isResetDuration`. */
  protected getCanAddCount(wanted: number): number {
    const { maxCount, duration, isResetDuration } = this.config;
    const count = maxCount ? Math.max(0, Math.min(wanted, maxCount - this.count)) : wanted;
    if (duration === undefined) return count;
    const full = this.getConfigDuration();
    const isNew = this.duration <= 0;
    if (isResetDuration) this.duration = full;
    else this.duration += count * full;
    return isNew ? 1 : 0;
  }

  removeCount(wanted = 1): void {
    const count = Math.min(wanted || 1, this.count);
    if (count > 0 && this.hasValidParams) this.onRemove(count);
    if (!this.valid) return;
    this.count -= count;
    this.checkNeedRemove();
  }

  removeAll(): void {
    this.removeCount(this.count);
  }

  protected checkNeedRemove(): void {
    if (this.count <= 0) this.removeSelf();
  }

  removeSelf(): void {
    if (!this.valid) return;
    if (this.hasValidParams) this.onEnd();
    this.effect?.removeSelf();
    if (this.config.onRemoveEvent) this.role.messages.emitText(this.config.onRemoveEvent, this);
    this.emit('ON_BUFF_REMOVED', this.buffId, this.role);
    this.emitMessage('BUFF_COMPONENT_REMOVE', this.buffId, this);
    this.destroy();
  }

  /** Seconds left. */
  get duration(): number {
    return this.time;
  }

  set duration(seconds: number) {
    this.time = Math.max(0, seconds);
    if (this.hudValue === 'duration') this.emit('ON_SHOWN_BUFF_DURATION_CHANGED', this.buffId, this.time);
  }

  private getConfigDuration(): number {
    return this.tagList.reduce(
      (sum, tag) => sum + this.role.getProperty(`${tag}BuffDuration`),
      this.config.duration ?? 0,
    );
  }

  protected override _update(dt: number): void {
    if (this.duration <= 0 || this.role.isDead()) return;
    this.duration -= dt;
    if (this.duration === 0) this.role.removeBuff(this.buffId);
  }

  protected showCd(share: number): void {
    if (this.hudValue === 'cd') this.emit('ON_SHOWN_BUFF_CD_CHANGED', this.buffId, share);
  }

  protected showEffect(): void {
    if (this.effect) this.effect.playAnimation();
    else if (this.config.effectId) {
      this.role.showBattleEffect(this.config.effectId, { initCallback: (effect) => this.onEffectInit(effect) });
    }
  }

  /** The effect loads asynchronously, so the buff may have ended by now. */
  private onEffectInit(effect: Role): void {
    this.effect?.removeSelf();
    if (!this.valid || this.count <= 0) {
      effect.removeSelf();
      return;
    }
    this.effect = effect as BattleEffect;
    effect.onceMessage('ON_REMOVE', this.onEffectRemove, this);
  }

  private onEffectRemove(): void {
    this.effect = undefined;
  }
}

function hudValueOf(row: BuffRow): 'count' | 'duration' | 'cd' | undefined {
  if (row.showCount) return 'count';
  if (row.showDuration) return 'duration';
  return row.showCd ? 'cd' : undefined;
}
