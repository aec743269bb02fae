// Ultimate skills of the current hero; she takes one of them into a fight.
import { GlobalEvent } from '../../../core/GlobalEvent';
import { Utils } from '../../../core/Utils';
import type { Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import { UiComponent } from '../../../ui/UiComponent';
import { HeroInfoSkillItem } from './HeroInfoSkillItem';

/**
 * Builds one row for each key in the current hero's skill list. A level-up or an equipment change
 * rebuilds all rows instead of updating them, and closing the panel removes them. A newly selected
 * skill needs no rebuild, as the rows listen for that themselves.
 */
export class HeroSkillPanel extends UiComponent {
  content!: Need<Node>;
  SkillItemPrefab!: Need<() => Node>;

  override onLoad(): void {
    GlobalEvent.on('HERO_LEVEL_UP', this.refresh, this);
    GlobalEvent.on('UPDATE_HERO_EQUIPMENT', this.refresh, this);
  }

  override onDestroy(): void {
    GlobalEvent.offOwner(this);
  }

  override onInit(): void {
    this.refresh();
  }

  override onClosed(): void {
    this.clear();
  }

  private refresh(): void {
    this.clear();
    const heroes = Utils.getRootModel('HeroMgr')!;
    for (const skill of Object.keys(heroes.getHeroULTSkillList(heroes.curr_hero))) {
      const row = this.content.attach(this.SkillItemPrefab());
      row.need(HeroInfoSkillItem).init(skill);
    }
  }

  private clear(): void {
    // Walks a copy, because destroying a row may take it out of the children during the loop.
    for (const row of [...this.content.children]) row.destroy();
  }
}
