// Sounds of common enemies: mask folk, monkeys, slimes, beasts, and their weapons.
import {
  at,
  BELL,
  BLADE,
  BLOCK,
  boom,
  bubble,
  type Curve,
  crumbs,
  effects,
  HOLLOW,
  knock,
  noise,
  pipe,
  repeat,
  rush,
  SAW,
  type Sound,
  snap,
  takes,
  thump,
  tone,
  voice,
} from '../kit';

/**
 * Both makers put their sounds under 'Enemies' and differ only in the number. This one serves
 * jumps, swings, whistles, ticking and things that fly or roll past.
 */
const quiet = effects('Enemies', -18);
/**
 * For what should stand out: calls, landings, bursts, blocked blows and the boar. The meteor uses
 * neither maker; it passes one of its own with -14.2 to `takes`, which wants the maker itself and
 * not a finished sound.
 */
const loud = effects('Enemies', -15);
/**
 * Common base of the three boar voices. It is spread first, so each cry can override single
 * values: the snort raises `breath` from 0.2 to 0.5, the charge sets `small` to 1.1 and the fall
 * sets it to 1.05. The call of the mask folk doesn't use it and gives its own growl, so changes
 * here leave that call alone.
 */
const BEAST = { small: 0.95, growl: [48, 0.7], stray: 0.5, breath: 0.2, attack: 0.012, fall: 0.8 } as const;

/**
 * Body of the enemies' swings. The attack is a share of the length, so the swell keeps its shape
 * when the length changes: 0.22 gives an attack of 0.088, and 0.24 gives 0.096. Both callers pass
 * a pitch that rises and then drops below its start, such as 310, 520, 280.
 */
const hum = (length: number, pitch: Curve) =>
  tone({
    pitch,
    length,
    wave: HOLLOW,
    pass: 'low',
    corner: 1300,
    attack: length * 0.4,
    fall: 1.3,
    vibrato: [34, 1.2],
  });

/**
 * Layers start together unless `at` or `repeat` moves them, and one `at` can move several: when
 * blades slide, the rush and the second knock both start at 0.03. Mind the number after the title
 * when you add a late layer. The bomb's second tick starts at 0.11 and lasts 0.09, so it ends at
 * 0.2 within 0.24; the bubble under the falling boar ends at 0.57 within 0.62. The type accepts
 * any string as a key, so the compiler doesn't notice a misspelt name.
 */
export const enemies: Record<string, Sound> = {
  enemy_base_jump: quiet(
    'Enemy jumps',
    0.24,
    tone({ pitch: [230, 330, 560], length: 0.18, wave: HOLLOW, pass: 'low', corner: 1500, attack: 0.02, fall: 1.3 }),
    rush(0.2, [500, 1500], 0.5),
  ),
  enemy_base_wei: loud(
    'Mask folk call: hey!',
    0.36,
    voice({
      say: 'ueei',
      pitch: [190, 270, 320, 300],
      length: 0.34,
      small: 1.02,
      growl: [70, 0.3],
      attack: 0.02,
      fall: 0.7,
    }),
  ),
  // Hums like a swung stick, to differ from the hero's sword.
  enemy_base_wield: quiet('Enemy swings', 0.24, hum(0.22, [310, 520, 280]), rush(0.2, [380, 800, 350], 0.35, 1.3)),
  enemy_base_sword: quiet(
    'Enemy cuts',
    0.26,
    hum(0.24, [390, 640, 330]),
    repeat([0.03, 0.08, 0.13], knock(BLOCK, 1250, 0.05, 0.3)),
  ),
  enemy_base_zadi: loud(
    'Enemy lands',
    0.3,
    thump(0.2, 200, 72),
    snap(0.16, [700, 300], 0.9),
    crumbs(0.26, 7, 700, 0.3),
  ),
  enemy_base_whistling: quiet(
    'Enemy whistles',
    0.5,
    pipe('b5', 0.14),
    at(0.15, tone({ pitch: [990, 1480, 1320], length: 0.32, attack: 0.03, fall: 0.6, vibrato: [9, 0.5] })),
  ),
  enemy_base_laser: loud(
    'Magic beam',
    0.55,
    tone({
      pitch: [1250, 780, 620],
      length: 0.5,
      wave: SAW,
      pass: 'low',
      corner: [4200, 1600],
      sharp: 2,
      attack: 0.02,
      fall: 0.9,
      vibrato: [26, 0.7],
    }),
    rush(0.5, [3500, 1800], 0.3),
  ),
  enemy_cycle_didi: quiet('Bomb ticks', 0.24, repeat([0, 0.11], knock(BELL, 1568, 0.09))),
  enemy_cycle_move: quiet(
    'Bomb rolls',
    0.5,
    repeat([0, 0.11, 0.23, 0.34], knock(BLOCK, 280, 0.09)),
    noise({ length: 0.48, pass: 'band', corner: [420, 620, 420], level: 0.5, attack: 0.1, fall: 0.6 }),
  ),
  enemy_cycle_bomb: loud('Bomb bursts', 0.75, boom(0.6), snap(0.3, [3800, 600]), crumbs(0.6, 8, 900, 0.12)),
  enemy_firecracker_ready: quiet(
    'Fuse fizzes',
    0.6,
    noise({ length: 0.58, pass: 'high', corner: [3500, 5200], level: 0.5, attack: 0.04, fall: 0.3 }),
    crumbs(0.58, 14, 3800, 0.5),
  ),
  // Short, because meteors fall in quick succession.
  enemy_firecracker_bomb: takes(
    effects('Enemies', -14.2),
    'Meteor',
    0.26,
    [snap(0.05, [3200, 900], 0.9), thump(0.2, 520, 160, 0.9), crumbs(0.22, 4, 1100, 0.2)],
    [snap(0.07, [2600, 700], 0.9), thump(0.18, 440, 160, 0.9), crumbs(0.24, 5, 1400, 0.2)],
  ),
  enemy_missile_fly: quiet(
    'Something flies past',
    0.45,
    tone({ pitch: [880, 760, 480], length: 0.42, attack: 0.12, fall: 1, level: 0.35, vibrato: [30, 0.6] }),
    rush(0.42, [2400, 1700, 900]),
  ),
  enemy_shield_hit: loud(
    'Shield hit',
    0.26,
    knock(BLOCK, 230, 0.24, 0.7),
    knock(BLOCK, 690, 0.12, 0.7),
    knock(BLADE, 520, 0.28, 0.12),
    snap(0.04, 1800, 0.7),
  ),
  enemy_swordblock: loud('Blades meet', 0.38, knock(BLADE, 1150, 0.36, 0.5), snap(0.03, 5200)),
  enemy_swordblock_2: loud(
    'Blades slide',
    0.46,
    knock(BLADE, 860, 0.4, 0.4),
    at(0.03, rush(0.22, [2600, 5600], 0.7, 4), knock(BLADE, 1320, 0.36, 0.25)),
  ),
  enemy_dog_attack_1: loud(
    'Boar snorts',
    0.3,
    voice({ ...BEAST, say: 'muoh', pitch: [150, 190, 120], length: 0.28, breath: 0.5 }),
  ),
  enemy_dog_attack_2: loud(
    'Boar charges',
    0.42,
    voice({ ...BEAST, say: 'uieia', pitch: [260, 480, 540, 330], length: 0.4, small: 1.1 }),
  ),
  enemy_dog_dead: loud(
    'Boar falls',
    0.62,
    voice({ ...BEAST, say: 'iieouu', pitch: [560, 600, 420, 240, 140], length: 0.6, small: 1.05 }),
    at(0.45, bubble(120, 0.12, 0.4)),
  ),
};
