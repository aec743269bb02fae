// Rewards of a sweep by stage. A fraction in a quantity is the chance of one more item.

export interface ChapterSweepRow {
  /**
   * Item and stage, such as `coin_3`. Festival ids are one ahead of their stage: `bianpao_1`
   * belongs to stage 0.
   */
  groupId: string;
  stageType: string;
  /**
   * 1 to 50 for the regular rewards, 0 to 14 for the festival.
   */
  stageIndex: number;
  /** First day of a festival reward, such as 20210208. */
  startDate?: number;
  /** First day after the festival. */
  endDate?: number;
  /**
   * Item and quantity, such as `coin|540`.
   */
  reward: string;
}

// Per stage, 1 to 50.
const coins = [
  540, 840, 1200, 1620, 1890, 2160, 2430, 2700, 2970, 3240, 3510, 3780, 4050, 4320, 4590, 4860, 5130, 5400, 5670, 5940, 6210, 6480, 6750, 7020, 7290, 7560, 7830, 8100, 8370, 8640, 8910, 9180, 9450, 9720, 9990, 10260, 10530, 10800, 11070, 11340, 11610, 11880, 12150, 12420, 12690, 12960, 13230, 13500, 13770, 14040,
];
/**
 * Index 0 is stage 1. The 1.3 of stage 2 means one item for certain and a second with a chance of
 * 30%.
 */
const spiritCores = [0, 1.3, 1.7, 2, 3, 3, 3.1, 3.1, 3.2, 3.2, 3.2, 3.3, 4.3, 4.3, 4.3, 4.4, 4.4, 4.4, 4.5, 4.5, 4.6, 4.6, 5.6, 5.6, 5.7, 5.7, 5.7, 5.8, 5.8, 5.9, 5.9, 5.9, 6.9, 7, 7, 7, 7.1, 7.1, 7.1, 7.2, 7.2, 7.3, 8.2, 8.3, 8.3, 8.4, 8.4, 8.4, 8.5, 8.5];
const materials = [0, 0, 0, 0.2, 0.2, 0.2, 0.3, 0.3, 0.3, 0.3, 0.3, 0.4, 0.4, 0.4, 0.4, 0.4, 0.5, 0.5, 0.5, 0.5, 0.5, 0.6, 0.6, 0.6, 0.6, 0.6, 0.7, 0.7, 0.7, 0.7, 0.7, 0.8, 0.8, 0.8, 0.8, 0.8, 0.9, 0.9, 0.9, 0.9, 0.9, 1, 1, 1, 1, 1, 1.1, 1.1, 1.1, 1.1];
const keys = [0, 0, 0, 0.7, 0.7, 0.7, 0.7, 0.7, 0.7, 0.8, 0.8, 0.8, 0.8, 0.8, 0.8, 0.8, 0.8, 0.9, 0.9, 0.9, 0.9, 0.9, 0.9, 0.9, 0.9, 1, 1, 1, 1, 1, 1, 1, 1.1, 1.1, 1.1, 1.1, 1.1, 1.1, 1.1, 1.1, 1.2, 1.2, 1.2, 1.2, 1.2, 1.2, 1.2, 1.2, 1.3, 1.3];

// Spring festival, from stage 0 on.
const firecrackers = [3, 5, 6, 7, 8, 9, 10, 10, 10, 10, 10, 10, 10, 10, 10];

/**
 * The default covers a list shorter than `coins`: its missing quantities become 0 instead of the
 * text "undefined".
 */
const row = (groupId: string, stageIndex: number, item: string, quantity = 0): ChapterSweepRow => ({ groupId, stageType: 'main', stageIndex, reward: `${item}|${quantity}` });

export const ChapterSweepConfig: ChapterSweepRow[] = [
  ...firecrackers.map((quantity, stage) => ({ ...row(`bianpao_${stage + 1}`, stage, 'bianpao', quantity), startDate: 20210208, endDate: 20210226 })),
  ...coins.flatMap((coin, index) => {
    const stage = index + 1;
    // `coins` sets the number of stages, and the other lists are read at the same index. Stage 4
    // gives `coin|1620`, `stone_tech|2`, `stage_material_4|0.2` and `random_key|0.7`.
    return [row(`coin_${stage}`, stage, 'coin', coin), row(`stone_tech_${stage}`, stage, 'stone_tech', spiritCores[index]), row(`stage_material_${stage}`, stage, `stage_material_${stage}`, materials[index]), row(`random_key_${stage}`, stage, 'random_key', keys[index])];
  }),
];
