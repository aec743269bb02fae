/*
 * Builds the popup that confirms a chapter sweep, with one line for the energy cost and one for
 * the time. Both values start empty and are written by the component, which also handles the
 * confirm button.
 */
import { ChapterSweepConfirmPanel } from '../../../../adventure/ui/ChapterSweepConfirmPanel';
import { prefab } from '../../../../engine/bundles';
import type { Node } from '../../../../engine/node';
import { card, icon, popup, text, textButton } from '../../../../ui/kit';

/**
 * Returns the card rather than its text, so the caller can add the value at the right end.
 */
const line = (parent: Node, words: string): Node => {
  const node = card(parent, { width: 552, height: 74 });
  text(node, 'body', words, { left: 28, size: 28 });
  return node;
};

export default prefab(() => {
  const panel = popup({ title: '扫荡确认', width: 648, gap: 12 });
  const energy = line(panel.body, '消耗体力：');
  icon(energy, 'energy', 56, { right: 76 });
  const costEnergyLabel = text(energy, 'heading', '', { right: 40 });
  const costTimeLabel = text(line(panel.body, '完成时间：'), 'heading', '', { right: 28 });
  // `logic` is assigned on the next line, before anyone can press.
  textButton(panel.body, '确定', { sprout: true, press: () => logic.onPressedConfirmBtn() });
  const logic = panel.root.add(ChapterSweepConfirmPanel, { costEnergyLabel, costTimeLabel });
  return panel.root;
});
