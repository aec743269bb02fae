// Serves `virtual:font`: the display font, cut down to the letters in use, with its measures.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Plugin, ResolvedConfig } from 'vite';
import { buildFont } from './buildFont.ts';
import { commonLetters, lettersInUse, lettersOf } from './lettersInUse.ts';

const id = 'virtual:font';

/** What is read at home at the earliest: their letters travel when the player has arrived there, or in a fight. */
const READ_LATER = /tables.items|(Dialog|Story|Shop|DailyTask|GrowAim)\w*Config|developer|\.html$/;

export function font(): Plugin {
  let config: ResolvedConfig;
  let letters = new Set<string>();
  /** The page around the game has words of its own. */
  const used = (without?: RegExp) => {
    const page = readFileSync(join(config.root, 'index.html'), 'utf8');
    return new Set([...lettersInUse(join(config.root, 'src'), without), ...lettersOf(page)]);
  };
  const build = (some: Iterable<string>, name?: string) =>
    buildFont(config.root, join(config.root, '.cache/font'), [...some].sort(), name);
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
      const all = used();
      // While developing, a new word shall not need a new font.
      letters = config.command === 'build' ? used(READ_LATER) : new Set([...commonLetters(), ...all]);
      const late = [...all].filter((letter) => !letters.has(letter));
      const first = await build(letters);
      const rest = late.length > 0 ? await build(late, '-late') : undefined;
      const missing = first.missing + (rest?.missing ?? '');
      if (missing) this.warn(`The display font lacks ${missing}`);
      const { url, missing: _, ...measures } = first;
      const widths = { ...measures.widths, ...rest?.widths };
      return `import url from ${JSON.stringify(`${url}?url&no-inline`)};
${rest ? `import lateUrl from ${JSON.stringify(`${rest.url}?url&no-inline`)};` : 'const lateUrl = undefined;'}
export default { url, lateUrl, ...${JSON.stringify({ ...measures, widths })} };`;
    },
    /** A rare one does. */
    hotUpdate({ modules }) {
      const module = this.environment.moduleGraph.getModuleById(`\0${id}`);
      return module && [...used()].some((letter) => !letters.has(letter)) ? [...modules, module] : modules;
    },
  };
}
