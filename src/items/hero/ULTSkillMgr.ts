// Ultimate skills owned by the player. The selected one is saved with the hero.
import { Define } from '../../core/Define';
import { DataModule } from '../../data/DataModule';

export class ULTSkillMgr extends DataModule<{ skill_item: Record<string, 1> }> {
  override moduleEncodeKey = 3;

  override initDataKey(): void {
    super.initDataKey();
    this.addDataKey('skill_item');
  }

  override initData(): void {
    super.initData();
    this.setDataByKey('skill_item', { [Define.DEFAULT_ULT_SKILL]: 1 });
  }

  addULTSkill(id: string): void {
    if (this.hasULTSkill(id)) return;
    this.getDataByKey('skill_item', {})[id] = 1;
    this.save();
  }

  hasULTSkill(id: string): boolean {
    return Boolean(this.getDataByKey('skill_item', {})[id]);
  }
}
