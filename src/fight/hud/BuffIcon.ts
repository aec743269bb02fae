// The picture of a strength that the hero carries; each kind tells one thing more about it.
import { Component, type Need } from '../../engine/component';
import type { Sprite } from '../../engine/visuals/Sprite';
import type { BuffRow } from '../../tables/battle/BuffConfig';
import { showIcon } from '../../ui/itemPicture';

export abstract class BuffIcon extends Component {
  iconSprite!: Need<Sprite>;
  iconSize = 46;
  buffId = '';

  init(buffId: string, { icon }: BuffRow): void {
    this.buffId = buffId;
    showIcon(this.iconSprite, this.iconSize, icon);
  }

  /** With what the hero's buff reports. */
  abstract updateValue(value: number): void;
}
