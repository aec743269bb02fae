// What the ears have to bear: the loudspeaker's log, mixed afterwards.
import type { HeadlessHost } from '../../src/engine/host/headless';
import { limit } from '../../src/engine/sound/finish';
import { type Heard, isMusic, listen, mixed, mostAtOnce } from '../driver/listen';
import type { Measured } from './Measure';

export class Ears {
  private readonly heard: Heard[];

  constructor(host: HeadlessHost) {
    this.heard = listen(host);
  }

  results(): Measured[] {
    // Music is left out, so both results describe sound effects alone.
    const effects = this.heard.filter((one) => !isMusic(one));
    // Samples are limited after mixing, so the peak is that of the sum. It starts from 0; if
    // nothing sounded, it becomes -Infinity dB, which keeps the upper limit.
    const loudest = mixed(effects).reduce((most, sample) => Math.max(most, Math.abs(limit(sample))), 0);
    return [
      { what: 'sounds at once', value: mostAtOnce(effects), unit: '', limit: 10 },
      { what: 'loudest moment', value: 20 * Math.log10(loudest), unit: 'dB', limit: 0 },
    ];
  }
}
