// Enums shared by modules, tables and saves. The values are part of the file formats, so their misspellings stay.
import { EncryptUtils } from './EncryptUtils';

/**
 * Union of an object's values. With `as const` these are literals, so for `SceneName` it is
 * 'login' | 'main' | 'battle'. Each constant below shares its name with such a type, which works
 * because TypeScript keeps values and types apart.
 */
type ValueOf<T> = T[keyof T];

// Items and icons

export const IconType = {
  BASE: 'BaseIcon',
  COMMON_ITEM: 'CommonItem',
  COMMON_BAG_ITEM: 'CommonBagItemIcon',
  COMMON_USE_ITEM: 'CommonUseItem',
  COMMON_USE_ITEM_WIDTH: 'CommonUseItemWidth',
  HERO: 'Hero',
  TECH_CARD: 'TechCard',
  SYNTHESIS_ITEM: 'SynthesisItemIcon',
} as const;
export type IconType = ValueOf<typeof IconType>;

/** Type column of the item table. Each type has an item class. */
export const ItemType = {
  ECONOMIC: 'Economic',
  BATTLE_BUFF: 'BattleBuff',
  BATTLE_SUMMON: 'BattleSummon',
  EQUIPMENT: 'Equipment',
  OWNED_EQUIPMENT: 'OwnedEquipment',
  WAREHOUSE: 'Warehouse',
  FOMULA: 'Fomula',
  EXP: 'Exp',
  EXCHANGE_COIN: 'ExchangeCoin',
  REWARD_MATERIAL: 'RewardMaterial',
  ENERGY: 'Energy',
  RANDOM_ITEM: 'RandomItem',
  EVENT_ITEM: 'EventItem',
  SKILL_ITEM: 'SkillItem',
  POPUL_ITEM: 'PopulItem',
  ULT_SKILL_ITEM: 'ULTSkillItem',
  UNKNOWN: 'Unknown',
} as const;
export type ItemType = ValueOf<typeof ItemType>;

/** Tag column of the item table; synthesis and upgrades pick materials by it. */
export const ItemTag = {
  MATERIAL: 'materail',
  MINERAL: 'mineral',
  STONE: 'stone',
  CARD: 'card',
  KEY: 'key',
} as const;
/**
 * The compiler accepts only the spelling of the values, so 'materail' passes and 'material'
 * doesn't.
 */
export type ItemTag = ValueOf<typeof ItemTag>;

/**
 * The ids for coin, gem, wood, popul and energy are the same strings as in
 * `EconomicPanelShowType`, so changing one here breaks the match there.
 */
export const ItemId = {
  COIN: 'coin',
  GEM: 'gem',
  Wood: 'wood',
  boxKey: 'boxKey',
  superBoxKey: 'superBoxKey',
  POPULATION: 'popul',
  ENERGY: 'energy',
  EQUIPMENT: 'equipment',
  OWNED_EQUIPMENT: 'ownedEquipment',
  FOMULA: 'fomula',
  UNKNOWN: 'unknown',
} as const;
export type ItemId = ValueOf<typeof ItemId>;

/**
 * The strings carry no rank. Comparing them with `<` is alphabetical and puts blue before green
 * and grey, so an order of qualities needs a separate list.
 */
export const ItemQuality = {
  GREY: 'grey',
  GREEN: 'green',
  BLUE: 'blue',
  PURPLE: 'purple',
  ORANGE: 'orange',
  RED: 'red',
} as const;
export type ItemQuality = ValueOf<typeof ItemQuality>;

/** Currencies. */
export const EconomicType = {
  COIN: 'coin',
  GEM: 'gem',
} as const;
/**
 * Both values also occur in `ItemId` and `EconomicPanelShowType`, so a currency can be passed
 * where either of those types is expected.
 */
export type EconomicType = ValueOf<typeof EconomicType>;

/** Resources that a resource label can show. */
export const EconomicPanelShowType = {
  COIN: 'coin',
  GEM: 'gem',
  WOOD: 'wood',
  POPUL: 'popul',
  ENERGY: 'energy',
  STONE_TECH: 'stone_tech',
} as const;
export type EconomicPanelShowType = ValueOf<typeof EconomicPanelShowType>;

/**
 * The quantities are encoded once, when this module loads, and must be read with `quickDecodeInt`.
 * If the random digits are 5 and 7, the factor is 4 and 1 is stored as (4 + 35 - 4) * 100 + 57 =
 * 3557. `EncryptUtils` must be ready by then, so it can't depend on this module.
 */
export const TreasureBoxOpenCost = {
  normal: [{ id: ItemId.boxKey, quantity: EncryptUtils.quickEncodeInt(1) }],
  super: [{ id: ItemId.superBoxKey, quantity: EncryptUtils.quickEncodeInt(1) }],
};

/** How a shop item is paid for. */
export const ShopCommodityType = {
  TOTAL_VIDEO: 'totalVideo',
  VIDEO: 'video',
  GEM: 'gem',
  FREE: 'free',
} as const;
export type ShopCommodityType = ValueOf<typeof ShopCommodityType>;

// Equipment

export const EquipmentType = {
  WEAPON: 'weapon',
  SHILD: 'shild',
  ORNAMENT: 'ornament',
} as const;
export type EquipmentType = ValueOf<typeof EquipmentType>;

/** Equipment slots of the hero. */
export const EquipmentBoxType = {
  WEAPON: 'weapon',
  SHILD: 'shild',
  ORNAMENT_1: 'ornament_1',
  ORNAMENT_2: 'ornament_2',
  ORNAMENT_3: 'ornament_3',
  ORNAMENT_4: 'ornament_4',
} as const;
export type EquipmentBoxType = ValueOf<typeof EquipmentBoxType>;

/**
 * Maps an equipment type to the slots it fits. The Record type demands an entry for each equipment
 * type, but a new slot has to be added to its list by hand. The arrays are shared and can be
 * changed, so copy one before sorting or filtering it in place.
 */
export const EquipmentTypeBox: Record<EquipmentType, EquipmentBoxType[]> = {
  weapon: ['weapon'],
  shild: ['shild'],
  ornament: ['ornament_1', 'ornament_2', 'ornament_3', 'ornament_4'],
};

/**
 * Has the same six strings as `ItemQuality`, so the two types are interchangeable for the
 * compiler. A quality added to only one of them ends that.
 */
export const EquipmentQuality = {
  GREY: 'grey',
  GREEN: 'green',
  BLUE: 'blue',
  PURPLE: 'purple',
  ORANGE: 'orange',
  RED: 'red',
} as const;
export type EquipmentQuality = ValueOf<typeof EquipmentQuality>;

// Start-up, scenes and saved data

export const SceneName = {
  LOGIN: 'login',
  MAIN: 'main',
  BATTLE: 'battle',
} as const;
export type SceneName = ValueOf<typeof SceneName>;

/**
 * Bundle names differ from scene names: the login scene is 'login' in `SceneName` but 'loginScene'
 * here, so one can't stand in for the other.
 */
export const BundleName = {
  LOGIN_SCENE: 'loginScene',
  MAIN_SCENE: 'mainScene',
  UI: 'ui',
  CHARACTER: 'character',
  BATTLE_SCENE: 'battleScene',
  SOUND: 'sound',
  BGM: 'bgm',
} as const;
export type BundleName = ValueOf<typeof BundleName>;

/** The first four fields of every saved module, in this order. */
export const CommonDataKey = {
  DataVersion: 'data_version',
  ModuleVersion: 'module_version',
  Timestamp: 'timestamp',
  IsLocked: 'is_locked',
} as const;
export type CommonDataKey = ValueOf<typeof CommonDataKey>;

/** Groups of sounds that can be paused together. */
export const AUDIO_EFFECT_TAG = {
  Worker: 'worker',
} as const;
export type AUDIO_EFFECT_TAG = ValueOf<typeof AUDIO_EFFECT_TAG>;

// Battle

export const StageType = {
  TEST: 'test',
  MAIN: 'main',
  GUIDE: 'guide',
  BRANCH: 'branch',
  CHEATER: 'cheater',
} as const;
export type StageType = ValueOf<typeof StageType>;

/**
 * 'guide' is also a stage type, but the other values differ, so a room type can't generally be
 * used as a stage type.
 */
export const RoomType = {
  SPECIAL: 'special',
  NORMAL: 'normal',
  GUIDE: 'guide',
  TIME_LIMIT: 'timeLimit',
  CLIMBTOWER: 'climbTower',
  MYTHICDUNGEON: 'mythicDungeon',
} as const;
export type RoomType = ValueOf<typeof RoomType>;

/**
 * Compare with `SUCCESS` explicitly. In a plain truth test `FAIL` looks like a missing result,
 * while `SURRENDER` and `TIME_OUT` count as true.
 */
export const BattleResult = {
  FAIL: 0,
  SUCCESS: 1,
  SURRENDER: 2,
  TIME_OUT: 3,
} as const;
export type BattleResult = ValueOf<typeof BattleResult>;

/** The saved random streams: enemies of a wave, upgrade choices, skill choices, battle chests, drops, shop goods. */
export const RandomKey = {
  EnemyWave: 'ewave',
  BattleTco: 'bTco',
  SkillTco: 'sTco',
  BattleBox: 'bBox',
  DropItems: 'drop',
  ShopGoods: 'stop',
} as const;
/**
 * Refer to the streams through the constants, since a value can differ from its name: `ShopGoods`
 * is 'stop'.
 */
export type RandomKey = ValueOf<typeof RandomKey>;

/** Also the rows and columns of the character state table. */
export const CharacterState = {
  IDLE: 'idle',
  WAIT: 'wait',
  WALK: 'walk',
  RUN: 'run',
  BACK_AWAY: 'back_away',
  HIT: 'hit',
  DEAD: 'dead',
  SLIDE: 'slide',
  PURSUE: 'pursue',
  STAND_UP: 'stand_up',
  FLOAT: 'float',
  DOWN: 'down',
  COME_OUT: 'come_out',
  SKILL: 'skill',
  ACTIVE_SKILL: 'active_skill',
  ULT: 'ult',
} as const;
export type CharacterState = ValueOf<typeof CharacterState>;

export const AttackEffectType = {
  DAMAGE: 'damage',
  BUFF: 'buff',
  SUMMON: 'summon',
  TARGET: 'target',
} as const;
export type AttackEffectType = ValueOf<typeof AttackEffectType>;

export const SummonType = {
  CHARACTER: 'character',
  MAGIC: 'magic',
  BULLET: 'bullet',
} as const;
export type SummonType = ValueOf<typeof SummonType>;

export const SkillTargetType = {
  ENEMY: 'enemy',
  ALLY: 'ally',
  SELF: 'self',
  ALL: 'all',
} as const;
export type SkillTargetType = ValueOf<typeof SkillTargetType>;

/**
 * These values are in capitals, unlike those of the other battle enums, and string comparison is
 * case-sensitive: 'HERO' doesn't equal 'hero', which is the value of `UnitClass.AFTER`.
 */
export const RoleType = {
  HERO: 'HERO',
  ENEMY: 'ENEMY',
  MAGIC_UNIT: 'MAGIC_UNIT',
  BATTLE_EFFECT: 'BATTLE_EFFECT',
  BATTLE_BARRIER: 'BATTLE_BARRIER',
  BULLET: 'BULLET',
  HERO_SUMMON: 'HERO_SUMMON',
} as const;
export type RoleType = ValueOf<typeof RoleType>;

/**
 * 'magic' is also a `SummonType`. The compiler compares only the strings, so it doesn't notice a
 * mix-up of the two constants.
 */
export const DamageType = {
  Physic: 'physic',
  Magic: 'magic',
} as const;
export type DamageType = ValueOf<typeof DamageType>;

export const BattleType = {
  NORMAL: 'normal',
} as const;
export type BattleType = ValueOf<typeof BattleType>;

// Base and activities

export const UnitState = {
  none: 0,
  idle: 1,
  build: 2,
  worn: 3,
  repair: 4,
  upgrade: 5,
} as const;
export type UnitState = ValueOf<typeof UnitState>;

/**
 * The value of `AFTER` is 'hero', so searching for the key name won't find data that uses the
 * string.
 */
export const UnitClass = {
  WOOD: 'wood',
  ROOM: 'room',
  MAIN: 'main',
  AFTER: 'hero',
  FISH: 'fish',
  KEY: 'key',
  SYNTHESIS: 'synthesis',
  ORE: 'ore',
  TECHNOLOGY: 'technology',
} as const;
export type UnitClass = ValueOf<typeof UnitClass>;

/**
 * `None` is a non-empty string and counts as true, unlike `UnitState.none`.
 */
export const UnitType = {
  None: 'none',
  COLLECT: 'collect',
  MAKE: 'make',
} as const;
export type UnitType = ValueOf<typeof UnitType>;

export const TaskType = {
  KillEnemy: 'KillEnemy',
  PassStage: 'PassStage',
  SweepStage: 'SweepStage',
  UpgradeEquipment: 'UpgradeEquipment',
  UpgradeHero: 'UpgradeHero',
  OpenBox: 'OpenBox',
  Synthesis: 'Synthesis',
  WatchVideo: 'WatchVideo',
  FinishTask: 'FinishTask',
  MakePickaxe: 'MakePickaxe',
  Mining: 'Mining',
} as const;
export type TaskType = ValueOf<typeof TaskType>;

/**
 * 'statistics' here and 'statisticsTask' in `GrowAimTaskType` are different strings, and the
 * compiler rejects one in place of the other.
 */
export const GrowAimType = {
  Count: 'count',
  Statistics: 'statistics',
} as const;
export type GrowAimType = ValueOf<typeof GrowAimType>;

/**
 * Numbered differently from `UnitState`: 1 is `BUILDING` here but `idle` there. All values of
 * `UnitState` also occur here, so the compiler accepts a unit state by mistake. In a truth test
 * `NOT_BUILD` (-1) is true and `CAN_BUILD` (0) is false.
 */
export const UnitStautKey = {
  NOT_BUILD: -1,
  CAN_BUILD: 0,
  BUILDING: 1,
  NOT_MAKE: 2,
  MAKE: 3,
  FULL_BAG: 4,
  UPGRADE_BUILD: 5,
  NEED_REPAIR: 6,
  REPAIRING: 7,
} as const;
export type UnitStautKey = ValueOf<typeof UnitStautKey>;

/**
 * Holds strings, whereas `UnitState` holds numbers, so a unit state must be translated before it
 * can select an animation state.
 */
export const UnitAnimState = {
  IDLE: 'idle',
  BUILD: 'build',
  MAKE: 'make',
} as const;
export type UnitAnimState = ValueOf<typeof UnitAnimState>;

/**
 * Some values differ from their keys, such as 'run' for `runSpeed` and 'sleep' for `sleepTime`, so
 * look attributes up by value and not by key name.
 */
export const UnitAnimAttribute = {
  runSpeed: 'run',
  farmTimes: 'farmTimes',
  farmSpeed: 'farmSpeed',
  sleepTime: 'sleep',
  autoFarm: 'auto_farm',
} as const;
export type UnitAnimAttribute = ValueOf<typeof UnitAnimAttribute>;

export const GrowAimTaskType = {
  STATISTICS: 'statisticsTask',
  CURRENT: 'currentTask',
} as const;
export type GrowAimTaskType = ValueOf<typeof GrowAimTaskType>;
