// What a node's picture is drawn with: where its space lies on the screen, and everything it inherits.
import type { Letters } from './Letters';
import type { Place, Quads } from './Quads';
import { newPlace } from './Quads';
import type { Sheets } from './Sheets';

export class Pen {
  place: Place = newPlace();
  /** 0 to 1, with that of all nodes above. */
  opacity = 1;
  /** How much of its colours the picture loses, 0 to 1. */
  grey = 0;

  constructor(
    readonly quads: Quads,
    readonly sheets: Pick<Sheets, 'cut'>,
    readonly letters: Pick<Letters, 'face' | 'letter'>,
  ) {}
}
