// All buffs of heroes, enemies and summons. `component` names the class that implements the buff; `params` are its
// settings. Buffs that only upgrades grant are in `TCOConfig`.
import { upgradeBuffs } from '../stage/TCOConfig';
import { later } from '../table';
import { ATTACK_ICON, type Buffs, buff, CRIT_UP, change, DEFEND_UP, DODGE_UP, type Extra, FIVE, family, HEAL_ICON, HEALTH_UP, HP_ICON, heal, healEachSecond, hidden, look, ONCE, RED, SHIELD, SHIELD_ICON, SPEED_UP, state, TIMER, worn, wornChange, wornHealEachSecond, YELLOW } from './buffRows';

/**
 * Rows are rarely written out in full: the helpers of buffRows and the small functions below
 * produce them, and shared pieces such as ONCE or SHIELD are spread in. In such a spread the later
 * piece wins, so its order matters.
 */
export interface BuffRow {
  /**
   * Decides how params is read, so the two have to be changed together.
   */
  component: string;
  /**
   * Values separated by bars. BuffProperty takes a property, a percentage and a flat amount:
   * 'defence|50|0' raises defence by 50 percent, 'healEnhance|0|-100' takes off 100 points.
   * AttackEffectByCd takes the seconds first and then the effect, while AttackEffectOnEvent takes
   * the event, the effect and a chance in percent.
   */
  params: string;
  /** Maximum number of stacks. Unlimited by default. */
  maxCount?: number;
  /** Seconds. Permanent by default. */
  duration?: number;
  /** Receiving it again restarts the duration instead of extending it. */
  isResetDuration?: number;
  /**
   * Id of a visual effect, as in BattleEffectConfig, not a prefab name: skillStress there stands
   * for the prefab battle_effect_speedline. Effects and buffs may share an id without belonging
   * together.
   */
  effectId?: string;
  icon?: string;
  name?: string;
  desc?: string;
  // Value shown beside the icon; the first one set counts.
  showCount?: number;
  /**
   * Suits buffs with a duration, such as the 30 seconds of food_2_buff.
   */
  showDuration?: number;
  /**
   * Suits buffs that act at intervals, such as enemyBuffShield with its 10 seconds.
   */
  showCd?: number;
  tags?: string;
  /** Counter on the character that outlives the buff, so that a used-up effect stays used up for the whole run. */
  overFlag?: string;
  /** "attack" or "hp", and the percentage that each stack adds to the hero's fight power. */
  fightPoint?: string;
  /**
   * Event that ends the buff early. immuneDamageOnce sets no duration of its own and relies on
   * ON_IMMUNE_DAMAGE to disappear after the one hit that it absorbs.
   */
  removeEvent?: string;
  /**
   * Sent when the buff begins. Whatever it switches on needs a counterpart in onRemoveEvent:
   * doubleRunVelocity pairs START_GHOST with END_GHOST.
   */
  onAddEvent?: string;
  onRemoveEvent?: string;
}

/**
 * family writes one row per number and builds the id from prefix, number and suffix: 'invincible'
 * with 2, 3, 5 and 's' gives invincible2s, invincible3s and invincible5s. Other tables use such
 * ids as plain text, so removing a number can break a reference that no search for the full id
 * will find. healByPercent05 stands alone because the number 0.5 would put a dot in its id. In
 * change, the first number is a percentage and the second a flat amount. addCrit05OnAtk20 adds
 * addCrit05 up to 20 times, so critical chance grows by at most 20 * 0.5 = 10 points.
 */
const general = (): Buffs => ({
  totemRedShadow: change('allDamageMulti', 0, 20, ONCE),
  totemGreen: change('damageReduction', 0, 20, ONCE),
  totemPhoenix: change('ultDamageMulti', 0, 50, ONCE),
  addAttack1: { ...change('allDamageMulti', 0, 1, { maxCount: 999, ...RED, ...ATTACK_ICON, showCount: 1 }), name: '伤害提升（小）' },
  addCrit05: wornChange('crit', 0, 0.5),
  recoverPerSecond10_05: buff('IntervalAttackEffect', '1|recoverPercent05', '持续治疗', '每秒恢复0.5%生命值，持续10秒', { duration: 10, ...ONCE, ...HP_ICON }),
  recoverPerSecond20_05: buff('IntervalAttackEffect', '1|recoverPercent05', '持续治疗', '每秒恢复0.5%生命值，持续20秒', { duration: 20, ...ONCE, ...HP_ICON, showDuration: 1 }),
  healByPercent05: heal(0.5, HEAL_ICON),
  ...family('healByPercent', [1, 5, 10, 20, 30, 50], (n) => heal(n, HEAL_ICON)),
  healFull: heal(100, HEAL_ICON),
  wheelHealByPercent20: heal(20, HEAL_ICON),
  ultEnergy10: change('ultEnergyMulti', 0, 10, { ...YELLOW, ...FIVE }),
  newBlessAddAttack20: buff('AddTCO', 'Bless_AttackUp', '攻击祝福', '获得一次攻击提升的祝福', { duration: 0.1, ...ONCE, ...ATTACK_ICON }),
  blessAddAttack20: change('attack', 20, 0, { effectId: 'attack_up', ...ATTACK_ICON, ...ONCE }),
  newBlessAddCrit20: buff('AddTCO', 'Bless_CritUp', '暴击祝福', '获得一次暴击提升的祝福', { duration: 0.1, ...ONCE, ...ATTACK_ICON }),
  blessAddCrit20: change('crit', 0, 20, { ...CRIT_UP, ...ATTACK_ICON, ...ONCE }),
  blessAddMaxHp30: change('maxHp', 30, 0, { ...HEALTH_UP, ...HP_ICON, ...ONCE }),
  videoCure: heal(100, HEAL_ICON),
  food_1_buff: heal(20, { icon: 'drop_item/food_1', tags: 'food' }),
  food_2_buff: change('damageReduction', 0, 10, { duration: 30, showDuration: 1, tags: 'food', ...DEFEND_UP, icon: 'drop_item/food_2' }),
  food_3_buff: change('attack', 10, 0, { duration: 30, showDuration: 1, tags: 'food', effectId: 'attack_up', icon: 'drop_item/food_3' }),
  autoRecover1: healEachSecond(1),
  resurrection: buff('BuffRevive', '100', '复活', '以100%生命值复活', { effectId: 'resurrection_revive' }),
  mdBuffFireDamage_30: change('fireDamageMulti', 0, 30, { ...RED, ...ONCE }),
  mdBuffElectricDamage_30: change('electricDamageMulti', 0, 30, { ...RED, ...ONCE }),
  mdBuffBladeDamge_30: change('bladeDamageMulti', 0, 30, { ...RED, ...ONCE }),
  mdBuffSkillDamge_30: change('skillDamageMulti', 0, 30, { ...RED, ...ONCE }),
  mdBuffStrongCure_30: change('healEnhance', 0, 30, { ...YELLOW, ...ONCE }),
  ult01_buff: change('ult01Multi', 0, 50, ONCE),
  ult02_buff: change('ultAttackTimes02', 0, 5, ONCE),
  ult03_buff: change('ult03Multi', 0, 50, ONCE),
  ult04_buff: change('ultDuration04', 0, 5, ONCE),
  ult08_buff: change('ultDuration08', 0, 4, ONCE),
  ultDrainLife05: buff('DrainLife', '100|10|0.01|normal|skillDrainSoul', '吸血', '普通攻击将10%的伤害转化为生命值', { effectId: 'battle_effect_redfire', ...ONCE }),
  immortal5s: state('immortal', '不死', '不会倒下', { duration: 5 }),
  superArmor: state('superArmor', '霸体', '不会被击退或打断'),
  ...family('superArmor', [5, 10, 15], (n) => state('superArmor', '霸体', '不会被击退或打断', { duration: n }), 's'),
  immuneDamageOnce: state('immuneDamage', '免伤', '免疫一次伤害', { ...ONCE, ...SHIELD, removeEvent: 'ON_IMMUNE_DAMAGE' }),
  ...family('invincible', [2, 3, 5], (n) => state('invincible', '无敌', '不会受到伤害', { duration: n, ...ONCE, ...SHIELD }), 's'),
  addDefence10: change('damageReduction', 0, 10, DEFEND_UP),
  addDefence5: change('defence', 0, 5, { ...DEFEND_UP, ...FIVE }),
  ...family('addCrit', [10, 5], (n) => change('crit', 0, n, { ...CRIT_UP, ...FIVE })),
  addCritDamgeMulti: change('critDamageMulti', 0, 50, { effectId: 'critdmg_up', ...FIVE }),
  addCritDamgeOffset: change('critDamageOffset', 0, 50, { effectId: 'critdmg_up', ...FIVE }),
  ...family('addDodge', [10, 5], (n) => change('dodge', 0, n, { ...DODGE_UP, ...FIVE })),
  ...family('addMaxHp', [20, 10], (n) => change('maxHp', n, 0, { ...HEALTH_UP, ...FIVE })),
  summonSowrd: buff('AttackEffectByCd', '10|summon_skilleffect_sword2', '飞剑', '每10秒召唤一把飞剑攻击敌人', { effectId: 'battle_effect_powerup', maxCount: 9 }),
  summonSowrdSkill: buff('AttackEffectByCd', '10|test_summon_swordskill', '剑阵', '每10秒召唤一次剑阵攻击敌人', { effectId: 'battle_effect_powerup', maxCount: 9 }),
  doubleRunVelocity: { ...change('runVelocity', 50, 0, { ...ONCE, duration: 5, isResetDuration: 1, ...SPEED_UP, onAddEvent: 'START_GHOST', onRemoveEvent: 'END_GHOST' }), name: '迅捷' },
  speedUpOnBeHit: buff('AttackEffectOnEvent', 'ON_BE_HIT|buff_add_run_velocity', '惊走', '被击中后移动速度提升50%，持续5秒', { effectId: 'battle_effect_powerup', ...ONCE }),
  swordExtraAttack: buff('AttackEffectOnEvent', 'ON_EXTRA_ATTACK|test_summon_sword|10', '追加飞剑', '攻击时有10%概率召唤飞剑', { effectId: 'battle_effect_powerup', ...ONCE }),
  ExtraAttackSwordspray: buff('AttackEffectOnEvent', 'ON_EXTRA_ATTACK|summon_skilleffect_swordspray|10', '追加剑气', '攻击时有10%概率挥出剑气', { effectId: 'battle_effect_powerup', ...ONCE }),
  ExtraAttackFlowercard: buff('AttackEffectOnEvent', 'ON_EXTRA_ATTACK|summon_skilleffect_flowercard|10', '追加花牌', '攻击时有10%概率掷出花牌', { effectId: 'battle_effect_powerup', ...ONCE }),
  ...family('addAttackValue', [20, 50], (n) => change('attack', 0, n, { effectId: 'attack_up' })),
  immuneYuanshi: worn('BuffProperty', 'immuneDamagegenjisprint|0|1', '短暂免疫冲刺伤害', { duration: 0.4, ...ONCE }),
  immuneFireDamage045: worn('BuffProperty', 'immuneDamagenatureFire|0|1', '短暂免疫地面火焰', { duration: 0.45, ...ONCE }),
  attachFireFlag: hidden('BuffProperty', 'inFire|0|1', { duration: 0.25, isResetDuration: 1, ...ONCE, icon: 'equipment/shoes/shoes_1' }),
  addFireDuration: change('fireDuration', 0, 2),
  autoRevive80: buff('AutoRevive', '80|1', '复活', '被击败时恢复80%生命值', { ...ONCE, overFlag: 'autoRevive80', ...HEALTH_UP }),
  addCrit05OnAtk20: buff('AddBuffOnEvent', 'ON_HIT_TARGET_OVER|addCrit05|20|1', '越战越勇', '攻击命中后暴击率提升0.5%，最多20次', ONCE),
  addDodge20: change('dodge', 0, 20, DODGE_UP),
  addAttackPercent01: change('attack', 0.1, 0),
  addAttackPercent05: change('attack', 0.5, 0, { maxCount: 100 }),
});

/**
 * effectId is spread last so that the argument decides the look even if a shared piece brings an
 * effect of its own. Without the argument the shield looks like that of SHIELD; skillGoldShield2
 * passes another one.
 */
const skillShield = (duration: number, effectId = SHIELD.effectId): BuffRow => state('invincible', '金刚护盾', '不会受到伤害', { duration, ...TIMER, ...SHIELD_ICON, effectId });

/**
 * Buff ids and effect ids cross here: the buff skillDrainSoul shows battle_effect_drainblood,
 * while the buff skillDrainBlood shows the effect named skillDrainSoul. The levels of the gold
 * shield last 1.5, 2 and 2.5 seconds. skillStress adds a flat 200 to the speed, unlike the
 * percentages of the Wbuff_Speed_ rows.
 */
const skills = (): Buffs => ({
  skillDrainSoul: heal(1, { effectId: 'battle_effect_drainblood' }),
  skillDrainBlood: heal(1, { effectId: 'skillDrainSoul' }),
  skillGoldShield: skillShield(1),
  skillGoldShield2: skillShield(0.5, 'skillGoldShield2'),
  skillGoldShield_lv1: skillShield(1.5),
  skillGoldShield_lv2: skillShield(2),
  skillGoldShield_lv3: skillShield(2.5),
  skillStress: change('runVelocity', 0, 200, { duration: 2, ...TIMER, effectId: 'skillStress', icon: 'buff/Tco_SkillStress' }),
});

/**
 * The closing 100 is the chance, so the effect follows every death: enemyBuffBodybomb becomes
 * 'ON_DEAD|summon_skilleffect_bodybomb|100'. extra is spread after ONCE and can therefore replace
 * its values.
 */
const onDeath = (effect: string, name: string, desc: string, extra: Extra = {}): BuffRow => buff('AttackEffectOnEvent', `ON_DEAD|${effect}|100`, name, desc, { ...ONCE, ...extra });
/**
 * Casts the effect again every cd seconds, for as long as the buff lasts. enemyFireRoad2 has 0.05
 * and a duration of 1 second, which makes about 20 flames; rows without a duration burn on until
 * the buff is removed.
 */
const fireRoad = (cd: number, effect: string, extra: Extra = {}): BuffRow => hidden('AttackEffectByCd', `${cd}|${effect}`, { ...ONCE, showCd: 1, ...extra });

/**
 * Several rows work in pairs, where the params of the first name the second, so a rename has to
 * cover both. enemyBuffShield acts every 10 seconds and enemyBuffShield_buff then protects for 2,
 * which leaves about 8 seconds in which the enemy can be hurt. In the same way enemyUavmedic heals
 * 10 percent each second through enemyUavmedicBuff, and enemyBuffRecovery 0.5 percent through its
 * partner. The rows made by look name only an effect and a title and change no property.
 */
const enemies = (): Buffs => ({
  enemyShield: state('superArmor', '霸体', '不会被击退或打断'),
  enemyUavmedic: buff('IntervalAttackEffect', '1|enemyUavmedicBuff', '战地医师', '每秒为目标恢复10%生命值', { effectId: 'battle_effect_uavmedic', ...ONCE }),
  enemyUavmedicBuff: heal(10, HEAL_ICON),
  enemySummonEliteShield: onDeath('summon_nest_elite_shield_1_2', '精英援军', '被击败后召唤精英盾卫'),
  enemySummonShield: onDeath('summon_nest_shield_1_2_elite', '援军', '被击败后召唤盾卫'),
  enemySummonCloneMechaLv2: onDeath('summon_clone_mecha_lv2', '机甲克隆', '被击败后召唤二级机甲'),
  enemySummonCloneMechaLv3: onDeath('summon_clone_mecha_lv3', '机甲克隆', '被击败后召唤三级机甲'),
  enemyUavmedicCantHeal: buff('BuffProperty', 'healEnhance|0|-100', '禁疗', '无法恢复生命值', { ...HEALTH_UP, ...ONCE }),
  enemyEffectBlackfire: look('battle_effect_darkfire', '黑炎'),
  enemyEffectGhostfire: look('battle_effect_ghostfire', '鬼火'),
  enemyEffectGhostfire_blue: look('battle_effect_ghostfire_blue', '幽蓝鬼火'),
  enemyEffectQuantum: look('battle_effect_quantum', '量子光点'),
  enemyEffectButterfly: look('battle_effect_butterfly', '幻蝶'),
  enemyEffectBlackelectricity: look('battle_effect_blackelectricity', '黑色电光'),
  enemySummonEliteDogReddevil: onDeath('summon_elite_dog_reddevil', '赤魔犬', '被击败后召唤精英赤魔犬'),
  enemySummonEliteDrYang: onDeath('summon_elite_DrYang', '博士登场', '被击败后召唤精英博士'),
  enemyEffectRoundlightning: look('battle_effect_roundlightning', '环形闪电'),
  enemyFireRoad: fireRoad(0.1, 'summon_elite_dog_reddevil_fire'),
  enemyFireRoad1: fireRoad(0.1, 'summon_elite_dog_reddevil_fire1'),
  enemyFireRoad2: fireRoad(0.05, 'summon_elite_dog_reddevil_fire2', { duration: 1 }),
  enemyFireRoad3: fireRoad(0.05, 'summon_skilleffect_redmachinefire', { duration: 1.2 }),
  enemyFireRoad4: fireRoad(0.1, 'summon_skilleffect_darkshadow_fire'),
  enemyBuffBodybomb: onDeath('summon_skilleffect_bodybomb', '尸爆', '被击败后爆炸', { icon: 'buff/enemyBuffBodybomb' }),
  enemyBuffSuperarmor: state('superArmor', '霸体', '不会被击退或打断', { icon: 'buff/enemyBuffSuperarmor' }),
  enemyBuffShield: buff('IntervalAttackEffect', '10|enemyBuffShield_buff', '护盾', '每10秒获得一个护盾，2秒内不会受到伤害', { ...ONCE, showCd: 1, icon: 'buff/enemyBuffShield' }),
  enemyBuffShield_buff: state('invincible', '护盾', '不会受到伤害', { duration: 2, ...TIMER, ...SHIELD }),
  enemyBuffRecovery: buff('IntervalAttackEffect', '1|enemyBuffRecovery_buff', '再生', '每秒恢复0.5%生命值', { ...ONCE, showCd: 1, icon: 'buff/enemyBuffRecovery' }),
  enemyBuffRecovery_buff: heal(0.5),
  enemyBuffAttack: change('allDamageMulti', 0, 30, { ...RED, ...ONCE, icon: 'buff/enemyBuffAttack' }),
  enemyBuffBladeDefence: change('bladeDamageReduction', 0, 50, { ...DEFEND_UP, ...ONCE, icon: 'buff/enemyBuffBladeDefence' }),
  enemyBuffSkillDefence: change('skillDamageReduction', 0, 50, { ...DEFEND_UP, ...ONCE, icon: 'buff/enemyBuffSkillDefence' }),
  enemyBuffSuicide: buff('AttackEffectOnEvent', 'ON_IDLE|enemy_BuffSuicide_damage|100', '自爆', '停下脚步时自爆'),
});

// Elemental weapons also add their element to normal attacks, so that element bonuses apply to them.
const elements: [id: string, tag: string, name: string, damage: number[]][] = [
  ['Fire', 'fire', '火焰', [3, 5, 10, 20, 25, 30, 40, 50]],
  ['Ice', 'ice', '寒冰', [3, 5, 10, 20, 25, 30]],
  ['Elec', 'elec', '雷电', [3, 5, 10, 20, 25, 30]],
  ['Wind', 'wind', '飓风', [3, 5, 10, 20, 25, 30]],
];

/**
 * Builds the rows of one element. The id goes into the row ids and the tag into the property
 * names, so Ice yields Wbuff_IceDamage_3, which changes iceDamageMulti by 3. Fire gets 11 rows:
 * two for the weapon, eight damage steps and the longer burning. The others get 8 each.
 */
function elementWeapon([id, tag, name, damage]: (typeof elements)[number]): Buffs {
  // The two AtkWith rows are separate buffs: the first raises normal damage by 10 points, the
  // second adds the element's tag to it. Only fire has a duration to extend; for the others the
  // empty object adds nothing. The 10 is a percentage here, whereas addFireDuration adds a flat 2.
  return {
    [`Wbuff_AtkWith${id}`]: change('normalDamageMulti', 0, 10, ONCE),
    [`Wbuff_AtkWith${id}_Damage`]: buff('BuffDamageTag', `normal|${tag}`, `${name}附魔`, `普通攻击附带${name}属性`, ONCE),
    ...family(`Wbuff_${id}Damage_`, damage, (n) => change(`${tag}DamageMulti`, 0, n, RED)),
    ...(id === 'Fire' ? { Wbuff_FireDuration_10: change('fireDuration', 10, 0) } : {}),
  };
}

/**
 * Runs on the castspell variant of the extra attack event, with a chance of 100. The effect is
 * named after a second row with the same number: Wbuff_CastInvincible_2 calls Wbuff_Invincible_2,
 * which lasts 2 seconds. Both families need the same list of numbers, or a cast would point to
 * nothing. The called rows restart their duration, so quick casts do not add up.
 */
const onCast = (effect: string, desc: string): BuffRow => worn('AttackEffectOnEvent', `ON_EXTRA_ATTACK_castspell|${effect}|100`, desc, { ...YELLOW, ...ONCE });
/**
 * Grants Wbuff_RecoverSkillEnergy while the hero has fewer skill points than the limit. The three
 * robes share that one buff and differ only in the limit of 1, 3 or 5, so a change to its speed
 * affects all of them.
 */
const focus = (points: number): BuffRow => worn('AddBuffOnCondition', `Wbuff_RecoverSkillEnergy|skillPointLower:${points}`, `技能点少于${points}点时，持续恢复技能能量`);
/**
 * Besides the percentage, the params carry two ids of BattleEffectConfig: the flash and the damage
 * number. Values above 100 return more than was received: 300 sends back three times the damage.
 */
const thorns = (percent: number): BuffRow => worn('Thorns', `${percent}|0|battle_effect_Thorns|SkillDamageNum_thorns`, `受到伤害时，将${percent}%的伤害反弹给攻击者`);
/**
 * The fight power per stack is 3 percent of attack for both chances, so the stronger version with
 * 20 does not score higher than the one with 15.
 */
const phantom = (chance: number): BuffRow => worn('AttackEffectOnEvent', `ON_HIT_TARGET_OVER|summon_skilleffect_illusion_1|${chance}`, `攻击命中时有${chance}%概率召唤幻影助战`, { fightPoint: 'attack|3' });
/**
 * Listens to the attack variant of the event, so casting a skill does not trigger it, in contrast
 * to onCast. At 100 the text leaves out the chance, since the blade then appears with every
 * attack.
 */
const chiyingBlade = (chance: number): BuffRow => worn('AttackEffectOnEvent', `ON_EXTRA_ATTACK_attack|summon_skilleffect_chiying_blade|${chance}`, chance === 100 ? '攻击时斩出赤影之刃' : `攻击时有${chance}%概率斩出赤影之刃`);
/**
 * Uses the same generator as act_skill_MeteoriteRain, so changing that effect alters both the
 * skill and these weapons. A smaller cd is the stronger version: 15 seconds against 25.
 */
const meteorites = (cd: number): BuffRow => worn('AttackEffectByCd', `${cd}|tcoSummonMeteoriteRain_generator`, `每${cd}秒召唤一阵陨石雨`, { showCd: 1, icon: 'buff/Tco_SkillMeteorite' });
/**
 * Made once when the module loads, not inside a callback like the other rows. The two weapons that
 * use it spread it into a new object, so a change to one row does not reach the other.
 */
const fireTrail = worn('AttackEffectByCd', '0.5|summon_skilleffect_darkshadow_fire', '每0.5秒在身边燃起火焰');

/**
 * The suffix 'p' separates two kinds of defence: Wbuff_Defense_10p adds 10 points,
 * Wbuff_Defense_10 raises defence by 10 percent. Without it the second family would overwrite the
 * first for 5, 10, 20 and 40. Many items need helper rows, made with hidden, which their params
 * name. Wbuff_Qijikaijia_a, for instance, grants its _addbuff row above 40 percent health; that
 * row waits for damage and then gives Wbuff_Qijikaijia_addhp with a chance of 10, and the _b
 * branch does the same below 40 with 20. Removing a helper leaves the item without effect.
 */
const equipment = (): Buffs => ({
  Wbuff_AddHp_20: heal(20, HEAL_ICON),
  ...family('Wbuff_AddSkillPoint_', [3, 5], (n) => buff('AddSkillPoint', `${n}`, '技能点', `立即获得${n}点技能点`, { effectId: 'battle_effect_heal', ...HEAL_ICON }), 'p'),
  ...family('Wbuff_Damage_', [5, 10, 1, 2, 3, 4, 6, 8, 15, 20, 40, 50], (n) => change('normalDamageMulti', 0, n, { ...RED, ...ATTACK_ICON })),
  ...family('Wbuff_MaxHp_', [2, 4, 5, 8, 10, 20, 30, 40], (n) => change('maxHp', n, 0, { ...HEALTH_UP, ...HP_ICON })),
  ...family('Wbuff_Crit_', [1, 2, 3, 4, 5, 6, 8, 10, 20, 30, 40, 50], (n) => change('crit', 0, n, { ...CRIT_UP, ...ATTACK_ICON })),
  ...family('Wbuff_CritDamage_', [2, 4, 8, 10], (n) => change('critDamageMulti', 0, n, RED)),
  ...family('Wbuff_AllAttr_', [5, 10, 15, 20], (n) => change('normalDamageMulti', 0, n === 15 ? 15 : 10)),
  ...family('Wbuff_AtkSpeed_', [10, 20, 30, 50], () => change('normalDamageMulti', 0, 10)),
  ...family('Wbuff_Defense_', [5, 6, 8, 10, 20, 40], (n) => change('defence', 0, n, DEFEND_UP), 'p'),
  ...family('Wbuff_Defense_', [5, 10, 15, 20, 30, 40, 50], (n) => change('defence', n, 0, DEFEND_UP)),
  Wbuff_DmgReduction_5: change('damageReduction', 0, 5, DEFEND_UP),
  ...family('Wbuff_MgcDefense_', [2, 4, 5, 8, 10, 15, 20, 30], (n) => change('mgcDamageReduction', 0, n, DEFEND_UP)),
  ...family('Wbuff_FireDefense_', [5, 10, 15, 20, 30, 60], (n) => change('fireDamageReduction', 0, n, DEFEND_UP)),
  ...family('Wbuff_IceDefense_', [5, 10, 15, 20], (n) => change('iceDamageReduction', 0, n, DEFEND_UP)),
  ...family('Wbuff_ElecDefense_', [5, 10, 15, 20], (n) => change('elecDamageReduction', 0, n, DEFEND_UP)),
  ...family('Wbuff_WindDefense_', [5, 10, 15, 20], (n) => change('windDamageReduction', 0, n, DEFEND_UP)),
  ...family('Wbuff_Speed_', [5, 10, 20, 40], (n) => change('runVelocity', n, 0, SPEED_UP)),
  Wbuff_Dodge_5: change('dodge', 0, 5, DODGE_UP),
  Wbuff_Resurrection: buff('AddBuffOnEvent', 'ON_HP_EMPTY|resurrection|1', '回生', '被击败时恢复100%生命值（使用一次后消失）', { overFlag: 'tcoResurrection', showCount: 1, icon: 'buff/Tco_Resurrection' }),
  // Both slow by 10 %, whatever the number in the id.
  ...family('Wbuff_SpeedDown_', [10, 20], () => change('runVelocity', -10, 0)),
  // Raises defence, despite its name.
  ...family('Wbuff_DefenseDown_', [10, 20, 30], (n) => change('defence', 0, n)),
  Wbuff_MaxHpDown_30: change('maxHp', -30, 0),
  ...family('Wbuff_Energy_', [5, 10, 20], (n) => change('ultEnergyMulti', 0, n, YELLOW)),
  ...family('Wbuff_CureUp_', [5, 10, 20], (n) => change('healEnhance', 0, n, HEALTH_UP)),
  ...family('Wbuff_MgcDamage_', [5, 10, 20], (n) => change('mgcDamageMulti', 0, n)),
  ...family('Wbuff_DrgDamage_', [50, 100, 150], (n) => change('drgDamageMulti', 0, n)),
  ...family('Wbuff_BossDamage_', [50, 100, 150], (n) => change('bossDamageMulti', 0, n)),
  ...Object.fromEntries(elements.flatMap((element) => Object.entries(elementWeapon(element)))),
  ...family('Wbuff_CastInvincible_', [1, 2, 3], (n) => onCast(`Wbuff_Invincible_${n}`, `释放技能时获得${n}秒无敌`)),
  ...family('Wbuff_Invincible_', [1, 2, 3], (n) => state('invincible', '无敌', '不会受到伤害', { duration: n, isResetDuration: 1, ...ONCE, ...SHIELD })),
  ...family('Wbuff_CastDmgReduction90_', [1, 2, 3], (n) => onCast(`Wbuff_DmgReduction90_${n}`, `释放技能时获得${n}秒减伤护罩`)),
  ...family('Wbuff_DmgReduction90_', [1, 2, 3], (n) => change('damageReduction', 0, 90, { duration: n, isResetDuration: 1, ...ONCE, effectId: 'DmgReductionSheildloop' })),
  ...family('Wbuff_CastRecover_', [3, 4, 5], (n) => onCast(`Wbuff_IntervalRecover1_${n}`, `释放技能时获得${n}秒1%/s的治愈`)),
  ...family('Wbuff_IntervalRecover1_', [3, 4, 5], (n) => healEachSecond(1, { duration: n, isResetDuration: 1, ...ONCE })),
  ...family('Wbuff_CastSpeed_', [1, 2, 3], (n) => onCast(`Wbuff_SpeedUp30_${n}`, `释放技能后获得${n}秒移速提升30%`)),
  ...family('Wbuff_SpeedUp30_', [1, 2, 3], (n) => change('runVelocity', 30, 0, { duration: n, isResetDuration: 1, effectId: 'skillStress' })),
  Wbuff_Forbidden: wornChange('maxHp', -50, 0, ONCE),
  Wbuff_Hell: wornChange('normalDamageMulti', 0, 10, ONCE),
  Wbuff_Moon: wornChange('normalDamageMulti', 0, 10),
  Wbuff_Warrior: wornChange('normalDamageMulti', 0, 10),
  Wbuff_Victory: wornChange('normalDamageMulti', 0, 10),
  Wbuff_Miracle: worn('DrainLife', '100|1|0|normal', '普通攻击将1%的伤害转化为生命值', RED),
  Wbuff_Disaster: wornChange('damageDeepen', 0, 50),
  Wbuff_Phantom: phantom(15),
  Wbuff_UniversePhantom: phantom(20),
  Wbuff_Yuanguchangpao: focus(1),
  Wbuff_Shenmichangpao: focus(3),
  Wbuff_Aoshuzhiyi: focus(5),
  Wbuff_RecoverSkillEnergy: hidden('RecoverSkillEnergy', '0.2|20', { effectId: 'battle_effect_boilingblood' }),
  ...family('Wbuff_FocusSkillEnergy_', [10, 15, 20], (n) => wornChange('skillEnergyUnit', -n, 0)),
  Wbuff_Changjiaokaijia: thorns(100),
  Wbuff_Cijia: thorns(200),
  Wbuff_Renzhikaijia: thorns(300),
  // Each hit taken adds a stack of the second buff. Each of its stacks has one chance to trigger the third.
  Wbuff_Zhiyukaijia: worn('AddBuffOnEvent', 'ON_RECEIVE_DAMAGE|Wbuff_Zhiyukaijia_rdmhp', '受到伤害时有1%概率恢复3%生命值', { fightPoint: 'hp|5' }),
  Wbuff_Zhiyukaijia_rdmhp: hidden('AddBuffOnCondition', 'Wbuff_Zhiyukaijia_addhp|odds:10'),
  Wbuff_Zhiyukaijia_addhp: hidden('BuffHeal', '3|0', { effectId: 'battle_effect_heal' }),
  // Worn together: the first can heal above 40 % health, the second below, with twice the chance.
  Wbuff_Qijikaijia_a: worn('AddBuffOnCondition', 'Wbuff_Qijikaijia_a_addbuff|hpHigher:40', '受到攻击时有10%概率恢复生命，生命低于40%时，恢复概率翻倍', RED),
  Wbuff_Qijikaijia_b: worn('AddBuffOnCondition', 'Wbuff_Qijikaijia_b_addbuff|hpLower:40', '0', RED),
  Wbuff_Qijikaijia_a_addbuff: hidden('AddBuffOnEvent', 'ON_RECEIVE_DAMAGE|Wbuff_Qijikaijia_addhp|0|0|0|10'),
  Wbuff_Qijikaijia_b_addbuff: hidden('AddBuffOnEvent', 'ON_RECEIVE_DAMAGE|Wbuff_Qijikaijia_addhp|0|0|0|20', { effectId: 'battle_effect_blackfire' }),
  Wbuff_Qijikaijia_addhp: hidden('BuffHeal', '10|0', { effectId: 'battle_effect_heal' }),
  Wbuff_Jinglingwangzhikai: worn('ResistDamage', '10|battle_effect_powerup_r', '10%概率完全抵挡一次伤害'),
  Wbuff_Jinglingwangzhikai_addbuff: hidden('AddBuffOnEvent', 'ON_RESIST_DAMAGE|Wbuff_Jinglingwangzhikai_adddef'),
  Wbuff_Jinglingwangzhikai_adddef: hidden('BuffProperty', 'defence|50|0', { duration: 3, isResetDuration: 1, showDuration: 1, ...DEFEND_UP, ...SHIELD_ICON }),
  Wbuff_Huanyingjia: worn('AttackEffectOnEvent', 'ON_RECEIVE_DAMAGE|summon_skilleffect_illusion_1|10', '受到伤害时有10%概率召唤幻影助战'),
  Wbuff_Huanmojia: worn('AttackEffectByCd', '7|summon_skilleffect_illusion_1', '每7秒召唤一个幻影助战'),
  Wbuff_Qidaojiezhi: wornHealEachSecond(1, { showCount: 1 }),
  ...family('Wbuff_HealLife_', [1, 2], (n) => wornHealEachSecond(n, { showCount: 1 })),
  Wbuff_DragonkiIler_1: wornChange('attack', 999, 0, { effectId: 'battle_effect_blackelectricity' }),
  Wbuff_DragonkiIler_2: chiyingBlade(100),
  Wbuff_DragonkiIler_3: { ...fireTrail },
  Wbuff_DragonkiIler_4: meteorites(15),
  Wbuff_DragonkiIlerNew_2: chiyingBlade(30),
  Wbuff_DragonkiIlerNew_3: { ...fireTrail },
  Wbuff_DragonkiIlerNew_4: meteorites(25),
});

/**
 * All groups share one set of ids, and a later group silently replaces a row of an earlier one
 * with the same id: equipment wins over enemies, and general loses to everyone. Check a new id
 * against all five groups, upgradeBuffs included. Rows also refer to each other across groups:
 * Wbuff_Resurrection from equipment grants resurrection from general when health runs out. The
 * groups are built inside the callback, so upgradeBuffs is not called while the modules are still
 * loading.
 */
export const BuffConfig = later((): Buffs => ({ ...general(), ...upgradeBuffs(), ...skills(), ...enemies(), ...equipment() }));
