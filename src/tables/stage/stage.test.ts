/*
 * Checks the finished tables in three ways: by counts of rows and filled cells, by exact values of
 * sample rows, and by following ids from one table to another. Scripts are taken apart with the
 * separators of the tables, "|" between entries and ";" between fields. The checks collect
 * offending ids into a list and expect it to be empty, so a failure names them. A separate test
 * compares the summed hit points of rooms to find an outlier.
 */
import { describe, expect, it } from 'vitest';
import { filled, lost } from '../../../test/help/testCounts';
import { tables } from '..';

const { StageConfig, RoomConfig, RandomRoomGroupConfig, TriggerConfig, EnemyWaveConfig, SpecialEventsConfig, SpecialEventsPoolConfig, TCOConfig, BattleBarrierConfig, BattleBoxConfig, BattleEffectConfig, BuffConfig, CharacterConfig, ActiveSkillConfig } = tables;

/**
 * A missing cell gives an empty list. Empty pieces are dropped, so a separator at the end adds no
 * entry: "a|b|" gives "a" and "b".
 */
const split = (cell: string | undefined, by: string) => (cell ?? '').split(by).filter(Boolean);

describe('tables of stages and rooms', () => {
  // The numbers are rows first, then filled cells by column. In TriggerConfig, 60 of the 506 rows
  // have no conditions because they are spawn formations, which other scripts call. Two have no
  // events: Trigger_guide_story and active_skill_tco. The 26 endless rooms (20 and 6 with a boss)
  // fill conditions, events and isGround, so only these columns grow with them.
  it.each([
    ['StageConfig', 26, { passStory: 2, unlockConditions: 1, costEnergy: 24, star1: 25 }],
    ['RoomConfig', 236, { name: 7, maxHp: 233, bgm: 235, boxInfo: 92, rescueInfo: 24, hasTco: 234, barriers: 3, tcoPool: 1, skillPool: 2 }],
    ['RandomRoomGroupConfig', 105, { bgm: 75, prefab: 33, barriers: 2 }],
    // 506, and 26 of the endless rooms.
    ['TriggerConfig', 506 + 26, { conditions: 446 + 26, events: 504 + 26, repeatTimes: 23, notBlockRoom: 4, isGround: 402 + 26, inAnim: 4, idleAnim: 42, removeAnim: 41 }],
    ['EnemyWaveConfig', 37, { anim: 14 }],
    ['SpecialEventsConfig', 60, { rate: 44 }],
    ['SpecialEventsPoolConfig', 34, { item6: 30 }],
    ['TCOConfig', 26, { isRare: 14, isVideo: 8, damageTags: 4, level1: 26, desc10: 10 }],
  ] as const)('%s has at least its %i rows, with their cells', (name, rows, columns) => {
    expect(lost(filled(tables[name]), { rows, ...columns })).toEqual([]);
  });

  it('rooms follow the template of their position in the stage', () => {
    // toEqual ignores cells that are undefined, but a further cell with a value makes this fail.
    expect(RoomConfig.stage1_4_10).toEqual({
      roomType: 'normal',
      maxHp: 1271,
      attack: 35,
      defence: 0,
      coin: 100,
      climbTowerCoin: 0,
      exp: 0,
      enemyMax: 15,
      defaultTrigger:
        '0;_tSetCharacterRange;-500;3000;|+2;addEnemyWave;wave_1_line_r_walk;boss_beast_boarking|+1;addEnemyWave;wave_6_line_r_walk_suc;enemy_beast_boar|+1;addEnemyWave;wave_6_line_l_walk_suc;enemy_beast_boar|+1;addEnemyWave;wave_6_line_r_walk_suc;enemy_mask_boxing|+1;addEnemyWave;wave_6_line_l_walk_suc;enemy_mask_boxing|+1;addEnemyWave;wave_3_line_r_walk_suc;enemy_mask_spear|+1;addEnemyWave;wave_3_line_l_walk_suc;enemy_mask_spear|+1;addEnemyWave;wave_3_line_r_walk_suc;enemy_mask_stone|+1;addEnemyWave;wave_3_line_l_walk_suc;enemy_mask_stone|+0.1;waitUntilEnemyClear;|+0.1;resetCharacterRange;',
      prefab: 'room_stage1',
      bgm: 'battle_bgm',
      AICommanderConfig: 'NearAttack;WorkerQueue;6|JumpAttack;WorkerQueue;2',
      boxInfo: 's4_boss;100',
      rescueInfo: 'enemy_battle_cage_1;600;1600',
      hasTco: 1,
      rareTcoProbability: 200,
    });
    expect(RoomConfig.stage1_2_6!.defaultTrigger).toBe(
      '0;_tSetCharacterRange;-500;3000;|+1;addEnemyWave;wave_6_line_r_walk_suc;enemy_mask_boxing|+2;addEnemyWave;wave_3_line_l_walk_suc;enemy_mask_stone|+1;addEnemyWave;wave_3_line_r_walk_suc;enemy_mask_stone|+1;addEnemyWave;wave_6_line_r_walk_suc;enemy_mask_boxing|+1;addEnemyWave;wave_6_line_l_walk_suc;enemy_mask_boxing|+1;addEnemyWave;wave_3_line_r_walk_suc;enemy_mask_stone|+1;addEnemyWave;wave_3_line_l_walk_suc;enemy_mask_stone|+0.1;waitUntilEnemyClear;|+0.1;resetCharacterRange;',
    );
    // The values rise by 67.5 for each room and halves are rounded up: 1192.5 becomes 1193 and
    // 1327.5 becomes 1328. Rounding down would fail here.
    expect([1, 2, 3, 4, 5].map((room) => RoomConfig[`stage2_1_${room}`]!.maxHp)).toEqual([1125, 1193, 1260, 1328, 1395]);
    expect([RoomConfig.stage1_1_3, RoomConfig.stage1_2_6, RoomConfig.stage4_1_10].map((room) => room!.maxHp)).toEqual([250, 350, 490000]);
    // Only this part of the script is compared. It begins inside the range command, to include the
    // right border of 1500.
    expect(RoomConfig.stage3_7_10!.defaultTrigger).toContain('400;1500;|+1;addEnemyWave;wave_2_line_r_walk;boss_beast_chimpanzee_d|+1;addEnemyWave;wave_1_line_l_walk;boss_beast_chimpanzee_d|');
  });

  it('some full cells of events, upgrades and triggers are unchanged', () => {
    expect(SpecialEventsConfig.experienceEquipmentStage5!.conditions).toBe('videoTimesLess:200|eventInterval:experienceEquipmentStage5:8');
    // toMatchObject compares just the listed cells, so the others of these rows may change without
    // a failure here.
    expect(SpecialEventsPoolConfig.poolWheelSurfGemStage16).toMatchObject({ item1: 'gem|40|40', weight1: 200, item6: 'coinBag_4|159410|159410', weight6: 100 });
    expect(TCOConfig.tco_skill_AttackUp).toMatchObject({ level1: 'Wbuff_Damage_5', level2: 'Wbuff_Damage_5:2', desc10: '造成的所有伤害提升50%' });
    expect(TCOConfig.tco_skill_Circulation).toMatchObject({ level1: 'tcoSkillCirculation', level3: 'tcoSkillCirculationLv3', desc2: '生命低于30%时获得缓慢的生命回复效果' });
    // Six enemies one by one: "nea" gives the distance 200, whose sign alternates from right to
    // left, and the depths come from DEPTHS in order. The first starts at 0, each later one 0.2
    // after the one before.
    expect(TriggerConfig.enemy_6_nea_c_fly_suc!.events).toBe(
      '0;_cLineEnemy;$1;1;200;1400;1400;come_out_2|+0.2;_cLineEnemy;$1;1;-200;1200;1200;come_out_2|+0.2;_cLineEnemy;$1;1;200;1200;1200;come_out_2|+0.2;_cLineEnemy;$1;1;-200;1400;1400;come_out_2|+0.2;_cLineEnemy;$1;1;200;1300;1300;come_out_2|+0.2;_cLineEnemy;$1;1;-200;1300;1300;come_out_2',
    );
    // Side "r" makes a single column at 380 with both enemies. Their spacing is 600 / 2 = 300,
    // limited to 200.
    expect(TriggerConfig.elite_2_line_r_jump!.events).toBe('0;_cLineCenterEnemy;$1;2;380;200;come_out_1');
  });
});

it('no room has twice as many hit points as any other', () => {
  const sums = Object.entries(RoomConfig).map(([id, { maxHp = 0, defaultTrigger }]) => {
    // The time before the verb is skipped. An addEnemy step counts one character, an addEnemyWave
    // step as many of its second argument as the wave's count, or one without a count. Other verbs
    // add nothing.
    const enemies = split(defaultTrigger, '|').flatMap((step) => {
      const [, verb, first = '', second = ''] = step.split(';');
      if (verb === 'addEnemy') return [first];
      return verb === 'addEnemyWave' ? Array<string>(EnemyWaveConfig[first]!.count ?? 1).fill(second) : [];
    });
    // A character's maxHp acts as a factor on that of the room. A character that is unknown or has
    // no maxHp counts with factor 1, while a room without maxHp gets the sum 0.
    return { id, points: enemies.reduce((sum, enemy) => sum + maxHp * (CharacterConfig[enemy]?.maxHp || 1), 0) };
  });
  // Only ids such as stage1_4_10 take part. After sorting from high to low, the first two are
  // enough to find a single room that stands out.
  const [most, next] = sums.filter(({ id }) => /^stage\d+_\d+_\d+$/.test(id)).toSorted((a, b) => b.points - a.points);
  expect(most!.points / next!.points, most!.id).toBeLessThan(2);
});

describe('ids named by the tables of stages exist', () => {
  // Tables to which the first arguments of a command refer.
  const VERBS: Record<string, object[]> = {
    addEnemyWave: [EnemyWaveConfig, CharacterConfig],
    addTrigger: [TriggerConfig],
    executeTrigger: [TriggerConfig, CharacterConfig],
    addSpecialEventTrigger: [SpecialEventsConfig, TriggerConfig],
    startSpecialEvents: [SpecialEventsConfig],
    startDialog: [tables.NpcDialogConfig],
    showUiTip: [BattleEffectConfig],
  };
  // The first argument of these verbs is a character. A verb that is not in VERBS has its
  // arguments left unchecked, so a new command that names ids needs an entry.
  for (const verb of ['addEnemy', '_tLineEnemy', '_cLineEnemy', 'lineCenterEnemy', '_tLineCenterEnemy', '_cLineCenterEnemy', '_cLineRandomCenterEnemy', 'randomAddEnemy']) VERBS[verb] = [CharacterConfig];

  // Removed characters in rooms that no stage plays. test_enemy_5 is in a room of dummies.
  const GONE = ['street_boxing_1', 'shower_boxing_2', 'street_boxing_guide', 'boss_ceo', 'test_elite_club_2', 'test_enemy_5'];

  // Returns the unknown ids of a script. With `timed`, the first field of each entry is its time:
  // "+0.4;executeTrigger;elite_1_line_r_jump;$2" gives the verb executeTrigger and two names.
  // Without it, "0" stands in for the time and the verb comes first.
  const missingIn = (script: string, timed: boolean) =>
    split(script, '|').flatMap((entry) => {
      const fields = entry.split(';');
      const time = timed ? fields.shift()! : '0';
      const [verb, ...names] = fields;
      // An entry without a valid time is returned whole, so it shows up in the failure like a
      // missing id.
      if (!/^\+?\d+(\.\d+)?$/.test(time)) return [entry];
      // The tables of a verb match its arguments by position, and further arguments such as
      // distances are not looked up. Names that begin with "$" are filled in by the caller. An
      // entry with fewer arguments than its verb has tables throws here.
      return (VERBS[verb!] ?? []).flatMap((table, i) => (names[i]!.startsWith('$') || names[i]! in table || GONE.includes(names[i]!) ? [] : [names[i]!]));
    });

  it('in the scripts of rooms and triggers', () => {
    // Timeline triggers with entries that have no time. missingIn would report those entries, so
    // these ids are left out.
    const untimed = ['reset_range', 'lock_screen', 'lock_screen_600', 'lock_range', 'showUiTip', 'cat_17_start_dialog'];
    // The events of these two prefabs are plain command lists. Another prefab of this kind must be
    // added here, or its verbs are read as times.
    const isPlain = (prefab: string) => prefab === 'Trigger' || prefab === 'Trigger_guide_1';
    expect(Object.values(RoomConfig).flatMap((room) => missingIn(room.defaultTrigger, true))).toEqual([]);
    expect(Object.values(RandomRoomGroupConfig).flatMap((room) => missingIn(room.defaultTrigger, true))).toEqual([]);
    expect(
      Object.values(TriggerConfig)
        .filter((trigger) => !untimed.includes(trigger.id))
        .flatMap((trigger) => missingIn(trigger.events ?? '', !isPlain(trigger.prefab))),
    ).toEqual([]);
  });

  // Takes the id in front of the first `end` in each entry: "s4_boss;100" gives "s4_boss", and
  // with ":" the cell "Wbuff_Damage_5:2" gives "Wbuff_Damage_5".
  const ids = (cell: string | undefined, end = ';') => split(cell, '|').map((entry) => entry.split(end)[0]!);
  const rooms = Object.values(RoomConfig);
  const upgrades = Object.values(TCOConfig);

  // The chest of the test rooms doesn't exist.
  it.each<[string, object, string[]]>([
    ['rooms of a stage', RoomConfig, StageConfig.flatMap((stage) => split(stage.roomListStr, ';'))],
    ['barriers', BattleBarrierConfig, rooms.flatMap((room) => ids(room.barriers))],
    ['chests', { ...BattleBoxConfig, test_stage0_1_box: {} }, rooms.flatMap((room) => ids(room.boxInfo))],
    ['prisoners', CharacterConfig, rooms.flatMap((room) => ids(room.rescueInfo))],
    ['upgrades of a room', TCOConfig, rooms.flatMap((room) => ids(room.tcoPool))],
    ['skills of an altar', ActiveSkillConfig, rooms.flatMap((room) => ids(room.skillPool))],
    ['buffs of an upgrade', BuffConfig, upgrades.flatMap((tco) => Array.from({ length: tco.maxLevel }, (_, i) => ids(tco[`level${i + 1}`], ':')).flat())],
  ])('%s', (_, table, names) => {
    // Without this, a renamed or emptied column would give no names and the next check would pass
    // without comparing anything.
    expect(names.length).toBeGreaterThan(0);
    expect(names.filter((name) => !(name in table))).toEqual([]);
  });
});
