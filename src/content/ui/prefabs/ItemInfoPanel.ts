/*
 * Builds the popup with the details of an item: its icon, name, description and a card with its
 * properties. The labels start empty and go to the logic component. Since the property text can
 * have any length, the card is resized whenever that label changes its size.
 */
import { prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { IconBase } from '../../../ui/icons/IconBase';
import { kitPicture, popup, put, sprite, text, textButton } from '../../../ui/kit';
import { ItemInfoPanel } from '../../../ui/rewards/ItemInfoPanel';
import CommonItemIcon from './icon/CommonItemIcon';

const TEXT_WIDTH = 500;
const PAD = 24;

export default prefab(() => {
  const panel = popup({ title: '道具详情', gap: 32 });
  const tile = put(panel.body, CommonItemIcon());
  const nameLabel = text(panel.body, 'heading', '', { width: TEXT_WIDTH });
  const descLabel = text(panel.body, 'body', '', { width: TEXT_WIDTH });
  const propertyBlock = put(panel.body, new Node('properties', { width: 552 }));
  const paper = sprite(propertyBlock, kitPicture('card'));
  const propertyLabel = text(propertyBlock, 'body', '', { width: TEXT_WIDTH });
  // Leaves PAD above and below the text: a label 100 high gives a block of 100 + 2 * 24 = 148. The
  // paper is a separate node and must be given the same size.
  const follow = () => {
    propertyBlock.height = propertyLabel.node.height + 2 * PAD;
    paper.node.setSize(propertyBlock.width, propertyBlock.height);
  };
  propertyLabel.node.on('SIZE_CHANGED', follow, propertyBlock);
  // The event reports later changes only, so the first size is set by hand.
  follow();
  textButton(panel.body, '确定', { sprout: true, press: () => info.closePanel() });
  const info = panel.root.add(ItemInfoPanel, {
    title: panel.title!,
    icon: tile.need(IconBase),
    nameLabel,
    descLabel,
    propertyBlock,
    propertyLabel,
  });
  return panel.root;
});
