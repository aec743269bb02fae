// On the way through a land no two rooms look the same: each stage has its hour of the day, and in each room other things stand by
// the way.
import { Utils } from '../../../core/Utils';
import { multiply } from '../../../engine/colors';
import type { Layer, Piece, SceneryLook } from './Scenery';

interface Hour extends Readonly<Record<Layer, number>> {
  sky: string;
  /** Of the sun or the moon. */
  light: number;
}

/** Colours through which the layers are seen. Those who fight keep theirs, so the floor stays light enough for them. */
const HOURS: readonly (Hour | undefined)[] = [
  undefined,
  { sky: 'light/sky-dusk', light: 0xffd27a, far: 0xffc4a8, mid: 0xf8ccc0, back: 0xffe8d4, near: 0xc8a0b0 },
  { sky: 'light/sky-night', light: 0xd4e2ff, far: 0x7890d0, mid: 0xa0aee0, back: 0xccd6fa, near: 0x8494cc },
  { sky: 'light/sky-dawn', light: 0xfff0dc, far: 0xffdcec, mid: 0xf4d8ee, back: 0xfff2f4, near: 0xd8c4e4 },
];

/** How far a thing may stand from where it was drawn. What is higher than the wall sits on something else, and stays. */
const ASIDE = 160;
const WALL = 1000;

/** The first stage begins at noon, and the first room of each is as it was drawn. */
export function onTheWay(land: SceneryLook | ((stage: number) => SceneryLook)): SceneryLook {
  const run = Utils.fieldMgr('RoomMgr');
  const stage = run?.stageIndex ?? 1;
  const room = run?.getStageRoomList().indexOf(run.currRoomId) ?? 0;
  const look = typeof land === 'function' ? land(stage) : land;
  const hour = look.hasOwnLight ? undefined : HOURS[(stage - 1) % HOURS.length];
  const seen = (layer: Layer) => {
    const pieces = room > 0 ? look[layer].flatMap((piece, i) => moved(piece, i, room)) : look[layer];
    return hour ? pieces.map((piece) => lit(piece, hour, hour[layer])) : pieces;
  };
  return { ...look, far: seen('far'), mid: seen('mid'), back: seen('back'), near: seen('near') };
}

function lit(piece: Piece, { sky, light }: Hour, tint: number): Piece {
  if (piece.kind === 'sky') return { ...piece, picture: sky };
  return { ...piece, color: piece.kind === 'glow' ? light : multiply(piece.color ?? 0xffffff, tint) };
}

/** Strips begin elsewhere; of the things some are missing, and the others stand somewhere else or look the other way. */
function moved(piece: Piece, i: number, room: number): Piece | [] {
  const draw = (3 * i + 7 * room) % 11;
  switch (piece.kind) {
    case 'strip':
      return { ...piece, x: -60 * draw };
    case 'thing':
    case 'hanging':
      if (piece.y > WALL) return piece;
      if (draw < 3) return [];
      return { ...piece, x: piece.x + ASIDE * (draw / 4 - 1.6), flip: draw % 2 === 0 };
    default:
      return piece;
  }
}
