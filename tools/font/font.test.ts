/*
 * Checks two things about the font tools: lettersOf keeps only the non-ASCII characters of string
 * literals, and the generated font module has plausible metrics.
 */
import font from 'virtual:font';
import { expect, test } from 'vitest';
import { lettersOf } from './lettersInUse.ts';

test.each([
  ["const a = '森林';", '林森'],
  [`const b = \`第\${n}关 \${n > 1 ? "多" : '少'}\`;`, '关多少第'],
  ["// don't read 注 释\nconst c = '开';", '开'],
  ['/* 「 */ const d = "it\'s 好"; // 不', '好'],
  [String.raw`const e = 'it\'s 好'; const f = '坏';`, '坏好'],
])('finds the characters of texts, not of comments: %s', (source, letters) => {
  // Sorted, because the set keeps the order of discovery; the expected letters are therefore in
  // code order.
  expect([...lettersOf(source)].sort().join('')).toBe(letters);
});

test('has the widths of digits and Chinese characters', () => {
  expect(font.url).toMatch(/\.woff2/);
  expect(font.widths.领 ?? font.fallbackWidth).toBe(font.unitsPerEm);
  expect(font.widths['1']).toBeGreaterThan(font.unitsPerEm * 0.3);
  expect(font.widths['1']).toBeLessThan(font.unitsPerEm * 0.7);
});
