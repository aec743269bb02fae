// Vite plugin for `virtual:font`: the display font, reduced to the characters in use, with its metrics.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Plugin, ResolvedConfig } from 'vite';
import type { Font } from '../../src/engine/text/font.ts';
import { buildFont } from './buildFont.ts';
import { commonLetters, lettersInUse, lettersOf } from './lettersInUse.ts';

const id = 'virtual:font';

/** Folders with the texts of the first screens. The first picture only waits for their characters. */
const FIRST_SCREENS = ['start', 'yinsi'].map((bundle) => `content/${bundle}`).concat('platform/opening');

/** Files whose texts only show in the village or in a policy. Their characters load with the main scene or a fight. */
const READ_LATER = /tables.items|(Dialog|Story|Shop|DailyTask|GrowAim)\w*Config|developer|\.html$/;

export function font(): Plugin {
  let config: ResolvedConfig;
  /** Characters of the fonts that are loaded now. */
  const known = new Set<string>();
  /** Includes the texts of index.html. */
  const used = (without?: RegExp) => {
    const page = readFileSync(join(config.root, 'index.html'), 'utf8');
    return new Set([...lettersInUse(join(config.root, 'src'), without), ...lettersOf(page)]);
  };
  const usedFirst = () => {
    const folders = FIRST_SCREENS.map((folder) => join(config.root, 'src', folder));
    return new Set(folders.flatMap((folder) => [...lettersInUse(folder, /\.html$/)]));
  };
  const build = (some: readonly string[], name: string) =>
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
      // During development, a font with all common characters avoids rebuilds for new texts.
      const parts =
        config.command === 'build'
          ? { url: usedFirst(), nextUrl: used(READ_LATER), lateUrl: all }
          : { url: new Set([...commonLetters(), ...all]) };
      known.clear();
      const imports: string[] = [];
      const fonts: Font[] = [];
      for (const [name, wanted] of Object.entries(parts)) {
        const letters = [...wanted].filter((letter) => !known.has(letter));
        for (const letter of letters) known.add(letter);
        const { url, missing, ...measures } = await build(letters, name === 'url' ? '-first' : '');
        if (missing) this.warn(`The display font lacks ${missing}`);
        imports.push(`import ${name} from ${JSON.stringify(`${url}?url&no-inline`)};`);
        fonts.push(measures);
      }
      const measures = { ...fonts[0], widths: Object.assign({}, ...fonts.map(({ widths }) => widths)) };
      return `${imports.join('\n')}\nexport default { ${Object.keys(parts)}, ...${JSON.stringify(measures)} };`;
    },
    /** Rebuilds the font when a text uses a character that it lacks. */
    hotUpdate({ modules }) {
      const module = this.environment.moduleGraph.getModuleById(`\0${id}`);
      return module && [...used()].some((letter) => !known.has(letter)) ? [...modules, module] : modules;
    },
  };
}
