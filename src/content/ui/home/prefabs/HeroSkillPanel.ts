/*
 * Builds the popup with the hero's skills as a scrolling column. The panel component gets the
 * column and `skillRow`, the function that makes one row, so the list is empty at first. Each row
 * contains the parts for a used, an available and a locked skill, and its item component receives
 * them all along with the presses.
 */
import { picture, prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { Fill } from '../../../../engine/visuals/Shape';
import { Button } from '../../../../engine/widgets/Button';
import { Layout } from '../../../../engine/widgets/Layout';
import { HeroInfoSkillItem } from '../../../../items/hero/panels/HeroInfoSkillItem';
import { HeroSkillPanel } from '../../../../items/hero/panels/HeroSkillPanel';
import { cell, cover, popup, put, row, scrollArea, smallButton, sprite, text } from '../../../../ui/kit';
import { piece } from '../../families/scenePanel';
import { skillCard } from '../../families/skillCard';

const ROW = { width: 608, height: 150 };

const skillRow = () => {
  const root = cell(ROW);
  // Makes the whole row react to a tap, in addition to the smaller button for activating that lies
  // on it. `item` is assigned at the end of the function and read only on a tap.
  root.add(Button, { press: () => item.onPressed() });
  const tipNode = cover(root, new Node('used'));
  // 8 larger than the row in both directions, so the frame stands out by 4 on every side.
  sprite(tipNode, picture('ui', 'hero/chosen'), { width: ROW.width + 8, height: ROW.height + 8 });
  piece(tipNode, 'mark/check', { x: 218, y: 4, scale: 2 });
  const card = skillCard(root, { x: -230, y: 4 });
  const title = row(root, { left: 152, top: 14, gap: 8 });
  const nameLabel = text(title, 'heading', '', { size: 30 });
  const typeLabel = text(title, 'note');
  const descLabel = text(root, 'note', '', { left: 152, top: 52, width: 228, color: 0x6b4a3a });
  const btnActive = smallButton(root, '激 活', { width: 164, x: 210, y: 4, press: () => item.onActive() }).node;
  // Added after card, texts and button so that the shade covers them all. Its lock and hint sit at
  // x 218, over the activate button at 210.
  const maskNode = cover(root, new Node('locked'));
  const dark = cover(maskNode, new Node('dark'));
  Object.assign(dark, { color: 0x3a2a35, opacity: 70 });
  dark.add(Fill, { radius: 24 });
  piece(maskNode, 'mark/lock', { x: 218, y: 25, scale: 0.9 });
  const unlockTipLabel = text(maskNode, 'wallet', '', { x: 218, y: -32 });
  const item = root.add(HeroInfoSkillItem, {
    card,
    nameLabel,
    typeLabel,
    descLabel,
    tipNode,
    maskNode,
    unlockTipLabel,
    btnActive,
  });
  return root;
};

export default prefab(() => {
  const { root, frame } = popup({ title: '技 能', width: 672, height: 790 });
  const behind = put(frame, new Node('behind'));
  // Puts the smith first among the frame's children and so behind the popup, above whose edge he
  // appears.
  frame.attach(behind, 0);
  piece(behind, 'folk/smith', { x: -228, y: 381, scale: 1.25 });
  const { content } = scrollArea(frame, { width: 624, height: 660, y: -8 });
  content.add(Layout, { kind: 'column', gapY: 12, padY: 8 });
  root.add(HeroSkillPanel, { content, SkillItemPrefab: skillRow });
  return root;
});
