/*
 * Builds a small line with a clock and a label, which WorkTimeItem receives. The text given here
 * is the label's initial content.
 */
import { WorkTimeItem } from '../../../../base/panels/WorkTimeItem';
import { picture, prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { icon, row, text } from '../../../../ui/kit';

export default prefab(() => {
  const root = new Node('WorkTimeItem', { width: 220, height: 60 });
  const line = row(root, { gap: 10 });
  icon(line, picture('ui', 'sheet/clock'), 44);
  root.add(WorkTimeItem, { label: text(line, 'body', '槽位 +1') });
  return root;
});
