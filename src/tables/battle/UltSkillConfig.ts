// Ultimate skills of the hero: look, price, and the animations of the attack and of the cut-in before it.
import { keyed } from '../table';

export interface UltSkillRow {
  id: string;
  name: string;
  desc: string;
  typeDesc: string;
  icon: string;
  bgIcon: string;
  /** Skill points per use. */
  costPoint: number;
  cd: number;
  duration: number;
  /** Name of the component that implements the skill. */
  scripts: string;
  beforeAnim: string;
  attackAnim: string;
  afterAnim: string;
  effectPanel: string;
  ultEffect: string;
  ultEffectPosX?: number;
  ultEffectPosY?: number;
  heroBelong: string;
  magicUnit?: string;
  ultAttackEffect?: string;
}

const COMMON = ['(物理)', 'skill/skill_ult', 2, 10, 0, 'UltSkill01', 'castspell', 'castspell', 'UltEffectPanel02', 'UltEffectHero02', 2, 80, 'test_hero_1'];

export const UltSkillConfig = keyed<UltSkillRow>(['id', 'name', 'desc', 'icon', 'attackAnim', 'typeDesc', 'bgIcon', 'costPoint', 'cd', 'duration', 'scripts', 'beforeAnim', 'afterAnim', 'effectPanel', 'ultEffect', 'ultEffectPosX', 'ultEffectPosY', 'heroBelong'], () => [
  ['hero_ultskill_a2', '回天斩', '利用自身的回转对周身所有敌人造成伤害的攻防一体的招式', 'skill/ult_2', 'attack_ult_2', ...COMMON],
  ['hero_ultskill_a1', '鬼人斩', '迅速闪至敌人面前发动鬼人化攻击，并追加天鬼三连斩', 'skill/ult_1', 'attack_ult_1', ...COMMON],
  ['hero_ultskill_a3', '断空斩', '借用巨人之力挥动兵刃，对面前敌人造成致命一击', 'skill/ult_3', 'attack_ult_3', ...COMMON],
  ['hero_ultskill_a4', '未知の斩', '没有人知道这是个什么招式，因为见过的人都不在于世了', 'skill/ult_1', 'attack_ult', ...COMMON],
]);
