// List of all goals so far: the current one, then those with an unclaimed extra reward, then the rest, newest first.
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { ScrollList } from '../../ui/kit';
import { UiComponent } from '../../ui/UiComponent';
import type { GrowAimRecord } from './GrowAimData';

declare module '../../engine/node' {
  interface NodeEvents {
    /**
     * Carries no data: whoever emits it on this panel's node only asks for the list to be built
     * again.
     */
    UPDATE_ITEM_LIST: undefined;
  }
}

export class GrowAimPanel extends UiComponent {
  list!: Need<ScrollList>;

  override onLoad(): void {
    this.node.on('UPDATE_ITEM_LIST', this.showList, this);
    GlobalEvent.on('DISABLE_GROW_AIM_SCROLL', () => this.allowScroll(false), this);
    GlobalEvent.on('ENABLE_GROW_AIM_SCROLL', () => this.allowScroll(true), this);
  }

  override onDestroy(): void {
    GlobalEvent.offOwner(this);
  }

  override onInit(): void {
    this.showList();
  }

  private showList(): void {
    this.list.adapter.setDataSet(this.getItemDataList());
    this.list.view.setAdapter(this.list.adapter);
  }

  /**
   * The model's last record counts as the current goal, so reversing puts it first. With records
   * a, b, c, d, where only b owes an extra reward, the result is d, b, c, a.
   */
  private getItemDataList(): GrowAimRecord[] {
    const goals = Utils.getRootModel('GrowAimMgr')!;
    const [current, ...older] = goals.getAllGrowAimList().reverse();
    // State 1 means that the normal reward has been claimed but the extra one hasn't.
    const owesExtra = ({ id, reward_state }: GrowAimRecord) =>
      reward_state === 1 && goals.getGrowAimExtraReward(id).length > 0;
    // A current goal that isn't unlocked is left out altogether, as it isn't in `older` either. An
    // empty list gives no `current`.
    const first = current && goals.isCurrGrowAimUnlocked() ? [current] : [];
    return [...first, ...older.filter(owesExtra), ...older.filter((record) => !owesExtra(record))];
  }

  private allowScroll(isAllowed: boolean): void {
    const { scroll } = this.list;
    if (!isAllowed) scroll.scrollToTop();
    scroll.vertical = isAllowed;
  }
}
