/*
 * Shows the icon and name of a buff on a plate that is always as wide as the name needs.
 */
import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { EnemyBuffShowItem } from '../../../../fight/hud/EnemyBuffShowItem';
import { sprite, text } from '../../../../ui/kit';
import { hudPicture, place } from '../../families/hud';

/** Width of the icon, and of the space after the text. */
const ICON = 50;
const END = 14;

export default prefab(() => {
  const root = new Node('EnemyBuffShowItem', { width: 158, height: 44 });
  const plate = sprite(root, hudPicture('count'), { width: root.width, height: root.height }).node;
  const iconSprite = place(root, 'iconSprite');
  const nameLabel = text(root, 'count', '', { name: 'nameLabel' });
  // A name 60 wide gives 50 + 60 + 14 = 124. The icon goes to (50 - 124) / 2 = -37, the middle of
  // the first 50, and the name to 18, so it spans -12 to 48 and leaves 14 free at the end.
  const follow = () => {
    root.width = plate.width = ICON + nameLabel.node.width + END;
    iconSprite.node.x = (ICON - root.width) / 2;
    nameLabel.node.x = (ICON - END) / 2;
  };
  nameLabel.node.on('SIZE_CHANGED', follow, root);
  // The first call is made by hand, because the starting width of 158 doesn't fit the empty name.
  follow();
  root.add(EnemyBuffShowItem, { iconSprite, nameLabel });
  return root;
});
