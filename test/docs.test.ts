// Checks that all files named in the README and in docs exist.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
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
