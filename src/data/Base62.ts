// Base-62 encoding, least significant digit first. Account ids use it, so the digits must never change.
const SYMBOLS = 'kQ3zLd8VfXo0TbRy5MhWc1NgSu7JpAe4ZtFi9GxBq2KvCm6HwEnDrOjPaUsYlI';

let values: Map<string, number> | undefined;

export const Base62 = {
  getCharValue(symbol: string): number | undefined {
    values ??= new Map([...SYMBOLS].map((known, value) => [known, value]));
    return values.get(symbol);
  },

  getValueChar(value: number): string {
    return SYMBOLS[value]!;
  },

  parseInt(text: string): number {
    return [...text].reduceRight((sum, symbol) => sum * SYMBOLS.length + (Base62.getCharValue(symbol) ?? 0), 0);
  },

  parseBase62(value: number): string {
    const rest = Math.floor(value / SYMBOLS.length);
    return Base62.getValueChar(value % SYMBOLS.length) + (rest > 0 ? Base62.parseBase62(rest) : '');
  },
};
