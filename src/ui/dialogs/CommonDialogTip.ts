// Notice with one button and, optionally, item icons.
import { Define } from '../../core/Define';
import type { ItemRecord } from '../../core/helpers/lists';
import type { DialogParams } from '../../core/ui';
import type { Need } from '../../engine/component';
import { attempt } from '../../engine/log';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { TextButton } from '../kit/TextButton';
import type { ItemRow } from '../rewards/ItemRow';
import { UiComponent } from '../UiComponent';

interface NoticeParams extends DialogParams {
  rewardList?: ItemRecord[];
}

export class CommonDialogTip extends UiComponent {
  contentLabel!: Need<Label>;
  itemListPanel!: Need<Node>;
  itemRow!: Need<ItemRow>;
  confirmButton!: Need<TextButton>;
  private confirmCallback: (() => void) | undefined;

  override onInit({ content, confirmText = '确定', confirmCallback, rewardList, zIndex }: NoticeParams): void {
    // `UiMgr` fills in the default z-index of panels. Notices must lie above those.
    const isGiven = zIndex !== undefined && zIndex !== Define.UI_PANEL_ZINDEX;
    // A z-index equal to the panel default counts as not given, since it can't be told apart from
    // the one filled in. A caller who passes exactly `UI_PANEL_ZINDEX` therefore gets
    // `UI_POP_PANEL_ZINDEX`.
    this.node.zIndex = isGiven ? zIndex : Define.UI_POP_PANEL_ZINDEX;
    this.contentLabel.text = content;
    this.confirmButton.text = confirmText;
    this.confirmCallback = confirmCallback;
    this.updateRewardList(rewardList);
  }

  /**
   * Without items the list panel is hidden, and the row is still told to show the empty list, so
   * no icons of an earlier notice remain.
   */
  updateRewardList(items: readonly ItemRecord[] = []): void {
    this.itemListPanel.active = items.length > 0;
    this.itemRow.show(items);
  }

  onConfirm(): void {
    // Runs while the notice is still open, unlike in `CommonDialog`, where the callback waits for
    // `onClosed`.
    if (this.confirmCallback) attempt(this.confirmCallback);
    this.closePanel();
  }

  override onClosed(): void {
    // Releases the icons with the notice. The next `onInit` fills the row again.
    this.itemRow.clear();
  }
}
