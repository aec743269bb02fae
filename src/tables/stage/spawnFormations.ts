// Spawn formations that room scripts call with a character ("$1"). A key consists of the number, the shape, the side
// (r, l, or c for both), the entry animation, and "suc" if they come one by one. "enemy_t" formations are placed around
// the trigger that calls them, all others around the centre of the screen.

const KEYS = `testenemy_6_r_walk testenemy_6_l_walk
enemy_3_line_r_jump enemy_3_line_l_jump enemy_4_cor_c_jump enemy_4_line_c_jump enemy_6_line_c_jump enemy_4_cor_c_jump_suc enemy_6_line_c_jump_suc
enemy_4_cor_c_land enemy_6_line_c_land enemy_4_cor_c_land_suc enemy_6_line_c_land_suc enemy_6_nea_c_land_suc
enemy_2_nea_c_fly enemy_4_nea_c_fly enemy_4_nea_c_fly_suc enemy_6_nea_c_fly_suc
elite_1_line_r_jump elite_1_line_r_land elite_1_line_r_land2 elite_1_line_r_fly elite_2_line_r_jump elite_2_line_r_land elite_2_line_r_fly
elite_1_line_l_jump elite_1_line_l_land elite_1_line_l_land2 elite_1_line_l_fly elite_2_line_l_jump elite_2_line_l_land elite_2_line_l_fly
enemy_4_line_r_walk enemy_4_line_r_jump enemy_4_line_r_jump2 enemy_6_line_r_walk enemy_4_cor_c_walk enemy_6_cor_c_walk
enemy_5_dis_r_stand enemy_5_dis_l_stand enemy_3_dis_r_stand enemy_3_dis_l_stand enemy_2_dis_r_stand enemy_2_dis_l_stand enemy_1_dis_r_stand enemy_1_dis_l_stand
enemy_6_nea_c_gather_suc enemy_4_nea_c_gather_suc
enemy_t_2_nea_c_fly enemy_t_4_nea_c_fly enemy_t_6_nea_c_fly_suc enemy_t_4_cor_c_land enemy_ts_5_dis_r_stand
enemy_t_2_edge_c_land enemy_t_1_edge_r_land enemy_t_1_edge_l_land enemy_t_2_edge_c_capsule
enemy_4_cor_c_capsule enemy_4_cor_c_capsule_suc enemy_6_cor_c_capsule_suc`;

const ENTRIES: Record<string, string> = { jump: 'come_out_1', land: 'come_out', fly: 'come_out_2', gather: 'come_out_4', capsule: 'come_out_capsule' };

// Distance from the centre. Walking enemies start outside the screen.
const DISTANCE: Record<string, number> = { line: 380, cor: 300, nea: 200, dis: 500, edge: 450 };
const WALK_IN = 450;
const MIDDLE_COLUMNS = 60;

/** y positions of enemies that come one by one, so that they don't overlap. */
const DEPTHS = [1400, 1200, 1200, 1400, 1300, 1300];

function events(key: string): string {
  const [, kind, number, shape = 'line', side, entry, variant, oneByOne] = /^(\w+?)_(\d)_(?:(line|cor|nea|dis|edge)_)?(r|l|c)_([a-z]+)(2?)(_suc)?$/.exec(key)!;
  const count = Number(number);
  const base = kind === 'enemy_t' ? '_t' : '_c';
  const comeOut = ENTRIES[entry!] ? `;${ENTRIES[entry!]}` : '';
  let x = DISTANCE[shape]!;
  if (entry === 'walk') x = WALK_IN;
  else if (shape === 'line' && side === 'c') x = MIDDLE_COLUMNS;

  if (oneByOne)
    return DEPTHS.slice(0, count)
      .map((y, i) => `${i ? '+0.2' : '0'};${base}LineEnemy;$1;1;${i % 2 ? -x : x};${y};${y}${comeOut}`)
      .join('|');

  // A staggered column looks more natural.
  const column = variant || kind === 'enemy_ts' ? 'LineRandomCenterEnemy' : 'LineCenterEnemy';
  const sides = side === 'c' ? [x, -x] : [side === 'r' ? x : -x];
  const inColumn = count / sides.length;
  return sides.map((at) => `0;${base}${column};$1;${inColumn};${at};${Math.min(200, Math.floor(600 / inColumn))}${comeOut}`).join('|');
}

export const spawnFormations = (): [id: string, events: string][] => KEYS.split(/\s+/).map((key) => [key, events(key)]);
