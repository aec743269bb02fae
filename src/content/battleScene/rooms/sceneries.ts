// Sceneries of the lands. Heights count from the lower edge of the screen: fighters stand between 500 and 800, the wall
// behind them ends at 1000, and the controls cover everything below the floor.
import { canopy, glow, hanging, type SceneryLook, sky, strip, tall, thing, wide } from './Scenery';

/**
 * Spread first into a land's `air`, so that keys written after it win. Particles end at opacity 0,
 * so they fade out instead of vanishing. `as const` keeps ranges such as [5, 9] as pairs, not as
 * arrays of any length.
 */
const DRIFT = { rate: 3, life: [5, 9], spread: { x: 760, y: 200 }, endOpacity: 0 } as const;
/**
 * Complete with its pictures, unlike `DRIFT`, so `snow` uses it unchanged. `ice` spreads it and
 * replaces the rate, burst, start size and colours.
 */
const SNOWFALL = {
  pictures: ['light/dot'],
  rate: 16,
  burst: 60,
  life: [6, 8],
  spread: { x: 900, y: 420 },
  speed: [30, 70],
  direction: [250, 280],
  startScale: [0.12, 0.34],
  endScale: [0.1, 0.3],
  startOpacity: 230,
  endOpacity: 0,
} as const;

/** Soil below the floor, behind the controls. */
const ground = [wide('soil', -20, { scale: 3.5 }), strip('buried', 0)];

/** Landscape in the distance. Its mist is a picture of its own, because translucent strips show seams. */
const distance = (y: number, color?: number) => [
  strip('far', y, { scale: 2, color }),
  wide('mist', y, { scale: 2, color }),
];

/**
 * The order in each list is the order in which `Scenery` attaches the pieces: the sky comes first,
 * and the canopy last in `mid`, where it hides the upper ends of the vines. For `tall` pieces,
 * `scale` sets just the width, because fitting to the screen replaces the height. Birches at 60,
 * 560 and 900 are multiples of 4 and get 0.8, those at 330 and 1130 get 1.1. `morning` drops the
 * totem by its picture name, so a new name must be changed there too.
 */
export const forest: SceneryLook = {
  layers: 'forest',
  far: [
    sky(940),
    glow(400, 1130, 3.4, 0xfffbdc, 235),
    ...[60, 330, 560, 900, 1130].map((x) => tall('birch', x, 960, { scale: x % 4 ? 1.1 : 0.8 })),
    ...distance(930),
  ],
  mid: [
    tall('trunk-left', 70, 760),
    tall('trunk-right', 1150, 760),
    thing('totem', 620, 940, { scale: 0.85 }),
    strip('wall', 788),
    ...[300, 470, 880].map((x) => tall('ray', x, 800, { scale: 1.5, opacity: 150 })),
    hanging('vine', 190, 40),
    hanging('vine', 700, 60, { scale: 0.8, flip: true }),
    hanging('vine', 1010, 30, { scale: 0.9 }),
    canopy(),
  ],
  back: [...ground, strip('floor', 424)],
  near: [strip('near', -8)],
  air: {
    ...DRIFT,
    pictures: ['light/dot'],
    speed: [8, 24],
    startScale: [0.1, 0.3],
    startColor: 0xfffbdc,
    endColor: 0xfffbdc,
    startOpacity: 220,
  },
};

/**
 * A `flip` given here holds for the first room of a stage. In later rooms it is replaced by one
 * drawn from the object's index and the room.
 */
export const swamp: SceneryLook = {
  layers: 'swamp',
  far: [sky(940), glow(380, 1130, 3.4, 0xf6f3b0, 225), ...distance(910)],
  mid: [
    tall('trunk-left', 90, 760),
    tall('trunk-right', 1120, 760),
    thing('crow', 1040, 960),
    thing('cap', 300, 950, { scale: 1.05 }),
    thing('cap', 830, 956, { scale: 0.8, flip: true }),
    strip('wall', 788),
    canopy(),
  ],
  back: [...ground, strip('floor', 406)],
  near: [strip('near', -8)],
  air: {
    ...DRIFT,
    pictures: ['light/glow'],
    speed: [10, 26],
    direction: [60, 120],
    startScale: [0.1, 0.22],
    endScale: 0.05,
    startColor: 0xf3f7ae,
    endColor: 0xd6f06a,
  },
};

/**
 * The index of an object decides its place in later rooms, so inserting one before others
 * rearranges those too. The first pine, at 290, draws 3 in room 2 and moves by -136 to 154; in
 * room 3 it draws 10 and stands mirrored at 434.
 */
export const snow: SceneryLook = {
  layers: 'snow',
  far: [sky(940), glow(380, 1120, 3.4, 0xfff8ea, 235), ...distance(900)],
  mid: [
    thing('pine-pale', 290, 930, { scale: 1.7 }),
    thing('pine-pale', 400, 940, { scale: 1.1 }),
    thing('pine-pale', 860, 930, { scale: 1.5 }),
    thing('idol', 620, 936),
    thing('pine', 40, 860, { scale: 1.05 }),
    thing('pine', 1060, 850, { scale: 1.15 }),
    thing('pine', 1220, 870, { scale: 0.95 }),
    strip('wall', 788),
  ],
  back: [...ground, strip('floor', 416)],
  near: [strip('near', -8)],
  air: SNOWFALL,
};

/**
 * `isFixed` keeps the aurora at 480. Without it, index 1 would draw (3 + 7 * 3) % 11 = 2 in room
 * 3, and a draw below 3 removes an object.
 */
export const ice: SceneryLook = {
  layers: 'ice',
  hasOwnLight: true,
  far: [sky(940), thing('aurora', 480, 1090, { scale: 3, isFixed: true }), ...distance(900)],
  mid: [
    thing('shard', 60, 850),
    thing('shard-small', 180, 880, { scale: 1.1 }),
    thing('shard-small', 560, 900, { scale: 0.68 }),
    thing('shard-small', 970, 880),
    thing('shard', 1090, 850, { scale: 1.1 }),
    thing('shard', 1240, 870, { scale: 0.75 }),
    strip('wall', 788),
  ],
  back: [...ground, strip('floor', 396)],
  near: [strip('near', -8)],
  air: { ...SNOWFALL, rate: 4, burst: 20, startScale: [0.08, 0.2], startColor: 0xd8fbff, endColor: 0xd8fbff },
};

/** The forest in the tutorial: a low sun, and no totem. */
export const morning: SceneryLook = {
  ...forest,
  far: [sky(940, { color: 0xffe9c8 }), glow(240, 1080, 3.8, 0xffe9a6), ...distance(930, 0xfff0d2)],
  mid: forest.mid.filter(({ picture }) => picture !== 'totem'),
};
