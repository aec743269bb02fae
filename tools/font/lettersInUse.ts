// Collects all characters that the game can show: those in string literals, and ASCII for typed text.
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const ascii = String.fromCharCode(...Array.from({ length: 0x7f - 0x20 }, (_, i) => 0x20 + i));

/** Also matches comments, so that a quotation mark in one doesn't start a string. */
const texts = /\/\/.*|\/\*[\s\S]*?\*\/|'(?:\\.|[^'\\\n])*'|"(?:\\.|[^"\\\n])*"|`(?:\\.|[^`\\])*`/g;

/** `without` excludes files by path. */
export function lettersInUse(folder: string, without?: RegExp): Set<string> {
  const letters = new Set(ascii);
  for (const file of readdirSync(folder, { recursive: true, encoding: 'utf8' })) {
    if (!/\.(ts|html)$/.test(file) || file.endsWith('.test.ts') || without?.test(file)) continue;
    const source = readFileSync(join(folder, file), 'utf8');
    // Some of the HTML pages are shown in the game.
    for (const letter of file.endsWith('.ts') ? lettersOf(source) : source.replace(/\s/g, '')) letters.add(letter);
  }
  return letters;
}

/** The 3755 most common Chinese characters and the usual symbols, in the order of GB 2312. */
export function commonLetters(): string {
  const cells = (row: number) => Array.from({ length: 94 }, (_, i) => [row, 0xa1 + i]).flat();
  const rows = [0xa1, 0xa3, ...Array.from({ length: 0xd8 - 0xb0 }, (_, i) => 0xb0 + i)];
  return new TextDecoder('gbk').decode(new Uint8Array(rows.flatMap(cells))).replace(/[\ue000-\uf8ff\ufffd]/g, '');
}

export function lettersOf(source: string): Set<string> {
  const found = new Set<string>();
  for (const [text] of source.matchAll(texts)) {
    if (text.startsWith('/')) continue;
    for (const letter of text) if (letter > '\x7f') found.add(letter);
  }
  return found;
}
