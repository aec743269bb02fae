// Announcement of a boss, with its head above the ribbon. At the end the head flies to the place of the health bar.
import { Utils } from '../../../core/Utils';
import { type Prefab, picture } from '../../../engine/bundles';
import { Component, type Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import { quadIn, quadOut, tween } from '../../../engine/tween';
import { Sprite } from '../../../engine/visuals/Sprite';
import type { BoosHpBarMgr } from '../../../fight/hud/BoosHpBarMgr';
import { banner, popUp } from './banner';
import { FACES } from './bossBar';
import { edgeGlow } from './edgeGlow';
import { LazySprite } from './lazyPictures';
import type { Part } from './parts';

/**
 * The keys are the values of FACES. A new boss needs an entry in both tables, and a paw picture
 * named after the same key.
 */
const HEADS = { boar: 'avatar/boss_1', crow: 'avatar/boss_2', ape: 'avatar/boss_3' };
/** Scale of the head in the medal of a single boss. */
const IN_MEDAL = 0.47;
/**
 * Seconds of the flight. It starts this long before the end of the clip, so that the head lands as
 * the announcement ends.
 */
const FLIGHT = 0.2;

/**
 * The prefab is built without knowing the boss. This component fills in head and paws when it
 * loads, and later moves the head.
 */
class BossFace extends Component {
  /** Seconds until the head lands. */
  length = 0;
  head!: Need<Node>;
  paws!: Need<readonly Node[]>;

  /** If the room has no boss, only the light is shown. */
  override onLoad(): void {
    const face = FACES[Utils.fieldMgr('RoomMgr')?.firstBoss?.prefab ?? ''];
    if (!face) return;
    this.head.need(Sprite).picture = picture('battleScene', HEADS[face]);
    for (const node of this.paws) node.need(LazySprite).pictureName = `king/paw-${face}`;
    // The bar is told the length of the whole clip, since the head lands only at its end.
    this.bars?.awaitHead(this.length);
  }

  /**
   * Looked up at each use, and both users accept that there is none.
   */
  private get bars(): BoosHpBarMgr | undefined {
    return Utils.getRootModel('BattleHud/BossHpBarMgr', 'BoosHpBarMgr');
  }

  /**
   * Called by the clip's event, which finds this component on the node where the clip plays.
   */
  flyToBar(): void {
    const { head, bars } = this;
    if (!bars) return;
    const { scale, ...medal } = bars.landing;
    // The landing place is in screen coordinates, but the tweens move the head within its parent,
    // so it is converted first.
    const { x, y } = head.parent!.fromScreen(medal);
    // Two tweens, because x slows down while y speeds up, which bends the path into a curve. With
    // a landing scale of 0.5 the head shrinks to 0.47 * 0.5 = 0.235.
    tween(head)
      .to(FLIGHT, { x, scale: IN_MEDAL * scale }, quadOut)
      .start();
    tween(head).to(FLIGHT, { y }, quadIn).start();
  }
}

export interface BossLook {
  text: string;
  length: number;
  boss: { y: number; scale: number };
  /** Distance of the paws from the middle. */
  paws: number;
  flees?: boolean;
}

export function bossBanner({ text, length, boss, paws, flees }: BossLook): Prefab {
  // The head takes only the first three keys of each track, which are the entrance. The keys for
  // sinking and fading are left out, as they would work against the flight; a key added to popUp's
  // entrance would shift this cut.
  const { y, opacity } = popUp(length);
  // Side 1 is the left paw, and -1 mirrors it on the right. The paws come down from 0.3 to 0.4
  // seconds, when the ribbon is already open.
  const paw = (side: 1 | -1): Part => ({
    lazyPicture: '',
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
  /** One pulse of the red light. */
  const pulse = (at: number) =>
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
    // Two pulses, one after the other. At length 2 they run from 0 to 0.9 and from 1 to 1.9; the
    // length must exceed 0.8, or the keys of a pulse are out of order.
    around: () => ({
      alarm: { parts: edgeGlow(0xb03238), track: { opacity: [...pulse(0), ...pulse(length / 2)] } },
    }),
    behind: {
      light: {
        lazyPicture: 'king/light',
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
      boss: { empty: true, ...boss, track: { y: y!.slice(0, 3), opacity: opacity!.slice(0, 3) } },
      ...(flees && {
        flees: { lazyPicture: 'folk/flee', x: -222, y: 42, angle: 10, scale: 1.05, track: popUp(length) },
      }),
    },
    inFront: { pawLeft: paw(1), pawRight: paw(-1) },
    // Runs after the parts are built, so the nodes can be found by the names given above.
    finish: (node) => {
      const at = (name: string) => node.findDeep(name)!;
      node.add(BossFace, { length, head: at('boss'), paws: [at('pawLeft'), at('pawRight')] });
    },
  });
}
