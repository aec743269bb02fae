// Style of the interface: colours, fonts and sizes. Sizes are in design units; the screen is 720 wide.
import type { Outline } from '../../engine/visuals/Label';

export const Ink = {
  outline: 0x3a2a35,
  text: 0x6b4a3a,
  note: 0x77563f,
  link: 0x265783,
  cream: 0xfff7e4,
  /** For gains, for what must be done first, and for shortages. */
  gain: 0x2f6335,
  hint: 0x8f4a1c,
  short: 0xb3261e,
  /** Price that the player can't afford, on a grey button. */
  tooExpensive: 0x8f1414,
  track: 0x54404d,
  dim: 0x14243a,
} as const;

/** Deeper layers are darker. The node of each sheet has its colour, into which scrolling content fades. */
export const Paper = { panel: 0xf2d6a6, page: 0xf9e6c0, card: 0xfffaf0 } as const;

/**
 * Outline colours of the buttons. Honey: claims and the one main action of a screen; sky: other actions; leaf: paying
 * and "on"; violet: videos only; berry: closing; stone: unavailable.
 */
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
  ribbon: { size: 40, color: 0xffffff, bold: true, outline: { color: 0x2f6335, width: 4 } },
  heading: { size: 36, color: Ink.text, bold: true },
  button: { size: 34, color: 0xffffff, bold: true, outline: { color: glazes.honey, width: 4 } },
  smallButton: { size: 30, color: 0xffffff, bold: true, outline: { color: glazes.honey, width: 4 } },
  body: { size: 26, color: Ink.text, lineHeight: 38 },
  /** Smallest text, on cards only. */
  note: { size: 22, color: Ink.note, lineHeight: 30 },
  wallet: { size: 28, color: Ink.cream, bold: true, outline: { color: Ink.outline, width: 3 } },
  /** Amount in the corner of an item slot. */
  count: { size: 22, color: 0xffffff, bold: true, outline: { color: Ink.outline, width: 4 } },
  hit: { size: 40, color: 0xffffff, bold: true, outline: { color: Ink.outline, width: 5 } },
  critical: { size: 56, color: 0xffe066, bold: true, outline: { color: Ink.outline, width: 6 } },
} as const satisfies Record<string, TextStyle>;

export type TextStyleName = keyof typeof textStyles;

/** Space between parts of a group, between groups, and at the edges of the screen. */
export const Gap = { inGroup: 12, groups: 24, screen: 28 } as const;

/** Opacity of finished entries, which must stay readable. */
export const PALE = 190;

/** Minimum font size after scaling; equals 11 px on a phone. */
export const MIN_FONT_SIZE = 20.5;

/** Minimum width and height of a touch area. */
export const MIN_TOUCH_SIZE = 88;
