/*
 * Builds a notice with a text, an optional row of items and a single button that confirms it.
 */
import { prefab } from '../../../engine/bundles';
import { CommonDialogTip } from '../../../ui/dialogs/CommonDialogTip';
import { popup, rewardItems, text, textButton } from '../../../ui/kit';

export default prefab(() => {
  const panel = popup({ title: '提示', gap: 36, closeOn: 'button' });
  const contentLabel = text(panel.body, 'body', '', { width: 540, size: 28 });
  const itemRow = rewardItems(panel);
  const confirmButton = textButton(panel.body, '确定', { sprout: true, press: () => notice.onConfirm() });
  // The row is passed along with its parent, so the component can reach the area around the items
  // too.
  const notice = panel.root.add(CommonDialogTip, {
    contentLabel,
    itemListPanel: itemRow.node.parent!,
    itemRow,
    confirmButton,
  });
  return panel.root;
});
