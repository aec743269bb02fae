/*
 * Shows one buff as an icon with its name, both taken from the config row that init looks up by
 * id. Without a row the name is empty and showIcon gets undefined.
 */
import { Utils } from '../../core/Utils';
import { Component, type Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import { showIcon } from '../../ui/itemPicture';

export class EnemyBuffShowItem extends Component {
  iconSprite!: Need<Sprite>;
  nameLabel!: Need<Label>;
  iconSize = 40;
  buffId = '';

  init(buffId: string): void {
    this.buffId = buffId;
    const row = Utils.getRootModel('ConfigMgr')?.getBuffConfig(buffId);
    showIcon(this.iconSprite, this.iconSize, row?.icon);
    this.nameLabel.text = row?.name ?? '';
  }
}
