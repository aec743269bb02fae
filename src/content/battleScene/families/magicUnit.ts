// Builds magic units, which spells put on the field. Their clips attack by calling `onAttack`, and a unit ends with its
// clip.
import { type Prefab, prefab } from '../../../engine/bundles';
import type { Clip, ClipTrack } from '../../../engine/clip';
import { linear, quadIn, quadOut } from '../../../engine/tween';
import { ExecuteEffectComponent } from '../../../fight/attacks/ExecuteEffectComponent';
import { SpriteFramsAnimation } from '../../../fight/fighters/body/SpriteFramsAnimation';
import { MagicUnit } from '../../../fight/magic/MagicUnit';
import { actor } from './actor';
import { BLOOD, type Tones } from './colors';
import type { Part, Parts } from './parts';
import { fall, spread, visible } from './tracks';

type Events = NonNullable<Clip['events']>;

export interface UnitLook {
  /** Name of the first clip. */
  clip?: string;
  length: number;
  loops?: boolean;
  events?: Events;
  parts?: Parts;
  /** Further clips, with tracks by path. */
  clips?: Readonly<Record<string, Clip>>;
  /** Class of a unit with more behaviour than its clips have. */
  type?: new () => MagicUnit;
  settings?: Readonly<Record<string, string | number>>;
}

export function magicUnit(look: UnitLook): Prefab {
  const { clip = 'play', length, loops, events = [], parts = {}, clips, type = MagicUnit, settings } = look;
  const first: Clip = { length, plays: loops ? 0 : 1, events: [...events].sort(([a], [b]) => a - b) };
  return prefab(() => {
    const { root, rootNode, spriteNode, animation } = actor('magicUnit', parts, { [clip]: first, ...clips });
    animation.receiver = root.add<MagicUnit>(type, { rootNode, spriteNode, ...settings });
    root.add(SpriteFramsAnimation, { animation });
    // Executes its own summon effects, which spawn units around it.
    root.add(ExecuteEffectComponent);
    return root;
  });
}

/** Invisible unit. Each of its attacks spawns other units around it. */
export function generator(times: number, interval: number): Prefab {
  return magicUnit({ length: times * interval, events: attackEvents(times, interval) });
}

export function attackEvents(times: number, interval: number, from = 0): Events {
  return Array.from({ length: times }, (_, i) => [from + i * interval, 'onAttack'] as const);
}

/**
 * Mark on the ground for the area of an enemy's throw. The hero's spells have a shadow instead, so that every mark
 * means danger.
 */
export function targetMark(radius: number, life: number): Part {
  const [light, middle] = BLOOD;
  const size = radius / 80;
  return {
    scaleY: 0.5,
    parts: {
      field: {
        picture: 'fx/target',
        color: middle,
        track: {
          scale: [
            [0, size * 0.4],
            [0.12, size],
            [life, size],
          ],
          angle: [
            [0, 0],
            [life, 90],
          ],
          opacity: visible(0, life + 0.05, 0.05, 220),
        },
      },
      closing: {
        picture: 'fx/ring',
        color: light,
        track: {
          scale: [
            [0, size * 1.3],
            [life, 0.1],
          ],
          opacity: visible(0, life, 0.05),
        },
      },
    },
  };
}

export function shadow(size = 1, until = 1): Part {
  return {
    picture: 'light/dot',
    color: 0x2b1a2a,
    scaleX: 2.4 * size,
    scaleY: 0.8 * size,
    track: { opacity: visible(0, until, 0.05, 70) },
  };
}

/** Arc from a hand to the ground, while the unit itself moves along the ground. */
export function throwArc(hand: number, height: number, life: number, from = 0): ClipTrack {
  return {
    y: [
      [from, hand, quadOut],
      [from + life * 0.4, height, quadIn],
      [from + life, 10],
    ],
    angle: [
      [from, 0, linear],
      [from + life, -540],
    ],
    opacity: visible(0, from + life, 0.01),
  };
}

export function falling(picture: string, height: number, from: number, life: number, until: number): Part {
  return { picture, track: { ...fall(height, from, life), opacity: visible(from, until, 0.08) } };
}

export function orbit(radius: number, rounds: number, length: number, start = 0): ClipTrack {
  const steps = rounds * 16;
  const way = (f: (angle: number) => number) =>
    Array.from({ length: steps + 1 }, (_, i) => [(i * length) / steps, f(start - (i * Math.PI) / 8)] as const);
  return { x: way((a) => Math.cos(a) * radius), y: way((a) => Math.sin(a) * radius * 0.5) };
}

export function splash([light, middle, deep]: Tones, size: number, at: number): Part {
  return {
    scale: size,
    parts: {
      floor: {
        scaleY: 0.5,
        parts: { ring: { picture: 'light/wave', color: middle, track: spread(0.3, 1, at, 0.35) } },
      },
      crown: {
        picture: 'fx/splash',
        color: deep,
        track: {
          scaleX: [
            [at, 0.5],
            [at + 0.06, 1],
            [at + 0.3, 1.2],
          ],
          scaleY: [
            [at, 0.5],
            [at + 0.07, 1.25],
            [at + 0.3, 0.1],
          ],
          opacity: visible(at, at + 0.3, 0.08),
        },
      },
      front: {
        picture: 'fx/splash',
        color: middle,
        track: {
          scaleX: [
            [at, 0.4],
            [at + 0.06, 0.78],
            [at + 0.28, 0.95],
          ],
          scaleY: [
            [at, 0.4],
            [at + 0.07, 0.9],
            [at + 0.28, 0.1],
          ],
          opacity: visible(at, at + 0.28, 0.08),
        },
      },
      drops: {
        sparks: {
          of: ['fx/drop'],
          at,
          burst: 9,
          speed: [200, 420],
          direction: [40, 140],
          gravity: { x: 0, y: -1300 },
          life: [0.3, 0.5],
          startScale: [0.3, 0.7],
          colors: [light, deep],
        },
      },
    },
  };
}

const FLICKER = [
  [0, 0.9],
  [0.2, 1.12],
  [0.4, 0.94],
  [0.65, 1.16],
  [0.85, 0.98],
  [1, 0.9],
] as const;

/** Flames from second `from` to second `to`. */
export function flames([light, middle, deep]: Tones, size: number, from: number, to: number, rounds = 1): Part {
  const flame = (x: number, scale: number, color: number, shift: number): Part => {
    const life = (to - from) / rounds;
    const high = Array.from({ length: rounds }, (_, round) =>
      FLICKER.slice(round ? 1 : 0).map(
        ([t, s]) => [from + (round + t) * life, s * scale * (1 + shift * (t % 0.4))] as const,
      ),
    ).flat();
    return { picture: 'fx/flame', x, color, scaleX: scale, track: { scaleY: high } };
  };
  return {
    parts: {
      glow: { picture: 'light/glow', y: 30, scale: 1.1, color: middle, opacity: 130 },
      left: flame(-26, 0.66, deep, 0.4),
      right: flame(28, 0.72, deep, -0.3),
      middle: flame(0, 1, middle, 0.2),
      core: flame(2, 0.56, light, -0.2),
    },
    scale: size,
    track: { opacity: visible(from, to, rounds > 2 ? 0 : (to - from) * 0.2) },
  };
}

/** Ice that shoots up, stands for a moment and shatters. */
export function iceSpike(at: number, size: number): ClipTrack {
  return {
    scaleX: [
      [at, size * 0.7],
      [at + 0.1, size],
    ],
    scaleY: [
      [at, 0],
      [at + 0.05, size * 1.25],
      [at + 0.12, size],
    ],
    opacity: visible(at, 0.86, 0.02),
  };
}

export interface PuddleLook {
  clip: string;
  length: number;
  radius: number;
}

/** Seconds until a player notices the puddle. */
const REACTION_TIME = 0.32;
/** The hero's speed in units per second, and her radius. */
const HERO_SPEED = 300;
const HERO_RADIUS = 21;
/** Seconds between two attacks. */
const ATTACK_INTERVAL = 0.5;
const FADE_SECONDS = 0.3;

/** Puddle of poison that attacks repeatedly. */
export function poisonPuddle({ clip, length, radius }: PuddleLook): Prefab {
  const size = radius / 122;
  const bubbles = [-60, 14, 62].map((x, i): [string, Part] => {
    const rounds = Math.floor(length / 0.8);
    const beats = Array.from({ length: rounds }, (_, round) => 0.2 + round * 0.8 + i * 0.24);
    const scale = beats.flatMap(
      (at) =>
        [
          [at, 0],
          [at + 0.4, 1],
          [at + 0.46, 1.4],
          [at + 0.47, 0],
        ] as const,
    );
    return [`bubble${i}`, { picture: 'thing/bubble', x, y: (i % 2) * 24 - 8, track: { scale } }];
  });
  // Leaves enough time to walk out from the centre before the first damage.
  const first = REACTION_TIME + (radius + HERO_RADIUS) / HERO_SPEED;
  return magicUnit({
    clip,
    length,
    events: attackEvents(1 + Math.floor((length - FADE_SECONDS - first) / ATTACK_INTERVAL), ATTACK_INTERVAL, first),
    parts: {
      pool: {
        parts: { mire: { picture: 'thing/mire' }, ...Object.fromEntries(bubbles) },
        track: {
          scale: [
            [0, 0],
            [0.14, size * 1.1],
            [0.22, size],
            [length - FADE_SECONDS, size],
            [length, size * 0.6],
          ],
          opacity: visible(0, length, FADE_SECONDS),
        },
      },
    },
  });
}
