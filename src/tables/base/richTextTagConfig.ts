// Inline pictures of rich text.

export interface RichTextTagRow {
  msgStr: string;
}

export const richTextTagConfig: Record<string, RichTextTagRow> = Object.fromEntries(['bag', 'popul', 'axe', 'time'].map((tag) => [tag, { msgStr: `<img src='#${tag}'/>` }]));
