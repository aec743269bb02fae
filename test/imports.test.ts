// Checks imports between folders: parts of the game may only import each other's types and find managers by name. What
// all parts need is in engine, core, tables, data and ui.
import { expect, test } from 'vitest';

const PARTS = ['activities', 'adventure', 'base', 'fight', 'items', 'platform'];
/** Existing exceptions. Don't add any. */
const EXCEPTIONS = [
  'base/scene/MainSceneOpenMgr.ts > platform/phone/QV_GlobalAdMgr',
  'items/hero/panels/HeroFigure.ts > fight/fighters/body/weaponSkin',
  'items/hero/panels/HeroInfoPanel.ts > fight/fighters/hero/strengthOf',
];

const sources = import.meta.glob<string>(['../src/**/*.ts', '!../src/**/*.test.ts'], {
  eager: true,
  query: '?raw',
  import: 'default',
});

test('parts of the game import only types from each other', () => {
  const found = Object.entries(sources).flatMap(([file, text]) =>
    [...text.matchAll(/^(?:import|export) (?!type )[^;=]*?'(\.[^']+)'/gm)].flatMap(([, path = '']) => {
      const from = file.replace('../src/', '');
      const to = new URL(path, `http://src/${from}`).pathname.slice(1);
      const [a = '', b = ''] = [from, to].map((name) => name.split('/')[0]!);
      return a !== b && PARTS.includes(a) && PARTS.includes(b) ? [`${from} > ${to}`] : [];
    }),
  );
  expect(found.sort()).toEqual(EXCEPTIONS);
});
