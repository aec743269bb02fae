import { prefab } from '../../../engine/bundles';
import { CommonDialogTip } from '../../../ui/dialogs/CommonDialogTip';
import { popup, row, text, textButton } from '../../../ui/kit';

export default prefab(() => {
  const panel = popup({ title: '提示', gap: 36 });
  const contentLabel = text(panel.body, 'body', '', { width: 500, size: 30 });
  const itemListPanel = row(panel.body, { gap: 24 });
  const confirmButton = textButton(panel.body, '确定', { sprout: true, press: () => notice.onConfirm() });
  const notice = panel.root.add(CommonDialogTip, { contentLabel, itemListPanel, confirmButton });
  return panel.root;
});
