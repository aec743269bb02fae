/*
 * Checks the tables of fights, reached through the merged `tables` object, against fixed
 * expectations. Counts of rows and filled cells come first, as lower limits for whole tables;
 * samples of single rows then pin exact values. The remaining tests guard rules that span rows or
 * tables: the order of offered skills, the allowed changes of state, and ids that two tables must
 * not share. The tests only read the tables, so they can run in any order.
 */
import { describe, expect, it } from 'vitest';
import { filled, lost } from '../../../test/help/testCounts';
import { tables } from '..';

/**
 * `SkillSeriesConfig` and `UltSkillConfig` are absent here because only the counting test below
 * covers them, and it looks tables up by name.
 */
const { ActiveSkillConfig, BattleBarrierConfig, BattleBoxConfig, BattleEffectConfig, BuffConfig, BuffEffectConfig, CharacterConfig, CharacterStateConfig, DamageEffectConfig, MagicUnitConfig, RangeTipConfig, SkillConfig, SummonEffectConfig } = tables;

describe('tables of the battle', () => {
  // Each entry holds a table name, its number of rows, and for some columns the number of rows
  // that fill them. A column that is not listed is not checked. The `as const` at the end keeps
  // the names as literal types, without which `tables[name]` would not type-check.
  it.each([
    ['ActiveSkillConfig', 15, { isVideo: 13, damageTags: 9 }],
    ['BattleBarrierConfig', 32, { collider: 30, isUnderGround: 27, canThrough: 30, canBroken: 30, hitCount: 8, removeOnBroken: 6, initAnim: 8, brokenAnim: 8, hitAnims: 1, dropItem: 4, dropRate: 6, dropCoinMulti: 4 }],
    ['BattleBoxConfig', 150, { rate4: 150 }],
    ['BattleEffectConfig', 68, { isUi: 6, isGround: 5, isTopLayer: 27, isOnBody: 29, isOnHpBar: 9, byLauncherBodySize: 48, isFollow: 3, isFollowDir: 2, playAnimOnLoad: 67, removeOnAnimOver: 67, zIndex: 2, params: 8 }],
    ['BuffConfig', 391, { maxCount: 164, duration: 39, isResetDuration: 22, effectId: 275, icon: 117, name: 327, desc: 376, showCount: 9, showDuration: 11, showCd: 12, tags: 3, overFlag: 3, fightPoint: 3, removeEvent: 1, onAddEvent: 1, onRemoveEvent: 1 }],
    ['BuffEffectConfig', 45, { range: 3 }],
    ['CharacterConfig', 28, { type: 27, hpBarCount: 6, skills: 14, skillSerieses: 6, comeOutAnim: 9, coin: 26, dropTag: 15, weaponBone: 2 }],
    ['CharacterStateConfig', 16, { stand_up: 16 }],
    [
      'DamageEffectConfig',
      46,
      { damageType: 10, floatTarget: 43, downTarget: 21, deadTarget: 13, isFixDir: 13, resetRepel: 35, critMulti: 18, repelMulti: 45, strikeMulti: 24, stiffMulti: 3, ultEnergy: 5, hitEffect: 41, soundEffect: 41, pauseTime: 32, shake: 25, tags: 28, damagesStatisticsTag: 27, damageCritEffect: 31 },
    ],
    ['SkillConfig', 32, { floatTarget: 4 }],
    ['SkillSeriesConfig', 13, { enemyMax: 1 }],
    ['SummonEffectConfig', 38, { targetCount: 36 }],
    ['MagicUnitConfig', 29, { attackEffectList: 28, followLauncher: 4, params: 1 }],
    ['RangeTipConfig', 31, { isFollow: 1 }],
    ['UltSkillConfig', 4, { attackAnim: 4 }],
  ] as const)('%s has at least its %i rows, with their cells', (name, rows, columns) => {
    // Rows and columns are merged into one flat object, so a column named `rows` would replace the
    // row count. The expected result is an empty list, so a failure prints what was lost.
    expect(lost(filled(tables[name]), { rows, ...columns })).toEqual([]);
  });

  it('buffs keep their values, and their texts describe them', () => {
    // `toEqual` compares the whole row, so an additional cell fails as well as a changed one. The
    // 1 stands in the flat place of `params`, yet the text says 1%, because the unit of
    // `allDamageMulti` is a percent sign.
    expect(BuffConfig.addAttack1).toEqual({ component: 'BuffProperty', params: 'allDamageMulti|0|1', maxCount: 999, effectId: 'battle_effect_powerup_r', icon: 'icon_attack', showCount: 1, name: '伤害提升（小）', desc: '造成的所有伤害提升1%' });
    // Here the 50 stands in the percent place, and the text repeats both it and the duration of 5
    // seconds. Changing a number in only one of these places fails the test.
    expect(BuffConfig.doubleRunVelocity).toEqual({
      component: 'BuffProperty',
      params: 'runVelocity|50|0',
      maxCount: 1,
      duration: 5,
      isResetDuration: 1,
      effectId: 'speed_up',
      onAddEvent: 'START_GHOST',
      onRemoveEvent: 'END_GHOST',
      name: '迅捷',
      desc: '移动速度提升50%，持续5秒',
    });
    // The minus sign appears in the text as the verb for lowering, followed by the number without
    // its sign.
    expect(BuffConfig.Wbuff_SpeedDown_20).toMatchObject({ params: 'runVelocity|-10|0', desc: '移动速度降低10%' });
  });

  // Columns are the id, `count1`, `rate2`, `rate3` and `rate4`. Rates may have fractions and may
  // exceed 100, as the 448 of `s50_boss` does, so the titles print them with %d, while %i would
  // cut off the fraction.
  it.each([
    ['s1_small', 3, 0, 0, 0],
    ['s1_boss', 6, 0, 0, 0],
    ['s2_big', 3, 0, 51, 0],
    ['s4_boss', 6, 20, 106, 50],
    ['s5_small', 3, 5.5, 39.5, 5.2],
    ['s18_small', 3, 12, 58.5, 7.8],
    ['s22_big', 3, 28, 121, 19],
    ['s50_boss', 6, 112, 448, 73],
  ])('chest %s keeps %i draws of coins, and its chances of materials (%d), stones (%d) and keys (%d)', (id, count1, rate2, rate3, rate4) => {
    // Only the named cells are compared, and `rate1` is 100 in each sampled chest. A missing row
    // fails too, since undefined matches no object.
    expect(BattleBoxConfig[id]).toMatchObject({ rate1: 100, count1, rate2, rate3, rate4 });
  });

  it('the order of skills never changes and new ones are added at the end, because offers are drawn by position', () => {
    // Positions count valid rows only. Switching `valid` off for an early skill therefore moves
    // all later ones forward, just as deleting its row would.
    const offered = Object.keys(ActiveSkillConfig).filter((id) => ActiveSkillConfig[id]!.valid);
    // The pattern is tied to the start but not to the end, so skills can be appended without
    // touching this test, while inserting, removing or swapping one among the first eleven fails.
    expect(offered.map((id) => id.replace('act_skill_', '')).join(' ')).toMatch(/^MeteoriteRain LightningStorm BoneNail Invincible FireWindblade WheelBlade LandNail LightBall MeteoriteStele BlastBlade IcePoetry/);
    expect(ActiveSkillConfig.act_skill_LandNail).toMatchObject({
      attackEffect1: 'summon_skilleffect_landnail_8anl_generator',
      attackEffect2: 'summon_skilleffect_landnail_generator',
      attackEffect3: 'summon_skilleffect_landnail_generator',
    });
  });

  it('a dead character stays dead, and only a flying one can land', () => {
    // A row is the state being left and a column the state being entered, so `into` reads one
    // column downwards and returns the rows where that cell is truthy.
    const into = (state: keyof (typeof CharacterStateConfig)[string]) => Object.keys(CharacterStateConfig).filter((from) => CharacterStateConfig[from]![state]);
    expect(into('down')).toEqual(['float']);
    expect(into('stand_up')).toEqual(['down']);
    // Reads the row of `dead` across: no cell may be 1, so nothing leads out of that state.
    expect(Object.values(CharacterStateConfig.dead!).filter((cell) => cell === 1)).toEqual([]);
    // Must be the number 0, as a missing cell would fail. Together with the checks above, a
    // character in the air has to pass through another state before it is dead.
    expect(CharacterStateConfig.float!.dead).toBe(0);
  });

  it('each attack effect has its own id', () => {
    // Compares the ids of these two effect tables only; a shared id is listed in the failure.
    expect(Object.keys(BuffEffectConfig).filter((id) => id in DamageEffectConfig)).toEqual([]);
  });

  // Samples from several tables, each checked only for the cells named. A row object makes a poor
  // title, so %# prints the position of the case instead. Lists inside a cell are joined by `|`,
  // and groups of values by `&`: the `skilleffect_BlastBlade` list is ten equal damage ids and one
  // wave id, eleven in all, and the lightball range holds six points. Order and repetition count,
  // because the joined text is compared as a whole.
  it.each([
    [CharacterConfig.boss_beast_chimpanzee, { name: '真白猩猩王', type: 'boss', maxHp: 50, hpBarCount: 10, attack: 2, runVelocity: 250, antiStrike: 1000, aiInfo: 'AIBoss|100|200|50|150|100|1.5' }],
    [CharacterConfig.summon_hero_1, { prefab: 'hero/summon_hero_1', maxHp: 360, weaponBone: 'weapon1', skills: 'test_hero_1_attack_1|test_hero_1_attack_2|test_hero_1_attack_1|test_hero_1_attack_2|test_hero_1_attack_3' }],
    [DamageEffectConfig.skilleffect_BlastBlade_wave_damage, { range: 'circle|0|0|400', damageType: 'magic', attackMulti: 0.8, deadTarget: 1, damageCritEffect: 'SkillDamageNum_wind', tags: 'mgc|wind' }],
    [DamageEffectConfig.test_hero_1_attack_3_3_damage, { range: 'rect|-30|-150|300|300', resetRepel: 1, repelMulti: 6, ultEnergy: 40, pauseTime: 0.2, maxPauseTime: 1, shake: 20, tags: 'normal|super', damagesStatisticsTag: '普通攻击' }],
    [BattleEffectConfig.attack_up, { prefab: 'battle_effect_powerup_r', isOnBody: 1, isOnHpBar: 1, playAnimOnLoad: 1, params: '攻击提升' }],
    [BattleBarrierConfig.Barrier_oilbarrel, { collider: 'rect|0|0|80|80', hitCount: 5, removeOnBroken: 1, hitAnims: 'Barrier_oilbarrel_hit' }],
    [SkillConfig.test_hero_1_attack_3, { range: 'rect|30|-75|140|150', attackEffect: 'test_hero_1_attack_3_damage|test_hero_1_attack_3_damage|test_hero_1_attack_3_3_damage|test_hero_1_attack_3_3_damage' }],
    [SummonEffectConfig.summon_skilleffect_lightball_6, { summonRange: 'point|150|0&point|-150|0&point|-100|100&point|-100|-100&point|100|100&point|100|-100' }],
    [MagicUnitConfig.skilleffect_BlastBlade, { attackEffectList: [...Array(10).fill('skilleffect_BlastBlade_damage'), 'skilleffect_BlastBlade_wave_damage'].join('|') }],
    [RangeTipConfig.enemy_dao_1_attack_1_tip, { range: 'rect|0|-50|100|100', r: 255, g: 0, b: 0, a: 80, isFollow: 1 }],
    [BuffEffectConfig.immortalArmor5s, { targetType: 'self', buffList: 'immortal5s|superArmor5s' }],
  ])('tuned values of the fight are unchanged (%#)', (row, cells) => expect(row).toMatchObject(cells));
});
