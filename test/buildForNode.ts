// Compiles a test file with the whole game for Node once, for commands that run several processes.
import { rmSync } from 'node:fs';
import { join } from 'node:path';
import { build } from 'vite';

/** Returns the path of the compiled file. It is deleted when this process ends. */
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
