// Rooms of the battle: strength of the enemies, script and rewards. The rooms of all stages (ten at most) follow one
// template. Their ids are stageA_S_R: area, stage within the area, room. `StageConfig` lists the rooms that are played;
// stages 2 to 4 skip rooms 2 and 4.
import { type Cell, keyed } from '../table';

export interface RoomRow {
  /** Only "normal" rooms count towards the progress of the stage. */
  roomType: 'normal' | 'special' | 'guide';
  /** Title in battle. Default: the progress of the stage. */
  name?: string;
  // Base values of a common enemy. Each type of enemy multiplies them.
  maxHp?: number;
  attack?: number;
  defence?: number;
  coin?: number;
  climbTowerCoin?: number;
  exp?: number;
  /** Maximum number of living enemies; further ones wait. */
  enemyMax: number;
  /** Timeline script of the room. */
  defaultTrigger: string;
  /** "barrier;x;y", joined by "|". */
  barriers?: string;
  prefab: string;
  bgm?: string;
  AICommanderConfig?: string;
  /** "chest;weight", joined by "|". */
  boxInfo?: string;
  /** Prisoners: "character;x;y", joined by "|". */
  rescueInfo?: string;
  /** 1: offers an upgrade before the room starts. */
  hasTco?: number;
  /** Chance of a rare upgrade, out of 1000. */
  rareTcoProbability?: number;
  tcoPool?: string;
  skillPool?: string;
  /** Group of variants; one of them replaces the room. */
  randomRoomGroup?: string;
}

const OPEN_FIELD = '0;_tSetCharacterRange;-500;3000;';
const FIGHT_OUT = ['+0.1;waitUntilEnemyClear;', '+0.1;resetCharacterRange;'];
const MANY_AT_ONCE = 'NearAttack;WorkerQueue;6|JumpAttack;WorkerQueue;2';
const FEW_AT_ONCE = 'NearAttack;WorkerQueue;2|JumpAttack;WorkerQueue;1|';
const ALTAR = 'Barrier_skillaltar_carpet;400;1600|Barrier_skillaltar_column_2;175;1700|Barrier_skillaltar_column_1;375;1800|Barrier_skillaltar_column_5;575;1700|Barrier_skillaltar_column_3;225;1350|Barrier_skillaltar_column_4;525;1350';
const ALTAR_SCRIPT = '0;_tSetCharacterRange;-0;750;|0;addTrigger;active_skill_tco;400;1600';

// Enemies of the four areas. Waves refer to them by position, from 1.
const ENEMIES: Record<number, string[]> = {
  1: ['enemy_beast_boar', 'enemy_mask_boxing', 'enemy_mask_stone', 'enemy_mask_spear'],
  2: ['enemy_beast_boar', 'enemy_mask_boxing', 'enemy_mask_poison', 'enemy_mask_spear'],
  3: ['enemy_beast_boar', 'enemy_mask_monkey', 'enemy_mask_stone', 'enemy_mask_spear'],
  4: ['enemy_beast_boar', 'enemy_mask_monkey', 'enemy_mask_stone', 'enemy_mask_spear'],
};
const BOSSES: Record<number, string> = { 1: 'boss_beast_boarking', 2: 'boss_beast_poisoncrow', 3: 'boss_beast_chimpanzee', 4: 'boss_beast_chimpanzee' };

// Waves of rooms 1 to 10, one second apart: side (r, l), number of enemies, "s" if they come one by one, and the
// enemy's position in `ENEMIES`.
const ROOMS = [
  'r3s:1 r3:1 l3s:1 l3:1 r6s:1 l6s:1',
  'r3s:2 r3:2 l3s:1 l3:1 r3s:2 r3:2 l3s:2 l3:2 r3s:1 r3:1',
  'l3s:1 l3:1 r3s:2 r3:2 l3s:2 l3:2 r3s:1 r3:1 r6s:1 l6s:2 r6s:1 l6s:2',
  'r3s:1 l3s:1 r3s:3 r3s:1 l3s:1 l3s:3 r3s:1 l3s:1 r3s:3 l3s:3',
  'r6s:1 l3s:3 l6s:1 r3s:3 r6s:1 l6s:1 r3s:3 l3s:3',
  'r6s:2 l6s:1 l3s:3 r3s:3 r6s:2 l6s:2 r3s:3 l3s:3',
  'r3s:4 r3s:4 l3s:4 l3s:4 r6s:4 l6s:4',
  'r6s:1 r3s:2 l3s:3 l6s:1 l3s:2 r3s:3 r6s:2 l6s:2 r3s:4 l3s:4',
  'l6s:1 l6s:2 r3s:3 r6s:1 r6s:2 l3s:3 r6s:2 l6s:2 r3s:4 l3s:4 r3s:3 l3s:3',
  'r6s:1 l6s:1 r6s:2 l6s:2 r3s:4 l3s:4 r3s:3 l3s:3',
];

// The first stages introduce the enemies one by one, so some of their rooms have their own waves. "@2": two seconds
// after the previous wave.
const OWN_ROOMS: Record<string, string> = {
  stage1_1_1: 'r3s:1 r3:1 r3s:1',
  stage1_1_3: 'r3s:2 r3:2 r6s:1 l6s:2 r3s:2 r3:2 r6s:1 l6s:2',
  stage1_2_2: 'r3s:2 r3:2 r3s:2 r3:2 l3s:2 l3:2 r3s:1 r3:1',
  stage1_2_3: 'r3s:2 r3:2 r3s:1 r3:1 r6s:1 l6s:2 r6s:1 l6s:2',
  stage1_2_5: 'r6s:1 r3s:3 r6s:1 l6s:1 r3s:3 l3s:3',
  stage1_2_6: 'r6s:2 l3s:3@2 r3s:3 r6s:2 l6s:2 r3s:3 l3s:3',
};

// Health in room 1, increase per room (0: 6 % of room 1), and attack of each room.
const STRENGTH: Record<string, [maxHp: number, step: number, attack: number[]]> = {
  stage1_1: [220, 15, [13, 16, 18]],
  stage1_2: [250, 20, [14, 17, 20, 22, 24, 26]],
  stage1_3: [460, 20, [13, 16, 18, 20, 22, 24, 26, 27]],
  stage1_4: [825, 0, [18, 21, 23, 25, 27, 29, 31, 32, 34, 35]],
  stage2_1: [1125, 0, [23, 26, 29, 32, 35, 37, 39, 41, 43, 44]],
  stage2_2: [1425, 0, [27, 32, 35, 39, 42, 44, 47, 49, 52, 54]],
  stage2_3: [1875, 0, [35, 40, 44, 49, 53, 56, 59, 62, 65, 67]],
  stage2_4: [2475, 0, [46, 52, 58, 63, 67, 72, 75, 79, 82, 85]],
  stage2_5: [3150, 0, [59, 66, 73, 79, 84, 89, 93, 98, 101, 105]],
  stage2_6: [4050, 0, [77, 85, 93, 100, 107, 112, 118, 122, 127, 131]],
  stage2_7: [5175, 0, [100, 110, 119, 128, 135, 142, 148, 153, 159, 163]],
  stage2_8: [6375, 0, [126, 137, 148, 157, 165, 173, 180, 186, 192, 198]],
  stage3_1: [8400, 0, [164, 179, 192, 204, 215, 225, 234, 243, 250, 257]],
  stage3_2: [10650, 0, [208, 226, 243, 258, 271, 284, 295, 305, 314, 323]],
  stage3_3: [13050, 0, [256, 278, 298, 315, 331, 346, 359, 371, 382, 393]],
  stage3_4: [16200, 0, [320, 347, 370, 391, 410, 428, 444, 458, 472, 484]],
  stage3_5: [19650, 0, [393, 424, 451, 476, 498, 518, 536, 553, 568, 583]],
  stage3_6: [23475, 0, [471, 507, 539, 568, 594, 617, 639, 659, 677, 693]],
  stage3_7: [28725, 0, [577, 621, 659, 694, 725, 754, 780, 804, 825, 845]],
  stage3_8: [34275, 0, [692, 742, 788, 828, 865, 898, 929, 956, 982, 1006]],
  stage3_9: [40125, 0, [814, 872, 924, 970, 1012, 1051, 1085, 1117, 1147, 1174]],
  stage3_10: [47475, 0, [968, 1036, 1095, 1150, 1198, 1242, 1282, 1319, 1353, 1385]],
  stage4_1: [85000, 45000, [2000, 3000, 4000, 5000, 6000, 7000, 8550, 8772, 8975, 9163]],
  stage4_2: [427500, 0, [8967, 9503, 9981, 10411, 10799, 11151, 11472, 11766, 12037, 12286]],
};

// Cache: the rooms have about 2000 steps, but only 50 different ones.
const written = new Map<string, string>();

function waveStep(wave: string, area: number): string {
  const known = written.get(wave + area);
  if (known) return known;
  const [, side, count, oneByOne, place, seconds = '1'] = /^(\w)(\d)(s?):(\d)(?:@(\d))?$/.exec(wave)!;
  const step = `+${seconds};addEnemyWave;wave_${count}_line_${side}_walk${oneByOne && '_suc'};${ENEMIES[area]![Number(place) - 1]}`;
  written.set(wave + area, step);
  return step;
}

/**
 * The cat that lends a weapon: in the first room of stages in areas 1 and 2, in the boss room in area 3, never in area
 * 4.
 */
function weaponTrial(area: number, stage: number, room: number): string[] {
  if (area === 1 && stage === 1) return room === 1 ? ['+0.5;addSpecialEventTrigger;WeaponTrial_free;cat_weapon_trial_free;400;1500;'] : [];
  if (area <= 2 && room === 1) return [`+0.5;addSpecialEventTrigger;${area === 2 && stage >= 5 ? 'WeaponTrial_New2' : 'WeaponTrial_New'};cat_weapon_trial_new;0;1500;`];
  if (area === 3 && room === 10) return ['+0.5;addSpecialEventTrigger;WeaponTrial;cat_weapon_trial;400;1500;'];
  return [];
}

/**
 * One boss. From stage 4 of areas 2 and 3 on, weaker bosses from both sides; from stage 7 on, two of them from the
 * right.
 */
function bossSteps(area: number, stage: number): string[] {
  const boss = BOSSES[area];
  if (area === 1 || area === 4 || stage <= 3) return [`+2;addEnemyWave;wave_1_line_r_walk;${boss}`];
  return [`+1;addEnemyWave;wave_${stage >= 7 ? 2 : 1}_line_r_walk;${boss}_d`, `+1;addEnemyWave;wave_1_line_l_walk;${boss}_d`];
}

/** Additional enemies in most rooms of the last area. */
const POISONERS = ['+1;addEnemyWave;wave_3_line_r_walk_suc;enemy_mask_poison', '+1;addEnemyWave;wave_3_line_l_walk_suc;enemy_mask_poison'];

/** The final room: weaker versions of all three bosses at once, with common enemies. */
const finale = () => [OPEN_FIELD, '+0.1;addEnemy;boss_beast_poisoncrow_d;900;1300', '+0.1;addEnemy;boss_beast_chimpanzee_d;900;1500', '+0.1;addEnemy;boss_beast_boarking_d;900;1100', ...ROOMS[9]!.split(' ').map((wave) => waveStep(wave, 4)), ...POISONERS, ...FIGHT_OUT].join('|');

function stageScript(id: string, area: number, stage: number, room: number): string {
  if (id === 'stage4_2_10') return finale();
  const waves = (OWN_ROOMS[id] ?? ROOMS[room - 1]!).split(' ').map((wave) => waveStep(wave, area));
  if (id === 'stage1_1_2') waves.splice(3, 0, '+0.1;dispatchEvent;START_SKILL_GUIDE');
  if (area === 4 && !(stage === 1 && room <= 3) && !(stage === 2 && room === 7)) waves.push(...POISONERS);
  return [OPEN_FIELD, ...weaponTrial(area, stage, room), ...(room === 10 ? bossSteps(area, stage) : []), ...waves, ...FIGHT_OUT].join('|');
}

function stageRooms(key: string): Cell[][] {
  const [area, stage] = key.slice('stage'.length).split('_').map(Number) as [number, number];
  const [maxHp, step, attacks] = STRENGTH[key]!;
  const chests = `s${Math.min(22, stage + { 1: 0, 2: 4, 3: 12, 4: 22 }[area]!)}`;
  return attacks.map((attack, i) => {
    const room = i + 1;
    const id = `${key}_${room}`;
    const isLast = room === attacks.length;
    // Whole percentages avoid rounding errors, so that .5 rounds up.
    const hp = step ? maxHp + step * i : Math.round((maxHp * (100 + 6 * i)) / 100);
    let box: string | null = null;
    if (isLast) box = `${chests}_boss;100`;
    else if (room % 3 === 0) box = `${chests}_big;20|${chests}_small;80`;
    const upgrades = id === 'stage1_1_1' ? 'tco_skill_AttackUp|tco_skill_AddSkillPointPlus|tco_skill_HealthUp' : null;
    return [id, 'normal', null, hp, attack, 0, 10 * room, 0, 0, 15, stageScript(id, area, stage, room), null, `room_stage${Math.min(area, 3)}`, 'battle_bgm', MANY_AT_ONCE, box, isLast ? 'enemy_battle_cage_1;600;1600' : null, 1, 200, upgrades];
  });
}

const altar = (id: string, skillPool: string | null): Cell[] => [id, 'special', '技能祭坛', null, null, null, null, null, null, 20, ALTAR_SCRIPT, ALTAR, 'room_stage1', 'battle_bgm', FEW_AT_ONCE, null, null, 0, 200, null, skillPool];

const TEST_ROOM_1 =
  '0;_tSetCharacterRange;-500;3000;|+0.5;addSpecialEventTrigger;WeaponTrial;cat_weapon_trial;400;1500;|+0.1;addEnemy;boss_beast_poisoncrow;900;1300|+0.1;addEnemy;boss_beast_chimpanzee;900;1300|+0.1;addEnemy;boss_beast_boarking;900;1300|+10;addEnemyWave;wave_3_line_r_walk_suc;enemy_mask_monkey|+5;addEnemyWave;wave_3_line_r_walk_suc;enemy_beast_boar|+5;addEnemyWave;wave_3_line_r_walk_suc;enemy_mask_monkey|+5;addEnemyWave;wave_3_line_r_walk_suc;enemy_mask_poison|+0.1;waitUntilEnemyClear;|+0.1;resetCharacterRange;';
const TEST_ROOM_2 = [
  '+0.5;addSpecialEventTrigger;WeaponTrial;cat_weapon_trial;400;1500;',
  '+0.1;addEnemy;boss_beast_boarking;900;1300',
  '+0.1;addEnemy;boss_beast_poisoncrow;900;1300',
  '+0.1;addEnemy;boss_beast_chimpanzee;900;1300',
  '+10;addEnemyWave;wave_3_line_r_walk_suc;enemy_mask_spear',
  '+5;addEnemyWave;wave_3_line_l_walk_suc;enemy_mask_stone',
  ...FIGHT_OUT,
].join('|');
const DUMMIES_1 =
  '0;addEnemy;boss_beast_boarking;900;1300;|+0.1;addEnemy;boss_beast_poisoncrow;900;1300|+0.1;addEnemy;boss_beast_chimpanzee;900;1300|+0.1;addEnemy;boss_beast_boarking;900;1300|+0.1;addEnemyWave;wave_3_line_r_walk_suc;enemy_mask_monkey|+0.1;addEnemyWave;wave_3_line_r_walk_suc;enemy_mask_boxing_speed|+0.1;addEnemyWave;wave_3_line_r_walk_suc;enemy_beast_boar|+0.1;addEnemyWave;wave_3_line_r_walk_suc;enemy_beast_boar_speed|+0.1;addEnemyWave;wave_3_line_r_walk_suc;enemy_beast_boar_huge|+0.1;addEnemyWave;wave_3_line_r_walk_suc;enemy_mask_spear|+0.1;addEnemyWave;wave_3_line_r_walk_suc;enemy_mask_stone|+0.1;addEnemyWave;wave_3_line_r_walk_suc;enemy_slime_tentacle|+0.1;addEnemyWave;wave_3_line_r_walk_suc;enemy_mask_monkey|+0.1;addEnemyWave;wave_3_line_r_walk_suc;enemy_mask_poison|';
const DUMMIES_2 = '0;addEnemy;wood_enemy_1;400;1150;|0;addEnemy;wood_enemy_1;400;1300;|0;addEnemy;wood_enemy_1;400;1450;|0;addEnemy;wood_enemy_1;600;1450;|0;addEnemy;wood_enemy_1;900;1300;|0;addEnemy;test_enemy_5;900;1300;';

export const RoomConfig = keyed<RoomRow>(['', 'roomType', 'name', 'maxHp', 'attack', 'defence', 'coin', 'climbTowerCoin', 'exp', 'enemyMax', 'defaultTrigger', 'barriers', 'prefab', 'bgm', 'AICommanderConfig', 'boxInfo', 'rescueInfo', 'hasTco', 'rareTcoProbability', 'tcoPool', 'skillPool'], () => [
  ['guide_1', 'guide', '移动教学', 135, 11, 0, 0, 0, 0, 20, `${OPEN_FIELD}|0;addTrigger;Trigger_guide_move;600;1600`, null, 'room_guide_move', 'battle_bgm', MANY_AT_ONCE],
  ['guide_2', 'guide', '攻击教学', 135, 11, 0, 0, 0, 0, 20, '0;addTrigger;Trigger_guide_attack;600;1600', null, 'room_stage1'],
  altar('special_skill_0', 'act_skill_MeteoriteRain|act_skill_LightningStorm|act_skill_BoneNail|act_skill_FireWindblade|act_skill_WheelBlade|act_skill_LandNail|act_skill_LightBall|act_skill_MeteoriteStele|act_skill_BlastBlade|act_skill_IcePoetry'),
  altar('special_skill_1', null),
  altar('special_skill_new', 'act_skill_MeteoriteRain|act_skill_BoneNail|act_skill_WheelBlade'),
  ['test_stage0_1', 'normal', null, 200000, 10, 0, 100, 0, 0, 20, TEST_ROOM_1, null, 'room_stage3', 'battle_bgm', MANY_AT_ONCE, 'test_stage0_1_box', null, 1, 200],
  ['test_stage0_2', 'normal', null, 500000, 10, 0, 100, 0, 0, 20, TEST_ROOM_2, null, 'room_stage2', 'battle_bgm', MANY_AT_ONCE, 'test_stage0_1_box', null, 1, 200],
  ['test_wood_1', 'normal', '木桩关卡1', 330000000, 1, 0, 10, 0, 0, 20, DUMMIES_1, null, 'room_stage1', 'battle_bgm', FEW_AT_ONCE, null, null, 0, 200],
  ['test_wood_2', 'normal', '木桩关卡2', 330000000, 19, 0, 10, 0, 0, 20, DUMMIES_2, null, 'room_stage1', 'battle_bgm', FEW_AT_ONCE, null, null, 0, 200],
  ...Object.keys(STRENGTH).flatMap(stageRooms),
]);
