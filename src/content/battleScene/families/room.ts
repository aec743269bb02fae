// A room of a battle: its land, and the empty layers that the fight fills.
import { Define } from '../../../core/Define';
import { type Prefab, prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { Room } from '../../../fight/run/Room';
import { onTheWay } from '../rooms/journey';
import { Scenery, type SceneryLook } from '../rooms/Scenery';

const { FARGROUND, MIDGROUND, BACKGROUND, GROUND, CHARACTER, HP_BAR, FOREGROUND, TOP_EFFECT } =
  Define.STAGE_ROOM_ZINDEX;

/** How far each layer goes along while the camera goes by 1; the floor goes by 1. The land is drawn for these. */
export const SPEEDS = { farground: 0.25, midground: 0.5, foreground: 1.25 };

export interface RoomLook {
  /** One for all stages, or by their number. */
  scenery: SceneryLook | ((stage: number) => SceneryLook);
}

export function room({ scenery }: RoomLook): Prefab {
  return prefab(() => {
    const root = new Node('Room');
    const look = onTheWay(scenery);
    const layer = (name: string, zIndex: number, parent = root) => parent.attach(new Node(name, { zIndex }));
    const backdrop = layer('backdrop', FARGROUND);
    const far = layer('farground', FARGROUND, backdrop);
    const mid = layer('midground', MIDGROUND, backdrop);
    const back = layer('background', BACKGROUND, backdrop);
    const groundLayer = layer('groundLayer', GROUND);
    const charaterLayer = layer('charaterLayer', CHARACTER);
    const hpBarLayer = layer('hpBarLayer', HP_BAR);
    const near = layer('foreground', FOREGROUND);
    const topEffectLayer = layer('topEffectLayer', TOP_EFFECT);
    const land = root.add(Scenery, { look, far, mid, back, near });
    root.add(Room, {
      land,
      musicMood: look.layers,
      backdrop,
      farground: far,
      midground: mid,
      foreground: near,
      groundLayer,
      charaterLayer,
      hpBarLayer,
      topEffectLayer,
      fargroundSpeed: SPEEDS.farground,
      midgroundSpeed: SPEEDS.midground,
      foregroundSpeed: SPEEDS.foreground,
    });
    return root;
  });
}
