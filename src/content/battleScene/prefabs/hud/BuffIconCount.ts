/*
 * Buff icon with a count at the lower right; the text is empty until the component sets it.
 */
import { BuffIconCount } from '../../../../fight/hud/BuffIconCount';
import { text } from '../../../../ui/kit';
import { buffIcon } from '../../families/buffIcon';

export default buffIcon('BuffIconCount', (root, iconSprite) => {
  const countLabel = text(root, 'count', '', { name: 'countLabel', size: 21, x: 14, y: -20 });
  return root.add(BuffIconCount, { iconSprite, countLabel });
});
