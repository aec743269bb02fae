// Makes the numbers in a card's text large and coloured.
const COLORS: Readonly<Record<string, string>> = {
  red: 'd23c35',
  blue: '265783',
  green: '2f6335',
  purple: '7f57c4',
  brown: 'a5683a',
};

export function highlightNumbers(words: string, color: string): string {
  return words.replace(/\d+(\.\d+)?%?/g, `<size=32><color=#${COLORS[color] ?? COLORS.red}>$&</c></size>`);
}
