// Dialog with two buttons. The callback runs after the dialog has closed, so it may open the next panel.
import type { QuestionParams } from '../../core/ui';
import type { Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import type { TextButton } from '../kit/TextButton';
import { UiComponent } from '../UiComponent';

export class CommonDialog extends UiComponent {
  contentLabel!: Need<Label>;
  confirmButton!: Need<TextButton>;
  cancelButton!: Need<TextButton>;
  private confirmCallback: (() => void) | undefined;
  private cancelCallback: (() => void) | undefined;
  /** Callback of the pressed button. */
  private closeCallback: (() => void) | undefined;

  /**
   * Forgets the choice from an earlier showing, so a dialog that closes without a pressed button
   * runs no callback. Default texts replace only undefined, so an empty string stays empty.
   */
  override onInit(params: QuestionParams): void {
    const { content, confirmText = '确定', cancelText = '取消', confirmCallback, cancelCallback } = params;
    this.closeCallback = undefined;
    this.confirmCallback = confirmCallback;
    this.cancelCallback = cancelCallback;
    this.contentLabel.text = content;
    this.confirmButton.text = confirmText;
    this.cancelButton.text = cancelText;
  }

  /**
   * Only notes which callback to run. `onClosed` runs it later, so the note must be made before
   * `closePanel`.
   */
  onConfirm(): void {
    this.closeCallback = this.confirmCallback;
    this.closePanel();
  }

  onCancel(): void {
    this.closeCallback = this.cancelCallback;
    this.closePanel();
  }

  override onClosed(): void {
    const { closeCallback } = this;
    // Cleared before the call, because the callback may show this dialog again. Clearing
    // afterwards could wipe a choice made in the meantime.
    this.closeCallback = undefined;
    closeCallback?.();
  }
}
