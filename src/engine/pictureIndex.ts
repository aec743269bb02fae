// Where each picture of a bundle lies: known before anything is drawn, so that a game without a screen has the
// same sizes. All numbers are design units.

/** An SVG with many pictures on it, drawn once on the device. */
export interface PictureSheet {
  url: string;
  width: number;
  height: number;
}

export interface PictureEntry {
  sheet: number;
  /** The left upper corner, from the sheet's left upper corner. */
  x: number;
  y: number;
  w: number;
  h: number;
  /** The pivot, from the picture's left and lower edge. */
  ox: number;
  oy: number;
  /** What keeps its size when the picture is stretched: left, top, right, bottom. */
  slice?: [left: number, top: number, right: number, bottom: number];
}

export interface PictureSet {
  sheets: PictureSheet[];
  pictures: Record<string, PictureEntry>;
}

export interface PictureIndex extends PictureSet {
  /** The big layers of each room, on sheets of their own. */
  layers: Record<string, PictureSet>;
}
