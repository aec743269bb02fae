// One thing that the tree of life waits for: so many buildings of a kind, at this level or a higher one.
import { Utils } from '../../core/Utils';
import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import { showIcon } from '../../ui/itemPicture';
import { classRow } from './classRow';

const ICON = 60;
const OWNED = { enough: 0x81644e, short: 0xff6f6f };

export class ConditionItem extends Component {
  iconSprite!: Need<Sprite>;
  levelLabel!: Need<Label>;
  ownedLabel!: Need<Label>;
  neededLabel!: Need<Label>;
  /** Says that it is met. */
  checkNode!: Need<Node>;

  /** "buildLevel:kindWood-3:2" */
  init(condition: string): void {
    const [, building = '', needed = ''] = condition.split(':');
    const [unitClass = '', level = ''] = building.split('-');
    const owned = Utils.getRootModel('NewUnitMgr')!.getUnitNum(unitClass, Number(level));
    const isMet = owned >= Number(needed);
    showIcon(this.iconSprite, ICON, classRow(unitClass)?.icon);
    this.levelLabel.text = `lv. ${level}`;
    this.ownedLabel.text = String(owned);
    this.ownedLabel.node.color = isMet ? OWNED.enough : OWNED.short;
    this.neededLabel.text = `/${needed}`;
    this.checkNode.active = isMet;
  }
}
