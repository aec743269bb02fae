// Triggers placed in a room. Each waits for the hero, a time, an event or an empty field, and then runs a script. Used
// for the cats' offers, the skill altar, guide lessons, enemy formations and whole rooms.
import { type Cell, keyed } from '../table';
import { endlessScripts, roomScripts, variableEnemyScripts } from './roomScripts';
import { spawnFormations } from './spawnFormations';

export interface TriggerRow {
  id: string;
  /** Determines the type of the trigger, and thereby the format of `events`. */
  prefab: string;
  /** Alternative conditions, joined by "|". Without any, only another trigger can start it. */
  conditions?: string;
  /** Timeline script. For the simple types, a list of commands without times. */
  events?: string;
  /** 99 or more: unlimited. */
  repeatTimes?: number;
  /** 1: the room can end while the trigger still waits. */
  notBlockRoom?: number;
  removeOnTriggered?: number;
  isGround?: number;
  inAnim?: string;
  idleAnim?: string;
  removeAnim?: string;
}

const SCRIPT = 'TriggerWithTimeLine';
const COME_CLOSE = 'range;0;300;1000';
const STAGES_2_TO_16 = Array.from({ length: 15 }, (_, i) => i + 2);

/** A cat with an offer. `figure` selects its idle and exit animations. */
const cat = (id: string, event: string, figure: string, conditions = COME_CLOSE): Cell[] => [id, SCRIPT, conditions, `0;startSpecialEvents;${event}`, null, null, 1, null, null, `idle_${figure}`, `away_${figure}`];

/** A cat with a weapon shown above its light. */
const weaponCat = (id: string, event: string): Cell[] => [id, 'TriggerWithWeapon', 'range;0;300;300', `0;startSpecialEvents;${event}`, null, 1, 1, null, 'TriggerWithWeapon_in', 'TriggerWithWeapon_idle', 'TriggerWithWeapon_out'];

const gate = (id: string, done: string): Cell[] => [id, 'Trigger_guide_1', 'range;50;300;1000', `_tPlayAnimation;trigger_guide_1_open|dispatchEvent;${done}`, 1, null, 0, 0];

/** Command lists in which all enemies appear at once. "$1" to "$4": character, number, distance, entry animation. */
const crowd = (id: string, events: string): Cell[] => [id, 'Trigger', COME_CLOSE, events, 1, null, 1, 1];

/**
 * `front` enemies of type "$1" in front of the hero and `back` enemies of type "$2" behind her, at random positions.
 */
const weeds = (front: number, back: number): string => ['_tSetCharacterRange;-500;1000', ...Array<string>(front).fill('randomAddEnemy;$1;200;450;1000;1600;$3'), ...Array<string>(back).fill('randomAddEnemy;$2;-450;-200;1000;1600;$3')].join('|');

const conditionsOf = (id: string): string => {
  if (id === 'fresh_1_1') return 'time;0.5';
  if (id === 'new_stage_2_4' || id === 'new2_stage_2_4') return `${COME_CLOSE}|event;SPECIAL_EVENTS_END;`;
  return COME_CLOSE;
};
const roomScript = ([id, events]: [string, string]): Cell[] => [id, SCRIPT, conditionsOf(id), events, id.startsWith('fresh_') ? 1 : null, null, 1, 1];

export const TriggerConfig = keyed<TriggerRow>(['id', 'prefab', 'conditions', 'events', 'repeatTimes', 'notBlockRoom', 'removeOnTriggered', 'isGround', 'inAnim', 'idleAnim', 'removeAnim'], () => {
  const formations = spawnFormations();
  return [
    weaponCat('cat_weapon_trial', 'WeaponTrial'),
    weaponCat('cat_weapon_trial_free', 'WeaponTrial_free'),
    ['cat_weapon_trial_new', SCRIPT, 'range;0;300;300', '0;startSpecialEvents;WeaponTrial_New', null, 0, 1, null, 'in', 'idle', 'away'],
    ...formations.slice(0, 2).map(([id, events]): Cell[] => [id, SCRIPT, null, events, null, null, 1]),
    // Entries without a time are ignored, so these triggers have no effect.
    ['reset_range', SCRIPT, 'enemy_less;0', 'resetCharacterRange', 99, 1, 0, 1],
    ['lock_screen', SCRIPT, COME_CLOSE, '_tSetCharacterRange;-360;360', 1, null, 1, 1],
    ['lock_screen_600', SCRIPT, COME_CLOSE, '_tSetCharacterRange;-600;600', 1, null, 1, 1],
    ['lock_range', SCRIPT, COME_CLOSE, '_tSetCharacterRange;$1;$2', 1, null, 1, 1],
    cat('cat_lucy_chose', 'luckyChose', 'zhaocai'),
    cat('cat_begin_bless', 'beginBless', 'tianshi'),
    cat('cat_begin_bless_free', 'beginBlessFree', 'tianshi'),
    cat('cat_super_trial_1', 'experienceEquipmentFree1', 'tianshi'),
    cat('cat_super_trial', 'experienceEquipmentFree', 'tianshi', 'range;0;300;3000'),
    cat('cat_super_trial_ZG', 'experienceEquipmentZGFree', 'tianshi'),
    cat('cat_super_trial_HY', 'experienceEquipmentHYFree', 'tianshi'),
    cat('cat_super_video', 'experienceEquipment', 'tianshi'),
    ...STAGES_2_TO_16.slice(1).map((n) => cat(`cat_super_video_${n}`, `experienceEquipmentStage${n}`, 'tianshi')),
    ...STAGES_2_TO_16.map((n) => cat(`cat_whee_stage_${n}`, `wheelStage${n}`, 'zhuanpan')),
    ['cat_angel', SCRIPT, 'time;1', '0;startSpecialEvents;catAngel', 1, null, 1, null, 'in_hushi', 'idle_hushi', 'away_hushi'],
    ['cat_climbTower_skip', SCRIPT, COME_CLOSE, '0;startSpecialEvents;climbTowerPassRoom', null, null, 1, null, null, 'idle_apiao'],
    ['cat_17_start_dialog', SCRIPT, COME_CLOSE, 'disableCtrl|startDialog;dl_new_stage_17_t_1|+0.1;enableCtrl', null, null, 1],
    ['showUiTip', SCRIPT, COME_CLOSE, 'showUiTip;$1', 1, null, 1, 1],
    ['Trigger_guide_story', 'Trigger_guide_story', 'range;200;300;1000', null, null, null, null, 1],
    gate('Trigger_guide_move', 'GUIDE_MOVE_COMPLETE;'),
    gate('Trigger_guide_dash', 'GUIDE_DASH_COMPLETE;|addTrigger;Trigger_guide_attack;1300;1300'),
    gate('Trigger_guide_dash_2', 'GUIDE_DASH_COMPLETE;|addTrigger;Trigger_guide_attack;1300;1300'),
    ['Trigger_guide_attack', 'Trigger_guide_attack', COME_CLOSE, '0;_tPlayAnimation;trigger_guide_1_open|+0.5;addEnemyWave;wave_3_line_r_walk_suc;enemy_mask_boxing|+0.1;waitUntilEnemyClear;', 1, null, 1, 1],
    ['Trigger_guide_ult_skill', SCRIPT, COME_CLOSE, '0;addTrigger;Trigger_guide_ult_skill_2;0;1300|+0.2;_cLineCenterEnemy;enemy_mask_boxing;2;300;220;come_out_1|+0.8;startDialog;dl_guide_dodge|+0.1;dispatchEvent;START_DODGE_GUIDE', 1, null, 1, 1],
    [
      'Trigger_guide_ult_skill_2',
      SCRIPT,
      'event;COMPLETE_DODGE_GUIDE',
      '+0.2;startDialog;dl_guide_3|+0.1;_cLineCenterEnemy;street_boxing_guide;3;300;220;come_out_1|+0.1;_cLineCenterEnemy;street_boxing_guide;4;400;180;come_out_1|+0.1;_cLineCenterEnemy;street_boxing_guide;3;-300;220;come_out_1|+0;_cLineCenterEnemy;street_boxing_guide;4;-400;180;come_out_1|+0.8;startDialog;dl_guide_3_2|+0.1;dispatchEvent;START_ULT_SKILL_GUIDE',
      1,
      null,
      1,
      1,
    ],
    crowd('spawn_front_line', 'lineCenterEnemy;$1;$2;550;$3;$4'),
    crowd('spawn_back_line', 'lineCenterEnemy;$1;$2;-550;$3;$4'),
    crowd('spawn_round_line', 'lineCenterEnemy;$1;$2;550;$3;$4|lineCenterEnemy;$1;$2;-550;$3;$4'),
    crowd('weed_random_2_3', weeds(2, 3)),
    crowd('weed_random_3_2', weeds(3, 2)),
    ...formations.slice(2).map(([id, events]): Cell[] => [id, SCRIPT, null, events, null, null, 1]),
    ...roomScripts().map(roomScript),
    ...variableEnemyScripts().map(([id, events]): Cell[] => [id, SCRIPT, 'range;0;300;2000', events, null, null, 1, 1]),
    ['active_skill_tco', 'TriggerSkillTco', 'range;50;50;200'],
    ...endlessScripts().map(roomScript),
  ];
});
