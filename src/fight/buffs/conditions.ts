// Conditions of buffs: the check, and the role message after which to repeat it.
import { Utils } from '../../core/Utils';
import type { Character } from '../fighters/Character';

interface Condition {
  message: string;
  /** Undefined if it can't be checked. */
  holds(role: Character, value: number): boolean | undefined;
}

/**
 * The lower and higher conditions are exact opposites: at 50 percent with a value of 50, `hpLower`
 * is false and `hpHigher` true. Names that aren't listed give undefined, which callers have to
 * handle.
 */
export const conditions: Readonly<Record<string, Condition | undefined>> = {
  hpLower: { message: 'ON_HP_CHANGED', holds: (role, percent) => role.getHpPercent() < percent / 100 },
  hpHigher: { message: 'ON_HP_CHANGED', holds: (role, percent) => role.getHpPercent() >= percent / 100 },
  inFire: { message: 'ON_FIRE_STATE_CHANGED', holds: (role) => role.getProperty('inFire') !== 0 },
  skillPointLower: { message: 'ON_SKILL_POINT_CHANGED', holds: (_, points) => below(points) },
  skillPointHigher: { message: 'ON_SKILL_POINT_CHANGED', holds: (_, points) => not(below(points)) },
};

function below(points: number): boolean | undefined {
  const skills = Utils.getRootModel('ActiveSkillMgr');
  // Stays undefined while there is no skill manager, rather than counting as zero points.
  return skills && skills.skillPoint < points;
}

/**
 * A plain `!` would turn undefined into true, and `skillPointHigher` would hold without any skill
 * manager.
 */
const not = (holds: boolean | undefined) => (holds === undefined ? undefined : !holds);
