/*
 * Gathers the fifteen tables of fights, each defined in its own module, into the single object
 * `battleTables`.
 */
import { ActiveSkillConfig } from './ActiveSkillConfig';
import { BattleBarrierConfig } from './BattleBarrierConfig';
import { BattleBoxConfig } from './BattleBoxConfig';
import { BattleEffectConfig } from './BattleEffectConfig';
import { BuffConfig } from './BuffConfig';
import { BuffEffectConfig } from './BuffEffectConfig';
import { CharacterConfig } from './CharacterConfig';
import { CharacterStateConfig } from './CharacterStateConfig';
import { DamageEffectConfig } from './DamageEffectConfig';
import { MagicUnitConfig } from './MagicUnitConfig';
import { RangeTipConfig } from './RangeTipConfig';
import { SkillConfig } from './SkillConfig';
import { SkillSeriesConfig } from './SkillSeriesConfig';
import { SummonEffectConfig } from './SummonEffectConfig';
import { UltSkillConfig } from './UltSkillConfig';

/**
 * Shorthand properties make each key equal to the imported name, so renaming an import also
 * renames the key. The tables are held by reference, not copied. A new table needs both an import
 * and an entry here.
 */
export const battleTables = {
  ActiveSkillConfig,
  BattleBarrierConfig,
  BattleBoxConfig,
  BattleEffectConfig,
  BuffConfig,
  BuffEffectConfig,
  CharacterConfig,
  CharacterStateConfig,
  DamageEffectConfig,
  MagicUnitConfig,
  RangeTipConfig,
  SkillConfig,
  SkillSeriesConfig,
  SummonEffectConfig,
  UltSkillConfig,
};
