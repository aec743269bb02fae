// Low-pass, high-pass or band-pass filter. The cutoff frequency may change while it runs.

export type Pass = 'low' | 'high' | 'band';

export class Filter {
  private band = 0;
  private low = 0;

  constructor(
    private readonly pass: Pass,
    private readonly rate: number,
    /** Resonance (Q): 0.5 is gentle, 10 rings. */
    private readonly sharp = 0.7,
  ) {}

  run(samples: Float32Array, hz: number): void {
    const g = Math.tan(Math.PI * Math.min(hz / this.rate, 0.47));
    const k = 1 / this.sharp;
    const a1 = 1 / (1 + g * (g + k));
    const a2 = g * a1;
    const a3 = g * a2;
    // Shares of the input, the band-pass signal and the low-pass signal in the output.
    let direct = 0;
    let fromBand = 0;
    let fromLow = 0;
    if (this.pass === 'low') fromLow = 1;
    else if (this.pass === 'band') fromBand = k;
    else {
      direct = 1;
      fromBand = -k;
      fromLow = -1;
    }
    let { band, low } = this;
    for (let i = 0; i < samples.length; i++) {
      const x = samples[i]!;
      const high = x - low;
      const v1 = a1 * band + a2 * high;
      const v2 = low + a2 * band + a3 * high;
      band = 2 * v1 - band;
      low = 2 * v2 - low;
      samples[i] = direct * x + fromBand * v1 + fromLow * v2;
    }
    this.band = band;
    this.low = low;
  }
}
