// Registers the classes of buffs, which table rows refer to by name. Add new ones here.
import { named } from '../../engine/names';
import { AddBuffByBuffFlag } from './AddBuffByBuffFlag';
import { AddBuffByCombo } from './AddBuffByCombo';
import { AddBuffByEnemyCount } from './AddBuffByEnemyCount';
import { AddBuffOnAttack } from './AddBuffOnAttack';
import { AddBuffOnCondition } from './AddBuffOnCondition';
import { AddBuffOnEvent } from './AddBuffOnEvent';
import { AddBuffOnPursue } from './AddBuffOnPursue';
import { AddPropertyByCombo } from './AddPropertyByCombo';
import { AddPropertyByHpPercent } from './AddPropertyByHpPercent';
import { AddSkillPoint } from './AddSkillPoint';
import { AddTCO } from './AddTCO';
import { AddUltEnergyOnEvent } from './AddUltEnergyOnEvent';
import { AttackEffectByCd } from './AttackEffectByCd';
import { AttackEffectOnAttackEffect } from './AttackEffectOnAttackEffect';
import { AttackEffectOnCondition } from './AttackEffectOnCondition';
import { AttackEffectOnEvent } from './AttackEffectOnEvent';
import { AutoRevive } from './AutoRevive';
import { BuffDamageTag } from './BuffDamageTag';
import { BuffHeal } from './BuffHeal';
import { BuffProperty } from './BuffProperty';
import { BuffRevive } from './BuffRevive';
import { ChangeAttackEffect } from './ChangeAttackEffect';
import { DrainLife } from './DrainLife';
import { DropItemOnEvent } from './DropItemOnEvent';
import { HolySword } from './HolySword';
import { IntervalAttackEffect } from './IntervalAttackEffect';
import { IntervalBuff } from './IntervalBuff';
import { IntervalRecover } from './IntervalRecover';
import { RecoverByCount } from './RecoverByCount';
import { RecoverSkillEnergy } from './RecoverSkillEnergy';
import { ResistDamage } from './ResistDamage';
import { Thorns } from './Thorns';

// Runs once, when the module is first loaded. Nothing is exported, so the module has to be
// imported for this effect, before a row's class is looked up. The entries are shorthand
// properties: each key is exactly the imported class name, and a row has to spell its `component`
// the same way. The row "ResistDamage|100" in the tests, for example, depends on the entry
// `ResistDamage`. Renaming a class here therefore means changing the rows that use it too. A new
// kind needs both an import and an entry, as an import alone registers nothing. The shared base
// classes aren't listed, only kinds that rows can use.
named({
  BuffProperty,
  BuffDamageTag,
  ChangeAttackEffect,
  BuffHeal,
  BuffRevive,
  AddSkillPoint,
  AddTCO,
  AddBuffOnEvent,
  AddBuffOnAttack,
  AttackEffectOnEvent,
  AttackEffectOnAttackEffect,
  AddUltEnergyOnEvent,
  DropItemOnEvent,
  AddBuffOnPursue,
  AddBuffOnCondition,
  AttackEffectOnCondition,
  AddPropertyByHpPercent,
  AddPropertyByCombo,
  AddBuffByCombo,
  AddBuffByEnemyCount,
  AddBuffByBuffFlag,
  HolySword,
  AttackEffectByCd,
  IntervalAttackEffect,
  IntervalBuff,
  IntervalRecover,
  RecoverSkillEnergy,
  DrainLife,
  ResistDamage,
  Thorns,
  RecoverByCount,
  AutoRevive,
});
