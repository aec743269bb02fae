// The buildings of the village: a figure each, whose pictures are drawn at one size for all, and what the village puts
// round it.
import { Unit } from '../../../base/scene/view/Unit';
import { type GrowthStage, UnitGrowth } from '../../../base/scene/view/UnitGrowth';
import { picture } from '../../../engine/bundles';
import type { Props } from '../../../engine/component';
import { type FigureData, type FigureSource, figure } from '../../../engine/figure/FigureData';
import { Node } from '../../../engine/node';
import { Figure } from '../../../engine/visuals/Figure';
import { Sprite } from '../../../engine/visuals/Sprite';
import { put } from '../../../ui/kit';

/** At which the houses stand in the village. */
const SIZE = 0.82;

/** Its pictures are `unit/hut`, `unit/hut-worn` and `unit/hut-site`. */
export function buildingFigure(look: string, more: Omit<FigureSource, 'pictures'> = {}): FigureData {
  const standing = (shown: string) => ({ length: 1, plays: 0, slots: { house: [[0, shown]] as const } });
  return figure({
    pictures: 'unit',
    bones: { house: [null, 0, 0], ...more.bones },
    slots: more.slots ?? [{ name: 'house', picture: look }],
    skins: more.skins ?? {},
    motions: {
      idle: { length: 1, plays: 0 },
      build: standing(`${look}-site`),
      worn: standing(`${look}-worn`),
      ...more.motions,
    },
  });
}

export interface BuildingLook {
  data: FigureData;
  /** `scale` in the table of buildings, which the pictures' own size must undo. */
  tableScale: number;
  /** What stands there before it is built. */
  ruin: string;
  /** From which level on it wears which skins; the size is that of all houses unless something else is said. */
  stages?: readonly (Omit<GrowthStage, 'scale'> & { size?: number })[];
  withTree?: boolean;
}

type UnitSettings = Omit<Props<Unit>, 'armature' | 'anim' | 'growth' | 'noneNode'>;

export function building(name: string, look: BuildingLook, settings: UnitSettings = {}): Node {
  const root = new Node(name);
  const armature = put(root, new Node('anim'));
  const shown = put(armature, new Node('figure'));
  const anim = shown.add(Figure, { bundle: 'mainScene', data: look.data });
  const stages = (look.stages ?? [{ from: 0, skins: [''] }]).map(({ from, skins, size = SIZE }) => ({
    from,
    skins,
    scale: size / look.tableScale,
  }));
  shown.scale = stages[0]!.scale;
  armature.scale = look.tableScale;
  const growth = shown.add(UnitGrowth, { figure: anim, stages, withTree: look.withTree ?? false });
  const noneNode = put(root, new Node('none'));
  noneNode.scale = look.tableScale;
  const ruin = put(noneNode, new Node('ruin'));
  const drawn = picture('mainScene', `unit/${look.ruin}`);
  ruin.add(Sprite, { picture: drawn });
  Object.assign(ruin, { anchorX: drawn?.anchorX ?? 0.5, anchorY: drawn?.anchorY ?? 0 });
  ruin.scale = stages[0]!.scale;
  root.add(Unit, { ...settings, armature, anim, growth, noneNode });
  return root;
}
