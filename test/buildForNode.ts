// For commands that play for minutes: a file of the tests with all of the game that it needs, made ready for Node once.
import { join } from 'node:path';
import { build } from 'vite';

/** Returns where it lies. */
export async function buildForNode(source: string): Promise<string> {
  const outDir = join(import.meta.dirname, '../.cache', source.replaceAll(/\W/g, '-'));
  const file = 'built.js';
  await build({
    logLevel: 'error',
    build: { ssr: source, outDir, rollupOptions: { output: { entryFileNames: file } }, sourcemap: true },
  });
  return join(outDir, file);
}
