// Research panel: a list of all technologies by building class, and a tag for each class. Tags follow the scroll
// position; a tap scrolls to the class.
import { Utils } from '../../core/Utils';
import type { OpenParams } from '../../core/ui';
import type { Need } from '../../engine/component';
import type { Node, NodeEvent } from '../../engine/node';
import { ToggleGroup } from '../../engine/widgets/Toggle';
import type { ScrollList } from '../../ui/kit';
import { UiComponent } from '../../ui/UiComponent';
import type { TechnologyEntry } from './technologyInfoItem';
import { technologyTagItem } from './technologyTagItem';

const SCROLL_SECONDS = 0.2;
/** Distance of the target cell from the top of the list, where the list fades. */
const CLEAR = 28;
/** Technology that raises the research level, which others require. */
const RESEARCH_LEVEL = 'technology_upgrade';

interface Target extends OpenParams {
  techId?: string;
  techClass?: string;
}

export class TechnologyUpgradePanel extends UiComponent {
  list!: Need<ScrollList>;
  /** Distance between the tops of two cells. */
  pitch = 0;
  tagLayout!: Need<Node>;
  tagItem!: Need<() => Node>;
  private entries: TechnologyEntry[] = [];
  private tags = new Map<string, technologyTagItem>();

  override onLoad(): void {
    this.node.on('GOTO_CONDITION_TECHNOLOGY', this.gotoConditionTechnology, this);
  }

  override onInit({ techId, techClass }: Target): void {
    const technologies = Utils.getRootModel('NewTechnologyMgr')!;
    this.entries = [...technologies.getTechnologies()].flatMap(([unitClass, ids]) =>
      ids.map((id) => ({ unitClass, id })),
    );
    this.showTags(technologies.getTechTagList().map(({ id }) => id));
    this.list.adapter.setDataSet(this.entries);
    const last = this.entries.at(-1)?.unitClass;
    this.list.view.lastRows = this.entries.filter(({ unitClass }) => unitClass === last).length;
    this.list.view.setAdapter(this.list.adapter);
    if (techId)
      this.scheduleOnce(() => this.show((entry) => entry.id === techId && entry.unitClass === techClass), 0.1);
  }

  private showTags(classes: readonly string[]): void {
    for (const tag of [...this.tagLayout.children]) tag.destroy();
    const group = new ToggleGroup();
    this.tags = new Map(
      classes.map((unitClass) => {
        const tag = this.tagLayout.attach(this.tagItem()).need(technologyTagItem);
        tag.toggle.group = group;
        tag.init(unitClass, () => this.selectTechnologyTag(unitClass));
        return [unitClass, tag];
      }),
    );
  }

  selectTechnologyTag(unitClass: string): void {
    this.show((entry) => entry.unitClass === unitClass);
  }

  private gotoConditionTechnology(event: NodeEvent<undefined>): void {
    event.stop();
    this.show(({ id }) => id === RESEARCH_LEVEL);
  }

  /** Scrolls to the first match. */
  private show(isMeant: (entry: TechnologyEntry) => boolean): void {
    const index = this.entries.findIndex(isMeant);
    if (index >= 0) this.list.scroll.scrollTo({ y: index * this.pitch - CLEAR }, SCROLL_SECONDS);
  }

  /** Selects the tag of the class at the top of the list. */
  override update(): void {
    const first = Math.max(0, Math.floor((this.list.scroll.offset.y + CLEAR + 1) / this.pitch));
    const tag = this.tags.get(this.entries[first]?.unitClass ?? '');
    if (tag && !tag.toggle.checked) tag.onShowClick();
  }
}
