// Sample states of the bundle "ui": parameters for panels, and setup functions for other prefabs.

import { collectItem } from '../../src/activities/rewards/collectItem';
import { CartoonStory } from '../../src/activities/stories/CartoonStory';
import { technologyItem } from '../../src/base/panels/technologyItem';
import { TransformScene } from '../../src/boot/TransformScene';
import { Define } from '../../src/core/Define';
import { BattleResult, IconType } from '../../src/core/GameEnum';
import { GlobalEvent } from '../../src/core/GlobalEvent';
import { Utils } from '../../src/core/Utils';
import { FORCE_LOGOUT_TEXT } from '../../src/data/PlatformUtils';
import type { Node } from '../../src/engine/node';
import { EquipXpItem } from '../../src/items/equipment/panels/EquipXpItem';
import { DegreeSkillItem } from '../../src/items/hero/panels/DegreeSkillItem';
import { PlayerBagPanel } from '../../src/items/panels/PlayerBagPanel';
import { RecyclePanel } from '../../src/items/panels/RecyclePanel';
import { AccurateFormulaEquipmentItem } from '../../src/items/synthesis/panels/AccurateFormulaEquipmentItem';
import { AccurateFormulaItem } from '../../src/items/synthesis/panels/AccurateFormulaItem';
import { SynthieseItemIcon } from '../../src/items/synthesis/panels/SynthieseItemIcon';
import privacyPage from '../../src/platform/opening/pages/privacy.html?url&no-inline';
import { PretendPromotion } from '../../src/platform/pretend/PretendPromotion';
import type { PromotedGame } from '../../src/platform/wechat/runtime';
import { CommonTip } from '../../src/ui/dialogs/CommonTip';
import { IconBase, type IconRecord } from '../../src/ui/icons/IconBase';
import { CommonItemFloatAnim } from '../../src/ui/rewards/CommonItemFloatAnim';
import { CommonItemFlyAnim } from '../../src/ui/rewards/CommonItemFlyAnim';
import { VideoWait } from '../../src/ui/rewards/VideoWait';
import { UiMgr } from '../../src/ui/UiMgr';
import { marketSamples } from './parts/marketSamples';
import { offers } from './parts/offerSamples';
import { setPlayer, withPlayer } from './parts/samplePlayer';
import { villageSamples } from './parts/villageSamples';

/**
 * Collects the samples of the bundle's prefabs and merges in those of offers, village and market.
 * An entry is either a plain object with the panel's parameters, a function that prepares the
 * shared models and returns such parameters, or a function that gets the prefab's node and sets it
 * up directly. Steps that need an open panel, such as pressing its icons, go into `openCallback`
 * among the parameters. The models outlive a sample, so an entry that doesn't call `setPlayer`
 * works with the player's data as it finds them.
 */
const rewards = [
  { id: 'coin', quantity: 12000 },
  { id: 'gem', quantity: 50 },
  { id: 'm_scale_2', quantity: 3 },
  { id: 'equipment', quantity: 1, params: 'SWoRd_hEll_DRAgON_1' },
  { id: 'wood4', quantity: 2 },
];

/**
 * The guide is set in the model and also passed as a parameter, so both name the same one. The
 * player's data are left alone, and `currGuideId` keeps its value after the sample.
 */
const lesson = (guideId: string) => () => {
  Utils.getRootModel('GuideMgr')!.currGuideId = guideId;
  return { guideId };
};

/** A platform that promotes other games, one of which the player has tried. */
const promoting = () => {
  // Both replaced methods below share this service, and each call of the sample makes a new one.
  const service = new PretendPromotion();
  // The functions become properties of the manager object itself and hide methods of the same name
  // in its class. Nothing puts the old ones back, so later samples get these lists too. Each
  // callback runs after an `await`, so a panel must cope with being without its games at first.
  Object.assign(Utils.getRootModel('PlatformUtils')!, {
    getSuggestList: async (shown: (games: PromotedGame[]) => void) => shown(await service.getSuggestList()),
    getExcitationList: async (shown: (games: PromotedGame[]) => void) => shown(await service.getTryPlayList()),
  });
  // The claim is made before the parameters are returned, so a panel that asks for its lists
  // afterwards finds the game already claimed.
  Utils.getRootModel('PlayerMgr')!.claimAppExcitation('hill');
  return {};
};

/**
 * Loot of the won battle; the lost one passes an empty list instead.
 */
const drops = [
  { id: 'coin', quantity: 900 },
  { id: 'm_star_4', quantity: 2 },
  { id: 'm_horn_2', quantity: 1 },
  { id: 'm_scale_2', quantity: 1 },
];

/**
 * Passed as `items`, this replaces the default amounts completely, so coins and gems have to be
 * listed as well: `setPlayer` sets either to 0 when it is missing. The other items are added after
 * the warehouse has been emptied, so the amounts here are totals and don't pile up from sample to
 * sample.
 */
const belongings = {
  coin: 12000,
  gem: 86,
  stone_tech: 86,
  boxKey: 12,
  mineral1: 46,
  mineral2: 12,
  mineral4: 4,
  mineral5: 1,
  wood: 1280,
  pickaxe1: 3,
  m_stone_red: 3,
  m_stone_yellow: 2,
  m_stone_blue: 5,
  m_iron_1: 2,
  m_skin_1: 8,
  m_scale_1: 4,
  m_horn_1: 2,
  m_bone_1: 6,
  m_gold_2: 3,
};

/** Sets the coins per minute of all huts together. */
const earning = (aMinute: number) => () => {
  // Overrides the method on the manager object with a constant, so the sample needs no huts. The
  // override stays until another call of this kind replaces it: after `earning(0)`, the manager
  // keeps reporting 0 coins per minute.
  Object.assign(Utils.getRootModel('UnitCollectMgr')!, { getAllUnitCollectVelocity: () => aMinute });
  return {};
};

/**
 * `record` is spread last and wins over the defaults: `{ id: 'm_star_4' }` gives 120 of that item,
 * `{ id: 'm_iron_1', quantity: 3 }` replaces both values, and `{}` leaves 120 wood.
 */
const icon = (type: IconType, record: Partial<IconRecord>) => (node: Node) =>
  node.need(IconBase).init(type, { id: 'wood', quantity: 120, ...record });

/**
 * Can be handed straight to `map`, because it ignores the index and the array that `map` passes as
 * well. `BattleTcoPanel` gets these records, whereas `SkillTcoPanel` gets bare ids.
 */
const choice = (id: string) => ({ id, weight: 500, isRare: false, isVideo: false });

/**
 * The order of the pieces matters, because samples refer to them by ids that `setPlayer` gives out
 * in sequence. The four worn pieces become e_1 to e_4 and the carried ones e_5 to e_16, so e_1 is
 * the weapon of level 14 and e_9 the fifth carried piece. Adding or moving a piece shifts the ids
 * behind it, and the panels would then show another one. `as const` keeps each pair a tuple of
 * kind and level, as `setPlayer` expects, instead of a loose array.
 */
const fighter = {
  level: 12,
  wears: {
    weapon: ['SWoRd_firE_1', 14],
    shild: ['ARmor_Linjia_1', 9],
    ornament_1: ['orNAMENT_huoyanjiezHi_1', 5],
    ornament_2: ['OrnamEnt_hanBInGXiAnGLIaN_1', 3],
  },
  carries: [
    ['sWorD_rED_1', 6],
    ['SWORd_stEEl_1', 4],
    ['swOrD_SOLdiER_1', 8],
    ['aRMOr_zhAnDOUKaIJIA_1', 5],
    ['Armor_FAsHIchAnGpaO_1', 2],
    ['ORNamenT_LeidiANjieZHi_1', 3],
    ['swoRD_IROn_1', 7],
    ['aRmor_mAopIyIfU_1', 3],
    ['ORNaMenT_TiEXIaNGLIAN_1', 2],
    ['oRNAmEnT_zHaNShihuizhaNg_1', 1],
    ['aRmor_JIANyIKaiJIa_1', 1],
    ['oRNamENt_tIejiezHi_1', 1],
  ],
} as const;

/**
 * Entries written here come after the spreads and would replace a merged one with the same key.
 * Some values depend on order or on `setPlayer`. `rewards.slice(0, 2)` means the coins and gems,
 * `slice(2)` the rest. `day: 2, signed: 1` moves the signed index to 3 and records days 0 and 2,
 * as day 1 counts as missed. `formulas: 999` simply unlocks the whole list, since `slice` stops at
 * its end. In `HeroInfoPanel?choose`, two more worn ornaments shift the ids by two, so e_12 is the
 * sixth carried piece, an ornament as the event says.
 */
export default {
  ...offers,
  ...villageSamples,
  ...marketSamples,
  'prefabs/CommonDialog': { content: '此操作会删除缓存的更新文件并重新下载，是否继续？' },
  'prefabs/CommonDialogTip': { content: '离线期间，苔苔们为您收集了一些资源！', rewardList: rewards.slice(2) },
  'prefabs/CommonTip': (node: Node) => node.need(CommonTip).init('金币不足！'),
  'prefabs/VideoWait': (node: Node) => node.need(VideoWait).say('点一下继续'),
  'prefabs/BrowserPanel': { url: privacyPage, title: '隐私政策' },
  'prefabs/ForceLogoutDialog': { content: FORCE_LOGOUT_TEXT },
  'prefabs/CommonRewardPanel': { itemList: rewards, contentLabel: '苔苔们送来了谢礼', isPlayFlyAnim: true },
  'prefabs/DoubleRewardPanel': {
    itemList: rewards.slice(0, 2),
    rewardScene: 'double_daily_sign',
    tip: '(当日内可随时在签到页面来进行额外领取)',
  },
  'prefabs/OfflineCollectPanel': { reward: { items: rewards.slice(0, 2), pay: () => [] } },
  'prefabs/GrowAimPanel': withPlayer({
    goals: [
      ['collect_coin', 1, 1],
      ['upgrade_1_kindWood_2', 3, 1],
      ['collect_mineral', 1, 2],
      ['collect_mineral_3', 3, 1],
      ['upgrade_tree', 0, 0],
    ],
  }),
  'prefabs/GrowAimPanel?done': withPlayer({ goals: [['upgrade_tree', 1, 0]] }),
  'prefabs/DailySignInPanel': withPlayer({ day: 2 }),
  'prefabs/DailySignInPanel?again': withPlayer({ day: 2, signed: 1 }),
  'prefabs/DailySignInPanel?taken': withPlayer({ day: 4, signed: 2 }),
  'prefabs/DailySignInPanel?last': withPlayer({ day: 6 }),
  'prefabs/DailySignInPanel?last-again': withPlayer({ day: 6, signed: 1 }),
  'prefabs/DailySignInPanel?used-up': withPlayer({ day: 7 }),
  'prefabs/DailyTaskPanel': withPlayer({
    tasks: [
      ['kill400', 250, 0],
      ['sweep1', 1, 0],
      ['openBox3', 2, 0],
      ['synthesis1', 1, 1],
      ['video3', 3, 1],
      ['task5', 2, 0],
    ],
  }),
  'prefabs/DailyTaskPanel?crowned': withPlayer({
    tasks: [
      ['passStage3', 3, 1],
      ['sweep1', 1, 1],
      ['upHero1', 1, 1],
      ['synthesis1', 1, 1],
      ['video3', 3, 1],
      ['task5', 5, 0],
    ],
  }),
  'prefabs/DailyTaskPanel?taken': withPlayer({
    tasks: [
      ['kill600', 640, 1],
      ['sweep1', 1, 1],
      ['openBox3', 10, 1],
      ['synthesis1', 1, 1],
      ['video3', 3, 1],
      ['task5', 5, 1],
    ],
  }),
  'prefabs/PlayerBagPanel': withPlayer({ ...fighter, items: belongings }),
  'prefabs/PlayerBagPanel?goods': withPlayer(
    { ...fighter, items: belongings },
    { openCallback: () => UiMgr.getUIPanel('PlayerBagPanel')!.need(PlayerBagPanel).selectMatrialShow() },
  ),
  'prefabs/PlayerBagPanel?empty': withPlayer({ items: {} }),
  'prefabs/ItemSynthesisPanel': withPlayer({ ...fighter, items: belongings }),
  'prefabs/ItemSynthesisPanel?empty': withPlayer({ items: {} }),
  'prefabs/ItemSynthesisPanel?no-materials': withPlayer({ items: { mineral1: 1 }, carries: [['swoRD_IROn_1', 1]] }),
  /** The remaining items don't complete any formula with those in the bowls. */
  'prefabs/ItemSynthesisPanel?too-dear': withPlayer(
    { items: { m_iron_1: 2, m_skin_1: 1, m_bone_1: 3 }, formulas: 9 },
    {
      // Presses need the icons of the open panel, so they can't be made while the player's data
      // are being set.
      openCallback: () => {
        // The list is fetched once, before any press, and the loop below goes on using the icon
        // found in it.
        const icons = UiMgr.getUIPanel('ItemSynthesisPanel')!.getAllBelow(SynthieseItemIcon);
        // Found by item id, so the position of the icon doesn't matter. The sample's `items` must
        // keep `m_iron_1`, or the press fails on an undefined icon.
        const iron = icons.find(({ id }) => id === 'm_iron_1')!;
        // Two presses match the two pieces of `m_iron_1` that the player owns, so a change of that
        // amount should go along with this count.
        for (let i = 0; i < 2; i++) iron.onPressed();
      },
    },
  ),
  'prefabs/SynthesisResultPanel': { itemData: { id: 'equipment', quantity: 1, params: 'swoRD_IROn_1' } },
  'prefabs/SynthesisFomulaListPanel': withPlayer({ formulas: 9 }),
  'prefabs/SynthesisFomulaListPanel?empty': withPlayer({}),
  'prefabs/SynthesisFomulaListPanel?full': withPlayer({ formulas: 999 }),
  'prefabs/SynthesisFomulaInfoPanel': { fomulaId: 'SWORd_stEEl_1_8' },
  'prefabs/ExchangeEnergyPanel': withPlayer({ refills: 3 }),
  'prefabs/ExchangeEnergyPanel?empty': withPlayer({ refills: 10 }),
  'prefabs/ExchangeCoinPanel': earning(420),
  'prefabs/ExchangeCoinPanel?empty': earning(0),
  'prefabs/ExchangeCoinPanel?full': earning(4_150_000),
  'prefabs/HotGamePanel': promoting,
  'prefabs/ExcitationPanel': promoting,
  'prefabs/ItemAccessPanel': { id: 'stone_tech', quantity: 3 },
  'prefabs/ItemAccessPanel?one': { id: 'gem', quantity: 300 },
  'prefabs/RecyclePanel': withPlayer(
    { ...fighter, items: belongings },
    { openCallback: () => UiMgr.getUIPanel('RecyclePanel')!.need(RecyclePanel).showPage('equipment') },
  ),
  'prefabs/RecyclePanel?empty': withPlayer({ items: belongings }),
  'prefabs/TestPanel': withPlayer(fighter),
  'prefabs/ItemInfoPanel?goods': { iconData: { id: 'm_star_4' } },
  'prefabs/ItemInfoPanel': { iconData: { id: 'equipment', params: 'SWoRd_hEll_DRAgON_1' } },
  'prefabs/CommonItemFloatAnim': (node: Node) =>
    node.need(CommonItemFloatAnim).init({ id: 'wood', quantity: 25, isOutline: true }),
  'prefabs/CommonItemFlyAnim': (node: Node) => node.need(CommonItemFlyAnim).init({ iconPath: 'icon/common/popul' }),
  'prefabs/icon/BaseIcon': icon(IconType.BASE, { id: 'm_star_4' }),
  'prefabs/icon/CommonItemIcon': icon(IconType.COMMON_ITEM, { tag: 'limit' }),
  'prefabs/icon/CommonBagItemIcon': icon(IconType.COMMON_BAG_ITEM, { id: 'm_horn_2' }),
  'prefabs/icon/CommonUseItemIcon': icon(IconType.COMMON_USE_ITEM, { id: 'mineral3' }),
  'prefabs/icon/SynthesisItemIcon': icon(IconType.SYNTHESIS_ITEM, { id: 'm_iron_1', quantity: 3 }),
  'prefabs/icon/CommonUseItemWidth': icon(IconType.COMMON_USE_ITEM_WIDTH, {}),
  'prefabs/BattleTcoPanel': {
    content: '选一个吧，喵喵',
    dialog: '请从中挑选一项能力',
    choices: ['tco_skill_DefenceUp', 'tco_skill_FireDamageUp', 'tco_skill_Circulation'].map(choice),
    canRefresh: true,
  },
  'prefabs/SkillTcoPanel': {
    content: '选择一项技能，喵喵喵喵',
    choices: ['act_skill_MeteoriteRain', 'act_skill_BoneNail', 'act_skill_WheelBlade'],
    canRefresh: true,
  },
  'prefabs/BattleSettlePanel': {
    result: BattleResult.SUCCESS,
    starConditions: ['通关关卡', '5分钟内通关', '复活次数小于1'],
    starList: [1, 1, 1],
    rescueCount: 1,
    dropItemList: drops,
  },
  'prefabs/BattleSettlePanel?lost': {
    result: BattleResult.FAIL,
    starConditions: ['通关关卡', '5分钟内通关', '复活次数小于1'],
    starList: [0, 0, 0],
    rescueCount: 0,
    dropItemList: [],
  },
  'prefabs/BattleSettleExtraReward': {
    content: '恭喜获得<size=46><color=#AA2200>30倍</c></size>金币奖励福利！',
    coinCount: 900,
  },
  'prefabs/BattleHurtStatisticsPanel': {
    statisticsList: [
      { damageTag: '普通攻击', realDamage: 214_000 },
      { damageTag: '陨石雨', realDamage: 127_000 },
      { damageTag: '鬼人斩', realDamage: 62_000 },
      { damageTag: '雷电风暴', realDamage: 2_800 },
    ],
  },
  'prefabs/BattleHurtStatisticsPanel?empty': {},
  'prefabs/ChapterDialogPanel': { dialogId: 'dl_new_stage_1_5' },
  'prefabs/ChapterDialogPanel?hero': { dialogId: 'dl_guide_3' },
  'prefabs/story/CartoonStory_1_end': (node: Node) =>
    node.need(CartoonStory).init({ canSkip: true, closeCallback: undefined }),
  'prefabs/story/CartoonStory_2_end': (node: Node) =>
    node.need(CartoonStory).init({ canSkip: true, closeCallback: undefined }),
  'prefabs/AdventurePanel': withPlayer({}),
  'prefabs/AdventurePanel?won': withPlayer({ stages: [2, 1, 0] }),
  'prefabs/AdventurePanel?opened': () => {
    // Three completed stages make stage 4 the current one, with all rewards of the earlier stages
    // claimed.
    setPlayer({ stages: [2, 2, 2] });
    // Reports stage 4, the current one after the three completed. It has to follow `setPlayer`,
    // which initialises the adventure data again and sets the current stage, and so could undo
    // what listeners change there.
    GlobalEvent.emit('STAGE_PASS', 4, 'main', {}, { heroId: Define.DEFAULT_HERO, heroFightPoint: 0 });
    return {};
  },
  'prefabs/AdventurePanel?swept': () => {
    // Comes first because `setPlayer` calls `initData` on the same manager that is given the sweep
    // below.
    setPlayer({ stages: [2, 2, 2] });
    // Stages count from 1, so 3 is the last of the three completed ones, not the current stage 4.
    Utils.getRootModel('AdventureMgr')!.setSweepingStartTime('main', 3, 1);
    return {};
  },
  'prefabs/ChapterSweepConfirmPanel': withPlayer({ stages: [2, 2, 2] }, { stageIndex: 3, totalTime: 600 }),
  'prefabs/StageRewardPanel': withPlayer({ stages: [2, 1, 0] }),
  'prefabs/GuideMaskPanel': lesson('new_guide_tech_2'),
  'prefabs/GuideMaskPanelOld': lesson('new_guide_tech_2'),
  'prefabs/FcocusUiPanel': { param: 'bottom:360:170' },
  'prefabs/BattleTcoListPanel': {
    tcoList: ['AttackUp', 'Circulation', 'CritUp', 'DefenceUp', 'MoveSpeedUp'].map((name) => `tco_skill_${name}`),
  },
  'prefabs/EnemyBattleBuffPanel': { buffList: ['enemyBuffAttack', 'enemyBuffShield', 'enemyBuffRecovery'] },
  'prefabs/BuffShowPanel': { buffInfo: { id: 'buff', quantity: 1, params: 'tcoSkillCirculation' } },
  'prefabs/HeroInfoPanel': withPlayer({ ...fighter, items: belongings }),
  'prefabs/HeroInfoPanel?empty': withPlayer({}),
  'prefabs/HeroInfoPanel?choose': withPlayer(
    {
      ...fighter,
      wears: {
        ...fighter.wears,
        ornament_3: ['oRNAmEnT_zHaNShihuizhaNg_1', 2],
        ornament_4: ['ORNaMenT_TiEXIaNGLIAN_1', 1],
      },
    },
    { openCallback: () => GlobalEvent.emit('EQUIPMENT_SET_POSITION', 'e_12', 'ornament') },
  ),
  'prefabs/HeroDescPanel': withPlayer(fighter),
  'prefabs/HeroDescPanel?empty': withPlayer({}),
  'prefabs/HeroUpgradePanel': withPlayer({ ...fighter, items: { coin: 50000 } }),
  'prefabs/HeroUpgradePanel?too-dear': withPlayer({ ...fighter, items: { coin: 300 } }),
  'prefabs/HeroUpgradePanel?highest': withPlayer({ ...fighter, level: 240 }),
  'prefabs/HeroSkillPanel': withPlayer({ level: 30, skills: ['hero_ultskill_a1'] }),
  'prefabs/HeroSkillPanel?empty': withPlayer({}),
  'prefabs/HeroSkillPanel?full': withPlayer({
    level: 240,
    skills: ['hero_ultskill_a1', 'hero_ultskill_a2', 'hero_ultskill_a3', 'hero_ultskill_a4'],
  }),
  'prefabs/EquipmentInfoPanel': withPlayer(fighter, { equipmentId: 'e_1' }),
  'prefabs/EquipmentInfoPanel?unworn': withPlayer(fighter, { equipmentId: 'e_9' }),
  'prefabs/EquipmentInfoPanel?full': withPlayer(
    { wears: { shild: ['ArMOR_YONGHEnGJIngUangsHEnGkAi_1', 60] } },
    { equipmentId: 'e_1' },
  ),
  'prefabs/EquipmentChangePanel': withPlayer(fighter, { equiepmentType: 'weapon', equipmentBoxType: 'weapon' }),
  'prefabs/EquipmentChangePanel?empty': withPlayer({}, { equiepmentType: 'ornament', equipmentBoxType: 'ornament_1' }),
  'prefabs/EquipmentNewUpgradePanel': withPlayer(
    { ...fighter, items: { mineral1: 46, mineral2: 12, mineral3: 7, mineral4: 4, mineral5: 1 } },
    { equipmentId: 'e_1' },
  ),
  'prefabs/EquipmentNewUpgradePanel?picked': withPlayer(
    { ...fighter, items: { mineral1: 46, mineral2: 12, mineral3: 7, mineral4: 4 } },
    {
      equipmentId: 'e_1',
      // Clicks are held back until the callback, because the items to click belong to the open
      // panel.
      openCallback: () => {
        // Picks by position: the second and fourth items are taken, the first and third skipped. A
        // change in the sample's `items` can therefore change which ones get clicked.
        const [, second, , fourth] = UiMgr.getUIPanel('EquipmentNewUpgradePanel')!.getAllBelow(EquipXpItem);
        // Clicks the second item twice and then the fourth twice. The `!` marks only quiet the
        // type check: with fewer than four items in the panel, the call on `fourth` would throw.
        for (const item of [second!, second!, fourth!, fourth!]) item.onClickAddItemNum();
      },
    },
  ),
  'prefabs/EquipmentNewUpgradePanel?no-crystals': withPlayer(fighter, { equipmentId: 'e_1' }),
  'prefabs/DegreeSkillItem': (node: Node) => node.need(DegreeSkillItem).init('hero_ultskill_a1'),
  'prefabs/collectItem': (node: Node) => node.need(collectItem).init('wood4', 25_000),
  'prefabs/technologyItem': (node: Node) => node.need(technologyItem).init({ unitClass: 'main', id: 'bless' }),
  'prefabs/AccurateFormulaItem': (node: Node) => node.need(AccurateFormulaItem).init('ArmOr_huoyANchANGpAo_1_67'),
  'prefabs/AccurateFormulaEquipmentItem': (node: Node) =>
    node.need(AccurateFormulaEquipmentItem).init({ id: 'equipment', quantity: 1, params: 'swoRD_IROn_1' }, '+'),
  'prefabs/LoadWithBlackMask': (node: Node) => {
    // The node's own opacity is all that this sample sets; no component takes part.
    node.opacity = 160;
  },
  /** Closed, as during a scene change. */
  'prefabs/TransformScene': (node: Node) => {
    // Only fields are taken out of the component. `play` and `lengthOf` are still called on
    // `animation`, so they keep their `this`.
    const { animation, inAnim, tip } = node.need(TransformScene);
    // The start is a share of the clip's length, so it follows when the clip gets longer or
    // shorter: a clip of 2 seconds would start at 1.2.
    animation.play(inAnim, { from: animation.lengthOf(inAnim) * 0.6 });
    // Switched on by hand, since the sample plays just the clip and doesn't go through a real
    // change of scene.
    tip.active = true;
  },
};
