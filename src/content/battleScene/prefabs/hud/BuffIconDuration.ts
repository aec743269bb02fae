/*
 * Buff icon with a duration at the lower right; the text is empty until the component sets it.
 */
import { BuffIconDuration } from '../../../../fight/hud/BuffIconDuration';
import { text } from '../../../../ui/kit';
import { buffIcon } from '../../families/buffIcon';

export default buffIcon('BuffIconDuration', (root, iconSprite) => {
  const durationLabel = text(root, 'count', '', { name: 'durationLabel', size: 21, x: 14, y: -20 });
  return root.add(BuffIconDuration, { iconSprite, durationLabel });
});
