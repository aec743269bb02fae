// Attack effects that grant buffs, each of them once. Skills, magic units and other buffs cast them by id.

export interface BuffEffectRow {
  effectType: 'buff';
  targetType: 'self' | 'ally' | 'enemy' | 'all' | 'target';
  /** Area around the caster. Not needed for "self" and "target". */
  range?: string;
  buffList: string;
  floatTarget: number;
  downTarget: number;
}

const effect = (targetType: BuffEffectRow['targetType'], buffList: string): BuffEffectRow => ({ effectType: 'buff', targetType, buffList, floatTarget: 1, downTarget: 1 });
const self = (buffList: string) => effect('self', buffList);

/** Effects that give the caster the buff of the same name. */
const namesakes = [
  'skillDrainSoul skillGoldShield skillGoldShield2 skillStress skillGoldShield_lv1 skillGoldShield_lv2 skillGoldShield_lv3',
  'recoverPerSecond10_05 recoverPerSecond20_05 invincible2s invincible3s invincible5s superArmor5s superArmor10s superArmor15s immuneDamageOnce',
  'enemyBuffShield_buff enemyBuffRecovery_buff enemyFireRoad2 enemyFireRoad3 enemyEffectBlackfire',
  'Wbuff_Invincible_1 Wbuff_Invincible_2 Wbuff_Invincible_3 Wbuff_DmgReduction90_1 Wbuff_DmgReduction90_2 Wbuff_DmgReduction90_3',
  'Wbuff_IntervalRecover1_3 Wbuff_IntervalRecover1_4 Wbuff_IntervalRecover1_5 Wbuff_SpeedUp30_1 Wbuff_SpeedUp30_2 Wbuff_SpeedUp30_3',
];

export const BuffEffectConfig: Record<string, BuffEffectRow> = {
  test_buff_effect: self('addAttack100'),
  buff_add_run_velocity: self('doubleRunVelocity'),
  recoverPercent05: self('healByPercent05'),
  recoverPercent1: self('healByPercent1'),
  recoverPercent20: self('healByPercent20'),
  recoverPercent50: self('healByPercent50'),
  buffAddAttack01: self('addAttackPercent01'),
  immortalArmor5s: self('immortal5s|superArmor5s'),
  enemyUavmedic: { ...effect('ally', 'enemyUavmedicBuff'), range: 'circle|0|0|500' },
  enemyUavmedicBuff: effect('target', 'enemyUavmedicBuff'),
  attachFireFlag: { ...effect('all', 'attachFireFlag'), range: 'rect|-75|-50|150|100' },
  immuneYuanshi: { ...effect('enemy', 'immuneYuanshi'), range: 'rect|-100|-75|200|150' },
  ...Object.fromEntries(
    namesakes
      .join(' ')
      .split(' ')
      .map((id) => [id, self(id)]),
  ),
};
