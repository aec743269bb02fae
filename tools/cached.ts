// What a build step made once is kept in the cache folder, under the hash of all that went into it.
import { createHash } from 'node:crypto';
import { mkdirSync, readdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

export function hashOf(...parts: (string | Buffer)[]): string {
  const hash = createHash('sha1');
  for (const part of parts) hash.update(part).update('\0');
  return hash.digest('hex').slice(0, 12);
}

const packages = join(import.meta.dirname, '../package-lock.json');

/** The code of a tool and the packages it may use: once they change, what it made before is out of date. */
export function sourceOf(folder: string): string {
  const files = readdirSync(folder).filter((file) => !file.endsWith('.test.ts'));
  return [packages, ...files.map((file) => join(folder, file))].map((file) => readFileSync(file, 'utf8')).join('');
}

/** The text of a file, or what `make` gives for it. */
export async function cached(file: string, make: () => string | Promise<string>): Promise<string> {
  try {
    return readFileSync(file, 'utf8');
  } catch {
    const text = await make();
    writeWhole(file, text);
    return text;
  }
}

/** Whole or not at all: tests and a server may build the same things at once. */
export function writeWhole(file: string, content: string | Buffer): void {
  mkdirSync(dirname(file), { recursive: true });
  const draft = `${file}.${process.pid}`;
  writeFileSync(draft, content);
  renameSync(draft, file);
}
