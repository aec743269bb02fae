// Themes of the forest. Other lands repeat them on other instruments.
export const themes = {
  thicket: {
    chords: 'Em Em C D Em G C B7',
    tune: `e5 - b4 e5 g5 - f#5 e5 | b5 - - a5 g5 - e5 - | e5 - c5 e5 g5 - a5 g5 | f#5 - - - d5 - - - |
           e5 - b4 e5 g5 - a5 b5 | d6 - - b5 g5 - b5 - | c6 - b5 a5 g5 - e5 - | f#5 - - - d#5 - b4 -`,
  },
  clearing: {
    chords: 'Am Am Em Em C D B7 B7',
    tune: `a5 - e5 a5 c6 - b5 a5 | e5 - - - - - . . | g5 - e5 g5 b5 - a5 g5 | e5 - - - - - . . |
           c6 - b5 c6 e6 - d6 c6 | d6 - a5 - f#5 - a5 - | b5 - - - a5 - f#5 - | d#5 - - - f#5 - b5 -`,
  },
  heights: {
    chords: 'C D Em Em C D B7 B7',
    tune: `e5 - - - g5 - - - | f#5 - - - a5 - - - | b5 - - - - - a5 g5 | e5 - - - - - . . |
           c6 - - - b5 - g5 - | a5 - - - f#5 - d5 - | d#5 - - - f#5 - - - | a5 - - - b5 - - -`,
  },
  // A sequence: each pair of bars repeats the last one a step lower.
  chase: {
    chords: 'Em Am D G C Am F#o B7',
    tune: `g5 - e5 g5 b5 - a5 g5 | c6 - - b5 a5 - - - | f#5 - d5 f#5 a5 - g5 f#5 | b5 - - a5 g5 - - - |
           e5 - c5 e5 g5 - f#5 e5 | a5 - - g5 e5 - - - | c6 - a5 - f#5 - a5 - | b5 - - a5 f#5 - d#5 -`,
  },
} as const;

/** Gives several parts the same notes. */
export const sameNotes = (letters: string, notes: string): Record<string, string> =>
  Object.fromEntries([...letters].map((letter) => [letter, notes]));
