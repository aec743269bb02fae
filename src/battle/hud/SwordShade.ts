// The sword is dark while taps strike nothing for long: in a great skill, and for whoever has been thrown to the ground.
import { CharacterState } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';

const { ULT, FLOAT, DOWN, STAND_UP, DEAD } = CharacterState;
const HELPLESS: ReadonlySet<string | undefined> = new Set([ULT, FLOAT, DOWN, STAND_UP, DEAD]);

export class SwordShade extends Component {
  shade!: Need<Node>;

  override update(): void {
    this.shade.active = HELPLESS.has(Utils.getRootModel('BattleField', 'BattleMgr')?.getHero()?.state);
  }
}
