// A window with sharp edges, for cards and buttons.
import { prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { RectMask } from '../../../engine/visuals/RectMask';
import { Fill } from '../../../engine/visuals/Shape';
import { Ink, put } from '../../../ui/kit';
import { EVERYWHERE, guideOverlay } from '../families/guideOverlay';

/** Beside every screen, where nobody sees the window. */
const ASIDE = { x: -1500, y: 0, width: 10, height: 10 };

export default prefab(() =>
  guideOverlay('GuideMaskPanelOld', (darkness) => {
    const hole = put(darkness, new Node('hole'));
    hole.add(RectMask, { inverted: true });
    const dark = put(hole, new Node('dark', EVERYWHERE));
    Object.assign(dark, { color: Ink.dim, opacity: 168 });
    dark.add(Fill);
    return (box) => Object.assign(hole, box.width > 0 ? box : ASIDE);
  }),
);
