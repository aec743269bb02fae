// Clips of a treasure chest: idle, appearing and opening. A key flies into the lock and turns, and the chest bursts
// open.
import { type Clip, type ClipTrack, clip } from '../../../engine/clip';
import { backOut, quadIn, quadInOut, quadOut, sineInOut } from '../../../engine/tween';

/**
 * Describes three clips for one tree of nodes, whose paths are the track names. Idle and appearing
 * begin with the tracks of the closed chest and replace some of them, so playing either after an
 * opening puts the changed parts back. The opening clip doesn't reset. It hangs most of its steps
 * on the moments when the key is in the lock, has turned, and the chest bursts, and it mixes in
 * tracks made from the list of onlookers.
 */
type Tracks = Record<string, ClipTrack>;

/**
 * Second at which the flying key is swapped for the one in the lock. The body's shaking is written
 * in plain seconds, from 0.55 to 0.84, so it doesn't follow a change here.
 */
const IN_LOCK = 0.5;
/**
 * The opening sound starts at `BURST - 0.26`, which is also 0.74. Moving only one of the two
 * separates the sound from the end of the turn.
 */
const TURNED = 0.74;
/**
 * Second at which lid, raised part, flash, confetti and the paper event change together.
 */
const BURST = 1;
/** Y to which the chest sinks, to make room for its contents. */
const SINKS = -190;
/**
 * Scales of the rays before and after the burst.
 */
const RAYS = { calm: 6.4, wild: 14 };

/**
 * The order matters: each onlooker rises and hops 0.05 seconds after the one before. `name` is
 * part of the track paths, and a negative scale mirrors the figure. Equal `calm` and `glad` mean
 * that there is no second figure to swap in.
 */
export const CROWD = [
  { name: 'left', calm: 'stand', glad: 'cheer', x: -264, scale: 1.5 },
  { name: 'girl', calm: 'girl', glad: 'girl', x: -126, scale: 1.25 },
  { name: 'right', calm: 'smith', glad: 'cheer', x: 268, scale: -1.5 },
];

/**
 * Track with a single key at 0, which sets a value without moving it.
 */
const still = (value: number) => [[0, value]] as const;

/** State of the closed chest, which resets everything that other clips change. */
const closed: Tracks = {
  'room/dark': { opacity: still(0) },
  'room/stage': { y: still(0) },
  'room/stage/rays': { opacity: still(170), scale: still(RAYS.calm) },
  'room/stage/spit': { opacity: still(0) },
  'room/stage/keyFly': { active: [[0, false]] },
  'room/stage/friend': { active: [[0, true]] },
  'room/stage/chest/body': { scaleX: still(1), scaleY: still(1), angle: still(0) },
  'room/stage/chest/body/raised': { active: [[0, false]] },
  'room/stage/chest/body/lid': { active: [[0, true]], y: still(0) },
  'room/stage/chest/body/lock': { y: still(0), angle: still(0) },
  'room/stage/chest/body/keyIn': { active: [[0, false]] },
  'room/crowd': { active: [[0, false]] },
  'room/confetti': { active: [[0, false]] },
  flash: { opacity: still(0) },
};

/**
 * A track written after `...closed` replaces the whole track of that path, so the lid has to
 * repeat `active`. The lid lifts by 7 at 2.5 and is back at 0 by 2.9, so the repeat starts without
 * a jump.
 */
const idle: Clip = {
  length: 3,
  plays: 0,
  tracks: {
    ...closed,
    'room/stage/chest/body/lid': {
      active: [[0, true]],
      y: [
        [0, 0],
        [2.2, 0, sineInOut],
        [2.5, 7, sineInOut],
        [2.9, 0],
      ],
    },
    'room/stage/chest/body/gap': {
      opacity: [
        [0, 0],
        [2.2, 0],
        [2.4, 255],
        [2.6, 255],
        [2.9, 0],
      ],
    },
  },
};

/**
 * Squashes and stretches the chest as it lands: wide and low at 0.12, normal at 0.35. `angle` is
 * repeated because this track replaces the closed one. The gap has no track in `closed`, so it is
 * set to 0 here.
 */
const comes: Clip = {
  length: 0.35,
  tracks: {
    ...closed,
    'room/stage/chest/body': {
      angle: still(0),
      scaleX: [
        [0, 0.8, quadOut],
        [0.12, 1.08, backOut],
        [0.35, 1],
      ],
      scaleY: [
        [0, 1.15, quadOut],
        [0.12, 0.9, backOut],
        [0.35, 1],
      ],
    },
    'room/stage/chest/body/gap': { opacity: still(0) },
  },
};

/**
 * Tracks of the onlookers, to be spread into the opening clip. Each rises from below, waits, and
 * hops twice from the burst on.
 */
const crowd: Tracks = Object.fromEntries(
  CROWD.flatMap(({ name, calm, glad }, i): [string, ClipTrack][] => {
    // For the third onlooker this is 1.1: up by 0.3, peaks of 56 at 1.26 and 34 at 1.56, and at
    // rest from 1.7, well within the clip's 2.6 seconds.
    const hop = BURST + 0.05 * i;
    const jumps: ClipTrack = {
      y: [
        [0, -460, quadOut],
        [0.2 + 0.05 * i, 0],
        [hop, 0, quadOut],
        [hop + 0.16, 56, quadIn],
        [hop + 0.32, 0, quadOut],
        [hop + 0.46, 34, quadIn],
        [hop + 0.6, 0],
      ],
    };
    const path = `room/crowd/${name}`;
    // The same figure stands and cheers, so only the jump is needed. For the others, `calm` and
    // `glad` swap at the start of the hop.
    if (calm === glad) return [[path, jumps]];
    return [
      [path, jumps],
      [
        `${path}/calm`,
        {
          active: [
            [0, true],
            [hop, false],
          ],
        },
      ],
      [
        `${path}/glad`,
        {
          active: [
            [0, false],
            [hop, true],
          ],
        },
      ],
    ];
  }),
);

/**
 * Expects the closed chest, since it doesn't spread `closed`. Its swaps hide their seams: the
 * flying key ends at the lock, at scale 1, just as `keyIn` appears, and the flash leaps from 0 to
 * 190 in the last hundredth of a second before the lid gives way to the raised part. The friend
 * disappears at the start, when the crowd is switched on.
 */
const opens: Clip = {
  length: 2.6,
  events: [
    [0, 'playSound|ui_luckdraw_in'],
    [IN_LOCK, 'playSound|ui_box_in'],
    [BURST - 0.26, 'playSound|ui_box_open'],
    [BURST, 'throwPaper'],
  ],
  tracks: {
    'room/dark': {
      opacity: [
        [0, 0],
        [0.25, 110],
      ],
    },
    'room/stage': {
      y: [
        [BURST, 0, quadOut],
        [BURST + 0.2, SINKS],
      ],
    },
    'room/stage/rays': {
      opacity: [
        [0, 170],
        [BURST, 170],
        [BURST + 0.15, 255],
      ],
      scale: [
        [0, RAYS.calm],
        [BURST, RAYS.calm, backOut],
        [BURST + 0.3, RAYS.wild],
      ],
    },
    'room/stage/friend': { active: [[0, false]] },
    'room/stage/keyFly': {
      active: [
        [0, true],
        [IN_LOCK, false],
      ],
      x: [
        [0, -430, sineInOut],
        [0.3, 150, sineInOut],
        [IN_LOCK, 0],
      ],
      y: [
        [0, 380, quadOut],
        [0.18, 450, quadInOut],
        [IN_LOCK, 20],
      ],
      scaleX: [
        [0, 1.5],
        [0.07, 1.3],
        [0.14, 1.5],
        [0.21, 1.3],
        [0.28, 1.5],
        [0.35, 1.2],
        [IN_LOCK, 1],
      ],
      scaleY: [
        [0, 1.5],
        [IN_LOCK, 1],
      ],
    },
    'room/stage/chest/body': {
      angle: [
        [IN_LOCK, 0],
        [0.55, 3],
        [0.61, -3],
        [0.67, 3],
        [0.73, -3],
        [0.79, 2],
        [0.84, 0],
      ],
      scaleX: [
        [0.8, 1, quadOut],
        [BURST - 0.02, 1.08, quadIn],
        [BURST + 0.06, 0.94, backOut],
        [BURST + 0.3, 1],
      ],
      scaleY: [
        [0.8, 1, quadOut],
        [BURST - 0.02, 0.86, quadIn],
        [BURST + 0.06, 1.14, backOut],
        [BURST + 0.3, 1],
      ],
    },
    'room/stage/chest/body/gap': {
      opacity: [
        [0, 0],
        [IN_LOCK, 0],
        [TURNED, 255],
        [BURST, 0],
      ],
    },
    'room/stage/chest/body/raised': {
      active: [
        [0, false],
        [BURST, true],
      ],
    },
    'room/stage/chest/body/lid': {
      active: [
        [0, true],
        [BURST, false],
      ],
      y: [
        [IN_LOCK, 0],
        [TURNED, 9],
        [BURST - 0.02, 2],
      ],
    },
    'room/stage/chest/body/lock': {
      y: [
        [BURST, 0, quadOut],
        [BURST + 0.15, -34],
      ],
      angle: [
        [BURST, 0, quadOut],
        [BURST + 0.15, -14],
      ],
    },
    'room/stage/chest/body/keyIn': {
      active: [
        [0, false],
        [IN_LOCK, true],
        [BURST, false],
      ],
      angle: [
        [IN_LOCK + 0.04, 0, quadInOut],
        [TURNED, -90],
      ],
    },
    'room/stage/spit': {
      opacity: [
        [0, 0],
        [BURST, 0],
        [BURST + 0.12, 255],
      ],
    },
    'room/crowd': { active: [[0, true]] },
    'room/confetti': {
      active: [
        [0, false],
        [BURST, true],
      ],
    },
    ...crowd,
    flash: {
      opacity: [
        [0, 0],
        [BURST - 0.01, 0],
        [BURST, 190, quadOut],
        [BURST + 0.22, 0],
      ],
    },
  },
};

/**
 * `clip` is applied only here, so that the descriptions above stay plain objects whose tracks can
 * be spread and replaced.
 */
export const chestClips = {
  TreasureBoxPanel_chest_init: clip(idle),
  TreasureBoxPanel_chest_in: clip(comes),
  TreasureBoxPanel_chest_open: clip(opens),
};
