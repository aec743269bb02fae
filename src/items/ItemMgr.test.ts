import { afterEach, beforeEach, expect, test } from 'vitest';
import { startTestGame, type TestGame } from '../../test/help/testGame';
import { classesOfBase } from '../base/base.names';
import type { ItemType } from '../core/GameEnum';
import { GlobalEvent } from '../core/GlobalEvent';
import type { ItemRecord } from '../core/helpers/lists';
import { ConfigMgr } from '../data/ConfigMgr';
import { log } from '../engine/log';
import type { ItemRow } from '../tables/items/ItemConfig';
import { itemHandlers } from './handlers';
import type { ItemMgr } from './ItemMgr';
import { classesOfItems } from './items.names';

const SWORD = 'swoRD_IROn_1';
const FORMULA = 'swoRD_IROn_1_1';
const MINERAL = 'mineral2|UpgradeWorth;100';
const PIECE = '1 ownedEquipment|e_';
const SKILL = 'hero_ultskill_a3';

/** Item types that no table uses, and a pack with fixed contents. */
const MADE_UP: Record<string, ItemRow> = {
  purse: { type: 'ExchangeCoin', name: '钱袋' },
  jewels: { type: 'RewardMaterial', name: '首饰', params: 'gem' },
  skill: { type: 'SkillItem', name: '技能' },
  pack: { type: 'RandomItem', name: '礼包', params: 'gem50' },
};

class Tables extends ConfigMgr {
  constructor() {
    super();
    const { getItemConfig } = this;
    Object.assign(this, { getItemConfig: (id: string) => MADE_UP[id] ?? getItemConfig(id) });
  }
}

let game: TestGame;
let items: ItemMgr;
let messages: string[];

beforeEach(async () => {
  const { ItemMgr, ...keepers } = classesOfItems;
  const { NewUnitMgr } = classesOfBase;
  const managers = { ConfigMgr: Tables, ItemMgr: [ItemMgr, ...itemHandlers], ...keepers, NewUnitMgr };
  game = await startTestGame({}, managers);
  items = game.get('ItemMgr');
  const folk = { popul: 8, max_popul: 10 };
  const room = { room_id: '1', create_time: 0, online_time: 0, offline_time: 0, units: [], ...folk };
  game.get('NewUnitMgr').setDataByKey('room_data', [room]);
  game.get('Economic').clearAll();
  game.get('Energy').setEnergy(20);
  items.addItem('equipment', 1, SWORD);
  messages = [];
  for (const event of ['HERO_ADD_BUFF', 'HERO_REMOVE_BUFF', 'ON_PARDON', 'ITEM_ADD', 'ITEM_DEDUCT'] as const) {
    GlobalEvent.on(event as 'ITEM_ADD', (...args) => messages.push([event, ...args.map(note)].join(' ')), items);
  }
});

afterEach(() => log.clear());

const note = (arg: unknown) => (typeof arg === 'object' ? record(arg as ItemRecord) : arg);
const record = ({ id, quantity, params }: ItemRecord) => `${quantity} ${params ? `${id}|${params}` : id}`;
const received = (...events: string[]) => messages.filter((event) => events.some((name) => event.startsWith(name)));

const pieces = () => game.get('EquipmentMgr').getDataByKey('equipment_list', {});

/** Reads the stored value of each type without `ItemMgr`. */
const keepers: Record<Exclude<ItemType, 'BattleSummon'>, () => unknown> = {
  Economic: () => game.get('Economic').getResource('coin'),
  Warehouse: () => game.get('WarehouseMgr').getItemList().map(record).join(),
  Equipment: () => Object.keys(pieces()).join(),
  OwnedEquipment: () => Object.keys(pieces()).join(),
  Fomula: () => game.get('ItemSynthesisMgr').getFormulaList().join(),
  Exp: () => game.get('PlayerMgr').exp,
  ExchangeCoin: () => game.get('Economic').getResource('coin'),
  RewardMaterial: () => game.get('Economic').getResource('gem'),
  Energy: () => game.get('Energy').energy,
  RandomItem: () => game.get('Economic').getResource('gem'),
  EventItem: () => received('ON_PARDON').join(),
  SkillItem: () => 'nothing',
  PopulItem: () => `${game.get('NewUnitMgr').getPopul()} of ${game.get('NewUnitMgr').getMaxPopul()}`,
  ULTSkillItem: () => game.get('ULTSkillMgr').hasULTSkill(SKILL),
  BattleBuff: () => received('HERO').join(),
  Unknown: () => 'nothing',
};

const BUFF = 'HERO_ADD_BUFF testHeal100 3';
const NEVER = undefined;

test.each<
  [
    type: keyof typeof keepers,
    item: [id: string, quantity: number, params?: string],
    got: string,
    kept: unknown,
    owned: number,
    cost: number,
    left: unknown,
    tooMuch: number | undefined,
  ]
>([
  ['Economic', ['coin', 5.7], '5 coin', 5, 5, -3, 2, 3],
  ['Warehouse', ['mineral2', 5], `5 ${MINERAL}`, `5 ${MINERAL}`, 5, 3, `2 ${MINERAL}`, 3],
  ['Equipment', ['equipment', 2, SWORD], `${PIECE}2,${PIECE}3`, 'e_1,e_2,e_3', 0, 1, 'e_1,e_2,e_3', NEVER],
  ['OwnedEquipment', ['ownedEquipment', 1, 'e_1'], '', 'e_1', 1, 1, '', 1],
  ['Fomula', ['fomula', 1, FORMULA], `1 fomula|${FORMULA}`, FORMULA, 0, 1, FORMULA, NEVER],
  ['Exp', ['exp', 7], '7 exp', 7, 7, 1, 7, NEVER],
  ['ExchangeCoin', ['purse', 2], '552 coin', 552, 0, 1, 552, NEVER],
  ['RewardMaterial', ['jewels', 15], '2 gem', 2, 0, 1, 2, NEVER],
  ['Energy', ['energy', 10], '10 energy', 30, 30, 5, 30, NEVER],
  ['RandomItem', ['pack', 2], '100 gem', 100, 0, 0, 100, 1],
  ['EventItem', ['pardon', 5], '5 pardon|ON_PARDON', 'ON_PARDON', 0, 1, 'ON_PARDON', NEVER],
  ['SkillItem', ['skill', 1], '', 'nothing', 0, 0, 'nothing', 1],
  ['PopulItem', ['popul', 5], '5 popul', '8 of 15', 0, 7, '15 of 15', 1],
  ['ULTSkillItem', ['ultSkill', 1, SKILL], `1 ultSkill|${SKILL}`, true, 0, 1, true, NEVER],
  [
    'BattleBuff',
    ['buffHeal', 3],
    '3 buffHeal|testHeal100',
    BUFF,
    0,
    2,
    `${BUFF},HERO_REMOVE_BUFF testHeal100 2 testHeal100`,
    NEVER,
  ],
  ['Unknown', ['unknown', 1], '1 unknown', 'nothing', 0, 1, 'nothing', NEVER],
])(
  "%s: %o is granted, counted, spent, and refused when there isn't enough",
  (type, [id, quantity, params], got, kept, owned, cost, left, tooMuch) => {
    expect(items.addItem(id, quantity, params).map(record).join()).toBe(got);
    expect([keepers[type](), items.getItemQuantity(id, params)]).toEqual([kept, owned]);

    expect(items.deductItem(id, cost, params)).toBe(cost !== 0);
    expect(keepers[type]()).toEqual(left);

    const refused: string[] = [];
    const price = { id, quantity: tooMuch ?? 1000, params };
    const sent = { fail: (reason: string) => refused.push(reason) };
    expect([items.canDeductItem(price, sent), items.deductItem(id, price.quantity, params)]).toEqual(
      tooMuch ? [false, false] : [true, true],
    );
    expect(refused).toEqual(tooMuch ? [expect.stringMatching(/不足！$/)] : []);
  },
);

test("a price that can't be paid in full costs nothing, and negative amounts give nothing", async () => {
  items.addItems([
    { id: 'coin', quantity: 9 },
    { id: 'wood', quantity: 4 },
  ]);
  const owned = () => [
    keepers.Economic(),
    keepers.Warehouse(),
    keepers.PopulItem(),
    keepers.Energy(),
    keepers.Equipment(),
  ];
  const before = owned();
  const refused: string[] = [];
  const pay = (...price: ItemRecord[]) => items.deductItems(price, { fail: (reason) => refused.push(reason) });
  const things = [
    { id: 'coin', quantity: -5 },
    { id: 'wood', quantity: 3 },
    { id: 'popul', quantity: 2 },
    { id: 'energy', quantity: 5 },
    { id: 'equipment', quantity: 1, params: SWORD },
  ];
  const sword = { id: 'ownedEquipment', quantity: 1, params: 'e_1' };
  expect(pay(...things, { id: 'wood', quantity: 3 })).toBe(false);
  expect(pay(sword, { id: 'coin', quantity: 10 })).toBe(false);
  expect(pay(sword, sword)).toBe(false);
  expect(owned()).toEqual(before);
  expect(refused).toEqual(['木头不足！', '金币不足！', '铁剑不足！']);
  expect(pay(sword, ...things)).toBe(true);
  expect(owned()).toEqual([4, '1 wood', '10 of 10', 20, '']);
});

test("a pack reports its contents first, and showing its contents doesn't grant them", () => {
  const held = items.getFinalItemList([
    { id: 'pack', quantity: 3 },
    { id: 'wood', quantity: 1 },
  ]);
  expect(held.map(record)).toEqual(['50 gem', '50 gem', '50 gem', '1 wood']);
  expect(messages).toEqual([]);
  items.addItem('pack', 3);
  expect(messages).toEqual(['ITEM_ADD 150 gem', 'ITEM_ADD 3 pack|gem50']);
});

test('an item without the parameters it needs is not granted, and the log names it', () => {
  for (const id of ['equipment', 'buff', 'fomula', 'ultSkill', 'nothing', 'summon']) {
    log.clear();
    expect([id, items.addItem(id, 1)]).toEqual([id, []]);
    expect(log.lines.length).toBe(id === 'summon' ? 0 : 1);
  }
});
