// Checks that the README and the pages in docs only name files, functions and classes that exist.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';

const pages = [
  'README.md',
  ...readdirSync('docs', { withFileTypes: true }).flatMap((one) => (one.isFile() ? `docs/${one.name}` : [])),
];
/** Panel that the documentation uses as an example. */
const EXAMPLE = /Wish/;

test.each(pages)('all files and folders named in %s exist', (page) => {
  const named = readFileSync(page, 'utf8').match(/\b(?:src|test|gallery|tools|bench|docs)\/[\w./-]*\w/g) ?? [];
  expect(named.filter((path) => !EXAMPLE.test(path) && !existsSync(path))).toEqual([]);
});

test('all functions, classes and constants named in the documentation exist', () => {
  const files = ['src', 'test', 'tools'].flatMap((folder) =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => join(folder, file)),
  );
  const sources = files.filter((file) => file.endsWith('.ts')).map((file) => readFileSync(file, 'utf8'));
  // Without upper case, because the glossary explains parts of names.
  const code = sources.join('\n').toLowerCase();
  const named = pages.flatMap((page) =>
    // The first word of code such as `hero.hp` or `strengthOf(record)`, but not of commands and paths.
    [...readFileSync(page, 'utf8').matchAll(/`([A-Za-z_]\w*)(?=[`(.])/g)].map(([, name]) => name!),
  );
  expect(named.length).toBeGreaterThan(300);
  expect(named.filter((name) => !EXAMPLE.test(name) && !code.includes(name.toLowerCase()))).toEqual([]);
});
