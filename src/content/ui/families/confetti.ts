// Burst of confetti, for the third star or a new stage.
import { bundlePictures } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { Particles } from '../../../engine/visuals/Particles';
import { type Place, put } from '../../../ui/kit';

/**
 * Emits one burst of 26 pieces and no steady stream, since the rate is zero. The pictures are
 * those of the ui bundle whose names start with paper/, and the list is empty when the bundle
 * gives none.
 */
export function confetti(parent: Node, at: Place = {}): Particles {
  const pictures = [...(bundlePictures('ui') ?? [])].flatMap(([name, shown]) =>
    name.startsWith('paper/') ? [shown] : [],
  );
  const node = put(parent, new Node('confetti'), at);
  return node.add(Particles, {
    pictures,
    rate: 0,
    burst: 26,
    life: [0.9, 1.1],
    spread: { x: 60, y: 20 },
    speed: [300, 900],
    direction: [20, 160],
    gravity: { x: 0, y: -1100 },
    startAngle: [0, 360],
    spin: [-400, 400],
    endScale: 0.8,
  });
}
