// Random skill. Never granted, because no module stores such skills.
import { ItemType } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { GameItem } from '../GameItem';

export class SkillItem extends GameItem {
  readonly type = ItemType.SKILL_ITEM;

  override canAdd(): boolean {
    return false;
  }

  override onAdd(): ItemRecord[] {
    return [];
  }

  override canDeduct(): boolean {
    return false;
  }
}
