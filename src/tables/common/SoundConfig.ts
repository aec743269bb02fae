// All sound effects and music: file, volume, and whether several can play at once.

export interface SoundRow {
  /** Path in the bundle "bgm" (music) or "sound". */
  url: string;
  /**
   * 1 for music and 0 for effects.
   */
  loop: number;
  /**
   * Between 0.2 and 1 in the rows below.
   */
  volume: number;
  /** 0: a new start stops the one still playing. */
  canMultiPlay: number;
}

/**
 * Written out in full because keys and file names do not follow one pattern: `battle_bgm_2` plays
 * `game_bgm_1`.
 */
const music: Record<string, SoundRow> = {
  main_bgm: { url: 'menu_bgm', loop: 1, volume: 1, canMultiPlay: 0 },
  battle_bgm_0: { url: 'game_bgm_0', loop: 1, volume: 0.2, canMultiPlay: 0 },
  battle_bgm: { url: 'game_bgm', loop: 1, volume: 0.5, canMultiPlay: 0 },
  battle_bgm_2: { url: 'game_bgm_1', loop: 1, volume: 1, canMultiPlay: 0 },
  boss_bgm: { url: 'boss_bgm', loop: 1, volume: 1, canMultiPlay: 0 },
};

/**
 * Folder to keys, separated by exactly one space, since a double space or one at either end would
 * create a row with an empty key. Keys must be unique across folders and music, or the later row
 * replaces the earlier one. Case counts, so `skillRedGhost_in` and `skillredghost_in` are two
 * rows.
 */
const effects = {
  '': 'bodyfall feet_stone feet_snow buy click coin noammo warning gem effect_powerup effect_heal win battlebox_break ui_unlock ui_cleantip smoke npctalk storynext newyearend newyearstart storydoubt storyscream',
  attack: 'sword_attack_1 sword_attack_1_2 sword_attack_2 sword_attack_3 sword_attack_3_2 sword_attack_4 sword_attack_5 sword_attack_5_2',
  boss: 'boss_chadi boss_erlian boss_huixvan boss_huixvan2 boss_jump boss_sound_1 boss_sound_2 boss_sound_3 boss_sound_4 boss_sound_5 boss_sound_6 boss_sound_7 boss_sound_8 boss_sound_9 boss_zadi boss_zadi2 boss_zadi3 boss_dead boss_hit boss_wei',
  effect: 'effect_skillDrainSoul skilleffect_radio_1 skilleffect_radio_2 skilleffect_radio_3 skilleffect_fire skillRedGhost_comeback skillRedGhost_in skillredghost_comeback skillredghost_in skilleffect_lightball skilleffect_lighting',
  enemy:
    'enemy_base_jump enemy_base_wei enemy_base_wield enemy_base_zadi enemy_cycle_bomb enemy_cycle_didi enemy_cycle_move enemy_base_sword enemy_base_whistling enemy_shield_hit enemy_swordblock enemy_swordblock_2 enemy_firecracker_bomb enemy_firecracker_ready enemy_missile_fly enemy_dog_attack_1 enemy_dog_dead enemy_dog_attack_2 enemy_base_laser',
  hero: 'hero_longsword_voice_1 hero_longsword_voice_2 hero_longsword_voice_3 hero_longsword_dead hero_longsword_hit_1 hero_longsword_attack_1 hero_slide hero_walk hero_getcard',
  hit: 'hit_cut_heavy_1 hit_cut_light_1 hit_cut_light_2 hit_cut_light_3 hit_cut_mid_1 hit_cut_mid_2 hit_cut_mid_3 hit_cut_mid_4 hit_skill_cut_1 hit_stab_1 hit_stab_2 hit_blood_1 hit_blood_2 hit_stick hit_fist_1 hit_fist_2',
  life: 'wood_cut wood_down',
  room: 'room_train_come room_train_idle room_train_stop room_building_helicopter_idle',
  ui: 'ui_btn_click ui_ding ui_enter_battle ui_equip_wear ui_levelup ui_money ui_qianghua ui_xiangqian ui_draw_card ui_pick_item ui_dialog ui_panel_close ui_panel_open ui_tab_switch ui_box_open ui_bubbles ui_btn_click_2 ui_error_tip ui_talent_upgrade ui_box_open_s ui_box_in ui_box_open_s2 ui_equip_takeoff ui_luckdraw_in ui_luckdraw_loop ui_coins_big ui_tag_change ui_adventrue_bow_fly',
  unit: 'upgrade unit_repair clickTaiTai',
  voice: 'voice_attack_1_1 voice_attack_1_2 voice_move_1 voice_attack_1_3 voice_attack_1_4 voice_attack_long_1_1 voice_attack_1_5 voice_hit_1_1 voice_hit_1_2 voice_hit_1_3 voice_hit_enemy_1_1 voice_hit_enemy_1_2 voice_hit_enemy_1_3',
};

/**
 * Volumes of effects that are not played at 1. Only keys from `effects` are looked up here, so a
 * misspelt key is ignored without an error, and music sets its volume in its own row.
 */
const quieter: Record<string, number> = {
  bodyfall: 0.5,
  hit_stab_2: 0.6,
  feet_stone: 0.8,
  buy: 0.3,
  ui_pick_item: 0.5,
  voice_attack_1_1: 0.2,
  voice_attack_1_2: 0.2,
  voice_move_1: 0.2,
  voice_attack_1_3: 0.2,
  voice_attack_1_4: 0.2,
  voice_attack_long_1_1: 0.2,
  voice_attack_1_5: 0.2,
  hero_longsword_voice_1: 0.5,
  hero_longsword_voice_2: 0.5,
  hero_longsword_voice_3: 0.5,
};
/**
 * Like `quieter`, this applies to effects only.
 */
const oneAtATime = ['bodyfall', 'boss_wei', 'ui_ding'];

/**
 * Starts from a copy, so that adding effects leaves `music` unchanged. The loop below fills it
 * while the module loads, before importers run their own code.
 */
export const SoundConfig: Record<string, SoundRow> = { ...music };
for (const [folder, keys] of Object.entries(effects)) {
  for (const key of keys.split(' ')) {
    // Example: `voice_move_1` gets the url `voice/voice_move_1`, volume 0.2 and `canMultiPlay` 1,
    // while `boss_wei` gets `boss/boss_wei`, volume 1 and 0. The `??` would keep a volume of 0,
    // which `||` would turn into 1.
    SoundConfig[key] = { url: folder ? `${folder}/${key}` : key, loop: 0, volume: quieter[key] ?? 1, canMultiPlay: oneAtATime.includes(key) ? 0 : 1 };
  }
}
