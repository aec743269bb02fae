// State for drawing a node: its transform on the screen, and inherited values.
import type { Letters } from './Letters';
import type { Place, Quads } from './Quads';
import { newPlace } from './Quads';
import type { Sheets } from './Sheets';

export class Pen {
  place: Place = newPlace();
  /** 0 to 1, including the opacity of all nodes above. */
  opacity = 1;
  /** Desaturation, 0 to 1. */
  grey = 0;

  constructor(
    readonly quads: Quads,
    readonly sheets: Pick<Sheets, 'cut'>,
    readonly letters: Pick<Letters, 'face' | 'letter'>,
  ) {}
}
