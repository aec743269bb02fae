// Light falls softly on what is to be tapped.
import { prefab } from '../../../engine/bundles';
import { Spotlight } from '../../../engine/visuals/effects';
import { guideOverlay } from '../families/guideOverlay';

export default prefab(() =>
  guideOverlay('GuideMaskPanel', (darkness) => {
    const light = darkness.add(Spotlight, { strength: 0.6, soft: 60 });
    return ({ x, y, width, height }) => {
      const isHole = width > 0;
      Object.assign(light, { centerX: x, centerY: y, radius: isHole ? Math.max(width, height) / 2 : 0 });
      light.soft = isHole ? 60 : 0;
    };
  }),
);
