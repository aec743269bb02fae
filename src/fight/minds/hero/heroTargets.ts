// How the hero's mind sorts those whom she could strike, and in which order it looks through them.
import type { Role } from '../../fighters/Role';

/** Where somebody stands to the hero: in reach, a dash away, or farther; before her or behind. */
export const StrategyPosEnum = {
  INVALID: 0,
  CAN_NOT_BE_TARGET: 1,
  CAN_ATTACK_FRONT: 11,
  CAN_ATTACK_BACK: 12,
  CAN_PURSUE_ATTACK_FRONT: 13,
  CAN_PURSUE_ATTACK_BACK: 14,
  // In the air or protected: a blow would do nothing now
  CAN_ATTACK_FRONT_NOT_HIT: 21,
  CAN_ATTACK_BACK_NOT_HIT: 22,
  CAN_PURSUE_ATTACK_FRONT_NOT_HIT: 23,
  CAN_PURSUE_ATTACK_BACK_NOT_HIT: 24,
  TOO_FAR: 99,
} as const;

export type StrategyPos = (typeof StrategyPosEnum)[keyof typeof StrategyPosEnum];

/** Lists of targets; whom she struck last has lists of her own. */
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

/** Who is in none of these goes into no list. */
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

/** For these she turns about before she strikes. */
export const BEHIND: ReadonlySet<number> = new Set([LAST_BACK, BACK, LAST_BACK_NOT_HIT]);
/** To these she dashes first. */
export const A_DASH_AWAY: ReadonlySet<number> = new Set([
  LAST_PURSUE_FRONT,
  PURSUE_FRONT,
  LAST_PURSUE_BACK,
  PURSUE_BACK,
  LAST_PURSUE_NOT_HIT,
]);

/** The first list that holds somebody decides. One order for each of the player's strategies: the nearest, or the last one. */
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

const OUT_OF_REACH_OF_BLOWS: Buckets = [LAST_FRONT_NOT_HIT, LAST_BACK_NOT_HIT, LAST_PURSUE_NOT_HIT];

export const skillStrategyOrder: Order = [
  [
    FRONT,
    PURSUE_FRONT,
    LAST_FRONT,
    LAST_PURSUE_FRONT,
    BACK,
    PURSUE_BACK,
    LAST_BACK,
    LAST_PURSUE_BACK,
    ...OUT_OF_REACH_OF_BLOWS,
  ],
  [...LAST_FIRST, ...OUT_OF_REACH_OF_BLOWS],
];
