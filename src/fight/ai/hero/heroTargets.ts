// Sorts the hero's possible targets into lists, and defines the order in which the lists are searched.
import type { Role } from '../../fighters/Role';

/** Position of a target: in range, within a dash, or farther; in front of the hero or behind her. */
export const StrategyPosEnum = {
  INVALID: 0,
  CAN_NOT_BE_TARGET: 1,
  CAN_ATTACK_FRONT: 11,
  CAN_ATTACK_BACK: 12,
  CAN_PURSUE_ATTACK_FRONT: 13,
  CAN_PURSUE_ATTACK_BACK: 14,
  // Lying on the ground or invincible: a hit would have no effect now
  CAN_ATTACK_FRONT_NOT_HIT: 21,
  CAN_ATTACK_BACK_NOT_HIT: 22,
  CAN_PURSUE_ATTACK_FRONT_NOT_HIT: 23,
  CAN_PURSUE_ATTACK_BACK_NOT_HIT: 24,
  TOO_FAR: 99,
} as const;

export type StrategyPos = (typeof StrategyPosEnum)[keyof typeof StrategyPosEnum];

/** Indexes of the target lists. The last attacked target has its own lists. */
export const BUCKET = {
  LAST_FRONT: 0,
  FRONT: 1,
  LAST_BACK: 2,
  LAST_PURSUE_FRONT: 3,
  BACK: 4,
  LAST_FRONT_NOT_HIT: 5,
  LAST_BACK_NOT_HIT: 6,
  LAST_PURSUE_NOT_HIT: 7,
  LAST_PURSUE_BACK: 8,
  PURSUE_FRONT: 9,
  PURSUE_BACK: 10,
  LAST_FAR: 11,
  FAR: 12,
} as const;

export type TargetList = readonly Role[][];
type Buckets = readonly number[];

const POS = StrategyPosEnum;
const {
  LAST_FRONT,
  FRONT,
  LAST_BACK,
  LAST_PURSUE_FRONT,
  BACK,
  LAST_FRONT_NOT_HIT,
  LAST_BACK_NOT_HIT,
  LAST_PURSUE_NOT_HIT,
  LAST_PURSUE_BACK,
  PURSUE_FRONT,
  PURSUE_BACK,
  LAST_FAR,
  FAR,
} = BUCKET;

/** Targets in other positions are in no list. */
export const LAST_BUCKETS: Partial<Record<StrategyPos, number>> = {
  [POS.CAN_ATTACK_FRONT]: LAST_FRONT,
  [POS.CAN_ATTACK_BACK]: LAST_BACK,
  [POS.CAN_PURSUE_ATTACK_FRONT]: LAST_PURSUE_FRONT,
  [POS.CAN_PURSUE_ATTACK_BACK]: LAST_PURSUE_BACK,
  [POS.CAN_ATTACK_FRONT_NOT_HIT]: LAST_FRONT_NOT_HIT,
  [POS.CAN_ATTACK_BACK_NOT_HIT]: LAST_BACK_NOT_HIT,
  [POS.CAN_PURSUE_ATTACK_FRONT_NOT_HIT]: LAST_PURSUE_NOT_HIT,
  [POS.CAN_PURSUE_ATTACK_BACK_NOT_HIT]: LAST_PURSUE_NOT_HIT,
  [POS.TOO_FAR]: LAST_FAR,
};

export const OTHER_BUCKETS: Partial<Record<StrategyPos, number>> = {
  [POS.CAN_ATTACK_FRONT]: FRONT,
  [POS.CAN_ATTACK_BACK]: BACK,
  [POS.CAN_PURSUE_ATTACK_FRONT]: PURSUE_FRONT,
  [POS.CAN_PURSUE_ATTACK_BACK]: PURSUE_BACK,
  [POS.TOO_FAR]: FAR,
};

/** Lists for which the hero turns around before she attacks. */
export const BACK_BUCKETS: ReadonlySet<number> = new Set([LAST_BACK, BACK, LAST_BACK_NOT_HIT]);
/** Lists for which she dashes to the target first. */
export const DASH_BUCKETS: ReadonlySet<number> = new Set([
  LAST_PURSUE_FRONT,
  PURSUE_FRONT,
  LAST_PURSUE_BACK,
  PURSUE_BACK,
  LAST_PURSUE_NOT_HIT,
]);

/** The first non-empty list is used. One order per targeting setting: nearest, or last attacked target. */
export type Order = readonly [nearest: Buckets, lastAttack: Buckets];

export const attackStrategyOrder: Order = [
  [FRONT, LAST_FRONT, BACK, LAST_BACK],
  [LAST_FRONT, LAST_BACK, FRONT, BACK],
];

export const moveStrategyOrder: Order = [
  [PURSUE_FRONT, LAST_PURSUE_FRONT, PURSUE_BACK, LAST_PURSUE_BACK, LAST_FAR, FAR],
  [LAST_PURSUE_FRONT, LAST_PURSUE_BACK, PURSUE_FRONT, PURSUE_BACK, LAST_FAR, FAR],
];

const LAST_FIRST: Buckets = [
  LAST_FRONT,
  LAST_PURSUE_FRONT,
  LAST_BACK,
  LAST_PURSUE_BACK,
  FRONT,
  PURSUE_FRONT,
  BACK,
  PURSUE_BACK,
];

export const manualAttackStrategyOrder: Order = [
  [LAST_FRONT, FRONT, LAST_PURSUE_FRONT, PURSUE_FRONT, BACK, PURSUE_BACK, LAST_BACK, LAST_PURSUE_BACK],
  LAST_FIRST,
];

const NOT_HITTABLE: Buckets = [LAST_FRONT_NOT_HIT, LAST_BACK_NOT_HIT, LAST_PURSUE_NOT_HIT];

export const skillStrategyOrder: Order = [
  [FRONT, PURSUE_FRONT, LAST_FRONT, LAST_PURSUE_FRONT, BACK, PURSUE_BACK, LAST_BACK, LAST_PURSUE_BACK, ...NOT_HITTABLE],
  [...LAST_FIRST, ...NOT_HITTABLE],
];
