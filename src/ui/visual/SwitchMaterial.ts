// Shows a picture in one of two ways: a star that was earned, or one still to earn.
import { Component, type Need } from '../../engine/component';
import type { Sprite } from '../../engine/visuals/Sprite';

/** How a sprite is drawn. */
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
