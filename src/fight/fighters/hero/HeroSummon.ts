// Temporary ally of the hero. Its health bar shows the time left.
import { CharacterState } from '../../../core/GameEnum';
import type { AttackEffectRow } from '../../../data/preparedTables';
import type { Point } from '../../../engine/node';
import type { AttackParams, SpawnRecord, Weapon } from '../../types';
import { Character } from '../Character';

/**
 * These names are optional fields of the record as well as base properties: `init` copies them
 * under the same name, and a missing one counts as 0.
 */
const MULTIPLIERS = ['normalDamageMulti', 'ultDamageMulti', 'allDamageMulti'] as const;

export interface SummonRecord extends SpawnRecord, Partial<Record<(typeof MULTIPLIERS)[number], number>> {}

export class HeroSummon extends Character {
  skinId = '';
  totalTime = 0;
  private heldWeapon: Weapon | undefined;

  override getRoleType(): string {
    return 'HERO_SUMMON';
  }

  override init(record: SummonRecord): void {
    super.init(record);
    for (const name of MULTIPLIERS) this.setBaseProperty(name, record[name] ?? 0);
    // Keeps the full time, because `decreaseLifeTime` counts `lifeTime` down and `getHpPercent`
    // needs both. With 2 seconds in all, 1 / 2 = 0.5 is left after one second.
    this.totalTime = this.lifeTime;
    this.setSkinAndWeapon(record.skinId, typeof record.weapon === 'object' ? record.weapon : undefined);
  }

  protected override initState(): void {
    this.enterWithComeOut();
  }

  /** No screen shake, because several summons attack at once. */
  override onAttackEffectTarget(row: AttackEffectRow, params: AttackParams): void {
    // Changes a copy, so that the caller's `params` keep their own `shake`.
    super.onAttackEffectTarget(row, { ...params, shake: 0 });
  }

  // Appearance; the weapon doesn't change the stats

  get weapon(): Weapon | undefined {
    return this.heldWeapon;
  }

  /**
   * Sends the message on every assignment, even if the weapon is the same or undefined.
   */
  set weapon(weapon: Weapon | undefined) {
    this.heldWeapon = weapon;
    this.emitMessage('ON_WEAPON_CHANGED');
  }

  /**
   * With a skin, the weapon is set in the callback that goes along with `CHANGE_SKIN`, so the
   * receiver decides when `ON_WEAPON_CHANGED` follows. Without one, nothing has to be waited for
   * and the weapon is set at once.
   */
  setSkinAndWeapon(skinId: string | undefined, weapon: Weapon | undefined, effect?: string): void {
    const arm = () => {
      this.weapon = weapon;
    };
    if (skinId) this.setSkin(skinId, arm);
    else arm();
    if (effect) this.showBattleEffect(effect);
  }

  private setSkin(skinId: string, done: () => void): void {
    this.skinId = skinId;
    this.emitMessage('CHANGE_SKIN', skinId, done);
  }

  pursue(distance: number, dir: Point): void {
    this.emitMessage('CHANGE_STATE', CharacterState.PURSUE, distance, dir);
  }

  protected override decreaseLifeTime(dt: number): void {
    this.lifeTime -= dt;
    // The remaining time stands in for health here, so its passing is reported as a change of
    // health. This comes before the removal, while the summon still exists.
    this.emitMessage('ON_HP_CHANGED', dt);
    if (this.lifeTime <= 0) this.removeSelf();
  }

  /** Share of the lifetime left. Summons without a lifetime stay until the room is removed. */
  override getHpPercent(): number {
    // A total of 0 would otherwise lead to a division by zero; such a summon shows a full bar.
    return this.totalTime > 0 ? this.lifeTime / this.totalTime : 1;
  }

  override removeSelf(): void {
    if (!this.isInited) return;
    super.removeSelf();
    // Comes last, after the base class has finished its own removal.
    this.node.destroy();
  }
}
