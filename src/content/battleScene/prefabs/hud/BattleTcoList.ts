// Row of the hero's upgrades. It has its own layer, because it stays visible above the upgrade choice.
import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { pin, screenBox } from '../../../../engine/screen';
import { BattleTcoList } from '../../../../fight/hud/BattleTcoList';
import { pressable, put, row, sprite } from '../../../../ui/kit';
import { hudPicture } from '../../families/hud';
import tcoChosenItem from './TcoChosenItem';

export default prefab(() => {
  const root = screenBox('BattleTcoList');
  // The outer row holds the upgrades and the lens side by side, so the lens keeps its place behind
  // the list.
  const line = pin(row(root, { gap: 0 }), { top: 58 });
  // Stays empty here. The component gets it together with the prefab for a single entry.
  const chosenListPanel = row(line, { name: 'chosenListPanel', gap: 8 });
  const showListBtn = put(line, new Node('showListBtn', { width: 88, height: 88 }));
  sprite(showListBtn, hudPicture('lens'));
  const list = root.add(BattleTcoList, { chosenListPanel, showListBtn, chosenItemPrefab: tcoChosenItem });
  // The press belongs to the whole line and not just to the lens, so the row of upgrades opens the
  // panel too.
  pressable(line, () => list.openBattleTcoHavePanel());
  return root;
});
