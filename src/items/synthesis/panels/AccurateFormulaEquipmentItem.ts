// One material of a formula, and the sign after it.
import { IconType } from '../../../core/GameEnum';
import type { ItemRecord } from '../../../core/helpers/lists';
import { Component, type Need } from '../../../engine/component';
import type { Label } from '../../../engine/visuals/Label';
import type { IconBase } from '../../../ui/icons/IconBase';

export class AccurateFormulaEquipmentItem extends Component {
  icon!: Need<IconBase>;
  sign!: Need<Label>;

  /**
   * The caller chooses the sign by position: a plus if another material follows, and an equals
   * sign after the last one. An iron, a stone and an iron get plus, plus, equals.
   */
  init(item: ItemRecord, sign: '+' | '='): void {
    this.icon.init(IconType.BASE, item);
    this.sign.text = sign;
  }
}
