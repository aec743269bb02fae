// Groups modules into chunks. By default the bundler creates many small shared chunks, each of which costs a request.
import { posix } from 'node:path';
import type { Plugin, Rolldown } from 'vite';

/**
 * Entry points of each chunk, with all their imports. `first` is needed for the first picture, `game` right after it.
 */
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
      // The bundler names modules with slashes on Windows, too.
      for (const [chunk, modules] of Object.entries(TOGETHER)) {
        for (const module of modules) gather(chunk, posix.join(root, module), this);
      }
    },
  };
}
