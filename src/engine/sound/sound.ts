// A sound is composed in code, and rendered to samples on the device.

export interface Sound {
  /** For lists of sounds: what it is, and with which others it belongs. */
  readonly name?: string;
  readonly group?: string;
  /** When too much sounds at once, the lowest rank is left out first. Without one it is always heard. */
  readonly rank?: number;
  /** How far its pitch may differ from time to time: 0.03 is 3 percent. */
  readonly stray?: number;
  /** Others that are just as long: each time another one is heard. */
  readonly takes?: readonly Sound[];
  /** Seconds. */
  readonly length: number;
  /** One list of samples a channel, from −1 to 1; `rate` is how many a second. */
  render(rate: number): Float32Array[];
}

export const takesOf = (sound: Sound): readonly Sound[] => [sound, ...(sound.takes ?? [])];
