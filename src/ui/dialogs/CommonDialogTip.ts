// A notice with one button, and with icons of items where there are some to show.
import { Define } from '../../core/Define';
import type { ItemRecord } from '../../core/helpers/lists';
import type { DialogParams } from '../../core/ui';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { TextButton } from '../kit/TextButton';
import { type ItemIcon, itemMgr } from '../neighbours';
import { UiComponent } from '../UiComponent';
import { UiMgr } from '../UiMgr';

interface NoticeParams extends DialogParams {
  rewardList?: ItemRecord[];
}

export class CommonDialogTip extends UiComponent {
  contentLabel!: Need<Label>;
  /** A row, hidden while it is empty. */
  itemListPanel!: Need<Node>;
  confirmButton!: Need<TextButton>;
  private confirmCallback: (() => void) | undefined;
  private icons: ItemIcon[] = [];

  override onInit({ content, confirmText = '确定', confirmCallback, rewardList, zIndex }: NoticeParams): void {
    // The panel manager fills in the layer of ordinary panels; notices stand above those.
    const isGiven = zIndex !== undefined && zIndex !== Define.UI_PANEL_ZINDEX;
    this.node.zIndex = isGiven ? zIndex : Define.UI_POP_PANEL_ZINDEX;
    this.contentLabel.text = content;
    this.confirmButton.text = confirmText;
    this.confirmCallback = confirmCallback;
    this.updateRewardList(rewardList);
  }

  updateRewardList(items: readonly ItemRecord[] = []): void {
    this.returnIcons();
    this.itemListPanel.active = items.length > 0;
    for (const item of items) {
      const icon = itemMgr()?.generateItemIcon(item, ({ id, params }) => {
        UiMgr.openPanel('ItemInfoPanel', { iconData: { id, params }, zIndex: this.node.zIndex + 1 });
      });
      if (!icon) continue;
      this.itemListPanel.attach(icon.node);
      this.icons.push(icon);
    }
  }

  onConfirm(): void {
    this.confirmCallback?.();
    this.closePanel();
  }

  override onClosed(): void {
    this.returnIcons();
  }

  private returnIcons(): void {
    for (const icon of this.icons.splice(0)) icon.removeSelf();
  }
}
