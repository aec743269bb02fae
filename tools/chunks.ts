// Which code travels together. Left alone, the bundler makes a file of every few modules that two others share, and each
// file costs a request.
import { join } from 'node:path';
import type { Plugin, Rolldown } from 'vite';

/** What these import: the first picture needs the one, and everybody the other next. */
const TOGETHER = {
  first: ['src/main.ts', 'src/content/start/index.ts', 'src/content/yinsi/index.ts'],
  game: ['src/content/loginScene/index.ts'],
};

export function chunks(): Plugin {
  const chunkOf = new Map<string, string>();
  let root = '';
  const gather = (chunk: string, module: string, context: Rolldown.PluginContext) => {
    for (const id of context.getModuleInfo(module)?.importedIds ?? []) {
      if (chunkOf.has(id)) continue;
      chunkOf.set(id, chunk);
      gather(chunk, id, context);
    }
  };
  return {
    name: 'chunks',
    apply: 'build',
    config: () => ({
      build: {
        rolldownOptions: { output: { codeSplitting: { groups: [{ name: (id) => chunkOf.get(id) }] } } },
      },
    }),
    configResolved(config) {
      root = config.root;
    },
    buildEnd() {
      for (const [chunk, modules] of Object.entries(TOGETHER)) {
        for (const module of modules) gather(chunk, join(root, module), this);
      }
    },
  };
}
