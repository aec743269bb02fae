/*
 * Builds the stage reward popup, a scrolling list whose lines are made by `line`. A line stacks
 * its layers from back to front: glowing rim, cell, mask, then title, icons, stamp and buttons.
 * `StageRewardItem` on the line gets these parts and handles both claim buttons, while
 * `StageRewardPanel` gets the list's view, adapter and scroll.
 */
import { StageRewardItem } from '../../../../adventure/ui/StageRewardItem';
import { StageRewardPanel } from '../../../../adventure/ui/StageRewardPanel';
import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { Fill } from '../../../../engine/visuals/Shape';
import { CommonItemIcon } from '../../../../ui/icons/CommonItemIcon';
import { cell, popup, put, scrollList, smallButton, text } from '../../../../ui/kit';
import { actor, piece } from '../../families/scenePanel';
import commonItemIcon from '../../prefabs/icon/CommonItemIcon';

const SIZE = { width: 540, height: 156 };
/**
 * Fixed number of icons built per line; they are created up front and passed on as `itemList`.
 */
const MAX_ITEMS = 2;

const line = () => {
  const root = new Node('StageRewardItem', SIZE);
  // Uses `canClaimBg` from further down, which works because it is first called after that
  // constant is assigned.
  const glow = (color: number, more: number) => {
    const rim = put(canClaimBg, new Node('rim', { width: SIZE.width + more, height: SIZE.height + more }));
    rim.color = color;
    rim.add(Fill, { radius: 28 });
  };
  const canClaimBg = put(root, new Node('canClaimBg'));
  // The larger rim goes first, or it would hide the smaller one. They stand out by 6 and 3.5 on
  // each side, so 2.5 of orange shows around the yellow.
  glow(0xe58f2a, 12);
  glow(0xffe066, 7);
  root.attach(cell({ width: SIZE.width, height: 154 }));
  // Lies over the cell but under everything added later, so the title and icons are not tinted.
  const maskNode = put(root, new Node('mask', { width: SIZE.width, height: 147 }), { y: 3 });
  maskNode.color = 0xf0e0c0;
  maskNode.opacity = 150;
  maskNode.add(Fill, { radius: 24 });
  const titleLabel = text(root, 'body', '', { left: 24, top: 8, size: 28 });
  const itemList = Array.from({ length: MAX_ITEMS }, (_, i) => {
    // Icons start at -200 and step by 98, so the second is at -102.
    const icon = put(root, commonItemIcon(), { x: -200 + i * 98, y: -19 });
    icon.scale = 0.74;
    return icon.need(CommonItemIcon);
  });
  // The stamp and both buttons occupy the same right-hand end of the line.
  const claimedFlag = piece(root, 'map/stamp', { x: 164 }).node;
  const btnClaim = smallButton(root, '', { width: 184, right: 20, press: () => item.onPressedClaim() });
  const btnExtraClaim = smallButton(root, '额外领取', {
    glaze: 'violet',
    width: 216,
    right: 16,
    press: () => item.onPressedExtraClaim(),
  }).node;
  const item = root.add(StageRewardItem, {
    canClaimBg,
    titleLabel,
    btnClaim,
    btnExtraClaim,
    maskNode,
    claimedFlag,
    itemList,
  });
  return root;
};

export default prefab(() => {
  const panel = popup({ title: '通关奖励', width: 648, height: 1010 });
  actor(panel.frame, 'npc_girl', { plays: 'idle', x: -244, y: 494, scale: 0.95 });
  const { view, adapter, scroll } = scrollList(panel.body, { item: line, spacing: 12, margin: 8 });
  panel.root.add(StageRewardPanel, { listView: view, listAdapter: adapter, scrollVeiw: scroll });
  return panel.root;
});
