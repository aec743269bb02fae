// Animated picture for the offline earnings: the folk come home at dusk with what they have collected.
import { Node } from '../../../engine/node';
import { quadOut, sineInOut, stopTweens, tween } from '../../../engine/tween';
import { RectMask } from '../../../engine/visuals/RectMask';
import { icon, type Popup, put } from '../../../ui/kit';
import { UiComponent } from '../../../ui/UiComponent';
import { piece } from './scenePanel';

const SIZE = { width: 552, height: 244 };
/** In walking order; the first one is furthest to the right. */
const FOLK = [
  { carries: 'bag', x: 66, y: -108, scale: 1 },
  { carries: 'wood', x: -62, y: -112, scale: 1.08 },
  { carries: 'coin', x: -186, y: -108, scale: 1 },
];
const WALK = { from: -340, after: 0.15, seconds: 0.8, apart: 0.12 };
const STEP = { by: 5, seconds: 0.13, count: 4 };
/** Height at which the load lies on the head. */
const HEAD = 81;
const BREATH = { by: 3, seconds: 0.9 };

class Homecoming extends UiComponent {
  folk: readonly Node[] = [];

  /** Restarts the walk each time the panel opens. */
  override onInit(): void {
    this.folk.forEach((one, i) => {
      const { x, y } = FOLK[i]!;
      stopTweens(one);
      Object.assign(one, { x: WALK.from, y });
      tween(one)
        .delay(WALK.after + i * WALK.apart)
        .to(WALK.seconds, { x }, quadOut)
        .start();
      tween(one).by(STEP.seconds, { y: STEP.by }).by(STEP.seconds, { y: -STEP.by }).repeat(STEP.count).start();
    });
  }
}

export function homecoming({ root, body }: Popup): void {
  const window = put(body, new Node('evening', SIZE));
  window.add(RectMask);
  piece(window, 'dusk');
  piece(window, 'unit/hut', { from: 'mainScene', x: 208, y: -84, scale: 0.72 });
  const folk = FOLK.map(({ carries, scale }) => {
    const one = put(window, new Node('folk'));
    const load = icon(one, carries, 72).node;
    Object.assign(load, { y: HEAD + load.height / 2, angle: 6 });
    tween(load)
      .by(BREATH.seconds, { y: BREATH.by }, sineInOut)
      .by(BREATH.seconds, { y: -BREATH.by }, sineInOut)
      .forever()
      .start();
    piece(one, 'folk/carry');
    one.scale = scale;
    return one;
  });
  root.add(Homecoming, { folk });
}
