// Stats of a fighter: properties with their buff modifiers, flags and tags left by buffs, and timed protection such as
// invincibility.
import { Body } from './Body';
import { Properties } from './Properties';

/**
 * Base and buff changes both pass through `changeProperty`, which reads the value before and after
 * and gives both to `onPropertyChanged`, where two properties turn into messages. Protection has
 * two independent sources: `isInvincible` and `isSuperArmorEffect` accept either a positive
 * property or time left on a timer. `_update` counts the timers down and emits a message in the
 * frame in which one runs out.
 */
export abstract class StatsRole extends Body {
  invincibleTime = 0;
  superArmorTime = 0;
  cantBeTargetTime = 0;

  buffFlag: Record<string, number> = {};
  protected readonly properties = new Properties();
  /** Attack tag to extra tags, each with the number of buffs that add it. */
  private buffDamageTagList: Record<string, Record<string, number>> = {};
  private attackEffectChangeList = new Map<string, string>();

  protected resetStats(): void {
    this.properties.clear();
    this.attackEffectChangeList.clear();
    this.buffDamageTagList = {};
    this.invincibleTime = 0;
    this.superArmorTime = 0;
    this.cantBeTargetTime = 0;
  }

  override getProperty(name: string, fallback = 0): number {
    return this.properties.get(name, fallback);
  }

  override modify(name: string, value: number): number {
    // Unlike a buffed property, the result isn't rounded, and the base value of `name` plays no
    // part.
    return this.properties.modify(name, value);
  }

  /** Value without buffs. */
  getBaseProperty(name: string): number {
    return this.properties.getBase(name);
  }

  setBaseProperty(name: string, value: number): void {
    this.changeProperty(name, () => this.properties.setBase(name, value));
  }

  addBaseProperty(name: string, value: number): void {
    // Starts from the base, not from `getProperty`; otherwise the current buffs would become part
    // of the base and then apply again.
    this.setBaseProperty(name, this.properties.getBase(name) + value);
  }

  reduceBaseProperty(name: string, value: number): void {
    this.addBaseProperty(name, -value);
  }

  addBuffProperty(name: string, percent = 0, offset = 0, times = 1): void {
    // Percents add up instead of multiplying: two buffs of 20 percent and a total offset of 5 turn
    // a base of 100 into 100 * 1.4 + 5 = 145.
    const now = this.properties.getModifier(name) ?? { percent: 0, offset: 0 };
    this.setBuffProperty(name, { percent: now.percent + percent * times, offset: now.offset + offset * times });
  }

  reduceBuffProperty(name: string, percent = 0, offset = 0, times = 1): void {
    // Pass the same numbers as when adding; the negative `times` takes them off again. Without a
    // modifier there is nothing to take back, and going on would create a negative one.
    if (this.properties.getModifier(name)) this.addBuffProperty(name, percent, offset, -times);
  }

  setBuffProperty(name: string, modifier: { percent: number; offset: number }): void {
    this.changeProperty(name, () => this.properties.setModifier(name, modifier));
  }

  private changeProperty(name: string, change: () => void): void {
    const old = this.getProperty(name);
    change();
    // Runs even if both values are equal, for example when rounding swallows a small buff.
    this.onPropertyChanged(name, old, this.getProperty(name));
  }

  protected onPropertyChanged(name: string, old: number, now: number): void {
    if (name === 'superArmor') this.emitMessage('ON_SUPER_ARMOR_CHANGED', old, now);
    else if (name === 'inFire') this.emitMessage('ON_FIRE_STATE_CHANGED', old, now);
  }

  addBuff(buffId: string, count?: number): void {
    this.emitMessage('ADD_BUFF', buffId, count);
  }

  removeBuff(buffId: string, count?: number): void {
    this.emitMessage('REMOVE_BUFF', buffId, count);
  }

  addBuffFlag(name: string, count = 1): void {
    this.buffFlag[name] = (this.buffFlag[name] ?? 0) + count;
  }

  /** A count of 0 changes nothing. */
  setBuffFlag(name: string, count: number): void {
    if (count) this.buffFlag[name] = count;
  }

  getBuffFlag(name: string): number | undefined {
    return this.buffFlag[name];
  }

  /** Attacks with `tag` also count as `extraTag`. */
  addBuffDamageTag(tag: string, extraTag: string, count = 1): void {
    this.buffDamageTagList[tag] ??= {};
    const extra = this.buffDamageTagList[tag];
    extra[extraTag] = (extra[extraTag] ?? 0) + count;
  }

  reduceBuffDamageTag(tag: string, extraTag: string, count = 1): void {
    const extra = this.buffDamageTagList[tag];
    // Ignores tags that aren't there, so a surplus removal leaves no negative count behind.
    if (!extra?.[extraTag]) return;
    extra[extraTag] -= count;
    // Deleting the key leaves only active tags in the record. The record itself stays, so
    // `getBuffDamageTag` may return an empty one.
    if (extra[extraTag] <= 0) delete extra[extraTag];
  }

  getBuffDamageTag(tag: string): Readonly<Record<string, number>> | undefined {
    return this.buffDamageTagList[tag];
  }

  addChangedAttackEffect(id: string, replacement: string): void {
    // Holds one replacement per id: a second one overwrites the first, and removal doesn't bring
    // the first back.
    this.attackEffectChangeList.set(id, replacement);
  }

  getChangedAttackEffect(id: string): string | undefined {
    return this.attackEffectChangeList.get(id);
  }

  removeChangedAttackEffect(id: string): void {
    this.attackEffectChangeList.delete(id);
  }

  override onAttackEffect(effectId: string): void {
    // Looks up once only: with a to b and b to c, attack a becomes b.
    super.onAttackEffect(this.getChangedAttackEffect(effectId) || effectId);
  }

  /** Replaces the time left instead of adding to it. */
  addInvincibleTime(seconds: number): void {
    this.invincibleTime = seconds;
  }

  addSuperArmorTime(seconds: number): void {
    this.superArmorTime = seconds;
    // `MaterialComponent` updates the glow on this message, so it is needed at the start as well
    // as at the end.
    this.emitMessage('SUPER_ARMOR_TIME_CHANGED');
  }

  /** Same as `addSuperArmorTime`; some animations use this name. */
  setSuperArmorTime(seconds: number): void {
    this.addSuperArmorTime(seconds);
  }

  addCantBeTargetTime(seconds: number): void {
    // Adds up, unlike the other two timers: 2 seconds left plus 1 gives 3.
    this.cantBeTargetTime += seconds;
  }

  isInvincible(): boolean {
    return this.getProperty('invincible') > 0 || this.invincibleTime > 0;
  }

  isSuperArmorEffect(): boolean {
    return this.getProperty('superArmor') > 0 || this.superArmorTime > 0;
  }

  /**
   * Runs during hit stop too, so protection keeps expiring then; only a battle pause halts it.
   */
  protected override _update(dt: number): void {
    if (this.invincibleTime > 0) {
      // Stopping at exactly 0 makes the check below work: 0.01 left minus a frame of 0.016 gives
      // 0, and the message is sent once.
      this.invincibleTime = Math.max(0, this.invincibleTime - dt);
      if (this.invincibleTime === 0) this.emitMessage('ON_INVINCIBLE_OVER');
    }
    if (this.superArmorTime > 0) {
      this.superArmorTime = Math.max(0, this.superArmorTime - dt);
      if (this.superArmorTime === 0) this.emitMessage('SUPER_ARMOR_TIME_CHANGED');
    }
    if (this.cantBeTargetTime > 0) {
      this.cantBeTargetTime = Math.max(0, this.cantBeTargetTime - dt);
      if (this.cantBeTargetTime === 0) this.emitMessage('ON_CAN_NOT_BE_TARGET_OVER');
    }
  }
}
