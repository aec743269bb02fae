// Every character that the game can show: those in the texts of its sources, and ASCII for what players type.
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const ascii = String.fromCharCode(...Array.from({ length: 0x7f - 0x20 }, (_, i) => 0x20 + i));

/** Comments come along, so that a quotation mark in one doesn't open a text. */
const texts = /\/\/.*|\/\*[\s\S]*?\*\/|'(?:\\.|[^'\\\n])*'|"(?:\\.|[^"\\\n])*"|`(?:\\.|[^`\\])*`/g;

export function lettersInUse(folder: string): string[] {
  const letters = new Set(ascii);
  for (const file of readdirSync(folder, { recursive: true, encoding: 'utf8' })) {
    if (!file.endsWith('.ts') || file.endsWith('.test.ts')) continue;
    for (const letter of lettersOf(readFileSync(join(folder, file), 'utf8'))) letters.add(letter);
  }
  return [...letters].sort();
}

export function lettersOf(source: string): Set<string> {
  const found = new Set<string>();
  for (const [text] of source.matchAll(texts)) {
    if (text.startsWith('/')) continue;
    for (const letter of text) if (letter > '\x7f') found.add(letter);
  }
  return found;
}
