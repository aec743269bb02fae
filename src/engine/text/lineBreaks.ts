// Where the lines of a text end. Chinese breaks after any character, best between words; other languages only there.

/** Closing marks stay with the letter before them. */
const NEVER_FIRST = '，。！？；：、）》」』】”’…,.!?;:)%/';
const A_LETTER = /^\p{L}$/u;
const ENDS_CLAUSE = /[，。！？；：,.!?;:]\s*$/;
/** Of the costs of a centred line: a broken word counts most, then one more line, a broken clause and uneven lengths. */
const WITHIN_WORD = 11;
const A_LINE = 10;
const WITHIN_CLAUSE = 0.4;

let dictionary: Intl.Segmenter | undefined;

/** Not every browser knows words. Opening the dictionary takes some 50 ms, so the first picture does without. */
export function openDictionary(): Intl.Segmenter | undefined {
  if (typeof Intl.Segmenter === 'function') dictionary ??= new Intl.Segmenter('zh', { granularity: 'word' });
  return dictionary;
}

interface Piece {
  text: string;
  width: number;
}

/** The least pieces that a line may be broken into: a Chinese character, or a word with the space after it. */
export function piecesOf(text: string): string[] {
  const found: string[] = [];
  let word = '';
  for (const letter of text) {
    const wide = letter > '\u2e7f';
    if (NEVER_FIRST.includes(letter) && word === '' && found.length > 0) {
      found[found.length - 1] += letter;
    } else if (wide) {
      if (word) found.push(word);
      found.push(letter);
      word = '';
    } else {
      word += letter;
      if (letter === ' ') {
        found.push(word);
        word = '';
      }
    }
  }
  if (word) found.push(word);
  return found;
}

/** Each line takes what it can hold. */
export function fullLines<P extends Piece>(pieces: readonly P[], limit: number): P[][] {
  const lines: P[][] = [[]];
  let width = 0;
  for (const piece of pieces) {
    if (width > 0 && width + piece.width > limit) {
      lines.push([]);
      width = 0;
    }
    lines.at(-1)!.push(piece);
    width += piece.width;
  }
  return lines;
}

/** As few lines, but of like length and rather whole clauses, so that no single letter is left for the last one. */
export function evenLines<P extends Piece>(pieces: readonly P[], limit: number): P[][] {
  if (pieces.length > 0 && pieces.reduce((sum, { width }) => sum + width, 0) <= limit) return [[...pieces]];
  // The cheapest way to set everything before each piece, and where its last line begins.
  const ways = [{ cost: 0, start: 0 }];
  const wordEnds = wordEndsOf(pieces);
  for (let end = 1; end <= pieces.length; end++) {
    let inside = end < pieces.length && !ENDS_CLAUSE.test(pieces[end - 1]!.text) ? WITHIN_CLAUSE : 0;
    if (!wordEnds[end - 1]) inside += WITHIN_WORD;
    let best = { cost: Number.POSITIVE_INFINITY, start: end - 1 };
    let width = 0;
    for (let start = end - 1; start >= 0; start--) {
      width += pieces[start]!.width;
      if (width > limit && start < end - 1) break;
      const cost = ways[start]!.cost + A_LINE + inside + (1 - width / limit) ** 2;
      if (cost < best.cost) best = { cost, start };
    }
    ways.push(best);
  }
  const lines: P[][] = [];
  for (let end = pieces.length; end > 0; end = ways[end]!.start) lines.unshift(pieces.slice(ways[end]!.start, end));
  return lines;
}

/** For each piece, whether a word ends with it. A number goes with what it counts. */
function wordEndsOf(pieces: readonly Piece[]): boolean[] {
  const words = openDictionary();
  const text = pieces.map((piece) => piece.text).join('');
  const ends = new Set([text.length]);
  let last = '';
  for (const { segment, index } of words?.segment(text) ?? []) {
    // Two letters by themselves are most often a word that the dictionary lacks.
    if (!A_LETTER.test(last) || !A_LETTER.test(segment)) ends.add(index);
    last = segment;
  }
  let end = 0;
  return pieces.map((piece) => {
    end += piece.text.length;
    const isApart = ends.has(end) && !/\d$/.test(piece.text) && !NEVER_FIRST.includes(text[end] ?? ' ');
    return !words || isApart;
  });
}
