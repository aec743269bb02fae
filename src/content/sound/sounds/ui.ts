// Sounds of the interface: wood, bells and bubbles. They are short and soft, because they are heard very often.
import {
  at,
  BLOCK,
  bell,
  bubble,
  effects,
  knock,
  marimba,
  pipe,
  repeat,
  run,
  rush,
  type Sound,
  snap,
  string,
  thump,
  together,
  tone,
} from '../kit';

/**
 * For plain handling of the interface: buttons, tabs, panels, messages and wearing things.
 */
const ui = effects('Interface', -21);
/**
 * For gains and big moments, such as finds, coins, levels and chests. It has a higher number than
 * `ui`, so choose by the weight of the event and not by the screen it appears on.
 */
const reward = effects('Rewards', -17);

/**
 * Hinge of the large chest. It is a ready layer and not a function, as only one sound uses it. It
 * lasts 0.2, and the chest's knock is placed at 0.2, where the creak ends, with the bells from
 * 0.26; a longer creak would run into them.
 */
const creak = tone({
  pitch: [190, 260, 330],
  length: 0.2,
  level: 0.35,
  bend: [7, 2.5],
  attack: 0.03,
  fall: 0.8,
  stray: 0.8,
});
/**
 * Neighbours lie far apart, so that quick coins don't sound like a scale. The length of this list
 * is repeated as `i % 5` below; change both together, or notes are left out or come back
 * undefined.
 */
const COINS = ['b6', 'e7', 'a6', 'd7', 'g6'];
/**
 * Scatters bells in a fixed pattern, so a heap sounds alike each time. The term `(i * 3) % 4` runs
 * through 0, 3, 2, 1 and delays each coin by up to 0.6 of a step, which is too little to change
 * their order: coins(3, 0.06) ring at 0, 0.096 and 0.144. The level sinks from 0.5 but stays above
 * 0.3, here 0.5, 0.43 and 0.37. With 12 coins and a step of 0.055 the last one starts at 0.616 and
 * ends at 0.836, within the 0.95 of the big heap.
 */
const coins = (count: number, step: number) =>
  together(
    ...Array.from({ length: count }, (_, i) =>
      at(step * (i + 0.2 * ((i * 3) % 4)), bell(COINS[i % 5]!, 0.22, 0.5 - (0.2 * i) / count)),
    ),
  );

/**
 * Pairs mirror each other: the panel opens with rising notes and a rising rush, and closes with
 * both falling. Later layers are set by the beat of the earlier ones, so they move together: the
 * level-up plays four notes 0.09 apart, and its chord enters at 0.36, exactly where a fifth note
 * would be. In the call to battle, the first pipes enter with the third thump at 0.3. The turning
 * wheel knocks every 0.1 up to 0.7 within a length of 0.8, so the beat goes on evenly if it is
 * played again at once.
 */
export const interfaceSounds: Record<string, Sound> = {
  ui_btn_click: ui('Button', 0.12, marimba('g4', 0.1), knock(BLOCK, 940, 0.04, 0.4)),
  ui_btn_click_2: ui('Button, other place', 0.16, marimba('d5', 0.09), at(0.045, marimba('g5', 0.1))),
  ui_tab_switch: ui('Tab', 0.14, knock(BLOCK, 700, 0.06), at(0.035, knock(BLOCK, 1050, 0.07, 0.7))),
  ui_tag_change: ui('Tag', 0.13, rush(0.06, [1500, 3000], 0.4), at(0.03, knock(BLOCK, 840, 0.08))),
  ui_panel_open: ui(
    'Panel opens',
    0.26,
    rush(0.16, [700, 2400], 0.4),
    run('d5 a5', 0.07, (note) => marimba(note, 0.18)),
  ),
  ui_panel_close: ui(
    'Panel closes',
    0.24,
    rush(0.16, [2200, 600], 0.4),
    run('a4 d4', 0.07, (note) => marimba(note, 0.16)),
  ),
  ui_dialog: ui(
    'Dialog',
    0.32,
    run('g4 b4', 0.08, (note) => string(note, 0.28)),
  ),
  // Played with every message, good or bad.
  ui_error_tip: ui('A word to the player', 0.18, knock(BLOCK, 440, 0.16)),
  ui_bubbles: ui('Bubbles', 0.24, bubble(420), at(0.06, bubble(610, 0.06, 0.8)), at(0.12, bubble(860, 0.05, 0.7))),
  ui_ding: reward('Find falls out', 0.7, bell('b5', 0.6), at(0.05, bell('e6', 0.6, 0.6))),
  ui_pick_item: reward('Picked up', 0.22, bubble(500, 0.06), at(0.05, marimba('e6', 0.16))),
  ui_money: reward('Coins', 0.34, coins(3, 0.06), snap(0.03, 6000, 0.2)),
  ui_coins_big: reward('Heap of coins', 0.95, coins(12, 0.055), snap(0.3, [6500, 4500], 0.2)),
  ui_equip_wear: ui(
    'Put on',
    0.3,
    snap(0.09, [1500, 700], 0.7),
    at(0.08, knock(BLOCK, 480, 0.09, 0.7), bell('g6', 0.2, 0.25)),
  ),
  ui_equip_takeoff: ui('Taken off', 0.26, knock(BLOCK, 430, 0.07, 0.6), at(0.05, snap(0.16, [800, 1700], 0.7))),
  ui_qianghua: reward(
    'Made stronger',
    0.7,
    knock(BLOCK, 300, 0.1),
    at(0.02, bell('g5', 0.4, 0.5)),
    at(0.2, knock(BLOCK, 340, 0.1), bell('b5', 0.5, 0.6)),
    at(0.29, bell('g6', 0.4, 0.4)),
  ),
  ui_xiangqian: reward('Gem set in', 0.45, knock(BLOCK, 900, 0.05), at(0.05, bell('d6', 0.38), bell('a6', 0.3, 0.4))),
  ui_levelup: reward(
    'Level up',
    1.2,
    run('g4 b4 d5 g5', 0.09, (note) => marimba(note, 0.4)),
    at(0.36, pipe('b5', 0.7), pipe('d6', 0.7, 0.5), bell('g6', 0.7, 0.4)),
  ),
  ui_talent_upgrade: reward(
    'Talent grows',
    0.75,
    run('e5 g5 a5 d6', 0.08, (note) => string(note, 0.5, 1, 0.7)),
    at(0.24, bell('d6', 0.5, 0.5)),
  ),
  ui_draw_card: ui(
    'Card',
    0.24,
    snap(0.1, [2000, 4200], 0.8),
    at(0.08, snap(0.05, 1400, 0.7), marimba('a5', 0.14, 0.5)),
  ),
  ui_enter_battle: reward(
    'Into battle',
    1,
    repeat([0, 0.15, 0.3], thump(0.2, 240, 95)),
    at(0.3, pipe('e5', 0.16), pipe('b4', 0.16)),
    at(0.46, pipe('b5', 0.5), pipe('e5', 0.5)),
  ),
  ui_box_in: reward(
    'Chest lands',
    0.3,
    knock(BLOCK, 430, 0.14),
    knock(BLOCK, 210, 0.2, 0.4),
    thump(0.2, 230, 90, 0.5),
    snap(0.04, 1800, 0.5),
    at(0.13, knock(BLOCK, 560, 0.08, 0.5)),
  ),
  ui_box_open: reward(
    'Chest opens',
    1.1,
    creak,
    at(0.2, knock(BLOCK, 300, 0.1)),
    at(
      0.26,
      run('d5 g5 b5 d6 g6', 0.06, (note) => bell(note, 0.55)),
    ),
  ),
  ui_box_open_s: reward(
    'Small chest opens',
    0.65,
    knock(BLOCK, 420, 0.08),
    at(
      0.09,
      run('g5 b5 d6', 0.06, (note) => bell(note, 0.4)),
    ),
  ),
  ui_box_open_s2: reward(
    'Small chest, fine find',
    0.8,
    knock(BLOCK, 420, 0.08),
    at(
      0.09,
      run('b5 d6 e6 b6', 0.06, (note) => bell(note, 0.45)),
    ),
  ),
  ui_luckdraw_in: reward(
    'Wheel of luck starts',
    0.6,
    rush(0.4, [500, 2600], 0.5),
    run('g4 a4 b4 d5 e5 g5', 0.05, (note) => marimba(note, 0.2)),
  ),
  ui_luckdraw_loop: ui(
    'Wheel of luck turns',
    0.8,
    repeat([0, 0.1, 0.2, 0.3, 0.4, 0.5, 0.6, 0.7], knock(BLOCK, 980, 0.05)),
  ),
  ui_adventrue_bow_fly: ui(
    'Arrow on the map',
    0.45,
    string('d3', 0.2, 0.8, 0.9),
    at(0.03, rush(0.36, [1600, 3000, 1400])),
  ),
};
