// Scripts of whole rooms, played by triggers: waves of the spawn formations, each followed by a pause until few enemies
// are left. The last room of a chapter has a boss with an entrance of its own.

const count = (last: number, first = 1): number[] => Array.from({ length: last - first + 1 }, (_, i) => first + i);

/** "1-3 3_2 4" gives the rooms 1, 2, 3, 3_2 and 4. */
const expand = (rooms: string): string[] =>
  rooms.split(' ').flatMap((part) => {
    const range = /^(\d+)-(\d+)$/.exec(part);
    return range ? count(Number(range[2]), Number(range[1])).map(String) : [part];
  });

// Rooms by chapter. A second number or letter marks the continuation of a room.
const CHAPTERS: Record<string, string> = {
  fresh_1: '1 2 3 3_a 4 5',
  new_stage_1: '1 2 2_2 3 4 4_2 4_3 5',
  new_stage_2: '1-10',
  new2_stage_2: '1 1_2 2 2_2 3-7 7_2 8-10',
  new_stage_3: '1 1_2 2 3 3_2 4-6 6_2 7-9 9_2 10',
  new_stage_4: '1-10',
  new_stage_5: '1-15',
  new_stage_6: '1-15',
  new_stage_7: '1-20',
  new_stage_8: '1-20',
  new_stage_9: '1-20',
  new_stage_10: '1-20',
  new_stage_11: '1-20',
  new_stage_12: '1-20',
  new_stage_13: '1-20',
  new_stage_14: '1-20',
  new_stage_15: '1-11',
  new_stage_16: '15-20',
  new_stage_17: '1-30',
  tower_stage_4: '5',
  tower_stage_5: '5 10',
  tower_stage_6: '5 10',
  tower_stage_7: '5 10 15',
  tower_stage_8: '5 10 15',
  tower_stage_9: '5 10 15',
  tower_stage_10: '5 10 15',
  tower_stage_11: '5 10 15',
  tower_stage_12: '5 10 15',
  tower_stage_13: '5 10 15',
  tower_stage_14: '5 10 15',
  tower_stage_15: '5 10 15',
  tower_stage_boss: '1-9',
  exprm_1: '1 2 2_2 3 4 4_2 4_3 5',
  exprm_3: '1_t 1_t2 2_t 3_t 3_t2 4_t 5_t 6_t 6_t2 7_t 8_t 9_t 9_t2 10_t',
  newyear_1: '1_t 2_t 3_t 4_t 5_t',
  test_1: '1_t',
};

// Enemies of each chapter: common and elite. After the last chapter the list starts again.
const CAST = [
  ['enemy_beast_boar', 'enemy_mask_boxing'],
  ['enemy_mask_boxing', 'enemy_mask_spear'],
  ['enemy_mask_boxing', 'enemy_mask_stone'],
  ['enemy_beast_boar_speed', 'enemy_mask_spear'],
  ['enemy_mask_monkey', 'enemy_mask_poison'],
  ['enemy_mask_boxing_speed', 'enemy_mask_stone'],
  ['enemy_slime_tentacle', 'enemy_mask_monkey'],
] as const;
const ELITE = 'enemy_beast_boar_huge';
const BOSSES = ['boss_beast_boarking', 'boss_beast_poisoncrow', 'boss_beast_chimpanzee'];

// Each wave consists of a formation of common enemies and one of elites.
const WAVES = [
  ['enemy_5_dis_r_stand', 'elite_1_line_r_jump'],
  ['enemy_5_dis_l_stand', 'elite_1_line_l_jump'],
  ['enemy_6_nea_c_fly_suc', 'elite_1_line_r_land'],
  ['enemy_4_cor_c_land', 'elite_1_line_l_fly'],
  ['enemy_6_line_c_jump_suc', 'elite_1_line_l_land2'],
  ['enemy_4_line_r_jump2', 'elite_1_line_r_fly'],
  ['enemy_6_cor_c_walk', 'elite_1_line_r_land2'],
  ['enemy_4_nea_c_gather_suc', 'elite_1_line_l_land'],
] as const;

// Boss rooms with a dialog before the fight.
const BOSS_TALK: Record<string, string> = Object.fromEntries(['1_5', '2_10', '3_10', '4_10', '5_15', '6_15', '7_20', '8_20', '9_19', '9_20', '10_20', '11_20', '12_20', '13_20', '14_19', '14_20', '16_20'].map((room) => [room, `dl_new_stage_${room}`]));
BOSS_TALK['17_30'] = 'dl_new_stage_17_e_1';

const FIGHT_OUT = '+0.1;waitUntilEnemyClear;|+0.1;resetCharacterRange;';
const call = (formation: string, who: string) => `+0.4;executeTrigger;${formation};${who}`;
const pick = <T>(from: readonly T[], n: number): T => from[n % from.length]!;

/** The hero and the camera move to the boss's entrance. The fight starts with the boss music. */
function bossEntrance(boss: string, talk?: string): string {
  return `0;disableCtrl|0;stopBgm|0;_tSetCharacterRange;-500;1000;|+0.3;_tMoveHeroTo;300;650|+0.5;disableCameraFollow|+0.1;_tMoveCameraTo;500;0.5|+0.5;_tLineEnemy;${boss};1;700;1300;1300;come_out|+1.5;enableCameraFollow|+0.1;enableCtrl${talk ? `|+0.1;startDialog;${talk}` : ''}|+0.1;playBgm;boss_bgm|${FIGHT_OUT}`;
}

function fight(chapter: number, room: number, part: number, strong: string): string {
  const many = pick(CAST, chapter - 1)[0];
  const waves = Math.min(4, 2 + Math.floor(room / 6));
  let steps = '0;_tSetCharacterRange;-500;800;';
  for (let i = 0; i < waves; i++) {
    const [crowd, elite] = pick(WAVES, chapter * 3 + room + part + i);
    steps += `|+0.4;executeTrigger;${crowd};${many}|+1;executeTrigger;${elite};${strong}|+0.1;waitEnemyLess;${i === waves - 1 ? 0 : 2}`;
  }
  return `${steps}|+1.4;executeTrigger;elite_2_line_r_jump;${strong}|+0.4;executeTrigger;elite_2_line_l_jump;${strong}|${FIGHT_OUT}`;
}

function script(chapter: string, room: string): string {
  if (chapter === 'tower_stage_boss') return bossEntrance(pick(BOSSES, Number(room)));
  const stage = Number(/\d+$/.exec(chapter)![0]);
  const [number, part] = room.split('_') as [string, string?];
  const talk = BOSS_TALK[`${stage}_${number}`];
  if (chapter.startsWith('tower_stage')) return `0;showUiTip;BossCome|${fight(stage, Number(number), 0, ELITE)}`;
  if (talk && !part?.endsWith('2')) return bossEntrance(pick(BOSSES, stage), talk);
  return fight(stage, Number(number), part && part !== 't' ? 3 : 0, pick(CAST, stage - 1)[1]);
}

// Two old rooms with characters that no longer exist. No stage plays them.
const OLD_ROOMS: Record<string, string> = {
  new_stage_3_10: bossEntrance('boss_ceo', 'dl_new_stage_3_10'),
  new_stage_4_1:
    '0;_tSetCharacterRange;-500;800;|+0.4;executeTrigger;enemy_5_dis_r_stand;street_boxing_1|+1;executeTrigger;elite_1_line_r_jump;shower_boxing_2|+0.1;waitEnemyLess;2|+0.4;executeTrigger;enemy_5_dis_l_stand;street_boxing_1|+1;executeTrigger;elite_1_line_l_jump;shower_boxing_2|+0.1;waitEnemyLess;0|+1.4;executeTrigger;elite_2_line_r_jump;shower_boxing_2|+0.4;executeTrigger;elite_2_line_l_jump;shower_boxing_2|+0.1;waitUntilEnemyClear;|+0.1;resetCharacterRange;',
};

export const roomScripts = (): [id: string, events: string][] => Object.entries(CHAPTERS).flatMap(([chapter, rooms]) => expand(rooms).map((room): [string, string] => [`${chapter}_${room}`, OLD_ROOMS[`${chapter}_${room}`] ?? script(chapter, room)]));

// Fights with variable enemies: the room that places the trigger names the characters "$1" to "$5". A wave lists
// formations, each with the index of its character.
const VARIABLE_WAVES: Record<string, string[]> = {
  a: ['enemy_3_dis_l_stand:1 enemy_3_dis_r_stand:1 elite_2_line_r_jump:2 elite_2_line_l_jump:2', 'enemy_6_nea_c_fly_suc:1 enemy_4_cor_c_land_suc:2', 'enemy_6_nea_c_fly_suc:1 enemy_3_dis_l_stand:2 enemy_3_dis_r_stand:2'],
  b: ['enemy_6_line_c_jump_suc:1 elite_1_line_r_land:3', 'enemy_4_cor_c_jump:1 enemy_2_dis_l_stand:2 enemy_2_dis_r_stand:2', 'enemy_6_nea_c_land_suc:2 elite_1_line_l_land:3'],
  c: ['enemy_4_cor_c_capsule_suc:1 elite_2_line_r_fly:2', 'enemy_6_cor_c_capsule_suc:1 elite_2_line_l_fly:2', 'enemy_4_cor_c_capsule:2 elite_1_line_r_fly:3 elite_1_line_l_fly:3'],
};
const variableWave = (wave: string) =>
  wave
    .split(' ')
    .map((entry) => entry.split(':'))
    .map(([formation, guest]) => call(formation!, `$${guest}`))
    .join('|');

/** The three waves of a type, each script starting with a different one. */
const variableFight = (kind: string, n: number) => [0, 1, 2].map((i) => variableWave(pick(VARIABLE_WAVES[kind]!, n - 1 + i))).join('|+1;waitEnemyLess;2|');

/** A boss ("$1") who calls reinforcements n times. */
const variableBossFight = (n: number) => {
  const help = Array.from({ length: n }, (_, i) => `+3;executeTrigger;${i % 2 ? 'enemy_3_dis_l_stand' : 'enemy_3_dis_r_stand'};$${2 + (i % 2)}|+1;waitEnemyLess;2`);
  return ['0;showUiTip;BossCome', '+1;_tLineEnemy;$1;1;600;1300;1300;come_out', ...help, '+1;waitSpawnLess;0', '+0.1;waitUntilEnemyClear;'].join('|');
};

export const variableEnemyScripts = (): [id: string, events: string][] => [
  ...['a_1', 'a_2', 'a_3', 'taitan_1', 'taitan_2', 'void_1', 'void_2', 'void_3', 'void_4'].map((name): [string, string] => [`md_boss_${name}`, variableBossFight(Number(name.at(-1)))]),
  ...['a', 'b', 'c'].flatMap((kind) => [1, 2, 3].map((n): [string, string] => [`md_enemy_${kind}_${n}`, variableFight(kind, n)])),
];

/** Number of characters that an endless room needs: three to five, or one to three with a boss. */
export const endlessEnemyCount = (n: number, isBoss: boolean): number => (isBoss ? 1 + ((n - 1) % 3) : 5 - ((n - 1) % 3));

function endlessScript(n: number, isBoss: boolean): string {
  const guests = Array.from({ length: endlessEnemyCount(n, isBoss) }, (_, i) => `$${i + 1}`);
  const start = isBoss ? ['0;showUiTip;BossCome', `+1;_tLineEnemy;${guests.shift()};1;600;1300;1300;come_out`] : [];
  return [...start, ...guests.map((guest, i) => `${call(pick(WAVES, n + i)[0], guest)}|+1;waitEnemyLess;2`), '+0.1;waitUntilEnemyClear;'].join('|');
}

export const endlessScripts = (): [id: string, events: string][] => [...count(20).map((n): [string, string] => [`wujin_1_${n}`, endlessScript(n, false)]), ...count(6).map((n): [string, string] => [`wujin_2_${n}`, endlessScript(n, true)])];
