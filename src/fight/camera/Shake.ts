// Camera shake: offsets to one side and back, with decreasing amplitude.

/** Seconds of one move to the side, or back. */
const MOVE = 0.03;
const AMPLITUDE_STEP = 3;

export class Shake {
  private readonly amplitudes: number[];
  private time = 0;

  /** `strength`: amplitude; positive shakes horizontally, negative vertically. */
  constructor(private readonly strength: number) {
    const most = Math.abs(strength);
    this.amplitudes = [most, most / 2];
    for (let rest = most / 2 - AMPLITUDE_STEP; rest > 0; rest -= AMPLITUDE_STEP) this.amplitudes.push(rest);
  }

  /** The camera's current offset; undefined when the shake is over. */
  next(dt: number): { x: number; y: number } | undefined {
    this.time += dt;
    const moves = this.time / MOVE;
    const amplitude = this.amplitudes[Math.floor(moves / 2)];
    if (amplitude === undefined) return undefined;
    const off = amplitude * (1 - Math.abs((moves % 2) - 1));
    return this.strength > 0 ? { x: off, y: 0 } : { x: 0, y: off };
  }
}
