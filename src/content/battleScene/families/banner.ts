// What goes across the whole screen for a moment: announcements, and a storm. It stands in the screen's middle,
// whatever its size.
import { SoundHelper } from '../../../boot/SoundHelper';
import { type Prefab, prefab } from '../../../engine/bundles';
import { DESIGN_WIDTH, screenBox } from '../../../engine/screen';
import { backOut, easeOut } from '../../../engine/tween';
import { actor } from './actor';
import type { Tones } from './colors';
import { type EffectLook, shown } from './effect';
import { build, type Part } from './parts';
import { flash, seen } from './tracks';

/** Twice as high as the design, for the longest phones. */
export const WHOLE = { width: DESIGN_WIDTH + 40, height: 2560 };

export function overlay({ length, parts, events = [] }: Omit<EffectLook, 'loops'>): Prefab {
  return prefab(() => {
    const overlay = actor('overlay', {}, {});
    const { spriteNode, animation } = overlay;
    spriteNode.add(SoundHelper);
    const middle = screenBox('middle');
    spriteNode.attach(middle);
    animation.clips = { play: { length, events, tracks: below('middle', build(middle, parts)) } };
    return shown(overlay);
  });
}

/** Tracks of parts that hang further down. */
export function below<T>(path: string, tracks: Record<string, T>): Record<string, T> {
  return Object.fromEntries(Object.entries(tracks).map(([name, track]) => [`${path}/${name}`, track]));
}

export interface BannerLook {
  text: string;
  length: number;
  tones: Tones;
  /** Stands before and behind the text. */
  mark: string;
  /** Leaves and stars fly. */
  cheer?: boolean;
  sound?: string;
  /** How often the edges of the screen light up in warning. */
  alarm?: number;
}

export function banner({ text, length, tones: [light, middle, deep], mark, cheer, sound, alarm }: BannerLook): Prefab {
  const out = length - 0.18;
  const width = text.length * 66 + 60;
  const parts: Record<string, Part> = {};
  if (alarm) {
    const beats = Array.from({ length: alarm }, (_, i) => (i * length) / alarm);
    parts.alarm = {
      fill: { color: deep, ...WHOLE },
      track: {
        opacity: [
          ...beats.flatMap(
            (at) =>
              [
                [at, 0],
                [at + 0.12, 100],
              ] as const,
          ),
          [length, 0],
        ],
      },
    };
  }
  parts.band = {
    y: 180,
    parts: {
      shade: { picture: 'banner/band', y: -8, color: 0x3a2a35, opacity: 70 },
      band: { picture: 'banner/band', color: deep },
      face: { picture: 'banner/band', scaleY: 0.82, color: middle },
      rim: { picture: 'banner/rim', color: light },
    },
    track: {
      scaleY: [
        [0, 0.05],
        [0.09, 1.15],
        [0.15, 1],
        [out, 1],
        [length, 0],
      ],
      scaleX: [
        [0, 1.3],
        [0.12, 1],
        [out, 1],
        [length, 1.3],
      ],
    },
  };
  if (cheer) {
    parts.cheer = {
      y: 190,
      sparks: {
        of: ['fx/leaf', 'fx/star'],
        at: 0.1,
        burst: 26,
        spread: { x: 280, y: 20 },
        speed: [180, 560],
        direction: [30, 150],
        gravity: { x: 0, y: -700 },
        life: [0.7, 1.1],
        startScale: [0.4, 0.9],
        endScale: 0.5,
        endOpacity: 0,
        colors: [light, 0x8fd05a],
      },
    };
  }
  const marks = (x: number): Part => ({
    picture: mark,
    x,
    color: light,
    track: {
      scale: [
        [0, 0],
        [0.16, 0],
        [0.24, 0.95, backOut],
        [0.32, 0.72],
      ],
    },
  });
  parts.shine = { picture: 'light/glow', y: 180, color: light, track: flash(1.8, 0.1, 0.2) };
  parts.line = {
    y: 180,
    parts: {
      left: marks(-width / 2),
      right: marks(width / 2),
      text: { text: { text, size: 60, color: 0xffffff, outline: [0x3a2a35, 6] } },
    },
    track: {
      x: [
        [0, 560, easeOut(3)],
        [0.2, 0],
        [out, 0],
        [length, -500],
      ],
      opacity: seen(0, length, 0.14),
    },
  };
  return overlay({ length, parts, events: sound ? [[0, `playSound|${sound}`]] : [] });
}
