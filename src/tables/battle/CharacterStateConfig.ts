// Allowed state changes of characters, from row to column. Hits can't interrupt an ult, only airborne characters can
// land on the ground, and death is final.
import { keyed } from '../table';

const states = ['idle', 'come_out', 'wait', 'walk', 'run', 'back_away', 'hit', 'skill', 'active_skill', 'ult', 'slide', 'pursue', 'float', 'down', 'stand_up', 'dead'] as const;

export type CharacterStateRow = { from: string } & Record<(typeof states)[number], number>;

// biome-ignore format: a matrix is read in columns
export const CharacterStateConfig = keyed<CharacterStateRow>(['from', ...states], () => [
  ['idle',         0, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 0, 0, 1],
  ['come_out',     1, 1, 0, 1, 1, 1, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0],
  ['wait',         1, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0],
  ['walk',         1, 0, 1, 0, 1, 1, 1, 1, 1, 1, 1, 1, 1, 0, 0, 1],
  ['run',          1, 0, 1, 1, 0, 1, 1, 1, 1, 1, 1, 1, 1, 0, 0, 1],
  ['back_away',    1, 0, 1, 1, 1, 0, 1, 1, 1, 1, 1, 1, 1, 0, 0, 1],
  ['hit',          1, 0, 1, 0, 0, 0, 1, 0, 1, 1, 1, 0, 1, 0, 0, 1],
  ['skill',        1, 0, 1, 1, 1, 0, 1, 1, 1, 1, 1, 1, 1, 0, 0, 1],
  ['active_skill', 1, 0, 1, 1, 1, 0, 1, 1, 1, 1, 1, 1, 1, 0, 0, 1],
  ['ult',          1, 0, 1, 0, 0, 0, 0, 0, 0, 0, 0, 1, 0, 0, 0, 1],
  ['slide',        1, 0, 0, 0, 0, 0, 0, 0, 1, 1, 0, 0, 0, 0, 0, 0],
  ['pursue',       1, 0, 0, 0, 0, 0, 0, 0, 1, 1, 0, 0, 0, 0, 0, 0],
  ['float',        0, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 1, 0, 0],
  ['down',         1, 0, 1, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1, 1],
  ['stand_up',     1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 1, 0, 1, 0, 0, 1],
  ['dead',         0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0],
]);
