// The colours of the elements: light, middle, deep.
export type Tones = readonly [light: number, middle: number, deep: number];

/**
 * Users pick tones by position, so the order must stay light, middle, deep. The explosion, for
 * example, draws its core in the first and its outer burst in the last.
 */
export const WHITE: Tones = [0xffffff, 0xfff3b8, 0xffd98a];
export const GOLD: Tones = [0xfff3b8, 0xf7c64f, 0xe58f2a];
export const FIRE: Tones = [0xffe98f, 0xff9a3c, 0xdc4b3e];
export const BLOOD: Tones = [0xffd0c2, 0xee5f4c, 0xb03238];
export const POISON: Tones = [0xe0f57c, 0xb5e35a, 0x7fb43c];
export const HEAL: Tones = [0xf0ffd0, 0xa5e86a, 0x5fa648];
export const ICE: Tones = [0xeefcff, 0x9fe4f7, 0x3b9cc4];
export const WIND: Tones = [0xe6fff8, 0x8fe0d4, 0x35aca3];
export const SPARK: Tones = [0xffffff, 0x9ccbf2, 0x4f93d6];
export const NIGHT: Tones = [0xc3b2e6, 0x735ca3, 0x3c3560];
export const ROSE: Tones = [0xffe2f1, 0xf07bb4, 0xcf4f97];
/**
 * The first two tones are the default colours of a breakable barrier's chips.
 */
export const EARTH: Tones = [0xf0dcc0, 0xc98652, 0x7b4929];
