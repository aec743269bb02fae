// Reached by the name in another table's cell.
export { EquipmentConfig } from './EquipmentConfig';
export { EquipmentLevelConfig } from './EquipmentLevelConfig';
export { hero_1_degree_config } from './hero_1_degree_config';
export { hero_1_level_config } from './hero_1_level_config';
