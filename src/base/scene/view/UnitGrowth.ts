// How a building looks as it grows: the village changes before the player's eyes, not only in numbers.
import { Component, type Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import type { Figure } from '../../../engine/visuals/Figure';
import type { Building } from '../../types';

export interface GrowthStage {
  /** The level from which on it looks so. */
  from: number;
  /** Skins of the figure: neighbours take turns, so that a street is no row of copies. */
  skins: readonly string[];
  /** At which the pictures of these skins have their size in the village. */
  scale: number;
  /** How high its roof is where a bud stands on it. */
  roof?: number;
  /** The part of the picture that takes taps, from its foot. */
  touched?: { y: number; width: number; height: number };
}

export class UnitGrowth extends Component {
  figure!: Need<Figure>;
  /** Lowest level first. */
  stages!: Need<readonly GrowthStage[]>;
  /** Takes the taps. */
  touched: Node | undefined;
  /** Buildings of a single level grow with the tree. */
  withTree = false;
  /** The one that is seen. */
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
