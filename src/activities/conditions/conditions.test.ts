/*
 * Checks condition counting and feature unlocking in whole test games made of the game's manager
 * classes. The first test fills the managers with known data through grow() and compares a table
 * of condition texts with the counts from GameConditionMgr. The second drives UiUnlockMgr with
 * guide flags and global events, then restarts from the saved storage. Both use the shared game
 * variable, which is replaced before each test, so data from one doesn't reach the other.
 */
import { beforeEach, expect, test } from 'vitest';
import { startTestGame, type TestGame } from '../../../test/help/testGame';
import { classesOfAdventure } from '../../adventure/adventure.names';
import { classesOfBase } from '../../base/base.names';
import { UnitState } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import { itemHandlers } from '../../items/handlers';
import { classesOfItems } from '../../items/items.names';
import { classesOfActivities } from '../activities.names';

/**
 * ItemMgr is taken out because it is registered as an array together with its handlers. Spreading
 * classesOfItems whole after that entry would put the plain class back over the array.
 */
const { ItemMgr, ...keepers } = classesOfItems;
const managers = {
  ItemMgr: [ItemMgr, ...itemHandlers],
  ...keepers,
  ...classesOfBase,
  ...classesOfAdventure,
  ...classesOfActivities,
};

let game: TestGame;

beforeEach(async () => {
  game = await startTestGame({}, managers);
});

function grow(): void {
  const unit = (index: string, unit_id: string, level: number, state: UnitState) => ({
    index,
    unit_id,
    start_time: 0,
    level,
    state,
  });
  // The level 9 unit is still in the build state and must not count: buildLevel:kindWood-4:2 gives
  // 1, from the level 5 unit alone, and maxBuildLevel:kindWood:9 gives 5.
  const units = [
    unit('0', 'mainBuilding1', 2, UnitState.idle),
    unit('1', 'kindWoodBuilding1', 3, UnitState.upgrade),
    unit('2', 'kindWoodBuilding1', 5, UnitState.idle),
    unit('3', 'kindWoodBuilding1', 9, UnitState.build),
  ];
  const room = { room_id: '1', create_time: 0, online_time: 0, offline_time: 0, units, popul: 0, max_popul: 4 };
  game.get('NewUnitMgr').setDataByKey('room_data', [room]);
  const tech = { tech_id: 'technology-technology_upgrade', level: 2, start_time: 0 };
  game.get('NewTechnologyMgr').setDataByKey('tech', [{ room_id: '1', tech_arr: [tech] }]);
  // The array index is the stage. With curr_stage 2 and record 4 there, 2-4 is passed and 2-5
  // isn't, while 1-20 is passed although stage 1 has record 6.
  const stages = [0, 6, 4].map((record) => ({
    record,
    sweeping_start_time: 0,
    star: 0,
    reward_state: 0,
    rescue_count: 0,
  }));
  game.get('AdventureMgr').setDataByKey('main_stage_data', stages);
  game.get('AdventureMgr').curr_stage = 2;
  game.get('GuideMgr').setFlag('can_battle', 1);
  game.get('GuideMgr').currGuideId = 'new_guide_tech_1';
  game
    .get('GrowAimMgr')
    .setDataByKey('aim_list', [{ id: 'collect_coin', progress: 99, reward_state: 1, is_tipped: 0 }]);
  // Cleared before the items are added, so that the coin conditions see exactly the 40 coins from
  // below.
  game.get('Economic').clearAll();
  game.get('ItemMgr').addItems([
    { id: 'coin', quantity: 40 },
    { id: 'equipment', quantity: 2, params: 'swoRD_IROn_1' },
  ]);
  game.get('HeroMgr').setHeroEquipment('test_hero_1', 'weapon', 'e_1');
}

test('each condition counts what the player has, up to its target', () => {
  grow();
  const conditions = game.get('GameConditionMgr');
  // Each entry is a condition, an equals sign and the expected count. Counts stop at the target:
  // 40 coins give 40 for resource:coin:100, but 30 for resource:coin:30. itemLess is strict, so 40
  // coins meet coin-41 and not coin-40.
  const counts = `
    buildLevel:kindWood-3:2=2 buildLevel:kindWood-4:2=1 buildLevel:kindWood-1:0=1 maxBuildLevel:kindWood:9=5
    buildLevelLess:kindWood-6=1 buildLevelLess:kindWood-5=0 unitLevel:0-2=1 unitLevel:3-1=0
    techLevel:technology-technology_upgrade:5=2 techLevelLess:main-bless-1=1 tecUnitLv::3=3 tecUnitLv::9=3
    mainStagePass:1-20:1=1 mainStagePass:2-4:1=1 mainStagePass:2-5:1=0 mainStagePass:3-0:1=0 mainStageLess:1=0 mainStageLess:2=1
    uiOpened:HeroInfoPanel=0 resource:coin:100=40 resource:coin:30=30 heroLevel:test_hero_1:5=1 heroLevel:nobody:1=0
    heroLevelLess:test_hero_1-2=1 heroLevelLess:test_hero_1-1=0 item:coin:100=40 itemLess:coin-41=1 itemLess:coin-40=0
    fanRong:0:99=0 guide:new_guide_tech_1=1 guideEnd:can_battle=1 guideEnd:hero_upgrade=0
    target:collect_coin:1=1 target:bless_20:1=0 targetCanReward:collect_coin=1 antitarget:collect_coin:1=0 antitarget:bless_20:1=1
    currScene:battle=0 moduleUnlock:ShopMgr=1 moduleUnlock:GrowAimMgr=0 moduleUnlock:nobody=0
    hasEquip:weapon-*:2=2 hasEquip:shild-*:2=0 hasEquip:weapon=0 untriedMine=1 equipEquipment:weapon=1 equipEquipment:shild=0
    unequipEquipment:shild=1 isInBattle:no=1 isInBattle:yes=0 anything:else:1=0`;
  const cases = counts
    .trim()
    .split(/\s+/)
    .map((text) => text.split('=') as [string, string]);
  expect(cases.map(([text]) => [text, String(conditions.getConditionCompleteCount(text))])).toEqual(cases);

  const holds = (list?: string) => conditions.checkConditions(list);
  // A missing or empty list holds. Parts joined by | must all hold, and the empty part after a
  // trailing | is ignored.
  expect([holds(), holds(''), holds('unitLevel:0-2|'), holds('unitLevel:0-2|fanRong:0:99')]).toEqual([1, 1, 1, 0]);
  // The aims add up: 2 buildings plus 1 for the guide flag.
  expect(conditions.getConditionsAimCount('buildLevel:kindWood-3:2|guideEnd:can_battle')).toBe(3);
});

test('each feature unlocks once: at the start, or after the event in its table row', async () => {
  const events: string[] = [];
  const listen = () => {
    GlobalEvent.on('UI_MODULE_UNLOCK', (tag) => events.push(tag), events);
    GlobalEvent.on('MANUAL_COLLECTION_BTN_UNLOCK', () => events.push('bless'), events);
  };
  const isOpen = (name: 'ShopMgr' | 'AdventureMgr' | 'GrowAimMgr') => game.get(name).isUnlock();
  expect([isOpen('ShopMgr'), isOpen('AdventureMgr'), isOpen('GrowAimMgr')]).toEqual([true, true, false]);
  // Listening starts after the game has, so unlocks made at the start aren't recorded.
  listen();
  GlobalEvent.emit('ON_GUIDE_FINISHED', 'any');
  game.get('GuideMgr').setFlag('new_guide_build_room', 1);
  GlobalEvent.emit('ON_GUIDE_FINISHED', 'any');
  game.get('GuideMgr').setFlag('tech_upgrade', 1);
  GlobalEvent.emit('ON_GUIDE_FINISHED', 'any');
  // The repeat must add nothing, because openParts skips managers that are already unlocked.
  GlobalEvent.emit('ON_GUIDE_FINISHED', 'any');
  expect(events).toEqual(['growAim', 'bless']);

  await game.frames(1);
  game = await startTestGame({ storage: { ...game.storage } }, managers);
  listen();
  // Runs openParts again with the listeners in place. The list stays at two because the unlocks
  // came back from the copied storage.
  GlobalEvent.emit('PLAYER_DATA_LOADED');
  expect(events).toEqual(['growAim', 'bless']);
  expect(game.get('UiUnlockMgr').checkUnlock('nothing')).toBe(true);
});
