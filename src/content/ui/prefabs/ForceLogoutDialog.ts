/*
 * Builds a notice with an empty message label and a confirm button, both handed to the logic
 * component that fills and answers them.
 */
import { prefab } from '../../../engine/bundles';
import { ForceLogoutDialog } from '../../../ui/account/ForceLogoutDialog';
import { popup, text, textButton } from '../../../ui/kit';

export default prefab(() => {
  // With the close button off, confirming is the one action built here.
  const panel = popup({ title: '提示', gap: 36, close: false });
  const contentLabel = text(panel.body, 'body', '', { width: 500, align: 'left' });
  const confirmButton = textButton(panel.body, '确定', {
    name: 'BtnConfirm',
    sprout: true,
    press: () => dialog.onConfirm(),
  });
  const dialog = panel.root.add(ForceLogoutDialog, { contentLabel, confirmButton });
  return panel.root;
});
