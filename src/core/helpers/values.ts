// Null checks, and parsing of numbers from table cells.

export function isNull(value: unknown): value is null | undefined {
  return value === null || value === undefined;
}

/** Also true for text that is not a number. */
export function isNumberNull(value: unknown): boolean {
  return isNull(value) || Number.isNaN(Number(value));
}

/** True for null, undefined, '', 0 and false. */
export function isStringNull(value: unknown): value is null | undefined | '' | 0 | false {
  return !value;
}

/** Replaces only null and undefined: 0 and '' are valid values. */
export function getConfigValue<T>(value: T | null | undefined, fallback: T): T {
  return value ?? fallback;
}

/** Parses the number at the start of a text; undefined if there is none. Numbers are returned unchanged. */
export function parseIntParams(value: string | number | null | undefined): number | undefined {
  return typeof value === 'string' ? leadingNumber(Number.parseInt(value, 10)) : (value ?? undefined);
}

export function parseFloatParams(value: string | number | null | undefined): number | undefined {
  return typeof value === 'string' ? leadingNumber(Number.parseFloat(value)) : (value ?? undefined);
}

function leadingNumber(value: number): number | undefined {
  return Number.isNaN(value) ? undefined : value;
}
