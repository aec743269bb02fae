// Obfuscates numbers in saves and in memory. Changing a constant here makes every save unreadable.

const MULTIPLIER = 7;
const MODULUS = 97;
const ADDEND = 1013;
const DEFAULT_KEY = 58;

// `quickEncodeInt`, for values in memory: the last two digits are random and determine how the others are encoded.
const MIXERS = { least: 1, count: 9 };
const FACTOR_MODULUS = 5;
const FACTOR_ADDEND = 2;
const EMPTY_UP_TO = 100;

const FILLER = { length: 6, symbols: 'kzq7xw2vj9' };

const mix = (() => {
  // A random generator of its own, because encoding must not change the game's random sequence.
  let state = 1;
  return () => {
    state = (state * 48271) % 2147483647;
    return MIXERS.least + (state % MIXERS.count);
  };
})();

const isAmount = (value: unknown): value is number => typeof value === 'number' && value >= 0;

export const EncryptUtils = {
  /** For saved integers: the same value and key always give the same result. */
  encodeInt(value: number, key = DEFAULT_KEY): number {
    if (!isAmount(value)) return value;
    return (value + key) * MULTIPLIER + (key % MODULUS) + ADDEND;
  },

  decodeInt(stored: number | null | undefined, key = DEFAULT_KEY, fallback = 0): number {
    if (!isAmount(stored)) return fallback;
    const product = stored - (key % MODULUS) - ADDEND;
    const value = Math.round(product / MULTIPLIER - key);
    // Below 0: encoded with another key.
    return product <= 0 || value < 0 ? fallback : value;
  },

  /** For values in memory: the result differs each time, so compare only decoded values. */
  quickEncodeInt(value: number): number {
    if (!isAmount(value)) return value;
    const p = mix();
    const q = mix();
    const factor = ((p + q) % FACTOR_MODULUS) + FACTOR_ADDEND;
    return (value * factor + p * q - Math.min(factor, p, q)) * 100 + p * 10 + q;
  },

  quickDecodeInt(stored: number | null | undefined): number {
    if (!isAmount(stored) || stored <= EMPTY_UP_TO) return 0;
    const q = stored % 10;
    const p = Math.floor(stored / 10) % 10;
    const factor = ((p + q) % FACTOR_MODULUS) + FACTOR_ADDEND;
    const product = Math.floor(stored / 100) + Math.min(factor, p, q) - p * q;
    return product <= 0 ? 0 : Math.floor(product / factor);
  },

  /** Checksum of a value that is saved with it. Depends on the value and the key only. */
  getCheckText(value: string | number, key: number): string {
    let sum = key;
    for (const character of String(value)) sum = (sum * 31 + character.charCodeAt(0)) % 1679616;
    return sum.toString(36).padStart(4, '0');
  },

  encodeSaveData(record: unknown, _key: number, callback: (text: string) => void): void {
    callback(JSON.stringify(record));
  },

  decodeSaveData(text: string, _key: number, callback: (record: unknown) => void): void {
    callback(JSON.parse(text));
  },

  /** Inserts random characters at a position given by the key. */
  encodeStringData(text: string, key: number): string {
    const at = key % (text.length + 1);
    let filler = '';
    for (let i = 0; i < FILLER.length; i++) filler += FILLER.symbols[mix()];
    return text.slice(0, at) + filler + text.slice(at);
  },

  decodeStringData(text: string, key: number): string {
    const at = key % (text.length - FILLER.length + 1);
    return text.slice(0, at) + text.slice(at + FILLER.length);
  },
};
