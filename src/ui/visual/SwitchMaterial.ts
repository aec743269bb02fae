// Switches a sprite between two styles, such as an earned star and a missing one.
import { Component, type Need } from '../../engine/component';
import type { Sprite } from '../../engine/visuals/Sprite';

export type Material = Partial<Pick<Sprite, 'grey' | 'add' | 'picture'>>;

export class SwitchMaterial extends Component {
  targetSprite!: Need<Sprite>;
  normalMaterial: Material = { grey: false };
  switchMaterial: Material = { grey: true };
  isEnable: boolean | undefined;

  setSwitchMaterial(isEnable: boolean): void {
    if (isEnable === this.isEnable) return;
    this.isEnable = isEnable;
    Object.assign(this.targetSprite, isEnable ? this.normalMaterial : this.switchMaterial);
  }
}
