// Waveforms, defined by the strength of their overtones. One table per octave leaves out overtones that are too high.

export type Wave = (overtone: number) => number;

export const SINE: Wave = (n) => (n === 1 ? 1 : 0);
/** Full and sharp, like a bowed string. */
export const SAW: Wave = (n) => 1 / n;
/** Hollow, like a reed pipe. */
export const HOLLOW: Wave = (n) => (n % 2 ? 1 / n : 0);
/** Between a flute and an ocarina. */
export const SOFT: Wave = (n) => (n > 6 ? 0 : 1 / n ** 2.4);

export const TABLE = 1024;
const tables = new Map<Wave, Float32Array[]>();

export function tableOf(wave: Wave, hz: number, rate: number): Float32Array {
  const octave = Math.min(6, Math.max(0, Math.floor(Math.log2((rate * 0.45) / hz))));
  const octaves = tables.get(wave) ?? [];
  tables.set(wave, octaves);
  octaves[octave] ??= drawTable(wave, 2 ** octave);
  return octaves[octave];
}

function drawTable(wave: Wave, overtones: number): Float32Array {
  const table = new Float32Array(TABLE + 1);
  let power = 0;
  for (let n = 1; n <= overtones; n++) {
    const strength = wave(n);
    if (!strength) continue;
    power += strength * strength;
    for (let i = 0; i <= TABLE; i++) table[i]! += strength * Math.sin((2 * Math.PI * n * i) / TABLE);
  }
  const gain = 1 / Math.sqrt(power);
  for (let i = 0; i <= TABLE; i++) table[i]! *= gain;
  return table;
}
