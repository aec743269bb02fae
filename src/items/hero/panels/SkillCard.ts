// Icon of an ultimate skill, with its cost.
import { Utils } from '../../../core/Utils';
import { Component, type Need } from '../../../engine/component';
import type { Label } from '../../../engine/visuals/Label';
import type { Sprite } from '../../../engine/visuals/Sprite';
import type { UltSkillRow } from '../../../tables/battle/UltSkillConfig';
import { showIcon } from '../../../ui/itemPicture';

/**
 * Fills two pictures and a cost label from a skill's table row. The row is returned, so that the
 * caller can fill its own texts without a second lookup.
 */
const BOX = { back: 98, icon: 64 };

export class SkillCard extends Component {
  bgSprite!: Need<Sprite>;
  iconSprite!: Need<Sprite>;
  costLabel!: Need<Label>;

  show(skill: string): UltSkillRow | undefined {
    const row = Utils.getRootModel('ConfigMgr')!.getUltSkillConfig(skill);
    showIcon(this.bgSprite, BOX.back, row?.bgIcon);
    showIcon(this.iconSprite, BOX.icon, row?.icon);
    // A cost of 0 is shown as 0; the label is blank only without a row or a cost.
    this.costLabel.text = String(row?.costPoint ?? '');
    return row;
  }
}
