// Texts with markup: `<color=#ff0000>…</color>`, `<size=40>…</size>`, `<br/>`; `</c>` closes a colour too.
import type { Run } from './layout';

/**
 * Digits after `=` land in one group for colours and sizes alike. Marks of `b` match too, so they
 * are cut from the text, but they change no style.
 */
const MARK = /<(\/?)(color|size|c|b|br)(?:=#?([\da-fA-F]+))?\s*\/?>/g;

/**
 * Open colours and sizes are stacks, so a closing mark brings back the surrounding style.
 */
export function parseMarkup(text: string, size: number): Run[] {
  const runs: Run[] = [];
  const colors: number[] = [];
  const sizes: number[] = [size];
  let at = 0;
  const add = (part: string) => {
    if (part === '') return;
    const run: Run = { text: part, size: sizes.at(-1)! };
    const color = colors.at(-1);
    if (color !== undefined) run.color = color;
    runs.push(run);
  };
  for (const mark of text.matchAll(MARK)) {
    add(text.slice(at, mark.index));
    at = mark.index + mark[0].length;
    const [, closing, name, value = ''] = mark;
    if (name === 'br') add('\n');
    else if (name === 'color' || name === 'c') {
      if (closing) colors.pop();
      else colors.push(Number.parseInt(value.slice(0, 6), 16));
    } else if (name === 'size') {
      // The first size stays on the stack, so surplus closing marks leave a size for `add`.
      if (!closing) sizes.push(Number.parseInt(value, 10));
      else if (sizes.length > 1) sizes.pop();
    }
  }
  add(text.slice(at));
  return runs;
}
