// Measures the sound of a fight from a recording: simultaneous sounds, peaks, repeated music, and whether bosses get
// their own music.
import { fight } from '../../src/content/bgm/fight';
import type { Need } from '../../src/engine/component';
import { host } from '../../src/engine/host/host';
import { limit } from '../../src/engine/sound/finish';
import { type Heard, isMusic, mixed, mostAtOnce } from '../driver/listen';
import { Measure, type Measured } from './Measure';

/** Milliseconds after which a part may repeat. */
const MEMORY = 90_000;
const bossMusic = new Set([...fight.moods.boss!].flatMap((letter) => fight.parts[letter]!.sounds));

export class FightSound extends Measure {
  heard!: Need<readonly Heard[]>;
  /** Milliseconds from a boss's first health bar until the last boss or the hero is dead. */
  private readonly bossFights: { from: number; to: number }[] = [];

  override onLoad(): void {
    this.on('ADD_BOSS_HP_BAR', () => {
      if (this.bossFights.at(-1)?.to !== Number.POSITIVE_INFINITY)
        this.bossFights.push({ from: host().now(), to: Number.POSITIVE_INFINITY });
    });
    this.on('ENEMY_HP_OVER', () => {
      const isThere = this.rooms?.node
        .get('EnemyMgr')
        ?.enemyList.some((enemy) => enemy.type === 'boss' && !enemy.isDead());
      if (!isThere) this.endBossFight();
    });
    // A defeat is silent.
    this.on('ON_BATTLE_OVER', this.endBossFight);
  }

  private endBossFight(): void {
    const last = this.bossFights.at(-1);
    if (last) last.to = Math.min(last.to, host().now());
  }

  results(): Measured[] {
    const effects = this.heard.filter((one) => !isMusic(one));
    const loudest = mixed(effects).reduce((most, sample) => Math.max(most, Math.abs(limit(sample))), 0);
    return [
      { what: 'simultaneous sound effects', value: mostAtOnce(effects), unit: '', limit: 10 },
      { what: 'loudest moment', value: 20 * Math.log10(loudest), unit: 'dB', limit: 0 },
      { what: 'parts of the music repeated within 90 s', value: this.countRepeats(), unit: '', limit: 0 },
      {
        what: 'time of boss fights with boss music',
        value: this.shareWithBossMusic(),
        unit: '%',
        limit: 90,
        least: true,
      },
    ];
  }

  /** Ignores the music of bosses, which has few parts. */
  private countRepeats(): number {
    const last = new Map<unknown, number>();
    let repeats = 0;
    for (const { from, sound } of this.heard.filter((one) => isMusic(one) && !bossMusic.has(one.sound))) {
      if (from - (last.get(sound) ?? 0) < MEMORY) repeats++;
      last.set(sound, from);
    }
    return repeats;
  }

  private shareWithBossMusic(): number {
    const played = this.heard.filter(({ sound }) => bossMusic.has(sound));
    let time = 0;
    let heard = 0;
    for (const { from, to } of this.bossFights) {
      for (let at = from; at < to && at < host().now(); at += 100) {
        time++;
        if (played.some((one) => one.from <= at && one.to > at)) heard++;
      }
    }
    return time > 0 ? (100 * heard) / time : 100;
  }
}
