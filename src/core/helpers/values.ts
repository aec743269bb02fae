// Null tests and the reading of numbers as the tables write them.

export function isNull(value: unknown): value is null | undefined {
  return value === null || value === undefined;
}

/** Also for a text that is no number. */
export function isNumberNull(value: unknown): boolean {
  return isNull(value) || Number.isNaN(Number(value));
}

/** A cell counts as empty when it holds nothing, an empty text, 0 or false. */
export function isStringNull(value: unknown): value is null | undefined | '' | 0 | false {
  return !value;
}

/** For optional cells: 0 and the empty text are values. */
export function getConfigValue<T>(value: T | null | undefined, fallback: T): T {
  return value ?? fallback;
}

/** The number at the beginning of a text, if there is one. What is no text comes back as it is. */
export function parseIntParams(value: string | number | null | undefined): number | undefined {
  return typeof value === 'string' ? leadingNumber(Number.parseInt(value, 10)) : (value ?? undefined);
}

export function parseFloatParams(value: string | number | null | undefined): number | undefined {
  return typeof value === 'string' ? leadingNumber(Number.parseFloat(value)) : (value ?? undefined);
}

function leadingNumber(value: number): number | undefined {
  return Number.isNaN(value) ? undefined : value;
}
