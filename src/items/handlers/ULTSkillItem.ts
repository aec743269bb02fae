// Ultimate skill, which can be selected once granted.
import { ItemType } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { log } from '../../engine/log';
import { GameItem } from '../GameItem';

export class ULTSkillItem extends GameItem {
  readonly type = ItemType.ULT_SKILL_ITEM;

  override onAdd(id: string, quantity: number, params?: string): ItemRecord[] {
    // The parameters hold the id of the skill.
    if (!params) {
      log.error('ULT Skill item no params:', id);
      return [];
    }
    // The quantity plays no part: `addULTSkill` ignores a skill that is already owned, yet the
    // record is returned just the same.
    Utils.getRootModel('ULTSkillMgr')!.addULTSkill(params);
    return [{ id, quantity, params }];
  }
}
