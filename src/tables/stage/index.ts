import { DropGroupConfig } from './DropGroupConfig';
import { EnemyWaveConfig } from './EnemyWaveConfig';
import { MagicUnitConfig } from './MagicUnitConfig';
import { RandomRoomGroupConfig } from './RandomRoomGroupConfig';
import { RangeTipConfig } from './RangeTipConfig';
import { RoomConfig } from './RoomConfig';
import { SkillConfig } from './SkillConfig';
import { SkillSeriesConfig } from './SkillSeriesConfig';
import { SpecialEventsConfig } from './SpecialEventsConfig';
import { SpecialEventsPoolConfig } from './SpecialEventsPoolConfig';
import { StageConfig } from './StageConfig';
import { SummonEffectConfig } from './SummonEffectConfig';
import { TCOConfig } from './TCOConfig';
import { TriggerConfig } from './TriggerConfig';
import { UltSkillConfig } from './UltSkillConfig';

export const stageTables = {
  StageConfig,
  RoomConfig,
  RandomRoomGroupConfig,
  TriggerConfig,
  EnemyWaveConfig,
  DropGroupConfig,
  SkillConfig,
  SkillSeriesConfig,
  SummonEffectConfig,
  MagicUnitConfig,
  RangeTipConfig,
  SpecialEventsConfig,
  SpecialEventsPoolConfig,
  TCOConfig,
  UltSkillConfig,
};
