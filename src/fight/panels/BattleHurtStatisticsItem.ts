// Row of the damage statistics: a source, with a bar relative to the strongest one.
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import { ListItem } from '../../ui/ListItem';
import type { DamageRecord } from '../types';

interface DamageShare extends DamageRecord {
  /** Damage that the longest bar stands for. */
  maxShowHurtLengthNum: number;
}

export class BattleHurtStatisticsItem extends ListItem<DamageShare> {
  nameLabel!: Need<Label>;
  numLabel!: Need<Label>;
  bar!: Need<Node>;
  maxShowHurtSpriteLength = 420;

  override setData({ damageTag, realDamage, maxShowHurtLengthNum }: DamageShare): void {
    this.nameLabel.text = damageTag;
    this.numLabel.text = Utils.getNumStrWithUnit(Math.round(realDamage));
    this.bar.width = (realDamage / maxShowHurtLengthNum) * this.maxShowHurtSpriteLength;
  }
}
