// Prefab of a battle room: its scenery, and empty layers for fighters and effects.
import { Define } from '../../../core/Define';
import { type Prefab, prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { Room } from '../../../fight/run/Room';
import { Scenery, type SceneryLook } from '../rooms/Scenery';
import { varyScenery } from '../rooms/varyScenery';

const { FARGROUND, MIDGROUND, BACKGROUND, GROUND, CHARACTER, HP_BAR, FOREGROUND, TOP_EFFECT } =
  Define.STAGE_ROOM_ZINDEX;

/** Parallax: scroll speed of each layer relative to the ground. The scenery is drawn for these values. */
export const PARALLAX = { farground: 0.25, midground: 0.5, foreground: 1.25 };

export interface RoomLook {
  /** Either one for all stages, or a function of the stage's number. */
  scenery: SceneryLook | ((stage: number) => SceneryLook);
}

export function room({ scenery }: RoomLook): Prefab {
  return prefab(() => {
    const root = new Node('Room');
    const look = varyScenery(scenery);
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
      fargroundSpeed: PARALLAX.farground,
      midgroundSpeed: PARALLAX.midground,
      foregroundSpeed: PARALLAX.foreground,
    });
    return root;
  });
}
