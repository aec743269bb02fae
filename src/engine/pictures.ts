// Pictures: their position on a bundle's sheets, and their size.

export interface PictureSheet {
  url: string;
  /** In design units. */
  width: number;
  height: number;
  /** Needed as soon as the bundle is shown; other sheets may be drawn later. */
  first?: boolean;
}

export interface PictureEntry {
  sheet: number;
  /** From the sheet's top left. */
  x: number;
  y: number;
  w: number;
  h: number;
  /** Origin of the picture, from its left and its lower edge. */
  ox: number;
  oy: number;
  slice?: [left: number, top: number, right: number, bottom: number];
}

export interface PictureGroup {
  sheets: PictureSheet[];
  pictures: Record<string, PictureEntry>;
}

export interface PictureIndex extends PictureGroup {
  /** Large pictures by room, drawn on request only. */
  layers: Record<string, PictureGroup>;
}

export interface Picture {
  readonly name: string;
  readonly width: number;
  readonly height: number;
  /** Origin as fractions of the size; 0.5 for most pictures. */
  readonly anchorX: number;
  readonly anchorY: number;
  readonly slice?: readonly [left: number, top: number, right: number, bottom: number];
  readonly sheet: PictureSheet;
  readonly x: number;
  readonly y: number;
  /** Image from the web, drawn directly. */
  readonly source?: unknown;
}

export function toPictures(group: PictureGroup): Map<string, Picture> {
  const pictures = new Map<string, Picture>();
  for (const [name, entry] of Object.entries(group.pictures)) {
    pictures.set(name, {
      name,
      width: entry.w,
      height: entry.h,
      anchorX: entry.ox / entry.w,
      anchorY: entry.oy / entry.h,
      sheet: group.sheets[entry.sheet]!,
      x: entry.x,
      y: entry.y,
      ...(entry.slice && { slice: entry.slice }),
    });
  }
  return pictures;
}
