// Effects across the whole screen: announcements and a storm.
import { SoundHelper } from '../../../boot/SoundHelper';
import { Utils } from '../../../core/Utils';
import { type Prefab, prefab } from '../../../engine/bundles';
import type { ClipTrack } from '../../../engine/clip';
import { Component } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import { DESIGN_WIDTH, screen, screenBox } from '../../../engine/screen';
import { backOut, quadIn } from '../../../engine/tween';
import { actor } from './actor';
import { type EffectLook, shown } from './effect';
import { ANNOUNCE, loadLazyPictures } from './lazyPictures';
import { build, type Parts } from './parts';
import { type Ribbon, ribbonText } from './ribbon';

/** Twice the design height, for the tallest phones. */
export const FULL_SCREEN = { width: DESIGN_WIDTH + 40, height: 2560 };

export function overlay({ length, parts, events = [] }: Omit<EffectLook, 'loops'>): Prefab {
  return prefab(() => {
    const overlay = actor('overlay', {}, {});
    const { spriteNode, animation } = overlay;
    spriteNode.add(SoundHelper);
    const middle = screenBox('middle');
    spriteNode.attach(middle);
    animation.clips = { play: { length, events, tracks: withPath('middle', build(middle, parts)) } };
    return shown(overlay);
  });
}

/** Puts a path in front of the names of tracks, for parts further down. */
export function withPath<T>(path: string, tracks: Record<string, T>): Record<string, T> {
  return Object.fromEntries(Object.entries(tracks).map(([name, track]) => [`${path}/${name}`, track]));
}

/** Distance from the top of the screen, as a share of its height. */
const TOP_SHARE = 0.27;
/**
 * Minimum height above the bottom of the screen. On low screens the banner moves up, so that it doesn't cover fighters
 * at the rear of the field.
 */
const MIN_HEIGHT = 1030;
/** Seconds of the exit. */
const EXIT_SECONDS = 0.18;

/** Hides the row of the hero's upgrades, which would cover a banner that has moved up. */
class HidesUpgrades extends Component {
  override onEnable(): void {
    Utils.getRootModel('BattleTcoList')?.setReplaced(this, true);
  }

  override onDisable(): void {
    Utils.getRootModel('BattleTcoList')?.setReplaced(this, false);
  }
}

export interface BannerLook {
  text: string;
  length: number;
  ribbon: Ribbon;
  /** Figures that come up from behind the ribbon. */
  behind: Parts;
  inFront?: Parts;
  /** Parts behind everything, built for the current size of the screen. */
  around?: () => Parts;
  sound?: string;
  /** Speed factor of the entrance. */
  speed?: number;
  events?: EffectLook['events'];
  /** Called with the node on which the clip plays. */
  finish?: (node: Node) => void;
}

export function banner(look: BannerLook): Prefab {
  const { text, length, ribbon, behind, inFront = {}, around, sound, speed = 1, events = [], finish } = look;
  return prefab(() => {
    const y = screen.height * (1 - TOP_SHARE);
    const parts: Parts = {
      ...around?.(),
      all: {
        y: Math.max(y, MIN_HEIGHT) - screen.height / 2,
        parts: {
          ...behind,
          ribbon: {
            parts: {
              band: { lazyPicture: `ribbon/${ribbon}` },
              text: { y: 14, text: ribbonText(ribbon, text, text.length > 6 ? 54 : 62, 6) },
            },
            track: {
              scaleX: [
                [0, 0],
                [0.1 / speed, 1.04],
                [0.15 / speed, 1],
                [length - 0.1, 1],
                [length, 0],
              ],
            },
          },
          ...inFront,
        },
      },
    };
    const made = overlay({ length, parts, events: sound ? [[0, `playSound|${sound}`], ...events] : events })();
    const all = made.findDeep('all')!;
    loadLazyPictures(all, ANNOUNCE);
    if (y < MIN_HEIGHT) all.add(HidesUpgrades);
    finish?.(made.findDeep('spriteNode')!);
    return made;
  });
}

/** Rises from behind the ribbon with an overshoot, and sinks at the end. */
export function popUp(length: number, speed = 1): ClipTrack {
  const from = 0.12 / speed;
  const gone = length - 0.06;
  return {
    y: [
      [0, -70],
      [from, -70, backOut],
      [0.3 / speed, 0],
      [length - EXIT_SECONDS, 0, quadIn],
      [gone, -70],
    ],
    opacity: [
      [0, 0],
      [from, 0],
      [from + 0.02, 255],
      [gone - 0.02, 255],
      [gone, 0],
    ],
  };
}
