// The parts of the game know each other by their types alone, so each can be changed, and left out, by itself. They find
// each other's managers by name; what all of them need lies in engine, core, tables, data and ui.
import { expect, test } from 'vitest';

const PARTS = ['activities', 'adventure', 'base', 'fight', 'items', 'platform'];
/** None may be added. */
const HOLES = [
  'base/scene/MainSceneOpenMgr.ts > platform/phone/QV_GlobalAdMgr',
  'items/hero/panels/HeroFigure.ts > fight/fighters/body/weaponSkin',
  'items/hero/panels/HeroInfoPanel.ts > fight/fighters/hero/strengthOf',
];

const sources = import.meta.glob<string>(['../src/**/*.ts', '!../src/**/*.test.ts'], {
  eager: true,
  query: '?raw',
  import: 'default',
});

test('a part of the game imports nothing but types from another one', () => {
  const found = Object.entries(sources).flatMap(([file, text]) =>
    [...text.matchAll(/^(?:import|export) (?!type )[^;=]*?'(\.[^']+)'/gm)].flatMap(([, path = '']) => {
      const from = file.replace('../src/', '');
      const to = new URL(path, `http://src/${from}`).pathname.slice(1);
      const [a = '', b = ''] = [from, to].map((name) => name.split('/')[0]!);
      return a !== b && PARTS.includes(a) && PARTS.includes(b) ? [`${from} > ${to}`] : [];
    }),
  );
  expect(found.sort()).toEqual(HOLES);
});
