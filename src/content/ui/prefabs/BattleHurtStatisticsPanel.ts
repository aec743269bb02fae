/*
 * Builds the popup that lists the damage dealt in a fight. The scroll list gets `line` as the
 * factory of its rows, and a row hands its labels and coloured bar to its own component. The panel
 * component receives the list and the note for an empty result, and decides what to show.
 */
import { prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { Fill } from '../../../engine/visuals/Shape';
import { BattleHurtStatisticsItem } from '../../../fight/panels/BattleHurtStatisticsItem';
import { BattleHurtStatisticsPanel } from '../../../fight/panels/BattleHurtStatisticsPanel';
import { cell, popup, put, scrollList, text } from '../../../ui/kit';

/**
 * Length of a full bar: with 28 units of margin on both sides it fills the line, 28 + 496 + 28 =
 * 552.
 */
const LONGEST = 496;

const line = () => {
  const node = cell({ width: 552, height: 122 });
  const nameLabel = text(node, 'body', '', { left: 28, top: 20, size: 28 });
  const numLabel = text(node, 'heading', '', { right: 28, top: 18, size: 32 });
  // Anchored at its left end, so a change of width moves just the right end. The radius of half
  // the height, 13 for 26, makes the ends round.
  const strip = (color: number, height: number, bottom: number) => {
    const part = new Node('strip', { width: LONGEST, height, anchorX: 0 });
    part.color = color;
    part.add(Fill, { radius: height / 2 });
    return put(node, part, { left: 28, bottom });
  };
  // The pale strip is the track. It has to come before the orange bar, which would otherwise lie
  // under it.
  strip(0xefdcb4, 26, 28);
  const bar = strip(0xff9d3b, 26, 28);
  node.add(BattleHurtStatisticsItem, { nameLabel, numLabel, bar, maxShowHurtSpriteLength: LONGEST });
  return node;
};

export default prefab(() => {
  const panel = popup({ title: '伤害统计', height: 690, width: 648 });
  const list = scrollList(panel.body, { item: line });
  const { node: emptyNode } = text(panel.frame, 'heading', '没有造成伤害');
  panel.root.add(BattleHurtStatisticsPanel, { list, emptyNode });
  return panel.root;
});
