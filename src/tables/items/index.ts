// Tables of items, equipment and the hero.
import { ChapterSweepConfig } from './ChapterSweepConfig';
import { EquipmentConfig } from './EquipmentConfig';
import { EquipmentGemConfig } from './EquipmentGemConfig';
import { EquipmentLevelConfig } from './EquipmentLevelConfig';
import { EquipmentNewConfig } from './EquipmentNewConfig';
import { equipmentLevelTables } from './equipmentLevels';
import { HeroConfig } from './HeroConfig';
import { hero_1_degree_config } from './hero_1_degree_config';
import { hero_1_level_config } from './hero_1_level_config';
import { ItemConfig } from './ItemConfig';
import { ItemSynthesisConfig } from './ItemSynthesisConfig';
import { PlayerLevelConfig } from './PlayerLevelConfig';
import { TagGroupConfig } from './TagGroupConfig';

export const itemsTables = {
  ItemConfig,
  TagGroupConfig,
  PlayerLevelConfig,
  ItemSynthesisConfig,
  EquipmentNewConfig,
  EquipmentGemConfig,
  HeroConfig,
  ChapterSweepConfig,
};

export const itemsNamed = {
  hero_1_level_config,
  hero_1_degree_config,
  ...equipmentLevelTables,
  EquipmentConfig,
  EquipmentLevelConfig,
};
