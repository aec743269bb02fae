// Changes the look of a building with its level.
import { Component, type Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import type { Figure } from '../../../engine/visuals/Figure';
import type { Building } from '../../types';

export interface GrowthStage {
  /** Lowest level with this look. */
  from: number;
  /** Skins of the figure. Neighbours use different ones, so that a street isn't a row of copies. */
  skins: readonly string[];
  /** Scale that gives these skins the right size in the village. */
  scale: number;
  /** Height of the roof, if the upgrade sign stands on it. */
  roof?: number;
  /** Tap area, measured from the foot of the building. */
  touched?: { y: number; width: number; height: number };
}

export class UnitGrowth extends Component {
  figure!: Need<Figure>;
  /** Lowest level first. */
  stages!: Need<readonly GrowthStage[]>;
  touched: Node | undefined;
  /** For buildings with a single level: the look follows the tree's level. */
  withTree = false;
  stage: GrowthStage | undefined;

  show(building: Building | undefined, treeLevel: number): void {
    const level = this.withTree ? treeLevel : (building?.getLevel() ?? 0);
    const stage = this.stages.filter(({ from }) => from <= level).at(-1) ?? this.stages[0]!;
    const { skins, scale, touched } = stage;
    this.stage = stage;
    this.figure.player?.skin(skins[Number(building?.getIndex() ?? 0) % skins.length]!);
    this.figure.node.scale = scale;
    if (this.touched && touched) Object.assign(this.touched, touched);
  }
}
