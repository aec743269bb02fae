// Guide overlay with a soft spotlight on the target.
import { prefab } from '../../../engine/bundles';
import { Spotlight } from '../../../engine/visuals/effects';
import { Ink } from '../../../ui/kit';
import { guideOverlay } from '../families/guideOverlay';

/** Maximum radius; the ends of a long button may be darker. */
const LARGEST = 160;
const SOFT = 60;

export default prefab(() =>
  guideOverlay('GuideMaskPanel', (darkness) => {
    darkness.color = Ink.dim;
    const light = darkness.add(Spotlight, { strength: 0.6 });
    return ({ x, y, width, height }) => {
      const radius = Math.min(Math.max(width, height) / 2, LARGEST);
      Object.assign(light, { centerX: x, centerY: y, radius, soft: radius > 0 ? SOFT : 0 });
    };
  }),
);
