// Serves `virtual:font`: the display font, cut down to the letters in use, with its measures.
import { join } from 'node:path';
import type { Plugin, ResolvedConfig } from 'vite';
import { buildFont } from './buildFont.ts';
import { lettersInUse } from './lettersInUse.ts';

const id = 'virtual:font';

export function font(): Plugin {
  let config: ResolvedConfig;
  return {
    name: 'font',
    configResolved(resolved) {
      config = resolved;
    },
    resolveId(source) {
      return source === id ? `\0${id}` : undefined;
    },
    async load(module) {
      if (module !== `\0${id}`) return;
      const letters = lettersInUse(join(config.root, 'src'));
      const { url, missing, ...measures } = await buildFont(config.root, join(config.root, '.cache/font'), letters);
      if (missing) this.warn(`The display font lacks ${missing}`);
      return `import url from ${JSON.stringify(`${url}?url&no-inline`)};
export default { url, ...${JSON.stringify(measures)} };`;
    },
  };
}
