/*
 * Styles white text with an outline whose colour is looked up by the name of a ribbon.
 */
import type { TextLook } from './parts';

/** Outline colours of the text. */
export const OUTLINES = { leaf: 0x2f6335, gold: 0x8f4a14, red: 0x7a1f2c, sky: 0x255078, night: 0x3c2a68 } as const;

/**
 * Derived from the keys, so a colour added above is accepted here at once.
 */
export type Ribbon = keyof typeof OUTLINES;

export const ribbonText = (ribbon: Ribbon, text: string, size: number, outlineWidth: number): TextLook => ({
  text,
  size,
  color: 0xffffff,
  outline: [OUTLINES[ribbon], outlineWidth],
});
