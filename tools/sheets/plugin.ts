// Vite plugin for `virtual:pictures/<bundle>`: the index of a bundle's pictures, with the urls of its sheets.
import { existsSync } from 'node:fs';
import { join, relative } from 'node:path';
import type { Plugin, ResolvedConfig } from 'vite';
import type { PictureIndex, PictureSheet } from '../../src/engine/pictures.ts';
import { buildPictures } from './buildPictures.ts';

const prefix = 'virtual:pictures/';

export function pictures(): Plugin {
  let config: ResolvedConfig;
  const content = () => join(config.root, 'src/content');
  return {
    name: 'pictures',
    configResolved(resolved) {
      config = resolved;
    },
    resolveId(id) {
      return id.startsWith(prefix) ? `\0${id}` : undefined;
    },
    async load(id) {
      if (!id.startsWith(`\0${prefix}`)) return;
      const bundle = id.slice(prefix.length + 1);
      const folder = join(content(), bundle);
      if (!existsSync(folder)) this.error(`There is no bundle ${bundle}`);
      const index = await buildPictures(folder, join(config.root, '.cache/pictures'), config.command === 'build');
      return moduleOf(index);
    },
    hotUpdate({ file, modules }) {
      if (!file.endsWith('.svg') || relative(content(), file).startsWith('..')) return;
      // Reloads all bundles, because any of them may use the changed file. Unaffected ones come from the cache.
      const all = [...this.environment.moduleGraph.idToModuleMap.values()];
      return [...modules, ...all.filter(({ id }) => id?.startsWith(`\0${prefix}`))];
    },
  };
}

/** Imports the sheets as files, so that the dev server finds them and a build adds content hashes to their names. */
function moduleOf(index: PictureIndex): string {
  const imports: string[] = [];
  const text = JSON.stringify(index, (key, value) => {
    if (key !== 'sheets') return value;
    return (value as PictureSheet[]).map((sheet) => {
      imports.push(`import s${imports.length} from ${JSON.stringify(`${sheet.url}?url&no-inline`)};`);
      return { ...sheet, url: `s${imports.length - 1}` };
    });
  });
  return `${imports.join('\n')}\nexport default ${text.replace(/"url":"(s\d+)"/g, '"url":$1')};`;
}
