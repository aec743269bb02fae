// Records statistics of a run: damage by source, casts and rewards.
import { BaseModule } from '../../src/core/BaseModule';
import { Utils } from '../../src/core/Utils';
import type { Role } from '../../src/fight/fighters/Role';
import { FightView } from '../players/FightView';

export class StageLog extends BaseModule {
  readonly line = {
    strength: 0,
    /** Seconds of fighting, also after each room. */
    time: 0,
    pace: [] as number[],
    stars: 0,
    /** In the run's ledger at its end. */
    coins: 0,
    /** Damage dealt, by source. */
    damage: {} as Record<string, number>,
    revivals: 0,
    /** Number of hits on the hero, and their total damage. */
    hits: 0,
    lost: 0,
    /** Damage to the hero, by attacker or ground effect. */
    hurt: {} as Record<string, number>,
    combo: 0,
    skills: 0,
    ults: 0,
  };
  private readonly view = new FightView();
  private heard: object | undefined;

  override onLoad(): void {
    const { line } = this;
    this.on('ROOM_PREPARED', this.listen);
    this.on('ON_ROOM_OVER', () => line.pace.push(Math.round(this.statistics?.totalTime ?? 0)));
    this.on('ON_HERO_REVIVE', () => line.revivals++);
    this.on('HIT_COMBO_CHANGED', (count) => {
      line.combo = Math.max(line.combo, count);
    });
    this.on('ON_STAGE_END', ({ heroFightPoint, totalTime, starList }) => {
      line.strength = heroFightPoint;
      line.time = totalTime;
      line.stars = starList.filter(Boolean).length;
      for (const { damageTag, realDamage } of this.statistics?.getDamageList() ?? [])
        line.damage[damageTag] = realDamage;
      const drops = Utils.getRootModel('ItemDropMgr')?.getDropItemList(true) ?? [];
      line.coins = drops.find(({ id }) => id === 'coin')?.quantity ?? 0;
    });
  }

  private get statistics() {
    return Utils.fieldMgr('BattleStatistics');
  }

  private listen(): void {
    const { hero } = this.view;
    if (!hero || hero === this.heard) return;
    this.heard = hero;
    hero.onMessage('ON_RECEIVE_DAMAGE', this.onHurt, this);
    hero.onMessage('ON_CAST_ACTIVE_SKILL', this.onSkill, this);
    hero.onMessage('ON_CAST_ULT_SKILL', this.onUlt, this);
  }

  private onHurt(lost: number, _params: unknown, attacker: Role): void {
    const { line } = this;
    line.hits++;
    line.lost += lost;
    line.hurt[attacker.templateId] = (line.hurt[attacker.templateId] ?? 0) + lost;
  }

  private onSkill(): void {
    this.line.skills++;
  }

  private onUlt(): void {
    this.line.ults++;
  }
}
