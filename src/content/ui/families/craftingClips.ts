// Clips of the crafting bench: the lower sheet moves away, and the three materials spiral into the bird's bill.
import { type Clip, clip } from '../../../engine/clip';
import { backOut, quadIn, quadInOut, quadOut, sineInOut } from '../../../engine/tween';

/**
 * Builds keyframe clips as plain data, grouped by the node tree they animate: the panel, the group
 * of three slots, a single slot, and the item. Track keys are node paths inside that tree, so
 * renaming a node there means renaming it here. The clips of zero length set a rest state, and
 * those with plays: 0 loop, so their first and last keys hold equal values. The panel's two clips
 * come from one function run in opposite directions.
 */
type Tracks = NonNullable<Clip['tracks']>;

const AWAY = { sheet: -760, stage: -370, closer: 1.16, seconds: 0.3 };

/** Moves the panel's parts between two states: 0 is the open list, 1 the close-up of the bird. */
const move = (from: number, to: number): Tracks => {
  // Start value of a track. With from = 1, as in the closing clip, the sheet starts at 0 + (-760 -
  // 0) * 1 = -760, and with to = 0 the next function brings it back to 0.
  const between = (a: number, b: number) => a + (b - a) * from;
  const then = (a: number, b: number) => a + (b - a) * to;
  const glide = (a: number, b: number) =>
    [
      [0, between(a, b), quadInOut],
      [AWAY.seconds, then(a, b)],
    ] as const;
  return {
    'low/sheet': { y: glide(0, AWAY.sheet) },
    'room/stage': { y: glide(0, AWAY.stage), scale: glide(1, AWAY.closer) },
    'room/shine': { opacity: glide(0, 255) },
  };
};

export const benchClips = {
  ItemSynthesisPanel_bird_start: clip({ length: AWAY.seconds, tracks: move(0, 1) }),
  ItemSynthesisPanel_bird_end: clip({ length: AWAY.seconds, tracks: move(1, 0) }),
};

/** From each bowl to the open bill. */
const PATHS = [
  { x: 212, y: 290 },
  { x: 0, y: 324 },
  { x: -212, y: 290 },
];
const FLIGHT = { first: 0.2, apart: 0.2, seconds: 0.4 };

/**
 * Makes the same kind of track for all three slots. The part is appended to the slot's name, so
 * '/holder' gives slot0/holder, slot1/holder and slot2/holder, while no part animates the slots
 * themselves.
 */
const bowls = (tracks: (way: (typeof PATHS)[number], i: number) => Tracks[string], part = ''): Tracks =>
  Object.fromEntries(PATHS.map((way, i) => [`slot${i}${part}`, tracks(way, i)]));

/**
 * The flight ends with the holders shrunk, turned and invisible, and the init clip restores those
 * three properties at once.
 */
export const slotGroupClips = {
  'SynthesisSlots@init': clip({
    length: 0,
    tracks: bowls(() => ({ scale: [[0, 1]], angle: [[0, 0]], opacity: [[0, 255]] }), '/holder'),
  }),
  'SynthesisSlots@xi': clip({
    length: 1.2,
    tracks: bowls(({ x, y }, i) => {
      // Flights overlap by half: slot 0 flies from 0.2 to 0.6, slot 1 from 0.4 to 0.8 and slot 2
      // from 0.6 to 1.0, which leaves 0.2 seconds before the clip ends at 1.2. Changing FLIGHT may
      // need a longer clip.
      const from = FLIGHT.first + i * FLIGHT.apart;
      const to = from + FLIGHT.seconds;
      // Different easing on the two axes bends the path: y starts fast and x starts slowly, so the
      // outer bowls rise first and then swing inwards.
      return {
        x: [
          [0, 0],
          [from, 0, quadIn],
          [to, x],
        ],
        y: [
          [0, 0],
          [from, 0, quadOut],
          [to, y],
        ],
        angle: [
          [from, 0, quadIn],
          [to, -360],
        ],
        scale: [
          [from, 1],
          [to - 0.1, 1, quadIn],
          [to, 0.4],
        ],
        opacity: [
          [to - 0.04, 255],
          [to, 0],
        ],
      };
    }, '/holder'),
  }),
  'SynthesisSlots@tu': clip({
    length: 0.4,
    tracks: bowls((_, i) => ({
      y: [
        [0, 0],
        [0.04 * i, 0, quadOut],
        [0.04 * i + 0.12, 16, quadIn],
        [0.04 * i + 0.26, 0],
      ],
    })),
  }),
};

/**
 * The looping glow starts at opacity 255, exactly where the add clip leaves it, so the change from
 * one to the other doesn't flicker.
 */
export const slotClips = {
  'SynthesisSlot@init': clip({
    length: 0,
    tracks: { light: { opacity: [[0, 0]] }, free: { opacity: [[0, 220]] }, bowl: { scale: [[0, 1]] } },
  }),
  'SynthesisSlot@add': clip({
    length: 0.3,
    tracks: {
      light: {
        opacity: [
          [0, 0, quadOut],
          [0.2, 255],
        ],
      },
      free: { opacity: [[0, 0]] },
      bowl: {
        scaleX: [
          [0, 1, quadOut],
          [0.1, 1.1, backOut],
          [0.3, 1],
        ],
        scaleY: [
          [0, 1, quadOut],
          [0.1, 0.88, backOut],
          [0.3, 1],
        ],
      },
    },
  }),
  'SynthesisSlot@added': clip({
    length: 2,
    plays: 0,
    tracks: {
      light: {
        opacity: [
          [0, 255, sineInOut],
          [1, 170, sineInOut],
          [2, 255],
        ],
      },
    },
  }),
};

/**
 * Floating can be cut off at any height, and the init clip puts the face back to 0.
 */
export const itemClips = {
  'SynthieseItem@init': clip({ length: 0, tracks: { face: { y: [[0, 0]] } } }),
  'SynthieseItem@float': clip({
    length: 1.8,
    plays: 0,
    tracks: {
      face: {
        y: [
          [0, 0, sineInOut],
          [0.9, 8, sineInOut],
          [1.8, 0],
        ],
      },
    },
  }),
};
