// Pictures as both hosts know them: where they lie on a bundle's sheets and how large they are.

export interface PictureSheet {
  url: string;
  /** In design units. */
  width: number;
  height: number;
  /** Holds what the bundle shows at once; the others may be drawn later. */
  first?: boolean;
}

export interface PictureEntry {
  sheet: number;
  /** From the sheet's top left. */
  x: number;
  y: number;
  w: number;
  h: number;
  /** The picture's own origin, from its left and from its lower edge. */
  ox: number;
  oy: number;
  slice?: [left: number, top: number, right: number, bottom: number];
}

export interface PictureGroup {
  sheets: PictureSheet[];
  pictures: Record<string, PictureEntry>;
}

export interface PictureIndex extends PictureGroup {
  /** Large ones that are drawn only when asked for, by room. */
  layers: Record<string, PictureGroup>;
}

export interface Picture {
  readonly name: string;
  readonly width: number;
  readonly height: number;
  /** Its origin as fractions of its size; the middle for most. */
  readonly anchorX: number;
  readonly anchorY: number;
  readonly slice?: readonly [left: number, top: number, right: number, bottom: number];
  /** Which sheet, and where on it. */
  readonly sheet: PictureSheet;
  readonly x: number;
  readonly y: number;
  /** An image from elsewhere, drawn as it is. */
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
