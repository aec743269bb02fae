/*
 * Gathers the tables for stages, rooms, triggers, waves, drops and special events into one object.
 * The shorthand properties make each import name the key of its table, so renaming an import
 * renames the key too.
 */
import { DropGroupConfig } from './DropGroupConfig';
import { EnemyWaveConfig } from './EnemyWaveConfig';
import { RandomRoomGroupConfig } from './RandomRoomGroupConfig';
import { RoomConfig } from './RoomConfig';
import { SpecialEventsConfig } from './SpecialEventsConfig';
import { SpecialEventsPoolConfig } from './SpecialEventsPoolConfig';
import { StageConfig } from './StageConfig';
import { TCOConfig } from './TCOConfig';
import { TriggerConfig } from './TriggerConfig';

export const stageTables = {
  StageConfig,
  RoomConfig,
  RandomRoomGroupConfig,
  TriggerConfig,
  EnemyWaveConfig,
  DropGroupConfig,
  SpecialEventsConfig,
  SpecialEventsPoolConfig,
  TCOConfig,
};
