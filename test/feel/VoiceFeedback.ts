// Measures whether the hero's voice answers the hits she takes, and how often the most frequent clip plays.
import { voices } from '../../src/content/sound/sounds/voice';
import type { Need } from '../../src/engine/component';
import { host } from '../../src/engine/host/host';
import { type Heard, isMusic } from '../driver/listen';
import { Measure, type Measured } from './Measure';

/** Minimum milliseconds between two cries, and maximum delay of a cry after its hit. */
const APART = 700;
const AT_ONCE = 200;
const CRIES = [voices.voice_hit_1_1!, voices.voice_hit_1_2!, voices.voice_hit_1_3!].map(({ name }) => name);

export class VoiceFeedback extends Measure {
  heard!: Need<readonly Heard[]>;
  private readonly hits: number[] = [];

  override onLoad(): void {
    this.on('ROOM_PREPARED', () => this.hero?.onMessage('ON_RECEIVE_DAMAGE', this.onHit, this));
  }

  private onHit(): void {
    const now = host().now();
    if (now - (this.hits.at(-1) ?? 0) >= APART) this.hits.push(now);
  }

  results(): Measured[] {
    const cries = this.heard.filter(({ sound }) => CRIES.includes(sound.name));
    const answered = this.hits.filter((at) => cries.some(({ from }) => from >= at && from <= at + AT_ONCE));
    const effects = this.heard.filter((one) => !isMusic(one));
    const counts = new Map<string, number>();
    // Without footsteps: they are frequent, but much quieter.
    for (const { sound } of effects.filter((one) => one.sound.group !== 'Steps')) {
      const name = sound.name!.replace(/, take \d+$/, '');
      counts.set(name, (counts.get(name) ?? 0) + 1);
    }
    const [name, count] = [...counts].reduce((a, b) => (b[1] > a[1] ? b : a));
    const most = (100 * count) / effects.length;
    // In the first stage the hero may not be hit at all.
    const share = this.hits.length > 0 ? (100 * answered.length) / this.hits.length : 100;
    return [
      { what: 'hits that the hero answers with her voice', value: share, unit: '%', limit: 90, least: true },
      { what: `most frequent sound: ${name}`, value: most, unit: '%', limit: 15 },
    ];
  }
}
