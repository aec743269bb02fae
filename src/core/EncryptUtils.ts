// Keeps numbers from lying about in plain sight, in saved games and in memory. The constants below are part of the
// saved format: changing one makes every saved game unreadable.

const MULTIPLIER = 7;
const MODULUS = 97;
const ADDEND = 1013;
const DEFAULT_KEY = 58;

// The quick form stands in memory only: two random digits, kept at the end of the number, decide how it is encoded.
const MIXERS = { least: 1, count: 9 };
const FACTOR_MODULUS = 5;
const FACTOR_ADDEND = 2;
const EMPTY_UP_TO = 100;

const FILLER = { length: 6, symbols: 'kzq7xw2vj9' };

const mix = (() => {
  // Dice of its own, so that holding a number never moves the game's.
  let state = 1;
  return () => {
    state = (state * 48271) % 2147483647;
    return MIXERS.least + (state % MIXERS.count);
  };
})();

const isAmount = (value: unknown): value is number => typeof value === 'number' && value >= 0;

export const EncryptUtils = {
  /** A saved integer: always the same number under the same key. */
  encodeInt(value: number, key = DEFAULT_KEY): number {
    if (!isAmount(value)) return value;
    return (value + key) * MULTIPLIER + (key % MODULUS) + ADDEND;
  },

  decodeInt(stored: number | null | undefined, key = DEFAULT_KEY, fallback = 0): number {
    if (!isAmount(stored)) return fallback;
    const product = stored - (key % MODULUS) - ADDEND;
    const value = Math.round(product / MULTIPLIER - key);
    // Below 0: not written under this key.
    return product <= 0 || value < 0 ? fallback : value;
  },

  /** A counter or a constant in memory: the same value looks different each time, so compare only decoded ones. */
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

  /** Travels with a value that is saved with a check; the same for the same value and key. */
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

  /** Puts a run of filler into a text, at a place that follows from the key. */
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
