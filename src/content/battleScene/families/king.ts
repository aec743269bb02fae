// The announcement of a king: he looks over the ribbon himself. In the end his head flies to where his bar begins.

import { Utils } from '../../../core/Utils';
import { type Prefab, picture } from '../../../engine/bundles';
import { Component, type Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import { screen } from '../../../engine/screen';
import { quadIn, quadOut, tween } from '../../../engine/tween';
import { Sprite } from '../../../engine/visuals/Sprite';
import { banner, rises } from './banner';
import { edges } from './edges';
import { LateSprite } from './late';
import type { Part } from './parts';

/** By the prefab of the fighter: his head, and what he lays on the ribbon. */
const KINGS: Record<string, readonly [head: string, paw: string]> = {
  'enemy/boss_beast_boarking': ['avatar/boss_1', 'king/paw-boar'],
  'enemy/boss_beast_poisoncrow': ['avatar/boss_2', 'king/paw-crow'],
  'enemy/boss_beast_chimpanzee': ['avatar/boss_3', 'king/paw-ape'],
};

/** The medal at the left end of a single king's bar, from the upper left of the screen, and how large his head is in it. */
const MEDAL = { x: 110, y: 208, scale: 0.47 };
const FLIGHT = 0.2;

class KingFace extends Component {
  head!: Need<Node>;
  paws!: Need<readonly Node[]>;

  /** Without a king there is only the light. */
  override onLoad(): void {
    const [face, paw = ''] = KINGS[Utils.fieldMgr('RoomMgr')?.firstBoss?.prefab ?? ''] ?? [];
    if (face) this.head.need(Sprite).picture = picture('battleScene', face);
    for (const node of this.paws) node.need(LateSprite).late = paw;
  }

  flyToBar(): void {
    const { head } = this;
    const { safe, height } = screen;
    const { x, y } = head.parent!.fromScreen({ x: safe.left + MEDAL.x, y: height - safe.top - MEDAL.y });
    tween(head).to(FLIGHT, { x, scale: MEDAL.scale }, quadOut).start();
    tween(head).to(FLIGHT, { y }, quadIn).start();
  }
}

export interface KingLook {
  text: string;
  length: number;
  king: { y: number; scale: number };
  /** How far from the middle. */
  paws: number;
  flees?: boolean;
}

export function kingBanner({ text, length, king, paws, flees }: KingLook): Prefab {
  const { y, opacity } = rises(length);
  const paw = (side: 1 | -1): Part => ({
    late: 'king/paw-ape',
    x: -paws * side,
    y: 52,
    scaleX: side,
    track: {
      y: [
        [0, 26],
        [0.3, 26, quadIn],
        [0.4, 0],
      ],
      opacity: [
        [0, 0],
        [0.3, 0],
        [0.33, 255],
        [length - 0.18, 255],
        [length - 0.12, 0],
      ],
    },
  });
  /** Strong at once, then slowly weaker. */
  const beat = (at: number) =>
    [
      [at, 0],
      [at + 0.1, 172],
      [at + 0.3, 110],
      [at + length / 2 - 0.1, 0],
    ] as const;
  return banner({
    text,
    length,
    ribbon: 'red',
    events: [[length - FLIGHT, 'flyToBar']],
    around: {
      alarm: { parts: edges(0xb03238), track: { opacity: [...beat(0), ...beat(length / 2)] } },
    },
    behind: {
      light: {
        late: 'king/light',
        y: 120,
        scale: 2,
        track: {
          opacity: [
            [0, 0],
            [0.12, 0],
            [0.3, 255],
            [length - 0.18, 255],
            [length - 0.06, 0],
          ],
        },
      },
      king: { empty: true, ...king, track: { y: y!.slice(0, 3), opacity: opacity!.slice(0, 3) } },
      ...(flees && { flees: { late: 'folk/flee', x: -222, y: 42, angle: 10, scale: 1.05, track: rises(length) } }),
    },
    before: { pawLeft: paw(1), pawRight: paw(-1) },
    finish: (node) => {
      const at = (name: string) => node.findDeep(name)!;
      node.add(KingFace, { head: at('king'), paws: [at('pawLeft'), at('pawRight')] });
    },
  });
}
