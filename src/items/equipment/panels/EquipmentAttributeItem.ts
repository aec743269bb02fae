// One property or buff of a piece, with the gain at the next level.
import { Utils } from '../../../core/Utils';
import { Component, type Need } from '../../../engine/component';
import type { Label } from '../../../engine/visuals/Label';
import type { ClipPlayer } from '../../../engine/widgets/ClipPlayer';

/** Property and value as in the tables, or "buff" and its id. */
export type Attribute = readonly [name: string, value: string];

const PROPERTIES: Record<string, string> = { attack: '攻击力', defence: '防御力', maxHp: '生命' };

export class EquipmentAttributeItem extends Component {
  baseAttributeLabel!: Need<Label>;
  addAttribute!: Need<Label>;
  anim: ClipPlayer | undefined;

  init([name, value]: Attribute, [, next]: Attribute, animate = false, delay = 0): void {
    const property = PROPERTIES[name];
    if (property) this.baseAttributeLabel.text = `${property} +${value}`;
    else this.baseAttributeLabel.text = name === 'buff' ? Utils.getRootModel('EquipmentMgr')!.describeBuff(value) : '';
    this.addAttribute.text = property && next !== value ? `+${Number(next) - Number(value)}` : '';
    if (animate) this.scheduleOnce(this.appear, delay);
  }

  private appear(): void {
    this.anim?.play();
  }
}
