// Motions and helpers that all rigs share. The bone `root` moves the whole figure. The bone `ground` stays on the
// ground and holds the shadow.
import type { BoneKey, Motion, Slot } from '../../../engine/figure/FigureData';

export type Pose = Readonly<Record<string, BoneKey>>;
export type Keys = Readonly<Record<number, Pose>>;
export type Motions = Readonly<Record<string, Motion>>;

export const shadow: Slot = { name: 'ground', picture: 'shadow/ground', apart: true };

/** Dust at the feet of bosses. */
export const dust: Slot = { name: 'dust', picture: 'shadow/dust', hidden: true, apart: true };

/** Adds dust that rises at each of the two steps of a walk. */
export function withDust(motion: Motion): Motion {
  const step = motion.length / 2;
  const end = step - 0.01;
  const lies = { dust: { x: 0, y: -4, scale: 0.9 } };
  const gone = { dust: { x: -30, y: 12, scale: 1.6 } };
  return {
    ...motion,
    keys: mergeKeys(motion.keys!, { 0: lies, [end]: gone, [step]: lies, [step + end]: gone }),
    slots: {
      dust: [
        [0, 1],
        [end, 0],
        [step, 1],
        [step + end, 0],
      ],
    },
  };
}

/**
 * Key just before the end of a fall. Motions slow down towards each key, but a falling figure must hit the ground at
 * full speed.
 */
export function landing(bone: string, height: number, from: number, to: number, ground = 0): Keys {
  const beforeEnd = 0.004;
  return { [to - beforeEnd]: { [bone]: { y: ground + (2 * (height - ground) * beforeEnd) / (to - from) } } };
}

/** Seconds from the start of a hit motion to the hit stop. */
const HIT_STOP_AT = 0.05;
/** Holds the pose from the first frame until after the hit stop, which freezes it. */
export const holdHitPose = (pose: Pose): Keys => ({ 0: pose, [HIT_STOP_AT]: pose, [HIT_STOP_AT + 0.02]: pose });
export const hitStop = [HIT_STOP_AT, 'checkPause'] as const;

/** Hit motion: holds the pose `reeling` for the hit stop, then recovers by `keys`. */
export const hitMotion = (reeling: Pose, keys: Keys, length = 0.3): Motion => ({
  length,
  fade: 0,
  events: [hitStop],
  keys: { ...holdHitPose(reeling), ...keys },
});

const squash: Pose = { root: { sx: 1.14, sy: 0.82 } };
const small: Pose = { ground: { scale: 0.55 } };

/** Entrances into the room. Each ends at the figure's position. */
export const entrances: Motions = {
  // Drops from above.
  come_out: {
    length: 0.7,
    fade: 0,
    events: [
      [0.34, 'addBattleEffect|battle_effect_zadi|0|0|0.5'],
      [0.36, 'playSound|enemy_base_zadi'],
    ],
    keys: {
      0: { root: { y: 620, sx: 0.9, sy: 1.12 }, ground: { scale: 0.2 } },
      ...landing('root', 620, 0, 0.34),
      0.34: { root: { y: 0, sx: 0.9, sy: 1.12 }, ground: { scale: 1 } },
      0.39: squash,
      0.55: { root: { y: 8, sx: 0.96, sy: 1.05 } },
    },
  },
  // Jumps in from behind.
  come_out_1: jumpIn(-240, 150, 0.7),
  // Drops from above with a somersault.
  come_out_2: {
    length: 0.75,
    fade: 0,
    events: [[0.42, 'playSound|enemy_base_zadi']],
    keys: {
      0: { root: { x: -120, y: 560, angle: 360 }, ground: { scale: 0.2 } },
      ...landing('root', 560, 0, 0.4),
      0.4: { root: { x: 0, y: 0, angle: 0 }, ground: { scale: 1 } },
      0.45: squash,
    },
  },
  // Rises out of the ground.
  come_out_4: {
    length: 0.6,
    fade: 0,
    events: [[0.05, 'playSound|smoke']],
    keys: {
      0: { root: { sx: 0.3, sy: 0.02 }, ground: { scale: 0.3 } },
      0.25: { root: { y: 34, sx: 0.86, sy: 1.2 }, ...small },
      0.42: squash,
    },
  },
  come_out_capsule: {
    length: 0.8,
    fade: 0,
    events: [[0.36, 'playSound|enemy_base_zadi']],
    keys: {
      0: { root: { y: 620, scale: 0.4 }, ground: { scale: 0.2 } },
      ...landing('root', 620, 0, 0.34),
      0.34: { root: { y: 0, scale: 0.4 }, ground: { scale: 0.6 } },
      0.42: { root: { sx: 0.6, sy: 0.3 } },
      0.58: { root: { y: 22, sx: 0.94, sy: 1.14 }, ground: { scale: 0.9 } },
      0.7: squash,
    },
  },
  jump_3: jumpIn(-180, 210, 0.8),
};

function jumpIn(x: number, height: number, length: number): Motion {
  const land = length - 0.22;
  return {
    length,
    fade: 0,
    events: [
      [0, 'playSound|enemy_base_jump'],
      [land, 'playSound|enemy_base_zadi'],
    ],
    keys: {
      0: { root: { x, y: 0, sx: 0.92, sy: 1.08 }, ground: { x } },
      [land / 2]: { root: { x: x / 2, y: height, angle: -8 }, ground: { x: x / 2, scale: 0.55 } },
      ...landing('root', height, land / 2, land),
      [land]: { root: { x: 0, y: 0, angle: 0 }, ground: { x: 0, scale: 1 } },
      [land + 0.05]: squash,
    },
  };
}

interface AttackMotion {
  length: number;
  /** Seconds at which it hits. */
  at: number | readonly number[];
  keys: Keys;
  slots?: Motion['slots'];
  /** Mark on the ground, shown until the last hit: an id of `RangeTipConfig`. */
  tip?: string;
  /** Event that warns the player at the beginning, such as "playSound|boss_wei". */
  voice?: string;
  /** Sound of each swing. */
  sound?: string;
  /** Further events. */
  more?: readonly (readonly [number, string])[];
}

/** Adds events to the beginning of a motion. */
export const withStartEvents = (motion: Motion, ...texts: string[]): Motion => ({
  ...motion,
  events: [...texts.map((text) => [0.01, text] as const), ...(motion.events ?? [])],
});

/** Adds what only bosses have to a death motion: slow motion, a shaking ground, and a crown that rolls away. */
export function bossDeath(motion: Motion): Motion {
  const { events = [], keys = {}, length } = motion;
  const [lands] = events.find(([, text]) => text.endsWith('bodyfall'))!;
  const thud = ['shakeGround|-15', 'addBattleEffect|battle_effect_zadi|0|0|2'].map((text) => [lands, text] as const);
  const falls = {
    ...motion,
    events: [...events, ...thud],
    keys: {
      ...keys,
      [lands]: { ...keys[lands], crown: { y: 0, angle: 0 } },
      [length]: { ...keys[length], crown: { y: 110, angle: 250 } },
    },
  };
  return withStartEvents(falls, 'setTimeScale|0.3|0.12', 'playSound|boss_dead');
}

/** Shouts of masked enemies. They are not played every time, because a crowd would shout all at once. */
export const ENEMY_SHOUT = 'tryRoarSound|60|enemy_base_wei';
export const ENEMY_CRY = 'tryRoarSound|60|voice_hit_enemy_1_1';

/** Seconds after the last hit during which the attacker neither walks nor attacks. */
const RECOVERY_SECONDS = 0.3;

/** Attack with a warning before it, and a pause after it in which the player can hit back. */
export function attackMotion({
  length,
  at,
  keys,
  slots,
  tip,
  voice,
  sound = 'enemy_base_wield',
  more = [],
}: AttackMotion): Motion {
  const hits = typeof at === 'number' ? [at] : at;
  const last = hits.at(-1)!;
  const events: (readonly [number, string])[] = [[0.01, 'attackStart'], ...more];
  if (voice) events.push([0.05, voice]);
  if (tip) events.push([0.04, `addRangeTip|${tip}`], [last, 'removeRangeTip']);
  for (const hit of hits) events.push([hit - 0.04, `playSound|${sound}`], [hit, 'onAttack']);
  events.push([hits[0]!, 'onExtraAttack|attack'], [Math.min(last + RECOVERY_SECONDS, length), 'attackEnd']);
  events.sort((a, b) => a[0] - b[0]);
  return { length, events, keys, slots };
}

/** Merges keys. Later ones win if several move the same bone at the same time. */
export function mergeKeys(...all: readonly Keys[]): Keys {
  const keys: Record<number, Pose> = {};
  for (const one of all) {
    for (const [at, pose] of Object.entries(one)) keys[Number(at)] = { ...keys[Number(at)], ...pose };
  }
  return keys;
}

/** Changes the speed of a motion, so that it has the given length. */
export function withLength(motion: Motion, length: number): Motion {
  const rate = length / motion.length;
  const at = <T>([time, what]: readonly [number, T]) => [time * rate, what] as const;
  return {
    ...motion,
    length,
    events: motion.events?.map(at),
    keys: Object.fromEntries(Object.entries(motion.keys ?? {}).map(([time, pose]) => [Number(time) * rate, pose])),
    slots: Object.fromEntries(Object.entries(motion.slots ?? {}).map(([slot, looks]) => [slot, looks.map(at)])),
  };
}
