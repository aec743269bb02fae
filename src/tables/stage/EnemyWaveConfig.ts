// Formations in which enemies enter. The script of a room names the wave and its characters, so a formation works with
// any enemy. A key consists of the number, the shape, the side (r, l), how they enter (walking from outside the screen
// or flying), and "suc" if they come one by one.
import { keyed } from '../table';

export interface EnemyWaveRow {
  id: string;
  type: string;
  count?: number;
  /** Seconds between enemies that come one by one. */
  interval?: number;
  pType: string;
  /** Origin of the positions: "sx" and "sy" for the centre of the screen, "px" and "py" for the hero, or numbers. */
  pAnchor?: string;
  pInfo?: string;
  anim?: string;
  maxCount?: number;
  wait?: number;
}

export const EnemyWaveConfig = keyed<EnemyWaveRow>(['id', 'type', 'count', 'interval', 'pType', 'pAnchor', 'pInfo', 'anim'], () => [
  ['test1', 'once', 5, null, 'area', null, '-360;-200;720;400'],
  ['test2', 'once', 5, null, 'line', '500,sy', '400;-200;400;200'],
  ['test3', 'once', 4, null, 'point', 'px,sy', '400;-200;$1|300;0;$1|400;0;$1|400;200;$1'],
  ['test4', 'interval', 5, 0.2, 'area', null, '-360;-200;720;400'],
  ['test5', 'interval', 5, 0.2, 'line', '700,sy', '400;-200;400;200'],
  ['test6', 'interval', 6, 1, 'point', 'px,sy', '300;-200;$1|300;0;$1|300;200;$1|200;-200;$2|200;0;$2|200;200;$2'],
  ['wave_1_line_r_walk', 'once', 1, null, 'point', 'sx,sy', '450;0'],
  ['wave_1_line_l_walk', 'once', 1, null, 'point', 'sx,sy', '-450;0'],
  ['wave_2_line_r_walk', 'once', 2, null, 'line', 'sx,sy', '450;200;450;-200'],
  ['wave_2_line_l_walk', 'once', 2, null, 'line', 'sx,sy', '-450;200;-450;-200'],
  ['wave_3_line_r_walk', 'once', 3, null, 'line', 'sx,sy', '450;200;450;-200'],
  ['wave_3_line_l_walk', 'once', 3, null, 'line', 'sx,sy', '-450;200;-450;-200'],
  ['wave_3_line_r_walk_suc', 'interval', 3, 0.5, 'point', 'sx,sy', '450;200|450;-200|450;0'],
  ['wave_3_line_l_walk_suc', 'interval', 3, 0.5, 'point', 'sx,sy', '-450;200|-450;-200|-450;0'],
  ['wave_6_line_r_walk', 'once', 6, null, 'line', 'sx,sy', '450;300;450;-300'],
  ['wave_6_line_l_walk', 'once', 6, null, 'line', 'sx,sy', '-450;300;-450;-300'],
  ['wave_6_line_r_walk_suc', 'interval', 6, 0.5, 'point', 'sx,sy', '450;200|450;-200|450;0'],
  ['wave_6_line_l_walk_suc', 'interval', 6, 0.5, 'point', 'sx,sy', '-450;200|-450;-200|-450;0'],
  ['wave_10_line_r_walk', 'once', 10, null, 'line', 'sx,sy', '450;400;450;-400'],
  ['wave_10_line_l_walk', 'once', 10, null, 'line', 'sx,sy', '-450;400;-450;-400'],
  ['wave_10_line_r_walk_suc', 'interval', 10, 0.5, 'point', 'sx,sy', '450;200|450;-200|450;0'],
  ['wave_10_line_l_walk_suc', 'interval', 10, 0.5, 'point', 'sx,sy', '-450;200|-450;-200|-450;0'],
  ['wave_6_nea_c_fly_suc', 'interval', 6, 0.5, 'area', 'sx,sy'],
  ['wave_1_line_r_fly', 'once', 1, null, 'point', 'sx,sy', '300;0', 'jump_3'],
  ['wave_1_line_l_fly', 'once', 1, null, 'point', 'sx,sy', '-300;0', 'jump_3'],
  ['wave_3_line_r_fly', 'once', 3, null, 'line', 'sx,sy', '300;200;300;-200', 'jump_3'],
  ['wave_3_line_l_fly', 'once', 3, null, 'line', 'sx,sy', '-300;200;-300;-200', 'jump_3'],
  ['wave_3_line_r_fly_suc', 'interval', 3, 0.5, 'point', 'sx,sy', '300;200|300;-200|300;0', 'jump_3'],
  ['wave_3_line_l_fly_suc', 'interval', 3, 0.5, 'point', 'sx,sy', '-300;200|-300;-200|-300;0', 'jump_3'],
  ['wave_6_line_r_fly', 'once', 6, null, 'line', 'sx,sy', '300;300;300;-300', 'jump_3'],
  ['wave_6_line_l_fly', 'once', 6, null, 'line', 'sx,sy', '-300;300;-300;-300', 'jump_3'],
  ['wave_6_line_r_fly_suc', 'interval', 6, 0.5, 'point', 'sx,sy', '300;200|300;-200|300;0', 'jump_3'],
  ['wave_6_line_l_fly_suc', 'interval', 6, 0.5, 'point', 'sx,sy', '-300;200|-300;-200|-300;0', 'jump_3'],
  ['wave_10_line_r_fly', 'once', 10, null, 'line', 'sx,sy', '300;400;300;-400', 'jump_3'],
  ['wave_10_line_l_fly', 'once', 10, null, 'line', 'sx,sy', '-300;400;-300;-400', 'jump_3'],
  ['wave_10_line_r_fly_suc', 'interval', 10, 0.5, 'point', 'sx,sy', '300;200|300;-200|300;0', 'jump_3'],
  ['wave_10_line_l_fly_suc', 'interval', 10, 0.5, 'point', 'sx,sy', '-300;200|-300;-200|-300;0', 'jump_3'],
]);
