// Cache for build steps: files named by the hash of everything that went into them.
import { createHash } from 'node:crypto';
import { mkdirSync, readdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

export function hashOf(...parts: (string | Buffer)[]): string {
  const hash = createHash('sha1');
  for (const part of parts) hash.update(part).update('\0');
  return hash.digest('hex').slice(0, 12);
}

const packages = join(import.meta.dirname, '../package-lock.json');

/** Source code of a tool and the lock file. Hash it, so that changes invalidate the cache. */
export function sourceOf(folder: string): string {
  const files = readdirSync(folder).filter((file) => !file.endsWith('.test.ts'));
  return [packages, ...files.map((file) => join(folder, file))].map((file) => readFileSync(file, 'utf8')).join('');
}

/** Reads the file, or creates it with `make`. */
export async function cached(file: string, make: () => string | Promise<string>): Promise<string> {
  try {
    return readFileSync(file, 'utf8');
  } catch {
    const text = await make();
    writeWhole(file, text);
    return text;
  }
}

/** Writes atomically, because tests and a server may build the same file at the same time. */
export function writeWhole(file: string, content: string | Buffer): void {
  mkdirSync(dirname(file), { recursive: true });
  const draft = `${file}.${process.pid}`;
  writeFileSync(draft, content);
  renameSync(draft, file);
}
