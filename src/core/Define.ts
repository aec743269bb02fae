// Constants used in more than one place. Times in seconds; distances on the battlefield in design units (720 is the
// screen's width). Values that cheaters search for are encoded: read them with `EncryptUtils.quickDecodeInt`.
import { EncryptUtils } from './EncryptUtils';
import { settings } from './settings';

const { quickEncodeInt } = EncryptUtils;

export const Define = {
  // Saved data, server and platform

  /** Version of the save format. A save with a higher number comes from a newer build. */
  PLAYER_DATA_VERSION: 3,
  SERVER_RESPONSE_TIME_OUT: 10,
  /** Minimum time between two uploads of the save. */
  SERVER_ARCHIVE_INTERVAL: 300,
  /** Saves a checksum with each number and text. */
  USE_ENHANCE_ENCRYPT_DATA: false,
  /** Time in the background after which the game restarts, except in the login scene. */
  BACKGROUND_RESTART_INTERVAL: 600,
  INTERNET_TIME_URL: settings.internetTimeUrl,
  /** Part of the save format: never change these. */
  MODULE_ENCRYPT_KEY: {
    RandomMgr: 11,
    GrowAimMgr: 23,
    DailyTaskMgr: 37,
    TimeMgr: 5,
    ItemSynthesisMgr: 42,
    WarehouseMgr: 68,
    HeroMgr: 19,
    PlayerMgr: 74,
    EquipmentMgr: 31,
    AdventureMgr: 86,
    ExtraRewardMgr: 53,
    WorkShopBuildMgr: 47,
    NewUnitMgr: 62,
    UnitCollectMgr: 95,
    NewTechnologyMgr: 80,
  },
  /** Class for each platform node, by platform. */
  PLATFORM_SCRIPT_CONFIG: {
    common: {
      Share: 'CommonShare',
      DataMgr: 'CommonDataMgr',
      PlatformUtils: 'CommonUtils',
      GameAnalytics: 'CommonGameAnalytics',
      Ads: 'CommonAds',
    },
    wechat: {
      Share: 'WechatShare',
      DataMgr: 'WechatDataMgr',
      PlatformUtils: 'WechatUtils',
      GameAnalytics: 'WechatGameAnalytics',
      Ads: 'WechatAds',
    },
  } as Record<string, Record<string, string>>,
  /** User ids on these platforms have a "-" between platform and account. */
  PLATFORM_LIST: {
    ios: 'ios',
    jrtt: 'jrtt',
    brenloTest: 'brenloTest',
    all: 'all',
    android: 'android',
  } as Record<string, string>,
  CHANNEL_QQ_GROUP_CONFIG: {
    ios: [settings.playerGroupIos],
    jrtt: [settings.playerGroupJrtt],
  } as Record<string, string[]>,
  /** Enables `Utils.log`, `Utils.warn` and `Utils.error`. */
  IS_DEBUG: true,

  // Z-order of the interface. Callers add small offsets to place nodes just above or below a layer.

  UI_PANEL_ZINDEX: 800,
  /** Flying item icons: above panels, below pop-ups. */
  UI_TOP_ZINDEX: 1000,
  UI_POP_PANEL_ZINDEX: 1100,
  /** Battle HUD, loading screens, system dialogs. */
  UI_MAX_ZINDEX: 1200,
  UI_TIP_ZINDEX: 2000,
  UI_GUIDE_INDEX: 3000,
  /** Z-order of battle objects is this minus their y, so that lower ones are drawn in front. */
  BATTLE_ROLE_MAX_INDEX: 2000,
  STAGE_ROOM_ZINDEX: {
    FARGROUND: 0,
    MIDGROUND: 10,
    BACKGROUND: 20,
    GROUND: 30,
    CHARACTER: 40,
    HP_BAR: 50,
    FOREGROUND: 60,
    TOP_EFFECT: 70,
  },

  // Paths inside the bundles

  UI_PREFAB_PATH: 'prefabs/',
  CHARACTER_PREFAB_PATH: 'prefabs/character/',
  TRIGGER_PREFAB_PATH: 'prefabs/trigger/',
  RANGE_TIP_PREFAB_PATH: 'prefabs/rangeTip/',
  EFFECT_PREFAB_PATH: 'prefabs/effect/',
  MAGIC_UNIT_PREFAB_PATH: 'prefabs/magicUnit/',
  BULLET_PREFAB_PATH: 'prefabs/bullet/',
  BATTLE_BARRIER_PREFAB_PATH: 'prefabs/barrier/',
  ULT_SKILL_PREFAB_PATH: 'prefabs/ult/',
  ROOM_PREFAB_PATH: 'prefabs/room/',
  ICON_PATH: 'icon/',
  SKIN_FILE_PATH: 'dragonBones/',

  // Touch and frame rate

  /** Squared distance from which a touch moves the joystick. */
  MOVE_DISTANCE: 100,
  /** Frames after which a resting touch attacks. */
  ATTACK_TOUCH_COUNT: 10,
  ENABLE_HERO_SLIDE: false,
  SLIDE_DISTANCE: 100,
  GAME_FRAME_RATE: { LOW: 30, HIGH: 60 },
  /** Maximum time step of movement; longer frames take several steps. */
  MAX_FRAME_DELTA_TIME: 0.025,
  LOGIC_FPS: 40,

  // Battle

  /** Room manager by stage type; `RoomMgr` for all others. */
  STAGE_MGR_CONFIG: { test: 'RoomMgr', normal: 'RoomMgr', guide: 'RoomMgrGuide' } as Record<string, string>,
  /** Maximum number of living enemies, unless the room sets its own. */
  BATTLE_ROOM_MAX_ENEMY: 20,
  AUTO_SWITCH_STATE: 0,
  /** Skill energy per active-skill point (the hero's default). */
  ACTIVE_SKILL_ENERGY_PER_POINT: 2000,
  /** Active-skill points at the start of a stage. */
  ACTIVE_SKILL_ENERGY_POINT: 2,
  /** Hero used when none is chosen; first hero of a new save. */
  DEFAULT_HERO: 'test_hero_1',
  DEFAULT_ULT_SKILL: 'hero_ultskill_a2',
  DEFAULT_BLADE_EFFECT: 'BladeEffect_wp_1',
  /** Trigger that gives a revived hero a weapon. */
  HERO_DEAD_DORP_WAEPON: 'cat_weapon_trial',
  DEFAULT_REVIVE_CHANCE: quickEncodeInt(1),
  REVIVE_COUNT_DOWN_TIME: 6,
  REVIVE_INVINCIBLE_TIME: 2,
  BATTLE_REVIVE_COST: [{ id: 'gem', quantity: quickEncodeInt(50) }],
  /** Countdown to the next offer to try a weapon. A battle lowers it by 1, a death by 3. */
  EXPERIENCE_CD: 3,
  EXPERIENCE_HERO_DEAD: 3,
  /** Coin multiplier of the settlement's extra (video) reward. */
  BATTLE_SETTLE_EXTRA_REWARD_MULTI: 30,
  SCREEN_WIDTH: 720,
  /** How far the hero runs into a room, and may leave it beyond the right edge. */
  GOTO_NEXT_ROOM_DISTANCE: 400,
  SHOW_GO_TIP_TIME: 0.1,
  ENEMY_NORMAL_START_X: 400,
  ENEMY_START_MIN_Y: 1000,
  ENEMY_START_MAX_Y: 1600,
  /** Vertical scale of ground shapes and directions, for the perspective. */
  Y_SCALE: 0.5,
  /** Velocity from which the joystick makes the hero run instead of walk. */
  HERO_RUN_MIN_SPEED: 300,
  ENABLE_HERO_PURSUE: true,
  RESET_HERO_SKILL_TIME: 0.3,
  /** Combo position at which an attack without target restarts the combo. */
  HERO_NO_TARGET_SKILL_INDEX_MAX: 5,
  /** Share of the maximum hp from which a hit flashes the screen red. */
  HERO_SHOW_HURT_RATE: 0.05,
  HERO_STANDUP_INVINCIBLE_TIME: 1,
  /** `HERO_SLIDE_VELOCITY` is also the speed of pursuits. */
  HERO_SLIDE_ENERGY_MAX: 100,
  HERO_SLIDE_COST_ENERGY: 100,
  HERO_SLIDE_INCREASE_SPEED: 500,
  HERO_SLIDE_DISTANCE: 200,
  HERO_SLIDE_VELOCITY: 2000,
  /** Minimum distance of a pursuit that triggers pursuit buffs. */
  HERO_PUSURE_ATTACK_DISTANCE: 80,
  /** Range of the hero's automatic target search. */
  HERO_MOVE_ATTACK_DISTANCE_X: 400,
  HERO_MOVE_ATTACK_DISTANCE_Y: 400,
  /** Range of a manual attack. */
  HERO_PURSUE_ATTACK_DISTANCE_X: 220,
  HERO_PURSUE_ATTACK_DISTANCE_Y: 50,
  /** Range of an automatic attack. */
  HERO_AI_ATTACK_DISTANCE_X: 400,
  HERO_AI_ATTACK_DISTANCE_Y: 400,
  /** AI ticks until the hero's AI moves again. */
  HERO_AI_WAIT_MOVE_FRAME: 10,
  /** Base critical multiplier (the attacker's bonus is added). */
  CRIT_DAMAGE_MULTI: 2,
  /** Damage varies by up to ±5 %. */
  DAMAGE_RANDOM_RANGE: 0.05,
  ATTACK_MIN_DAMAGE: 1,
  /** Repel varies by up to ±20 %. */
  REPEL_RANDOM_RANGE: 0.2,
  /** Ult energy gained for damage equal to the maximum hp. */
  DAMAGE_ULT_RATE: 2000,
  /** Stun time of a hit on a target without resistance (`antiStiff`). */
  STANDARD_STIFF_TIME: 1,
  CHARACTER_FLOAT_TIME: 0.6,
  REPEL_ACCELERATION: 1000,
  GRAVITY: 800,
  /** Hit stop and number of targets from which an attack triggers radial blur and slow motion. */
  ATTACK_RADIAL_BLUR_TIME: 0.2,
  ATTACK_RADIAL_BLUR_TARGET_COUNT: 5,
  ATTACK_SLOW_TIME_SCALE: 0.7,
  DEFAULT_DAMAGE_NUM: 'DamageNum',
  DEFAULT_CRIT_DAMAGE_NUM: 'CritDamageNum',
  GHOST_CAMERA_SIZE: 1000,
  GHOST_INTERVAL: 0.02,
  GHOST_START_OPACITY: 120,
  GHOST_FADE_OUT_TIME: 0.15,
  /** Tickets stop dropping when the player has this many. */
  MAX_TICKET: 10,
  /** Dropped coin amounts vary by up to ±10 %. */
  DROP_COIN_RANDOM_RANGE: 0.1,
  SHOW_ALL_SKILL_RANGE_TIP: true,
  TCO_REFRESH_MAX_TIMES: 999,
  TCO_TAG: { WIND: 'wind', FIRE: 'fire', ICE: 'ice', ELECTRIC: 'electric' },
  TCO_TAG_ICON: { wind: 'tag_wind', fire: 'tag_fire', ice: 'tag_ice', electric: 'tag_elec' } as Record<string, string>,

  ROLE_GROUP: { HERO: 'hero', ENEMY: 'enemy' },
  RANGE_SHAPE: { CIRCLE: 'circle', POLYGON: 'polygon', RECT: 'rect', POINT: 'point', LINE: 'line' },
  ATTACK_STAGE: { BEFORE: 0, ATTACK: 1, AFTER: 2 },
  TIME_LINE_STATE: { INITED: 0, RUNNING: 1, OVER: 2 },
  SPECIAL_EVENT_TYPE: {
    DIALOG: 'dialog',
    WHEEL_SURF: 'wheelSurf',
    EXPERIENCE: 'experience',
    EXPERIENCE_NEW: 'experienceNew',
    BUFF: 'buff',
    CLIMBTOWERPASSROOM: 'climbTowerPassRoom',
  },
  ATTACK_AI_STRATEGY: { NEAREST: 0, LAST_ATTACK: 1 },
  AI_CMD: {
    ATTACK: 'Attack',
    WALK: 'Walk',
    MOVE: 'Move',
    FORCE_RUN: 'ForceRun',
    FORCE_MOVE: 'ForceMove',
    SAFE_MOVE: 'SafeMove',
    FORCE_SAFE_MOVE: 'ForceSafeMove',
    WAIT: 'Wait',
    CAST_SKILL: 'CastSkill',
    STEP_BACK: 'StepBack',
    REGIST: 'Regist',
    UNREGIST: 'Unregist',
  },

  // Guide and language

  /** At this guide step the game starts with the tutorial battle. */
  MAIN_GUIDE_START_STEP: 'new_guide_start_battle_skill_1',
  GUIDE_TYPE: { MAIN: 'main', BRANCH: 'branch' },
  /** Tried in order when no guide is running. */
  BRANCH_GUIDE_LIST: [] as string[],
  FIRST_DEFAULT_ID: 'collect_coin',
  /** Guide flag that must be set before daily sign-in starts. */
  SIGN_START_CONDITION: 'guide_bird',
  LANGUAGE: { EN: 'en', ZHCN: 'zhcn', ZHTW: 'zhtw' },

  // Resources and the base

  DEFAULT_RESCOUCE_COIN: 200,
  DEFAULT_RESCOUCE_GEM: 10,
  DEFAULT_POPULE_NUM: 4,
  DEFAULT_MAX_EVENT_NUM: 4,
  DEFAULT_PLAY_POINT: 40,
  /** Stamina up to which it regenerates, and the time for one point. */
  DEFAULT_MAX_PLAY_POINT: quickEncodeInt(40),
  ENERGY_AUTO_INCREASE_TIME: quickEncodeInt(720),
  MAX_PLAY_POINT: 200,
  EXCHANGE_ENERGY_QUANTITY_VIDEO: quickEncodeInt(5),
  EXCHANGE_ENERGY_QUANTITY: quickEncodeInt(10),
  /** Price of `EXCHANGE_ENERGY_QUANTITY`. Not offered on any screen. */
  EXCHANGE_ENERGY_COST_GEM: quickEncodeInt(100),
  DAILY_EXCHANGE_ENERGY_TIMES: { gem: 4, video: 10 },
  /** Coins for gems. `extra`: bonus, in gems that are exchanged without being paid. */
  EXCHANGE_COIN_CONFIG: [
    { icon: 'icon_coin', gem: quickEncodeInt(20), extra: 0 },
    { icon: 'icon_coin_2', gem: quickEncodeInt(50), extra: 5 },
    { icon: 'icon_coin_3', gem: quickEncodeInt(150), extra: 20 },
    { icon: 'icon_coin_4', gem: quickEncodeInt(300), extra: 50 },
  ],
  /** For trying a promoted game. */
  EXCITATION_REWARD_GEM: quickEncodeInt(50),
  /** Cheapest first. */
  ORE_WORTH: [
    { id: 'mineral1', MineWorth: 1, UpgradeWorth: 10 },
    { id: 'mineral2', MineWorth: 10, UpgradeWorth: 100 },
    { id: 'mineral3', MineWorth: 50, UpgradeWorth: 500 },
    { id: 'mineral4', MineWorth: 200, UpgradeWorth: 2000 },
    { id: 'mineral5', MineWorth: 1000, UpgradeWorth: 10000 },
  ],
  ORE_EXTRA_BASE_VALUE: 20,
  /** Share of normal output paid for offline time. */
  OFFLINE_RESOURCE_RATE: 0.3,
  /** Absences shorter than this do not count as offline time. */
  OFF_LINE_LIMIT: 60,
  /** Maximum offline time that counts. A technology replaces it with a number of minutes. */
  OFF_LINE_MAX_LIMIT: 600,
  /**
   * Coins for a video: enabled, cooldown, daily limit, percentage, main building's minimum and maximum level, factor.
   */
  EXCHANGE_COIN_OPEN: 1,
  EXCHANGE_COIN_CD: 30,
  EXCHANGE_COIN_VIDEO_TODAY_LIMT: 50,
  EXCHANGE_COIN_PROBABILITY: 100,
  EXCHANGE_COIN_UNIT_LIMIT_MIN: 2,
  EXCHANGE_COIN_UNIT_LIMIT_MAX: 7,
  EXCHANGE_COIN_RATE: 30,
  /** Time between free normal and rare chests. */
  TREASURE_NORMAL_BOX_TIME: 300,
  TREASURE_RARE_BOX_TIME: 21600,
  SHOP_ITEM_MAX_INDEX: 6,
  SYNTHSYNTHESIS_NEED_MATERAIL_MIN: 3,
  BUILDING_ZOOM_RATE: 1.5,
  MAP_TREE_MIN_SIZE: 0.8,
  MAP_TREE_MAX_SIZE: 1.2,
  MAP_GAMEGIFS: ['', '', ''],

  // Items and equipment

  ITEM_QUALITY_SORT_WEIGHT: {
    grey: 1,
    white: 2,
    green: 3,
    blue: 4,
    purple: 5,
    orange: 6,
    red: 7,
    colorful: 8,
  } as Record<string, number>,
  ITEM_QUALITY_BG: Object.fromEntries(
    ['grey', 'white', 'green', 'blue', 'purple', 'orange', 'red', 'colorful'].map((name) => [
      name,
      `bg/icon_bg_${name}`,
    ]),
  ) as Record<string, string>,
  ITEM_QUALITY_COLOR: {
    grey: rgb(51, 51, 51),
    white: rgb(255, 255, 255),
    green: rgb(59, 124, 91),
    blue: rgb(13, 138, 230),
    purple: rgb(108, 17, 192),
    orange: rgb(215, 134, 0),
    red: rgb(233, 0, 96),
    colorful: rgb(0, 0, 0),
  } as Record<string, number>,
  /** Background colour of equipment, by quality. */
  EQUIPMENT_TYPE_COLOR: {
    grey: rgb(51, 51, 51),
    white: rgb(51, 51, 51),
    green: rgb(69, 183, 57),
    blue: rgb(44, 109, 255),
    purple: rgb(136, 44, 255),
    orange: rgb(255, 142, 42),
    red: rgb(255, 0, 0),
    colorful: rgb(0, 0, 0),
  } as Record<string, number>,
  /** Colour of item names, by quality: darker versions of the colours above, readable on paper. */
  QUALITY_TEXT_COLOR: {
    grey: rgb(51, 51, 51),
    white: rgb(51, 51, 51),
    green: rgb(40, 114, 32),
    blue: rgb(28, 84, 214),
    purple: rgb(122, 36, 230),
    orange: rgb(158, 78, 8),
    red: rgb(192, 16, 16),
    colorful: rgb(0, 0, 0),
  } as Record<string, number>,
  EQUIPMENT_SORT_WEIGHT: { weapon: 9, shild: 8, ornament: 7 } as Record<string, number>,
  EQUIPMENT_TYPE_NAME: { weapon: '武 器', shild: '护 甲', ornament: '饰 品' } as Record<string, string>,
  /** Marks in the corner of an icon. */
  ITEM_TAG: { LIMIT: 'limit', MYSTERY: 'mystery' },
  ITEM_ID: {
    EXP: 'exp',
    COIN: 'coin',
    GEM: 'gem',
    TICKET: 'ticket',
    STONE: 'stone',
    ENERGY: 'energy',
    KEY_BLUE: 'keyBlue',
    KEY_PURPLE: 'keyPurple',
    WISH_GEM: 'wishGem',
    CLIMBTOWERCOIN: 'climbTowerCoin',
    CLIMBTOWER_SHOPCOIN: 'climbTowerShopCoin',
    COINBAG_2: 'coinBag_2',
    COINBAG_3: 'coinBag_3',
    COINBAG_4: 'coinBag_4',
    ORANGE: 'orange',
    FIRECRACKERS: 'bianpao',
    SKYLANTERN: 'skyLantern',
    MATERIAL_WEAPON: 'materialWeapon',
    MYTHICDUNGEON_MEDAL: 'mythicDungeonMedal',
    MYTHICDUNGEON_OVERDUEMEDAL: 'mythicDungeonOverdueMedal',
    MYTHIC_CRYSTAL: 'mythicCrystal',
    SKILLRANDOM: 'skillRandom',
  },

  // Rewards for a video or for sharing

  EXTRA_REWARD_MODE: { NONE: 0, VIDEO: 1, SHARE: 2 },
  /** Places that offer such a reward. Counters and analytics use the values. */
  EXTRA_REWARD_SCENE: {
    SHOP_REFRESH: 'shop_refresh',
    DOUBLE_OFFLINE_REWARD: 'double_offline',
    SHOP_VIDEO_TIMES: 'shop_video_times',
    COMPLETE_MINE: 'complete_mine',
    SHOP_GEM_BIG: 'shop_gem_big',
    DAILY_SIGN_DOUBLE: 'double_daily_sign',
    SHOP_GEM_MID: 'shop_gem_mid',
    WORKSHOP_ACCELERATION: 'workshop_acceleration',
    SHOP_GEM_SMALL: 'shop_gem_small',
    EXCHANGE_COIN: 'exchange_coin',
    BATTLE_REVIVE: 'battle_revive',
    NORMAL_BOX: 'normal_box',
    EXTRA_STAGE_REWARD: 'extra_stage_reward',
    RARE_BOX: 'rare_box',
    UNLOCK_FOMULA: 'unlock_fomula',
    FREE_ENERGY: 'free_energy',
    GROW_AIM_DOUBLE_REWARD: 'grow_aim_double_reward',
    BATTLE_SETTLE_EXTRA: 'battle_settle_extra',
    TECHNOLOGY_UPGRADE_ADD_SPEED: 'technology_upgrade_add_speed',
    EXPERIENCE_EQUIPMENT: 'experience_equipment',
    COMPLETE_SWEEP: 'complete_sweep',
    SWEEP_REWARD_X3: 'sweep_reward_x3',
    REFRESH_TCO: 'refresh_tco',
    REFRESH_SKILL_TCO: 'refresh_skill_tco',
  },

  // Reasons for gaining and spending items

  ITEM_OBTAIN_WAY: {
    STAGE_DROP: '关卡掉落',
    CHAPTER_DOUBLE_REWARD: '通关奖励看视频双倍',
    STAGE_REWARD: '通关奖励',
    EQUIPMENT_RESET: '装备重置',
    SIGN_IN: '签到',
    GUIDE_REWARD: '引导奖励',
    SHOP_BOX: '商店宝箱',
    CLIMB_TOWER_EXCHANGE: '爬塔兑换',
    RECIRCLE: '回收',
    NEW_YEAR_ACTIVITY_REWARD: '新年活动奖励',
    SYNTHESIS: '装备合成',
    REDEEM_CODE: '兑换码',
    DECOMPOSE: '装备分解',
    MOVIE_VIP_LEVEL_REWARD: '观影达人等级奖励',
    EXCHANGE_COIN: '兑换金币',
    SMELTING: '装备熔炼',
    EXCHANGE_ENERGY: '兑换体力',
    MYTHICDUNGEON_PASS_STAGE: 'Vantor秘境通关',
    UPGRADE_REWARD: '升级奖励',
    MYTHICDUNGEON_SHOP: 'Vantor秘境商店',
    RANDOM_ITEM: '随机道具',
    GrowAim_REWARD: '成长任务奖励',
    SELL_EQUIPMENT: '回收装备',
    GrowAim_DOUBLE_REWARD: '成长任务双倍奖励',
    SELL_ITEM: '回收道具',
    MANUAL_COLLECTION_REWARD: '手动收集奖励',
    TURNTABLE_ITEM: '转转盘',
    SIGN_IN_DOUBLE_REWARD: '签到看视频双倍奖励',
  },
  ITEM_CONSUME_WAY: {
    OPEN_BOX: '开宝箱',
    CLIMB_TOWER_EXCHANGE: '爬塔兑换',
    UPGRADE_HERO: '升级英雄',
    SMELTING: '装备熔炼',
    UPGRADE_EQUIPMENT: '升级装备',
    REFINE_TOTEM: '御灵供奉',
    UPGRADE_TALENT: '升级天赋',
    REVERT_REFINE_TOTEM: '御灵供奉还原',
    EXCHANGE_COIN: '兑换金币',
    MYTHICDUNGEON_MEDAL_OVERDUE: ' Vantor秘境王者之证过期',
    EXCHANGE_ENERGY: '兑换体力',
    MYTHICDUNGEON_SHOP: 'Vantor秘境商店购买物品',
    SELL_SHOP: '商店回收',
    SHOP_GEM: '商店钻石购买',
    BATTLE_REVIVE: '战斗复活',
  },

  // Ads

  BANNER_REFRESH_INTERVAL: 30,
  BANNER_FORCE_REFRESH: true,
  /** Age from which a hidden banner is replaced. */
  BANNER_FORCE_REFRESH_INTERVAL: 60,
  /** Upward offset of banners on phones with a notch. */
  IPHONE_X_BANNER_OFFSET: 20,

  // Toggled by the developer panels at run time

  SHOW_BATTLE_DEBUG_FUNCTION: false,
  /** The battle runs at a fifth of its speed. */
  DEBUG_SLOWLY_ACTION: false,
  DEBUG_ATTACK_RANGE: false,
  DEBUG_BARRIER_COLLIDER: false,
  DEBUG_BATTLE_HELPER: false,
};

function rgb(red: number, green: number, blue: number): number {
  return (red << 16) | (green << 8) | blue;
}
