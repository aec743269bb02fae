// Heroes. The last segment of a path names the table of the hero's levels or degrees.

export interface HeroRow {
  characterId: string;
  configName: string;
  levelConfigName: string;
}

export const HeroConfig: Record<string, HeroRow> = {
  test_hero_1: { characterId: 'test_hero_1', configName: 'hero/hero_1_degree_config', levelConfigName: 'hero/hero_1_level_config' },
};
