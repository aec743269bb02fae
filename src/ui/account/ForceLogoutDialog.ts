// Forced logout when a minor's play time is over. Lies above everything and survives scene changes.
import type { DialogParams } from '../../core/ui';
import type { Need } from '../../engine/component';
import { director } from '../../engine/director';
import type { Label } from '../../engine/visuals/Label';
import type { TextButton } from '../kit/TextButton';
import { UiComponent } from '../UiComponent';

export class ForceLogoutDialog extends UiComponent {
  contentLabel!: Need<Label>;
  confirmButton!: Need<TextButton>;
  private confirmCallback: (() => void) | undefined;

  override onLoad(): void {
    director.persist(this.node);
  }

  override onInit({ content, confirmText = '确定', confirmCallback }: DialogParams): void {
    // `UiMgr.showUI` sets the layer before `onInit` runs, so this value replaces the requested
    // one.
    this.node.zIndex = Number.MAX_SAFE_INTEGER;
    this.contentLabel.text = content;
    this.confirmButton.text = confirmText;
    // Overwritten at each opening, also with `undefined`, so that an earlier callback can't run
    // again.
    this.confirmCallback = confirmCallback;
  }

  onConfirm(): void {
    // Runs before closing starts; if the callback throws, the dialog stays open.
    this.confirmCallback?.();
    this.closePanel();
  }
}
