// Star grades of the hero: appearance and price.

export interface HeroDegreeRow {
  level: number;
  characterId: string;
  upgradeUseResource?: string;
  upgradeUseMaterial?: string;
  reward1?: string;
}

/**
 * Spread into grades 2 to 5, so changing it here moves all four prices together.
 */
const price = { upgradeUseResource: 'stone_hero;500', upgradeUseMaterial: 'bucktooth;75' };

/**
 * Grade 1 carries no price. Grade 5 shows test_hero_1 again and has no reward1, so code reading a
 * row must accept missing cells.
 */
export const hero_1_degree_config: HeroDegreeRow[] = [
  { level: 1, characterId: 'test_hero_1', reward1: 'ultSkill;hero_ultskill_a1' },
  { level: 2, characterId: 'test_hero_2', ...price, reward1: 'ultSkill;hero_ultskill_a2' },
  { level: 3, characterId: 'test_hero_3', ...price, reward1: 'ultSkill;hero_ultskill_a3' },
  { level: 4, characterId: 'test_hero_4', ...price, reward1: 'ultSkill;hero_ultskill_a4' },
  { level: 5, characterId: 'test_hero_1', ...price },
];
