/*
 * Builds the general question with a cancel and a confirm button, whose presses go to
 * `CommonDialog`.
 */
import { prefab } from '../../../engine/bundles';
import { CommonDialog } from '../../../ui/dialogs/CommonDialog';
import { popup, row, text, textButton } from '../../../ui/kit';

export default prefab(() => {
  // Without a close button, an answer is needed to leave the dialog. The component gets both
  // buttons, so it can adapt them to the question.
  const panel = popup({ title: '提示', gap: 36, width: 664, close: false });
  const contentLabel = text(panel.body, 'body', '', { width: 540, size: 28 });
  const answers = row(panel.body);
  const cancelButton = textButton(answers, '取消', { glaze: 'sky', width: 276, press: () => dialog.onCancel() });
  const confirmButton = textButton(answers, '确定', { sprout: true, width: 276, press: () => dialog.onConfirm() });
  const dialog = panel.root.add(CommonDialog, { contentLabel, confirmButton, cancelButton });
  return panel.root;
});
