/*
 * Builds a popup that shows one formula as a line of up to three materials, an equals sign and a
 * larger result, with a description below. `SynthesisFomulaInfoPanel` gets the icons to fill and
 * also the rows around the materials, so a formula with fewer materials can hide the rest.
 */
import { picture, prefab } from '../../../../engine/bundles';
import type { Node } from '../../../../engine/node';
import { SynthesisFomulaInfoPanel } from '../../../../items/synthesis/panels/SynthesisFomulaInfoPanel';
import { IconBase } from '../../../../ui/icons/IconBase';
import { card, popup, row, sprite, text } from '../../../../ui/kit';
import BaseIcon from '../../prefabs/icon/BaseIcon';

const SIZE = { material: 104, result: 128 };
const SIGN = 0x9a5414;
const COLUMNS = 3;

/**
 * Scales the icon from its own width, so the result fits whatever size the prefab has: 120 wide
 * and asked for 104 gives about 0.87.
 */
function tile(parent: Node, size: number): IconBase {
  const node = parent.attach(BaseIcon());
  node.scale = size / node.width;
  return node.need(IconBase);
}

/** Material of the formula, in one row with the plus before it, so that both show and hide together. */
function material(parent: Node, index: number): IconBase {
  const node = row(parent, { gap: 4 });
  // The first material has nothing before it to add to.
  if (index > 0) text(node, 'heading', '+', { color: SIGN, size: 44 });
  return tile(node, SIZE.material);
}

export default prefab(() => {
  const { root, frame, title } = popup({ title: '', width: 664, height: 440, closeOn: 'anywhere' });
  const paper = card(frame, { width: 608, height: 168, top: 78 });
  const line = row(paper, { gap: 4 });
  const materialIconList = Array.from({ length: COLUMNS }, (_, i) => material(line, i));
  text(line, 'heading', '=', { color: SIGN, size: 44 });
  const resultIcon = tile(line, SIZE.result);
  // Puts the glow behind the equals sign.
  resultIcon.node.zIndex = -1;
  const light = sprite(resultIcon.node, picture('ui', 'glow/halo'), { width: 230, height: 230 }).node;
  // Negative order inside the result's node puts the halo behind the icon's own pictures.
  Object.assign(light, { zIndex: -1, color: 0xffc440 });
  const descLabel = text(frame, 'body', '', { width: 540, height: 90, top: 268 });
  text(root, 'wallet', '点击任意处返回', { y: -276, size: 24 });
  root.add(SynthesisFomulaInfoPanel, {
    nameLabel: title!,
    descLabel,
    materialNodeList: materialIconList.map(({ node }) => node.parent!),
    materialIconList,
    resultIcon,
  });
  return root;
});
