/*
 * Builds the settings popup with switches for music and sound effects, a choice of two frame rates
 * and a repair button. Two components share the work: SettingPanel on the root handles the
 * switches and the repair, and GameFrameSetting on its own row handles the frame rate.
 */
import { prefab } from '../../../engine/bundles';
import type { Node } from '../../../engine/node';
import { ToggleGroup } from '../../../engine/widgets/Toggle';
import { card, checkbox, column, popup, switchButton, text, textButton } from '../../../ui/kit';
import { GameFrameSetting } from '../../../ui/settings/GameFrameSetting';
import { SettingPanel } from '../../../ui/settings/SettingPanel';

const line = (parent: Node, words: string): Node => {
  const node = card(parent, { width: 552, height: 112 });
  text(node, 'heading', words, { left: 32, size: 32 });
  return node;
};

export default prefab(() => {
  const panel = popup({ title: '游戏设置' });
  const lines = column(panel.body);
  const toggle = (words: string, change: (on: boolean) => void) =>
    switchButton(line(lines, words), { right: 32, fillsParent: true, change });
  const bgmToggle = toggle('音 乐', (on) => settings.onSetBgmSwitch(on));
  const soundEffectToggle = toggle('音 效', (on) => settings.onSetSoundEffectSwitch(on));

  const rates = line(lines, '帧率：');
  // Both checkboxes join this group, which makes them alternatives: choosing one clears the other.
  const group = new ToggleGroup();
  // Tells nothing about which box changed, so GameFrameSetting has to read that from the two
  // toggles it holds.
  const rateChanged = () => frameSetting.onToggleSelect();
  const toggleLow = checkbox(rates, '低', { group, right: 160, change: rateChanged });
  const toggleHigh = checkbox(rates, '高', { group, right: 32, change: rateChanged });
  const frameSetting = rates.add(GameFrameSetting, { toggleLow, toggleHigh });

  const btnRepair = textButton(panel.body, '自助修复', { glaze: 'sky', press: () => settings.customsRepairClient() });
  // The logic wants the switches as components but the repair button as a node.
  const settings = panel.root.add(SettingPanel, { bgmToggle, soundEffectToggle, btnRepair: btnRepair.node });
  return panel.root;
});
