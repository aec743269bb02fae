// For commands that play for minutes: a file of the tests with all of the game that it needs, made ready for Node once.
import { rmSync } from 'node:fs';
import { join } from 'node:path';
import { build } from 'vite';

/** Returns where it lies until this process ends: others may build the same meanwhile. */
export async function buildForNode(source: string): Promise<string> {
  const outDir = join(import.meta.dirname, '../.cache', `${source.replaceAll(/\W/g, '-')}-${process.pid}`);
  process.once('exit', () => rmSync(outDir, { recursive: true, force: true }));
  process.once('SIGINT', () => process.exit(130));
  const file = 'built.js';
  await build({
    logLevel: 'error',
    build: { ssr: source, outDir, rollupOptions: { output: { entryFileNames: file } }, sourcemap: true },
  });
  return join(outDir, file);
}
