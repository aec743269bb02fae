/*
 * Builds a test popup with a stage for a hero and two buttons that start the tests in TestPanel.
 * The handlers mention panel before its declaration, which works because a press comes after the
 * prefab is built.
 */
import { TestPanel } from '../../../../boot/developer/TestPanel';
import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { card, popup, put, row, textButton } from '../../../../ui/kit';

export default prefab(() => {
  const { root, body } = popup({ title: '测试' });
  const stage = card(body, { width: 552, height: 400 });
  const heroSpineParent = put(stage, new Node('hero'), { y: -140 });
  const tests = row(body);
  textButton(tests, '装 备', { glaze: 'sky', width: 264, press: () => panel.testAllEquipment() });
  textButton(tests, '能 力', { glaze: 'sky', width: 264, press: () => panel.testAllTco() });
  const panel = root.add(TestPanel, { heroSpineParent });
  return root;
});
