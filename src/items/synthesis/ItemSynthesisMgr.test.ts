/*
 * Checks crafting, hints and saved formulas in a game with just the item managers. Each test
 * starts with one red stone, one wood, three irons and two swords, of which the second is at level
 * 7. Most calls go to `bench`, the crafting manager of that game. The last test starts another
 * game from its storage, and `bench` then still belongs to the first one.
 */
import { beforeEach, expect, test } from 'vitest';
import { startTestGame, type TestGame } from '../../../test/help/testGame';
import { itemHandlers } from '../handlers';
import { classesOfItems } from '../items.names';
import type { ItemSynthesisMgr } from './ItemSynthesisMgr';

const SWORD = 'swoRD_IROn_1';
const SWORD_FORMULA = `${SWORD}_1`;
/**
 * Ids that start with `e_` are owned pieces, whose id goes into `params`; others are stackable
 * items.
 */
const things = (...ids: string[]) =>
  ids.map((id) => (id.startsWith('e_') ? { id: 'ownedEquipment', quantity: 1, params: id } : { id, quantity: 1 }));

let game: TestGame;
let bench: ItemSynthesisMgr;

beforeEach(async () => {
  const { ItemMgr, WarehouseMgr, EquipmentMgr, ItemSynthesisMgr } = classesOfItems;
  const managers = { ItemMgr: [ItemMgr, ...itemHandlers], WarehouseMgr, EquipmentMgr, ItemSynthesisMgr };
  game = await startTestGame({}, managers);
  bench = game.get('ItemSynthesisMgr');
  game.get('ItemMgr').addItems([...things('m_stone_red', 'wood'), { id: 'm_iron_1', quantity: 3 }]);
  for (const level of [1, 7])
    game.get('EquipmentMgr').getEquipmentData(game.get('EquipmentMgr').addEquipment(SWORD))!.level = level;
});

test.each([
  [['m_iron_1', 'm_stone_red', 'm_iron_1'], SWORD],
  [['m_iron_1', 'm_iron_1', 'e_2'], 'SWORd_stEEl_1'],
  [['m_iron_1', 'm_stone_red'], undefined],
  [['m_iron_1', 'm_iron_1', 'm_stone_red', 'm_iron_1'], undefined],
  [['m_stone_red', 'm_stone_red', 'm_stone_red'], undefined],
])('crafting %j gives %s', (ids, made) => {
  const owned = () =>
    game
      .get('ItemSynthesisMgr')
      .getCanSynthesisItemList()
      .reduce((sum, { quantity }) => sum + quantity, 0);
  const before = owned();
  const granted = bench.synthesis(things(...ids));
  expect(game.get('EquipmentMgr').getEquipmentConfigId(granted?.[0]?.params ?? '')).toBe(made);
  // Three materials go and one piece comes, which is 2 less. A refused mixture takes nothing.
  expect(owned() - before).toBe(made ? -2 : 0);
  expect(bench.getFormulaList()).toHaveLength(made ? 1 : 0);
});

test('crafting hints suggest unknown formulas, and known formulas highlight matching items', () => {
  const all = bench.getLockedFomulaCount();
  expect(bench.getCanUnlockFomulaList([])).toHaveLength(all);
  // The sword formula needs both items, so it is listed once for each of them.
  const hints = bench.getCanUnlockFomulaList(things('m_iron_1', 'm_stone_red'));
  expect(hints.filter((id) => id === SWORD_FORMULA)).toHaveLength(2);
  expect(hints).not.toContain('aRmor_mAopIyIfU_1_2');
  expect(bench.getCanSynthesisItems(things('m_iron_1')).size).toBe(0);

  // With one candidate, the random choice is certain.
  expect(bench.unlockRandomFomula([SWORD_FORMULA])).toBe(SWORD_FORMULA);
  expect([...bench.getCanSynthesisItems(things('m_iron_1'))].sort()).toEqual(['m_iron_1', 'm_stone_red']);
  // The formula needs one red stone, so two of them don't fit it.
  expect(bench.getCanSynthesisItems(things('m_stone_red', 'm_stone_red')).size).toBe(0);
  expect(bench.getLockedFomulaCount()).toBe(all - 1);
});

test('formulas saved by an older version are forgotten', async () => {
  bench.checkUnlockFormula(SWORD_FORMULA);
  // Differs from the version 2 that the module reports, so loading this storage resets the data.
  bench.setDataByKey('module_version', 1, true);
  await game.frames(1);
  game = await startTestGame({ storage: { ...game.storage } }, { ItemSynthesisMgr: classesOfItems.ItemSynthesisMgr });
  expect([game.get('ItemSynthesisMgr').getFormulaList(), bench.getFormulaList()]).toEqual([[], [SWORD_FORMULA]]);
});
