// A sound is composed in code and rendered to samples when it is first played.

export interface Sound {
  /** Seconds. */
  readonly length: number;
  /** One list of samples a channel, from −1 to 1. */
  render(rate: number): Float32Array[];
}
