// Growth goals, which guide the player through the game one at a time. Most are generated from their id:
// "upgrade_4_kindWood_5" requires four cabins at level 5. The others are written out below.
import { later } from '../table';

export interface GrowAimRow {
  next?: string;
  title: string;
  desc: string;
  /**
   * Here the 'count' goals ask for an action done a number of times, with null as the middle field
   * of `aim`; the 'statistics' goals ask for a state reached, such as a level or a cleared stage.
   */
  type: 'count' | 'statistics';
  /** The goal stays hidden until this condition holds. */
  condition?: string;
  /**
   * Three fields, "name:subject:number". With buildLevel the level is part of the subject and the
   * number counts buildings: buildLevel:kindWood-5:4 means four at level 5. With maxBuildLevel,
   * heroLevel and techLevel the number is the level itself.
   */
  aim: string;
  isOpenPanel: number;
  goToEvent: string;
  eventParam?: string;
  analyticsGuideId?: number;
  analyticsGuideName: string;
  reward: string;
  extraReward?: string;
}

/**
 * What a goal must state itself. The omitted fields come from `row` or may be absent, and Partial
 * lets a goal give them all the same, as collect_coin does with `desc`.
 */
type Goal = Omit<GrowAimRow, 'next' | 'condition' | 'desc' | 'isOpenPanel' | 'analyticsGuideName'> & Partial<GrowAimRow>;

/** In the order of play. */
const chain = [
  'collect_coin',
  'upgrade_1_kindWood_2',
  'bless_20',
  'upgrade_tree',
  'stage_clear_2',
  'collect_mineral',
  'upgrade_2_kindWood_3',
  'stage_clear_3',
  'upgrade_4_kindWood_5',
  'upgrade_tree_3',
  'upgrade_hero_5',
  'stage_clear_4',
  'build_1_key',
  'make_tools',
  'upgrade_kindWood_auto',
  'upgrade_5_kindWood_6',
  'upgrade_hero_7',
  'stage_clear_5',
  'upgrade_6_kindWood_8',
  'upgrade_hero_9',
  'stage_clear_6',
  'upgrade_6_kindWood_10',
  'upgrade_tree_4',
  'upgrade_hero_12',
  'stage_clear_7',
  'build_1_pick',
  'upgrade_1_pick_8',
  'collect_mineral_3',
  'upgrade_hero_15',
  'stage_clear_8',
  'upgrade_7_kindWood_12',
  'upgrade_1_pick_12',
  'upgrade_pick_auto',
  'upgrade_7_kindWood_15',
  'upgrade_hero_18',
  'stage_clear_9',
  'upgrade_1_pick_15',
  'upgrade_tree_5',
  'upgrade_hero_22',
  'stage_clear_10',
  'upgrade_8_kindWood_20',
  'upgrade_hero_26',
  'stage_clear_11',
  'upgrade_2_pick_20',
  'upgrade_tree_6',
  'upgrade_8_kindWood_25',
  'upgrade_hero_30',
  'stage_clear_12',
  'upgrade_3_room_25',
  'upgrade_hero_35',
  'stage_clear_13',
  'upgrade_1_fish_25',
  'upgrade_8_kindWood_30',
  'upgrade_3_room_30',
  'upgrade_1_fish_30',
  'upgrade_tree_7',
  'upgrade_hero_40',
  'stage_clear_14',
  'upgrade_9_kindWood_40',
  'upgrade_hero_45',
  'stage_clear_15',
  'upgrade_4_room_40',
  'upgrade_1_fish_40',
  'upgrade_9_kindWood_50',
  'upgrade_4_room_50',
  'upgrade_1_fish_50',
  'upgrade_tree_8',
  'upgrade_9_kindWood_60',
  'upgrade_hero_51',
  'stage_clear_16',
  'upgrade_5_room_60',
  'upgrade_hero_57',
  'stage_clear_17',
  'upgrade_2_fish_60',
  'upgrade_9_kindWood_70',
  'upgrade_5_room_70',
  'upgrade_2_fish_70',
  'upgrade_tree_9',
  'upgrade_hero_63',
  'stage_clear_18',
  'upgrade_10_kindWood_80',
  'upgrade_hero_70',
  'stage_clear_19',
  'upgrade_6_room_80',
  'upgrade_2_fish_80',
  'upgrade_10_kindWood_90',
  'upgrade_6_room_90',
  'upgrade_2_fish_90',
  'upgrade_10_kindWood_100',
  'upgrade_6_room_100',
  'upgrade_2_fish_100',
  'upgrade_tree_10',
  'upgrade_10_kindWood_110',
  'upgrade_6_room_110',
  'upgrade_hero_77',
  'stage_clear_20',
  'upgrade_3_fish_110',
  'upgrade_10_kindWood_120',
  'upgrade_6_room_120',
  'upgrade_3_fish_120',
  'upgrade_hero_84',
  'stage_clear_21',
  'upgrade_10_kindWood_135',
  'upgrade_6_room_135',
  'upgrade_3_fish_135',
  'upgrade_hero_92',
  'stage_clear_22',
  'upgrade_10_kindWood_150',
  'upgrade_6_room_150',
  'upgrade_3_fish_150',
  'upgrade_tree_11',
];

/** Goals that only old saves contain. All but one lead back into the chain. */
const oldGoals: Record<string, string | undefined> = {
  upgrade_hero_2: undefined,
  stage_clear_1: 'build_hero',
  build_hero: 'upgrade_hero_3',
  upgrade_hero_3: 'stage_clear_2',
  build_bird: 'upgrade_hero_5',
  build_tech: 'bless_20',
  upgrade_bless: 'upgrade_2_kindWood_3',
  upgrade_bless_5: 'collect_mineral_3',
};

/** Conditions under which a hidden goal appears. */
const hiddenUntil: Record<string, string> = {
  collect_coin: 'guideEnd:new_guide_build_room',
  bless_20: 'guideEnd:tech_upgrade',
  build_1_key: 'guideEnd:build_craft',
  make_tools: 'buildLevel:key-1:1',
  stage_clear_1: 'guideEnd:new_guide_popluation',
  upgrade_hero_3: 'guideEnd:hero_upgrade',
  build_bird: 'guideEnd:guide_bird',
};

const gems = { reward: 'gem;5', extraReward: 'gem;30' };

/**
 * Goals that the generators can't derive from the id, looked up by `goalOf` before any pattern.
 * upgrade_1_kindWood_2, for one, asks for level 3, not 2, and GuideConfig tests kindWood-3 in the
 * same lesson, so the two must change together.
 */
const special: Record<string, Goal> = {
  collect_coin: { title: '收取1次金币', desc: '点一点小木屋，收取1次金币', type: 'count', aim: 'collectCoin:null:1', goToEvent: 'OPEN_PANEL_UNIT', eventParam: 'kindWood;', reward: 'coin;100' },
  upgrade_1_kindWood_2: { title: '小木屋升到3级', type: 'statistics', aim: 'maxBuildLevel:kindWood:3', goToEvent: 'OPEN_PANEL_UNIT', eventParam: 'kindWood;', reward: 'coin;100' },
  bless_20: { title: '祈祷20次', desc: '向生命之树祈祷20次', type: 'count', aim: 'blessCount:null:20', goToEvent: 'FOCUS_UI', eventParam: 'bottom:360:170:1', analyticsGuideName: 'collect_coin', reward: 'coin;100' },
  upgrade_tree: { title: '生命之树升到2级', type: 'statistics', aim: 'buildLevel:main-2:1', goToEvent: 'OPEN_PANEL_UNIT', eventParam: 'main;', reward: 'coin;500' },
  collect_mineral: { title: '完成1次挖矿', desc: '戴上手套，去矿场完成1次挖矿', type: 'count', aim: 'miningOver:null:1', goToEvent: 'OPEN_PANEL_UNIT', eventParam: 'ore;', ...gems },
  collect_mineral_3: { title: '完成3次挖矿', type: 'count', aim: 'miningOver:null:3', goToEvent: 'OPEN_PANEL_UNIT', eventParam: 'ore;', ...gems },
  build_1_key: { title: '建造工坊', type: 'statistics', aim: 'buildLevel:key-1:1', goToEvent: 'OPEN_PANEL_UNIT', eventParam: 'key;', ...gems },
  make_tools: { title: '制作1把矿镐', desc: '在工坊制作1把矿镐', type: 'count', aim: 'makePickaxe:null:1', goToEvent: 'OPEN_PANEL_UNIT', eventParam: 'key;', ...gems },
  build_1_pick: { title: '建造采集小屋', type: 'statistics', aim: 'buildLevel:room-1:1', goToEvent: 'OPEN_PANEL_UNIT', eventParam: 'room;<:1', ...gems },
  build_tech: { title: '建造研究所', type: 'statistics', aim: 'buildLevel:technology-1:1', goToEvent: 'OPEN_PANEL_UNIT', eventParam: 'technology;', reward: 'stone_tech;1' },
  build_hero: { title: '建造训练所', type: 'statistics', aim: 'buildLevel:hero-1:1', goToEvent: 'OPEN_PANEL_UNIT', eventParam: 'hero;', ...gems },
  build_bird: { title: '建造神秘雕像', type: 'statistics', aim: 'buildLevel:synthesis-1:1', goToEvent: 'OPEN_PANEL_UNIT', eventParam: 'synthesis;', ...gems },
  upgrade_kindWood_auto: { title: '小木屋自动收集', desc: '研究小木屋的自动收集', type: 'statistics', aim: 'techLevel:kindWood-auto_cut:1', goToEvent: 'OPEN_PANEL_TECH', eventParam: 'kindWood:auto_cut', ...gems },
  upgrade_pick_auto: { title: '采集小屋自动收集', type: 'statistics', aim: 'techLevel:room-auto_cut:1', goToEvent: 'OPEN_PANEL_TECH', eventParam: 'room:auto_cut', ...gems },
  upgrade_bless: { title: '祈祷科技升到2级', type: 'statistics', aim: 'techLevel:main-bless:2', goToEvent: 'OPEN_PANEL_UNIT', eventParam: 'technology;', reward: 'coin;100' },
  upgrade_bless_5: { title: '祈祷科技升到5级', type: 'statistics', aim: 'techLevel:main-bless:5', goToEvent: 'OPEN_PANEL_UNIT', eventParam: 'technology;', ...gems },
};

const buildingNames: Record<string, string> = { kindWood: '小木屋', room: '采集小屋', fish: '钓鱼小屋' };

function buildingGoal(count: string, word: string, level: string): Goal {
  // Ids use both words for the same building: upgrade_2_pick_20 becomes buildLevel:room-20:2, and
  // upgrade_3_room_25 becomes buildLevel:room-25:3.
  const unitClass = word === 'pick' ? 'room' : word;
  return { title: `${count}座${buildingNames[unitClass]}升到${level}级`, type: 'statistics', aim: `buildLevel:${unitClass}-${level}:${count}`, goToEvent: 'OPEN_PANEL_UNIT', eventParam: `${unitClass};<:${level}`, ...gems };
}

function heroGoal(level: string): Goal {
  return { title: `英雄升到${level}级`, type: 'statistics', aim: `heroLevel:test_hero_1:${level}`, goToEvent: 'ACHIEVEMENT_OPEN_PANEL', eventParam: 'HeroUpgradePanel', ...gems };
}

/**
 * Takes a number because the rewards scale with it: level 3 gives 15 gems, and 30 as the extra
 * reward. Level 2 has its own entry in `special`, paid in coins.
 */
function treeGoal(level: number): Goal {
  return { title: `生命之树升到${level}级`, type: 'statistics', aim: `buildLevel:main-${level}:1`, goToEvent: 'OPEN_PANEL_UNIT', eventParam: 'main;', reward: `gem;${5 * level}`, extraReward: `gem;${10 * level}` };
}

/** Number of rooms of the stages that have fewer than ten. */
const shortStages: Record<number, number> = { 1: 3, 2: 6, 3: 8 };

function stageGoal(stage: number): Goal {
  // Stages are numbered straight through but shown by region: 4 is 森林-4, 5 is 毒池-1, 12 is 毒池-8 and
  // 13 is 雪地-1. The reward tiers below use the same limits, 4 and 12.
  const place = stage <= 4 ? `森林-${stage}` : stage <= 12 ? `毒池-${stage - 4}` : `雪地-${stage - 12}`;
  const [gem, extra] = stage <= 4 ? [5, 30] : stage <= 12 ? [10, 40] : [15, 50];
  // Passing a stage means passing its last room: stage 2 gives mainStagePass:2-6:1, the condition
  // GuideConfig also uses for the second victory, while stage 4 falls back to room 10. Stage 1
  // pays coins, though its extra reward is still 30 gems.
  return { title: `通关[${place}]`, type: 'statistics', aim: `mainStagePass:${stage}-${shortStages[stage] ?? 10}:1`, goToEvent: 'OPEN_PANEL_ADVENTURE', reward: stage === 1 ? 'coin;200' : `gem;${gem}`, extraReward: `gem;${extra}` };
}

function goalOf(id: string): Goal {
  // Skips the first word, so 'upgrade_hero_5' gives 'hero' and '5'. The cast hides that short ids
  // leave the later parts undefined; 'bless_20' yields only '20'.
  const [, first, second, third] = id.split('_') as [string, string, string, string];
  // Must come before the patterns: build_hero would otherwise count as a hero goal without a
  // level, and upgrade_tree as a tree goal with level NaN.
  if (special[id]) return special[id];
  if (first === 'hero') return heroGoal(second);
  if (first === 'tree') return treeGoal(Number(second));
  if (first === 'clear') return stageGoal(Number(second));
  // The rest reads as count, building and level. An id that fits no pattern also ends here and
  // raises no error, so a new kind of id needs an entry in `special` or a branch above.
  return buildingGoal(first, second, third);
}

const row = (id: string, next?: string): [string, GrowAimRow] => {
  const goal = goalOf(id);
  const condition = hiddenUntil[id];
  // The conditional spreads leave `next` and `condition` out entirely when there is none. `goal`
  // comes last so that its own fields win over the defaults; without its own `desc`, the title
  // serves as the description.
  return [id, { ...(next && { next }), ...(condition && { condition }), desc: goal.title, isOpenPanel: 1, analyticsGuideName: id, ...goal }];
};

/**
 * Each chain goal links to the one after it, so moving an id relinks the goals around it; the last
 * one gets no `next`. Old goals bring their own links, such as build_hero to upgrade_hero_3 to
 * stage_clear_2. Ids must be unique across both lists, because fromEntries keeps the later row and
 * a repeated id would lose its earlier link.
 */
export const GrowAimConfig: Record<string, GrowAimRow> = later(() => Object.fromEntries([...chain.map((id, i) => row(id, chain[i + 1])), ...Object.entries(oldGoals).map(([id, next]) => row(id, next))]));
