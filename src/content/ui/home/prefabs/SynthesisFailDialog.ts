/*
 * Builds the dialog shown after a failed synthesis; its one action button calls `onConfirm`
 * through `dialog`, which is assigned afterwards and therefore read only on a press.
 */
import { prefab } from '../../../../engine/bundles';
import { SynthesisFailDialog } from '../../../../items/synthesis/panels/SynthesisFailDialog';
import { popup, text, textButton } from '../../../../ui/kit';

export default prefab(() => {
  const { root, body } = popup({ title: '合成失败', width: 600, gap: 32, closeOn: 'button' });
  text(body, 'body', '合成失败了！\n看个视频获取线索吧！', { width: 500, size: 28 }).lineHeight = 46;
  text(body, 'note', '放进去的材料都还在');
  textButton(body, '获得线索', { glaze: 'violet', width: 328, isGuarded: true, press: () => dialog.onConfirm() });
  const dialog = root.add(SynthesisFailDialog);
  return root;
});
