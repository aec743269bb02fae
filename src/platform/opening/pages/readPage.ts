// Extracts headings and paragraphs of a policy page, so that the game can show them as labels.

export interface PageLine {
  kind: 'h1' | 'h2' | 'p';
  text: string;
}

export function readPage(html: string): PageLine[] {
  return [...html.matchAll(/<(h1|h2|p)>([^<]*)<\/\1>/g)].map(([, kind, text]) => ({
    kind: kind as PageLine['kind'],
    text: text!.trim(),
  }));
}
