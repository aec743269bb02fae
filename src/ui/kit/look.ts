// What the whole game looks like, as data: colours, letters and measures. Measures are design units of the 720 wide
// screen.
import type { Outline } from '../../engine/visuals/Label';

export const Ink = {
  outline: 0x3a2a35,
  text: 0x6b4a3a,
  note: 0x77563f,
  link: 0x265783,
  cream: 0xfff7e4,
  /** What is good news, what must be done first, and what there is too little of. */
  gain: 0x2f6335,
  hint: 0x8f4a1c,
  short: 0xb3261e,
  /** A price on a button of stone. */
  tooDear: 0x8f1414,
  track: 0x54404d,
  dim: 0x14243a,
} as const;

/** The deeper it lies, the darker. A sheet's node has its colour: what scrolls on it fades into that. */
export const Paper = { panel: 0xf2d6a6, page: 0xf9e6c0, card: 0xfffaf0 } as const;

/** Glazed buttons. Honey: the one main action of a screen, and claims; sky: the other ways; leaf: paying and "on";
 * violet: videos only; berry: closing; stone: what cannot be done now. */
export const glazes = {
  honey: 0x9a5414,
  sky: 0x265783,
  leaf: 0x2f6335,
  violet: 0x50338a,
  berry: 0x7c2430,
  stone: 0x7d7070,
} as const;

export type Glaze = keyof typeof glazes;

export interface TextStyle {
  size: number;
  color: number;
  bold?: boolean;
  lineHeight?: number;
  outline?: Outline;
}

export const textStyles = {
  /** On a panel's ribbon. */
  ribbon: { size: 40, color: 0xffffff, bold: true, outline: { color: 0x2f6335, width: 4 } },
  /** On paper. */
  heading: { size: 36, color: Ink.text, bold: true },
  button: { size: 34, color: 0xffffff, bold: true, outline: { color: glazes.honey, width: 4 } },
  smallButton: { size: 30, color: 0xffffff, bold: true, outline: { color: glazes.honey, width: 4 } },
  body: { size: 26, color: Ink.text, lineHeight: 38 },
  /** The smallest there is, on cards only. */
  note: { size: 22, color: Ink.note, lineHeight: 30 },
  wallet: { size: 28, color: Ink.cream, bold: true, outline: { color: Ink.outline, width: 3 } },
  /** In the corner of an item's slot. */
  count: { size: 22, color: 0xffffff, bold: true, outline: { color: Ink.outline, width: 4 } },
  hit: { size: 40, color: 0xffffff, bold: true, outline: { color: Ink.outline, width: 5 } },
  critical: { size: 56, color: 0xffe066, bold: true, outline: { color: Ink.outline, width: 6 } },
} as const satisfies Record<string, TextStyle>;

export type TextStyleName = keyof typeof textStyles;

/** Space between things of one group, between groups, and at the screen's edges. */
export const Gap = { inGroup: 12, groups: 24, screen: 28 } as const;

/** Opacity of what is over and done with, and can still be read. */
export const PALE = 190;

/** Letters are at least so high wherever they stand: 11 px of a phone's page. */
export const LEAST_LETTERS = 20.5;

/** A finger needs this much, however small the picture is. */
export const LEAST_TOUCH = 88;
