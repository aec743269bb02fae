// Guide overlay with a sharp, rounded window around the target, for cards and buttons.
import { prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { RectMask } from '../../../engine/visuals/RectMask';
import { Fill, Shape } from '../../../engine/visuals/Shape';
import { Ink, put } from '../../../ui/kit';
import { EVERYWHERE, guideOverlay } from '../families/guideOverlay';

/** Position outside every screen, for when there is no window. */
const ASIDE = { x: -1500, y: 0, width: 10, height: 10 };
const DARK = { color: Ink.dim, opacity: 168 };
const RADIUS = 28;
/** Outline of a rounded corner, relative to the window's upper right corner. */
const ROUNDING = [{ x: 0, y: 0 }];
for (let angle = 90; angle >= 0; angle -= 10) {
  const turn = (angle * Math.PI) / 180;
  ROUNDING.push({ x: RADIUS * (Math.cos(turn) - 1), y: RADIUS * (Math.sin(turn) - 1) });
}

export default prefab(() =>
  guideOverlay('GuideMaskPanelOld', (darkness) => {
    const hole = put(darkness, new Node('hole'));
    hole.add(RectMask, { inverted: true });
    const dark = put(hole, new Node('dark', EVERYWHERE));
    Object.assign(dark, DARK);
    dark.add(Fill);
    const corners = [0, 90, 180, 270].map((angle) => {
      const corner = put(darkness, new Node('corner'));
      Object.assign(corner, { angle, opacity: DARK.opacity });
      corner.add(Shape).draw({ kind: 'line', points: ROUNDING, closed: true, fill: DARK.color });
      return corner;
    });
    return (box) => {
      const { x, y, width, height } = Object.assign(hole, box.width > 0 ? box : ASIDE);
      corners.forEach((corner, i) => {
        corner.x = x + (i === 0 || i === 3 ? width : -width) / 2;
        corner.y = y + (i < 2 ? height : -height) / 2;
      });
    };
  }),
);
