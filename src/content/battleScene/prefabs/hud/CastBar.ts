import { CastBar } from '../../../../battle/hud/CastBar';
import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { bar, put, text } from '../../../../ui/kit';

export default prefab(() => {
  const root = new Node('CastBar', { width: 360, height: 110 });
  const shown = put(root, new Node('shown', { active: false }));
  const nameLabel = text(shown, 'heading', '', { size: 44, y: 34, color: 0xffffff });
  nameLabel.outline = { color: 0x3a2a35, width: 6 };
  const left = bar(shown, { name: 'left', fill: 'honey', width: 330, y: -24 });
  root.add(CastBar, { shown, nameLabel, bar: left.bar });
  return root;
});
