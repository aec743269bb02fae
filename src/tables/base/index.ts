// Tables of the base: rooms, buildings, technologies, pickaxes.
import { gold_building_cost_1 } from './gold_building_cost_1';
import { gold_building_cost_2 } from './gold_building_cost_2';
import { gold_building_cost_3 } from './gold_building_cost_3';
import { hero_building_cost_1 } from './hero_building_cost_1';
import { key_building_cost_1 } from './key_building_cost_1';
import { MainSceneRoomConfig } from './MainSceneRoomConfig';
import { MainSceneUnitCollectConfig } from './MainSceneUnitCollectConfig';
import { MainSceneUnitConfig } from './MainSceneUnitConfig';
import { MainSceneUnitPublic_Wood_1_Config } from './MainSceneUnitPublic_Wood_1_Config';
import { MainSceneUnitPublicConfig } from './MainSceneUnitPublicConfig';
import { MineUnitConfig } from './MineUnitConfig';
import { main_building_cost_1 } from './main_building_cost_1';
import { ore_building_cost_1 } from './ore_building_cost_1';
import { PickaxeConfig } from './PickaxeConfig';
import { richTextTagConfig } from './richTextTagConfig';
import { room_1_addtional_config } from './room_1_addtional_config';
import { room_1_level_config } from './room_1_level_config';
import { room_1_main_level_unlock_tip_config } from './room_1_main_level_unlock_tip_config';
import { room_1_special_event_config } from './room_1_special_event_config';
import { room_1_unit_config } from './room_1_unit_config';
import { room_1_unit_ui_config } from './room_1_unit_ui_config';
import { room_2_addtional_config } from './room_2_addtional_config';
import { room_2_special_event_config } from './room_2_special_event_config';
import { room_2_unit_config } from './room_2_unit_config';
import { synthesis_building_cost_1 } from './synthesis_building_cost_1';
import { tech_collect } from './tech_collect';
import { tech_make } from './tech_make';
import { tech_research } from './tech_research';
import { tech_tree } from './tech_tree';
import { technology_building_cost_1 } from './technology_building_cost_1';

export const baseTables = {
  MainSceneRoomConfig,
  MainSceneUnitConfig,
  MainSceneUnitPublicConfig,
  MainSceneUnitCollectConfig,
  PickaxeConfig,
};

/** Reached by the name in another table's cell. */
export const baseNamed = {
  room_1_unit_config,
  room_1_level_config,
  room_1_addtional_config,
  room_1_special_event_config,
  room_1_main_level_unlock_tip_config,
  room_1_unit_ui_config,
  room_2_unit_config,
  room_2_addtional_config,
  room_2_special_event_config,
  main_building_cost_1,
  hero_building_cost_1,
  key_building_cost_1,
  ore_building_cost_1,
  synthesis_building_cost_1,
  technology_building_cost_1,
  gold_building_cost_1,
  gold_building_cost_2,
  gold_building_cost_3,
  tech_tree,
  tech_collect,
  tech_make,
  tech_research,
  MainSceneUnitPublic_Wood_1_Config,
  MineUnitConfig,
  richTextTagConfig,
};
