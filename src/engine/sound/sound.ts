// Sounds are composed in code and rendered to samples on the device.

export interface Sound {
  /** Title and group, for lists of sounds. */
  readonly name?: string;
  readonly group?: string;
  /** Priority: when too many sounds play, the lowest is left out first. Without a rank, a sound is always played. */
  readonly rank?: number;
  /** Variation of the pitch from play to play: 0.03 is ±3 percent. */
  readonly stray?: number;
  /** Variants of the same length, played in turn. */
  readonly takes?: readonly Sound[];
  /** Seconds. */
  readonly length: number;
  /** Returns the samples of each channel, −1 to 1; `rate` is the sample rate. */
  render(rate: number): Float32Array[];
}

export const takesOf = (sound: Sound): readonly Sound[] => [sound, ...(sound.takes ?? [])];
