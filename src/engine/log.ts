// Log for developers. Keeps the latest lines in memory for tests and the gallery.

export type LogLevel = 'debug' | 'info' | 'warn' | 'error';

export interface LogLine {
  level: LogLevel;
  text: string;
  /** An exception, which makes the running test fail. */
  thrown?: true;
}

const KEPT_LINES = 2000;

export const log = {
  lines: [] as LogLine[],
  /** Additional output, such as the console. */
  sink: undefined as ((line: LogLine, parts: readonly unknown[]) => void) | undefined,

  debug: (...parts: unknown[]) => write('debug', parts),
  info: (...parts: unknown[]) => write('info', parts),
  warn: (...parts: unknown[]) => write('warn', parts),
  error: (...parts: unknown[]) => write('error', parts),
  caught: (what: string, error: unknown) => {
    write('error', [what, error]).thrown = true;
  },

  clear(): void {
    log.lines.length = 0;
  },
};

function write(level: LogLevel, parts: readonly unknown[]): LogLine {
  const line: LogLine = { level, text: parts.map(toText).join(' ') };
  if (log.lines.length >= KEPT_LINES) log.lines.splice(0, KEPT_LINES / 2);
  log.lines.push(line);
  log.sink?.(line, parts);
  return line;
}

function toText(part: unknown): string {
  if (typeof part === 'string') return part;
  if (part instanceof Error) return part.stack ?? `${part.name}: ${part.message}`;
  if (typeof part !== 'object' || part === null) return String(part);
  if ('name' in part && typeof part.name === 'string') return part.name;
  try {
    return JSON.stringify(part);
  } catch {
    return Object.prototype.toString.call(part);
  }
}

/** Calls a hook, listener or callback, and logs exceptions instead of passing them on. */
export function attempt(f: () => void): void {
  try {
    f();
  } catch (error) {
    log.caught('Uncaught:', error);
  }
}
