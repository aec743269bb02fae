// Icon of one of the hero's buffs. Subclasses add its stacks, duration or cooldown.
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

  abstract updateValue(value: number): void;
}
