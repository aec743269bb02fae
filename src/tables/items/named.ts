// Tables that cells of other tables refer to by name.
export { EquipmentConfig } from './EquipmentConfig';
export { EquipmentLevelConfig } from './EquipmentLevelConfig';
export { hero_1_degree_config } from './hero_1_degree_config';
export { hero_1_level_config } from './hero_1_level_config';
