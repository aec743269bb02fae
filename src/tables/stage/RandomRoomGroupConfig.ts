// Room variants by group. A room with a group is replaced by one of its members, drawn with the run's seed. Columns
// that the member leaves empty keep the values of the room.
import { type Cell, keyed } from '../table';
import { endlessEnemyCount } from './roomScripts';

export interface RandomRoomGroupRow {
  id: string;
  /** Groups of the variant, joined by "|". */
  groupId: string;
  /**
   * Steps joined by "|", each with its fields joined by ";".
   */
  defaultTrigger: string;
  /**
   * Entries joined by "|", in the same notation as the constants below.
   */
  AICommanderConfig: string;
  bgm?: string;
  prefab?: string;
  barriers?: string;
}

/**
 * Has neither ChargeAttack nor SquareTeam; all chapter rooms use it.
 */
const CALM = 'NearAttack;WorkerQueue;2|JumpAttack;WorkerQueue;1|';
/**
 * Differs from TEAMS_ONLY only in the last number of NearAttack, 2 here and 0 there.
 */
const TEAMS = 'NearAttack;WorkerQueue;2|JumpAttack;WorkerQueue;1|ChargeAttack;WorkerQueue;3|SquareTeam;SquareTeam;100;100;20;3';
const TEAMS_ONLY = 'NearAttack;WorkerQueue;0|JumpAttack;WorkerQueue;1|ChargeAttack;WorkerQueue;3|SquareTeam;SquareTeam;100;100;20;3';
/**
 * Goes into the last column, barriers, so rows using it must fill every column before it.
 */
const BOXES = 'battlebox_woodenbox_1;250;1250|battlebox_woodenbox_2;450;1250|battlebox_woodenbox_3;650;1250';

/** Endless mode: the enemies of a room are drawn from tag groups. */
function endless(id: string, n: number, isBoss: boolean): Cell[] {
  // The special guest below replaces an ordinary one, so the total stays as endlessEnemyCount
  // gives it. That needs a count of at least 1.
  const guests = Array<string>(endlessEnemyCount(n, isBoss)).fill('#ct_3');
  // The boss takes the first place, while in other rooms the stronger tag takes the last.
  if (isBoss) guests[0] = '#ct_boss';
  else guests[guests.length - 1] = '#ct_5';
  // Room 3 of ct_normal becomes ct_normal_3 with trigger wujin_1_3; boss room 3 becomes ct_boss_3
  // in group ct_difficulty with wujin_2_3.
  return [`${id}_${n}`, isBoss ? 'ct_difficulty' : 'ct_normal', `0;addTrigger;wujin_${isBoss ? 2 : 1}_${n};300;1300;${guests.join(';')};|`, TEAMS_ONLY, null, 'room_jiedao_1200'];
}

// Chapter, first and last room, boss room, group.
const CHAPTERS: [chapter: number, first: number, last: number, boss: number, group: string][] = [
  [3, 8, 10, 10, 'group_1to20'],
  [4, 1, 10, 10, 'group_1to20'],
  [5, 1, 15, 15, 'group_1to20'],
  [6, 1, 15, 15, 'group_21to40'],
  [7, 1, 20, 20, 'group_21to40'],
  [8, 1, 9, 20, 'group_41to60'],
];

/** Every fifth room is an elite room; the last one is the boss room. */
function chapterRoom(chapter: number, room: number, boss: number, group: string): Cell[] {
  // The boss room is excluded because its number is also a multiple of five. Chapter 8 ends at
  // room 9 with its boss at 20, so it gets an elite room 5 and no boss room.
  const isElite = room % 5 === 0 && room !== boss;
  let kind = '';
  if (isElite) kind = '_elite';
  else if (room === boss) kind = '_boss';
  // Chapter 5, room 10 gives s5_10 in group_1to20_elite with tower_stage_5_10. Boss rooms use the
  // "new" prefix like ordinary ones.
  return [`s${chapter}_${room}`, group + kind, `0;addTrigger;${isElite ? 'tower' : 'new'}_stage_${chapter}_${room};500;1300`, CALM, 'battle_bgm'];
}

/**
 * Consecutive numbers starting at from: count(3, 8) gives 8, 9, 10.
 */
const count = (n: number, from = 1) => Array.from({ length: n }, (_, i) => i + from);

/**
 * Cells follow the order of this column list, so a new column belongs at the end, or every row and
 * both helpers must change. Chapter ranges include both ends, hence last - first + 1.
 */
export const RandomRoomGroupConfig = keyed<RandomRoomGroupRow>(['id', 'groupId', 'defaultTrigger', 'AICommanderConfig', 'bgm', 'prefab', 'barriers'], () => [
  ['t1_3', 'test', '0;addTrigger;spawn_front_line;300;1300;street_boxing_1;5;160|0;addTrigger;spawn_front_line;500;1300;street_club_1;3;200|0;addTrigger;lock_range;300;1300;0;1000|0;addTrigger;spawn_round_line;1100;1300;test_enemy_weed_come;3;250|0;addTrigger;reset_range;50;1300', TEAMS, 'battle_bgm', 'room01'],
  ['t1_4', 'test', '0;addTrigger;spawn_front_line;300;1300;enemy_mask_boxing;5;120|0;addTrigger;spawn_back_line;700;1300;enemy_beast_boar;3;200', TEAMS, 'battle_bgm', 'room01'],
  ['t1_5', 'test', '0;addTrigger;weed_random_2_3;300;1300;enemy_mask_spear;enemy_beast_boar|0;addTrigger;spawn_round_line;700;1300;enemy_mask_monkey;3;200', TEAMS, 'battle_bgm', 'room01'],
  ['t4_1', 'test', '0;showUiTip;MissionStart|+0.1;addEnemy;test_elite_club_2;500;1300;come_out|+0.1;waitUntilEnemyClear;', TEAMS_ONLY, null, 'room_daochang_1500', BOXES],
  ['t5_1', 'test', '0;showUiTip;MissionStart|+0.1;addEnemy;enemy_beast_boar_huge;500;1300;come_out|+0.1;waitUntilEnemyClear;', TEAMS_ONLY, null, 'room_dasha_1500', BOXES],
  ['t6_1', 'test', '0;showUiTip;MissionStart|+0.1;addEnemy;boss_beast_boarking;500;1300;come_out|+0.1;waitUntilEnemyClear;', TEAMS_ONLY, null, 'room_daochang_1500'],
  ['t7_1', 'test', '0;showUiTip;MissionStart|+0.1;addEnemy;boss_beast_chimpanzee;500;1300;come_out|+0.1;waitUntilEnemyClear;', TEAMS_ONLY, null, 'room_louding_1500_end'],
  ...count(20).map((n) => endless('ct_normal', n, false)),
  ...count(6).map((n) => endless('ct_boss', n, true)),
  ...CHAPTERS.flatMap(([chapter, first, last, boss, group]) => count(last - first + 1, first).map((room) => chapterRoom(chapter, room, boss, group))),
]);
