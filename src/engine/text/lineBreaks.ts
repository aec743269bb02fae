// Line breaks. Chinese may break after any character, preferably between words; other languages only between words.

/** Closing punctuation stays with the letter before it. */
const NEVER_FIRST = '，。！？；：、）》」』】”’…,.!?;:)%/';
const A_LETTER = /^\p{L}$/u;
const ENDS_CLAUSE = /[，。！？；：,.!?;:]\s*$/;
/** Costs for centred text: a broken word weighs most, then an additional line, a broken clause and uneven lengths. */
const WITHIN_WORD = 11;
const A_LINE = 10;
const WITHIN_CLAUSE = 0.4;

let dictionary: Intl.Segmenter | undefined;

/**
 * Undefined in browsers without word segmentation. The first call takes some 50 ms, so the first frame does without.
 */
export function openDictionary(): Intl.Segmenter | undefined {
  if (typeof Intl.Segmenter === 'function') dictionary ??= new Intl.Segmenter('zh', { granularity: 'word' });
  return dictionary;
}

interface Piece {
  text: string;
  width: number;
}

/** Splits a text where a line may break: into Chinese characters, and words with the space after them. */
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

/** As few lines as possible, but of similar length and with whole clauses, so that no single letter is left over. */
export function evenLines<P extends Piece>(pieces: readonly P[], limit: number): P[][] {
  if (pieces.length > 0 && pieces.reduce((sum, { width }) => sum + width, 0) <= limit) return [[...pieces]];
  const breaks = findBestBreaks(pieces, limit);
  const lines: P[][] = [];
  for (let end = pieces.length; end > 0; end = breaks[end]!.start) {
    lines.unshift(pieces.slice(breaks[end]!.start, end));
  }
  return lines;
}

interface Break {
  /** Lowest cost of breaking all pieces before this position. */
  cost: number;
  /** Start of the last line in that case. */
  start: number;
}

function findBestBreaks(pieces: readonly Piece[], limit: number): Break[] {
  const breaks: Break[] = [{ cost: 0, start: 0 }];
  const wordEnds = wordEndsOf(pieces);
  for (let end = 1; end <= pieces.length; end++) {
    let inside = end < pieces.length && !ENDS_CLAUSE.test(pieces[end - 1]!.text) ? WITHIN_CLAUSE : 0;
    if (!wordEnds[end - 1]) inside += WITHIN_WORD;
    let best = { cost: Number.POSITIVE_INFINITY, start: end - 1 };
    let width = 0;
    for (let start = end - 1; start >= 0; start--) {
      width += pieces[start]!.width;
      if (width > limit && start < end - 1) break;
      const cost = breaks[start]!.cost + A_LINE + inside + (1 - width / limit) ** 2;
      if (cost < best.cost) best = { cost, start };
    }
    breaks.push(best);
  }
  return breaks;
}

/** Whether a word ends with each piece. A number stays with the word after it. */
function wordEndsOf(pieces: readonly Piece[]): boolean[] {
  const words = openDictionary();
  const text = pieces.map((piece) => piece.text).join('');
  const ends = new Set([text.length]);
  let last = '';
  for (const { segment, index } of words?.segment(text) ?? []) {
    // Two single letters in a row are usually a word that the dictionary lacks.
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
