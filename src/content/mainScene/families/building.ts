// Prefab of a building: its figure, touch areas, signs and growth stages.
import { TagBonesSoundControl } from '../../../base/scene/view/TagBonesSoundControl';
import { Unit } from '../../../base/scene/view/Unit';
import { type GrowthStage, UnitGrowth } from '../../../base/scene/view/UnitGrowth';
import { UnitInputArea } from '../../../base/scene/view/UnitInputArea';
import { UnitTips } from '../../../base/scene/view/UnitTips';
import type { UnitWork } from '../../../base/scene/work/UnitWork';
import { GM_input_Area } from '../../../boot/developer/GM_input_Area';
import { type Prefab, picture } from '../../../engine/bundles';
import type { Props } from '../../../engine/component';
import type { FigureData } from '../../../engine/figure/FigureData';
import { Node } from '../../../engine/node';
import { Figure } from '../../../engine/visuals/Figure';
import { Fill } from '../../../engine/visuals/Shape';
import { MainSceneUnitConfig } from '../../../tables/base/MainSceneUnitConfig';
import { put } from '../../../ui/kit';
import builders from '../prefabs/units/tips/builders';
import tipCanBuild from '../prefabs/units/tips/tipCanBuild';
import tipCanUpgrade from '../prefabs/units/tips/tipCanUpgrade';
import tipCollect from '../prefabs/units/tips/tipCollect';
import tipPreccess from '../prefabs/units/tips/tipPreccess';
import unitLvupEffect from '../prefabs/units/tips/unitLvupEffect';
import { standing } from './bubble';

/** Scale of houses in the village. */
const SIZE = 0.82;
/** Position of the light at the door, from the building's foot. */
const DOOR = { x: -16, y: 22 };
/** Share of the picture's width and height that takes taps. */
const TOUCHED = 0.85;

export interface BuildingLook {
  data: FigureData;
  /** Picture of the place before it is built. */
  ruin: string;
  /** Skins by level; `from` is the first level that has them. `size` is `SIZE` by default. */
  stages?: readonly (Pick<GrowthStage, 'from' | 'skins' | 'roof'> & { size?: number })[];
  withTree?: boolean;
  /** Height of the door, if it differs from `DOOR.y`. */
  door?: number;
  /**
   * Share of the height above which the whole width takes taps. Below, only the foot does, because other buildings
   * stand beside the trunk of the tree.
   */
  touchFrom?: number;
  work?: new () => UnitWork;
  tipCollect?: Prefab;
}

type UnitSettings = Partial<Pick<Props<Unit>, 'upgradeAnim' | 'detailPanel'>>;

export function building(name: string, look: BuildingLook, settings: UnitSettings = {}): Node {
  const { data, ruin, work, withTree = false, touchFrom = 0 } = look;
  // The table scales the whole building; the figure's own scale compensates for that.
  const tableScale = Object.values(MainSceneUnitConfig).find(({ prefab }) => prefab.endsWith(`/${name}`))?.scale ?? 1;
  const stages = (look.stages ?? [{ from: 0, skins: [''] }]).map(({ size = SIZE, ...stage }) => ({
    ...stage,
    scale: size / tableScale,
    touched: touchedPart(data, stage.skins[0]!, touchFrom),
  }));
  const root = new Node(name);
  const body = put(root, new Node('body'));
  const armature = put(body, new Node('anim'));
  const shown = put(armature, new Node('figure'));
  const anim = shown.add(Figure, { bundle: 'mainScene', data });
  const touched = put(shown, new Node('touched', { anchorY: 0 }));
  touched.add(UnitInputArea, { press: () => unit.onClickUnit() });
  const growth = shown.add(UnitGrowth, { figure: anim, stages, withTree, touched });
  const noneNode = put(body, new Node('none'));
  const drawn = standing(noneNode, 'ruin', `unit/${ruin}`);
  const size = { width: drawn.width * SIZE * TOUCHED, height: drawn.height * SIZE * TOUCHED };
  for (const node of [shown, drawn]) node.scale = stages[0]!.scale;
  for (const node of [armature, noneNode]) node.scale = tableScale;

  const tipsNode = put(root, new Node('tips'));
  const lit = standing(tipsNode, 'lit', 'tip/lit');
  Object.assign(lit, { ...DOOR, y: look.door ?? DOOR.y });
  const tips = tipsNode.add(UnitTips, {
    lit,
    tipPreccess,
    tipBuild: tipCanBuild,
    tipUpgrade: tipCanUpgrade,
    tipCollect: look.tipCollect ?? tipCollect,
  });
  if (work) root.add<UnitWork>(work, { anim });
  root.add(TagBonesSoundControl, { myBones: anim });
  const unit: Unit = root.add(Unit, {
    body,
    armature,
    anim,
    growth,
    noneNode,
    tips,
    tipBuildPopulPrefab: builders,
    upLevelEffectPrefab: unitLvupEffect,
    ...settings,
  });
  const area = put(root, new Node('InputArea', { ...size, anchorY: 0 }));
  area.add(UnitInputArea, { press: () => unit.onClickUnit() });
  area.opacity = 90;
  area.add(GM_input_Area, { showSprite: area.add(Fill) });
  return root;
}

/** Touch area of the house in the given skin, above `from` (share of its height). */
function touchedPart(data: FigureData, skin: string, from: number): GrowthStage['touched'] {
  const house = data.skins[skin]?.house ?? data.slots[0]!.picture;
  const { width = 0, height = 0 } = picture('mainScene', `unit/${house}`) ?? {};
  return { y: height * from, width: width * TOUCHED, height: height * (TOUCHED - from) };
}
