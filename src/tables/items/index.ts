export { ChapterSweepConfig } from './ChapterSweepConfig';
export { EquipmentGemConfig } from './EquipmentGemConfig';
export { EquipmentNewConfig } from './EquipmentNewConfig';
export { HeroConfig } from './HeroConfig';
export { ItemConfig } from './ItemConfig';
export { ItemSynthesisConfig } from './ItemSynthesisConfig';
export { PlayerLevelConfig } from './PlayerLevelConfig';
export { TagGroupConfig } from './TagGroupConfig';
