// Bonus of equipment at each level, and the experience to the next. Weapons raise attack, armour defence, ornaments
// health. The quality determines the level cap and the scale.
import { laterList } from '../table';
import { QUALITIES, type Quality } from './quality';

export interface EquipmentLevelRow {
  level: number;
  upgradeExp: number;
  upgradeUseResource?: string;
  /** Experience spent so far, refunded as ore when the equipment is consumed. */
  returnResource?: string;
  options_1?: string;
  upgradeUseMaterial?: string;
}

interface Curve {
  levels: number;
  /** Experience to the next level is `exp` times the current level. */
  exp: number;
  /** Bonus of a weapon at level 1, and its first increase. */
  bonus: number;
  step: number;
  /** The increase grows by 10 every ten levels; a `shift` of 5 moves this by five levels. */
  shift: number;
}

const curves: Record<Quality, Curve> = {
  grey: { levels: 20, exp: 10, bonus: 10, step: 10, shift: 0 },
  green: { levels: 30, exp: 50, bonus: 120, step: 20, shift: 0 },
  blue: { levels: 40, exp: 200, bonus: 480, step: 30, shift: 5 },
  purple: { levels: 50, exp: 600, bonus: 1300, step: 50, shift: 5 },
  orange: { levels: 60, exp: 2000, bonus: 2880, step: 80, shift: 0 },
};

const families = {
  weapon: (bonus: number) => `attack;${bonus}`,
  armor: (bonus: number) => `defence;${bonus / 5}`,
  ornament: (bonus: number) => `maxHp;${bonus}`,
};

export const maxLevel = (quality: Quality) => curves[quality].levels;

const rows = (levels: number, row: (level: number) => EquipmentLevelRow) => Array.from({ length: levels }, (_, index) => row(index + 1));

function commonLevels(curve: Curve, option: (bonus: number) => string): EquipmentLevelRow[] {
  let bonus = curve.bonus;
  return rows(curve.levels, (level) => {
    const upgradeExp = curve.exp * level;
    const row: EquipmentLevelRow = { level, upgradeExp, upgradeUseResource: `stone;${upgradeExp}`, options_1: option(bonus) };
    if (level > 1) row.returnResource = `stone;${(upgradeExp * (level - 1)) / 2}`;
    bonus += curve.step + 10 * Math.floor((level + curve.shift) / 10);
    return row;
  });
}

const FIRST_SHIELD_PRICES = [1, 2, 3, 4, 6, 8, 10, 12, 15, 18, 22, 26, 31, 36, 42, 48, 54];

function shieldBonus(level: number): number {
  const tens = Math.floor((level - 1) / 10);
  return 2 * (tens + 1) * level + 2 ** (tens + 1) - 2 * tens - 2;
}

export const equipmentLevelTables: Record<string, EquipmentLevelRow[]> = {
  ...Object.fromEntries(Object.entries(families).flatMap(([family, option]) => QUALITIES.map((quality) => [`${family}_common_${quality}`, laterList(() => commonLevels(curves[quality], option))]))),
  weapon_1_level_config: laterList(() => commonLevels(curves.grey, families.weapon).map(({ level, options_1 }) => ({ level, upgradeExp: level, upgradeUseResource: `stone;${10 * level}`, options_1 }))),
  shild_1_level_config: laterList(() =>
    rows(100, (level) => ({
      level,
      upgradeExp: level,
      upgradeUseResource: `stone_equip;${FIRST_SHIELD_PRICES[level - 1] ?? level * level - 29 * level + 260}`,
      options_1: `defence;${shieldBonus(level)}`,
    })),
  ),
  ornament_1_level_config: laterList(() => rows(100, (level) => ({ level, upgradeExp: level }))),
};
