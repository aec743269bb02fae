// Serves `virtual:font`: the display font, cut down to the letters in use, with its measures.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Plugin, ResolvedConfig } from 'vite';
import { buildFont } from './buildFont.ts';
import { commonLetters, lettersInUse, lettersOf } from './lettersInUse.ts';

const id = 'virtual:font';

export function font(): Plugin {
  let config: ResolvedConfig;
  let letters = new Set<string>();
  /** The page around the game has words of its own. */
  const used = () => {
    const page = readFileSync(join(config.root, 'index.html'), 'utf8');
    return new Set([...lettersInUse(join(config.root, 'src')), ...lettersOf(page)]);
  };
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
      // While developing, a new word shall not need a new font.
      letters = config.command === 'build' ? used() : new Set([...commonLetters(), ...used()]);
      const { url, missing, ...measures } = await buildFont(
        config.root,
        join(config.root, '.cache/font'),
        [...letters].sort(),
      );
      if (missing) this.warn(`The display font lacks ${missing}`);
      return `import url from ${JSON.stringify(`${url}?url&no-inline`)};
export default { url, ...${JSON.stringify(measures)} };`;
    },
    /** A rare one does. */
    hotUpdate({ modules }) {
      const module = this.environment.moduleGraph.getModuleById(`\0${id}`);
      return module && [...used()].some((letter) => !letters.has(letter)) ? [...modules, module] : modules;
    },
  };
}
