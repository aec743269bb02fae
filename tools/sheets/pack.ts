// Packs boxes onto sheets with the skyline algorithm: tallest first, each as far up as possible.

export interface Box {
  width: number;
  height: number;
}

export interface Place {
  sheet: number;
  x: number;
  y: number;
}

/** Design units. On a sharp screen a sheet is 2048 pixels wide, which every phone supports. */
export const sheetSize = 1024;

/** Free units around each box, to keep neighbours from bleeding into its edges. */
export const margin = 1;

/** Returns places in the order of the boxes, in whole units. A box larger than a sheet gets a sheet of its own. */
export function pack(boxes: readonly Box[]): { sheets: Box[]; places: Place[] } {
  const open: Skyline[] = [];
  const places: Place[] = [];
  const order = boxes
    .map((_, i) => i)
    .sort((a, b) => boxes[b]!.height - boxes[a]!.height || boxes[b]!.width - boxes[a]!.width || a - b);
  for (const i of order) {
    const width = Math.ceil(boxes[i]!.width) + 2 * margin;
    const height = Math.ceil(boxes[i]!.height) + 2 * margin;
    let sheet = open.findIndex((skyline) => skyline.add(width, height));
    let place = open[sheet]?.last;
    if (!place) {
      const skyline =
        width > sheetSize || height > sheetSize ? new Skyline(width, height) : new Skyline(sheetSize, sheetSize);
      skyline.add(width, height);
      sheet = open.push(skyline) - 1;
      place = skyline.last;
    }
    places[i] = { sheet, x: place.x + margin, y: place.y + margin };
  }
  return { sheets: open.map((skyline) => skyline.used), places };
}

/** Lower edge of the boxes on a sheet, as steps from left to right. */
class Skyline {
  readonly used: Box = { width: 0, height: 0 };
  last = { x: 0, y: 0 };
  private steps: { x: number; y: number; width: number }[];

  constructor(
    private readonly width: number,
    private readonly height: number,
  ) {
    this.steps = [{ x: 0, y: 0, width }];
  }

  add(width: number, height: number): boolean {
    let best: { x: number; y: number } | undefined;
    for (const { x } of this.steps) {
      if (x + width > this.width) break;
      const y = Math.max(
        ...this.steps.filter((step) => step.x < x + width && step.x + step.width > x).map((step) => step.y),
      );
      if (y + height <= this.height && (!best || y < best.y)) best = { x, y };
    }
    if (!best) return false;
    this.cover(best.x, width, best.y + height);
    this.last = best;
    this.used.width = Math.max(this.used.width, best.x + width);
    this.used.height = Math.max(this.used.height, best.y + height);
    return true;
  }

  private cover(x: number, width: number, y: number): void {
    const end = x + width;
    const left = this.steps
      .filter((step) => step.x < x)
      .map((step) => ({ ...step, width: Math.min(step.width, x - step.x) }));
    const right = this.steps
      .filter((step) => step.x + step.width > end)
      .map((step) => ({ ...step, x: Math.max(step.x, end), width: step.x + step.width - Math.max(step.x, end) }));
    this.steps = [...left, { x, y, width }, ...right];
  }
}
