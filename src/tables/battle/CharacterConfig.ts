// Everything on the battlefield that can be hit: heroes, enemies, bosses, chests and the prisoner's cage. Health,
// attack, defence and coins of enemies are multiples of the room's values.
import { later } from '../table';

/**
 * Needs every field without a question mark, so a row whose base leaves one out has to supply it
 * or it doesn't compile. HERO and PROP cover the numbers completely, while ENEMY leaves out the
 * three velocities and BOSS also leaves out attack and aiInfo.
 */
export interface CharacterRow {
  name: string;
  /** 'hero', 'normal', 'elite' or 'boss'. Only 'boss' has a visible effect: a large health bar. */
  type?: string;
  category?: string;
  icon?: string;
  /** Path under prefabs/character/. */
  prefab: string;
  scale: number;
  walkVelocity: number;
  runVelocity: number;
  /**
   * Lower than walking and running speed where a row tells them apart: 200 against 300 for heroes,
   * 80 against 125 and 200 for wood_1. Rows built with speed() use one value for all three.
   */
  standardVelocity: number;
  /** Hit stop: seconds for which the attacker freezes when hitting this character. */
  pauseTime: number;
  /**
   * Fractions are normal here, such as 0.1 for chests and 0.8 for the boars, so it can't be
   * treated as an integer.
   */
  maxHp: number;
  /**
   * Set by the boss rows alone, from 5 to 10. It is independent of maxHp: the weaker "_d" bosses
   * have less health but keep the same count.
   */
  hpBarCount?: number;
  defence: number;
  attack: number;
  crit: number;
  dodge: number;
  /**
   * Has a counterpart in antiRepel, as strike has in antiStrike and stiff in antiStiff. PROP sets
   * antiRepel and antiStrike to 9999 but leaves antiStiff at 50.
   */
  repel: number;
  antiRepel: number;
  strike: number;
  antiStrike: number;
  downTime: number;
  stiff: number;
  antiStiff: number;
  /** Skill ids. A hero uses them in this order as a combo. */
  skills?: string;
  /**
   * Bosses fill this instead of skills, with two to four series ids separated by "|". Props have
   * neither.
   */
  skillSerieses?: string;
  /** AI class, followed by its settings. */
  aiInfo: string;
  comeOutAnim?: string;
  defaultBuffs?: string;
  coin?: number;
  coinCount?: number;
  dropMulti?: number;
  /**
   * Heroes and ordinary enemies get theirs from the base. BOSS and PROP have none, so a boss or a
   * chest has no tag unless its own row adds one, as enemy_clonebox_1 does.
   */
  dropTag?: string;
  weaponBone?: string;
  ultSkill?: string;
  simplePrefab?: string;
}

/**
 * Spread it after the base, so that its three values win over any velocities already there.
 * speed(200) sets walking, running and standard velocity to 200; speed(0) keeps the training dummy
 * in place.
 */
const speed = (velocity: number) => ({ walkVelocity: velocity, runVelocity: velocity, standardVelocity: velocity });

/**
 * Shared by test_hero_1 and its phantom, which differ just in name and prefab, so a change here
 * reaches both. Health and attack are plain amounts, 360 and 50, not multiples of a room's values.
 * The combo has five steps but three distinct skills: 1, 2, 1, 2, 3.
 */
const HERO = {
  type: 'hero',
  scale: 0.7,
  walkVelocity: 300,
  runVelocity: 300,
  standardVelocity: 200,
  pauseTime: 0.1,
  maxHp: 360,
  attack: 50,
  crit: 1,
  repel: 40,
  antiRepel: 100,
  strike: 100,
  antiStrike: 100,
  downTime: 0.3,
  stiff: 100,
  antiStiff: 60,
  dropTag: 'hero',
  defence: 1,
  dodge: 0,
  skills: 'test_hero_1_attack_1|test_hero_1_attack_2|test_hero_1_attack_1|test_hero_1_attack_2|test_hero_1_attack_3',
  aiInfo: 'HeroAi',
  weaponBone: 'weapon1',
  ultSkill: 'hero_ultskill_1',
  simplePrefab: 'hero_1',
};
/**
 * Velocities, attack and aiInfo are left to each boss. The maxHp of 30 is what the "_d" bosses end
 * up with, since they don't override it; the full versions raise it to 40 or 50. Attack is written
 * out in both versions and is 60% in "_d": 0.6 for 1, and 1.2 for 2. Raising maxHp here therefore
 * strengthens the "_d" bosses alone.
 */
const BOSS = { type: 'boss', scale: 1, pauseTime: 0, maxHp: 30, crit: 0, repel: 200, antiRepel: 200, strike: 50, antiStrike: 1000, downTime: 0.5, stiff: 50, antiStiff: 200, coin: 2, coinCount: 3, dropMulti: 2, defence: 1, dodge: 0 };
/**
 * Has no type, so wood_1 stays without one while the chests, the cage and the clone box add
 * 'elite'. It stands still by default; wood_1 overrides the three velocities one by one because
 * they differ.
 */
const PROP = {
  scale: 1,
  walkVelocity: 0,
  runVelocity: 0,
  standardVelocity: 0,
  pauseTime: 0.01,
  maxHp: 0.1,
  attack: 1,
  crit: 0,
  repel: 60,
  antiRepel: 9999,
  strike: 50,
  antiStrike: 9999,
  downTime: 0.5,
  stiff: 50,
  antiStiff: 50,
  coin: 10,
  coinCount: 10,
  dropMulti: 1,
  defence: 1,
  dodge: 0,
  aiInfo: 'AIWood',
  comeOutAnim: 'in',
};
/**
 * With maxHp and attack at 1, an enemy without overrides has exactly the room's values. An
 * override of aiInfo replaces the whole string, so a row that changes one setting has to repeat
 * the class and the other settings too.
 */
const ENEMY = { type: 'normal', scale: 0.6, pauseTime: 0, maxHp: 1, attack: 1, crit: 0, repel: 100, antiRepel: 100, strike: 50, antiStrike: 300, downTime: 0.5, stiff: 50, antiStiff: 50, coin: 2, coinCount: 3, dropMulti: 2, dropTag: 'normal', defence: 1, dodge: 0, aiInfo: 'AIWeedEnemy|NearAttack|Free|500' };

/**
 * Each row spreads its base first, so that the keys after it win: wood_1 takes coinCount 10 from
 * PROP but replaces coin 10 with 1 and dropMulti 1 with 0. Some chests exist under two ids with
 * equal values, such as enemy_battle_chest_1 and battle_chest_small; they are separate rows, so a
 * change to one has to be made in the other as well. The string key type means that the compiler
 * doesn't notice a misspelled id.
 */
export const CharacterConfig = later(
  (): Record<string, CharacterRow> => ({
    test_hero_1: { ...HERO, name: '小勇士', prefab: 'hero/test_hero_1' },
    summon_hero_1: { ...HERO, name: '勇士幻影', prefab: 'hero/summon_hero_1' },
    enemy_mask_boxing: { ...ENEMY, name: '面具拳手', prefab: 'enemy/enemy_mask_boxing', ...speed(200), skills: 'enemy_mask_boxing_attack_1' },
    enemy_mask_boxing_speed: { ...ENEMY, name: '疾行面具拳手', prefab: 'enemy/enemy_mask_boxing', ...speed(220), skills: 'enemy_mask_boxing_attack_1' },
    enemy_beast_boar: { ...ENEMY, name: '野猪', prefab: 'enemy/enemy_beast_boar', scale: 0.7, ...speed(100), maxHp: 0.8, skills: 'enemy_beast_boar_attack_1' },
    enemy_beast_boar_speed: { ...ENEMY, name: '狂奔野猪', prefab: 'enemy/enemy_beast_boar', scale: 0.7, ...speed(250), maxHp: 0.8, skills: 'enemy_beast_boar_attack_1' },
    enemy_beast_boar_huge: { ...ENEMY, name: '巨型野猪', prefab: 'enemy/enemy_beast_boar', scale: 2, ...speed(100), maxHp: 5, repel: 200, antiRepel: 200, antiStrike: 1000, antiStiff: 200, skills: 'enemy_beast_boar_attack_1' },
    enemy_mask_spear: { ...ENEMY, name: '面具矛手', prefab: 'enemy/enemy_mask_spear', ...speed(150), maxHp: 2, repel: 200, antiRepel: 150, skills: 'enemy_mask_spear_attack_1|enemy_mask_spear_attack_2', aiInfo: 'AIWeedEnemy|Free|Free|200' },
    enemy_mask_stone: { ...ENEMY, name: '面具投石手', prefab: 'enemy/enemy_mask_stone', ...speed(120), maxHp: 1.5, skills: 'enemy_mask_stone_attack_1', aiInfo: 'AIWeedEnemy|Free|Free|20' },
    enemy_slime_tentacle: { ...ENEMY, name: '触手史莱姆', prefab: 'enemy/enemy_slime_tentacle', ...speed(100), skills: 'enemy_slime_tentacle_attack_1' },
    enemy_mask_monkey: { ...ENEMY, name: '面具猴子', prefab: 'enemy/enemy_mask_monkey', ...speed(400), skills: 'enemy_mask_monkey_attack_1' },
    enemy_mask_poison: { ...ENEMY, name: '面具毒师', prefab: 'enemy/enemy_mask_poison', ...speed(80), skills: 'enemy_mask_poison_attack_1', aiInfo: 'AIWeedEnemy|NearAttack|Free|20' },
    enemy_summon_slime_tentacle: { ...ENEMY, name: '小触手史莱姆', prefab: 'enemy/enemy_slime_tentacle', scale: 0.8, ...speed(200), maxHp: 0.1, skills: 'enemy_slime_tentacle_attack_1', comeOutAnim: 'come_out' },
    boss_beast_poisoncrow: { ...BOSS, name: '真毒乌鸦王', prefab: 'enemy/boss_beast_poisoncrow', ...speed(150), maxHp: 40, hpBarCount: 8, attack: 1, skillSerieses: 'boss_beast_poisoncrow_skillser_1|boss_beast_poisoncrow_skillser_2', aiInfo: 'AIBoss|200|300|150|250|100|3' },
    boss_beast_poisoncrow_d: { ...BOSS, name: '真毒乌鸦王', prefab: 'enemy/boss_beast_poisoncrow', ...speed(150), hpBarCount: 8, attack: 0.6, skillSerieses: 'boss_beast_poisoncrow_skillser_1|boss_beast_poisoncrow_skillser_2', aiInfo: 'AIBoss|200|300|150|250|100|4' },
    boss_beast_chimpanzee: { ...BOSS, name: '真白猩猩王', prefab: 'enemy/boss_beast_chimpanzee', ...speed(250), maxHp: 50, hpBarCount: 10, attack: 2, skillSerieses: 'boss_beast_chimpanzee_skillser_1|boss_beast_chimpanzee_skillser_2|boss_beast_chimpanzee_skillser_3', aiInfo: 'AIBoss|100|200|50|150|100|1.5' },
    boss_beast_chimpanzee_d: { ...BOSS, name: '真白猩猩王', prefab: 'enemy/boss_beast_chimpanzee', ...speed(250), hpBarCount: 10, attack: 1.2, skillSerieses: 'boss_beast_chimpanzee_skillser_1|boss_beast_chimpanzee_skillser_2|boss_beast_chimpanzee_skillser_3', aiInfo: 'AIBoss|100|200|50|150|100|2' },
    boss_beast_boarking: {
      ...BOSS,
      name: '真野猪王',
      prefab: 'enemy/boss_beast_boarking',
      ...speed(80),
      maxHp: 40,
      hpBarCount: 5,
      attack: 2,
      skillSerieses: 'boss_beast_boarking_skillser_1|boss_beast_boarking_skillser_2|boss_beast_boarking_skillser_3|boss_beast_boarking_skillser_4',
      aiInfo: 'AIBoss|100|200|50|150|100|4',
    },
    boss_beast_boarking_d: { ...BOSS, name: '真野猪王', prefab: 'enemy/boss_beast_boarking', ...speed(80), hpBarCount: 5, attack: 1.2, skillSerieses: 'boss_beast_boarking_skillser_1|boss_beast_boarking_skillser_2|boss_beast_boarking_skillser_3|boss_beast_boarking_skillser_4', aiInfo: 'AIBoss|100|200|50|150|100|5' },
    wood_enemy_1: { ...ENEMY, name: '训练木桩', prefab: 'enemy/test_enemy_1', ...speed(0), skills: 'test_enemy_1_attack_1', aiInfo: 'AIWood' },
    wood_1: { ...PROP, name: '石像', prefab: 'enemy/enemy_statue_lv1', walkVelocity: 125, runVelocity: 200, standardVelocity: 80, maxHp: 1, coin: 1, dropMulti: 0, comeOutAnim: 'come_out' },
    enemy_clonebox_1: { ...PROP, name: '克隆箱', type: 'elite', prefab: 'enemy/enemy_clonebox', dropTag: 'clonebox', comeOutAnim: 'come_out' },
    enemy_battle_chest_1: { ...PROP, name: '小宝箱', type: 'elite', prefab: 'enemy/enemy_battle_chest_1' },
    enemy_battle_chest_2: { ...PROP, name: '大宝箱', type: 'elite', prefab: 'enemy/enemy_battle_chest_2' },
    enemy_battle_cage_1: { ...PROP, name: '牢笼', type: 'elite', prefab: 'enemy/enemy_battle_cage_1', scale: 0.5, comeOutAnim: 'prison_off' },
    battle_chest_small: { ...PROP, name: '小宝箱', type: 'elite', prefab: 'enemy/enemy_battle_chest_1' },
    battle_chest_big: { ...PROP, name: '大宝箱', type: 'elite', prefab: 'enemy/enemy_battle_chest_2' },
    battle_chest_boss: { ...PROP, name: '首领宝箱', type: 'elite', prefab: 'enemy/enemy_battle_chest_2' },
  }),
);
