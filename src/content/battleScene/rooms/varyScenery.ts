// Varies the scenery of a land: each stage has a time of day, and each room has different objects.
import { Utils } from '../../../core/Utils';
import { multiply } from '../../../engine/colors';
import type { Layer, Piece, SceneryLook } from './Scenery';

interface TimeOfDay extends Readonly<Record<Layer, number>> {
  sky: string;
  /** Colour of the light around the sun or the moon. */
  light: number;
}

/**
 * Sky and tint of each layer at noon (untinted), dusk, night and dawn. Fighters keep their colours, so the ground
 * (`back`) must stay light enough to see them.
 */
const TIMES_OF_DAY: readonly (TimeOfDay | undefined)[] = [
  undefined,
  { sky: 'light/sky-dusk', light: 0xffd27a, far: 0xffc2b8, mid: 0xf8c6d0, back: 0xffdfe6, near: 0xc8a0b0 },
  { sky: 'light/sky-night', light: 0xd4e2ff, far: 0x7890d0, mid: 0xa0aee0, back: 0xccd6fa, near: 0x8494cc },
  { sky: 'light/sky-dawn', light: 0xfff0dc, far: 0xffdcec, mid: 0xf4d8ee, back: 0xfff2f4, near: 0xd8c4e4 },
];

/** Approximate maximum distance by which an object is moved sideways. */
const MAX_SHIFT = 160;

/** Scenery of the current room. The first room of a stage has the unchanged layout. */
export function varyScenery(scenery: SceneryLook | ((stage: number) => SceneryLook)): SceneryLook {
  const roomMgr = Utils.fieldMgr('RoomMgr');
  const stage = roomMgr?.stageIndex ?? 1;
  const room = roomMgr?.getStageRoomList().indexOf(roomMgr.currRoomId) ?? 0;
  const look = typeof scenery === 'function' ? scenery(stage) : scenery;
  const time = look.hasOwnLight ? undefined : TIMES_OF_DAY[(stage - 1) % TIMES_OF_DAY.length];
  const varied = (layer: Layer) => {
    const pieces = room > 0 ? look[layer].flatMap((piece, i) => moved(piece, i, room)) : look[layer];
    return time ? pieces.flatMap((piece) => tinted(piece, time, time[layer])) : pieces;
  };
  return { ...look, far: varied('far'), mid: varied('mid'), back: varied('back'), near: varied('near') };
}

/** The sun or the moon stands low, in the middle of its light. */
const DISC = { picture: 'light/disc', scale: 1, color: 0xfffaec, opacity: 255 };

function tinted(piece: Piece, { sky, light }: TimeOfDay, tint: number): Piece | Piece[] {
  if (piece.kind === 'sky') return { ...piece, picture: sky };
  if (piece.kind === 'glow')
    return [
      { ...piece, color: light },
      { ...piece, ...DISC },
    ];
  return { ...piece, color: multiply(piece.color ?? 0xffffff, tint) };
}

/** Shift of the trees in successive rooms, so that there isn't always the same one at the entrance. */
const TREE_SHIFTS = [0, 150, 420, 270];

/** Shifts a strip. Removes an object, or moves and mirrors it. Trees all move by the same distance. */
function moved(piece: Piece, i: number, room: number): Piece | [] {
  if (piece.isFixed) return piece;
  const random = (3 * i + 7 * room) % 11;
  switch (piece.kind) {
    case 'strip':
      return { ...piece, x: -60 * random };
    case 'thing':
    case 'hanging':
      if (random < 3) return [];
      return { ...piece, x: piece.x + MAX_SHIFT * (random / 4 - 1.6), flip: random % 2 === 0 };
    case 'tall':
      return { ...piece, x: piece.x + TREE_SHIFTS[room % TREE_SHIFTS.length]! };
    default:
      return piece;
  }
}
