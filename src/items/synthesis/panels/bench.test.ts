// Whatever the player does, each item is in the warehouse, in a bowl or crafted into another.
import { beforeEach, expect, test } from 'vitest';
import { startPanels, type TestPanels } from '../../../../test/help/testPanels';
import { GlobalEvent } from '../../../core/GlobalEvent';
import { director } from '../../../engine/director';
import type { Node } from '../../../engine/node';
import { Figure } from '../../../engine/visuals/Figure';
import { Button } from '../../../engine/widgets/Button';
import { IconBase } from '../../../ui/icons/IconBase';
import { SynthesisSlot } from './SynthesisSlot';
import { SynthieseItemIcon } from './SynthieseItemIcon';

/**
 * Plays the crafting bench through taps on a running game and compares three views of the same
 * items: what the managers say is owned, what the list shows and what lies in the bowls.
 * beforeEach starts a game with a few materials and opens the bench. The helpers below read the
 * current state at each call, so they can be used again after any action. The last test keeps its
 * own account of the items during random play and compares it with the game after each step.
 */
const [IRON, RED, SKIN] = ['m_iron_1', 'm_stone_red', 'm_skin_1'];

let game: TestPanels;
/**
 * The helpers search below this node, so it must be assigned again whenever the panel is reopened.
 */
let bench: Node;

const owned = (id: string) => game.get('ItemMgr').getItemQuantity(id);
const pieces = () => Object.keys(game.get('EquipmentMgr').getDataByKey('equipment_list', {}));
const iconsIn = (node: Node) => node.getAllBelow(SynthieseItemIcon);
/**
 * An empty bowl gives '', which keeps the positions: ['', IRON, ''] means that just the middle one
 * is filled.
 */
const inBowls = () => bench.getAllBelow(SynthesisSlot).map(({ node }) => iconsIn(node)[0]?.data?.id ?? '');
/** In list order. */
const goods = () => iconsIn(bench.find('low')!).sort((a, b) => a.node.parent!.zIndex - b.node.parent!.zIndex);
const list = () => goods().map(({ data }) => [data!.id, data!.quantity]);
const lit = () => goods().flatMap(({ light, data }) => (light.active ? [data!.id] : []));
const sees = (text: string) => game.play.until(() => game.play.sees(text));

/** Puts an item from the list into the next free bowl. */
async function pick(id: string): Promise<void> {
  // The icon is looked up after these frames, so it is found in the list as it stands then, not as
  // the previous tap left it.
  await game.play.frames(2);
  await game.play.tap(goods().find(({ data }) => data!.id === id)!.node);
}

beforeEach(async () => {
  game = await startPanels();
  // The items are granted before the bench opens, so its list has them from the start. The counts
  // in the tests build on these quantities.
  game.get('ItemMgr').addItems([
    { id: IRON, quantity: 2 },
    { id: RED, quantity: 2 },
    { id: SKIN, quantity: 1 },
  ]);
  bench = await game.open('ItemSynthesisPanel');
});

test.each(['合 成', 'slot1'])('a tap on %s says that materials are missing', async (what) => {
  await game.play.tap(what);
  await sees('缺少合成材料');
});

test('items go into the bowls and back, and no more than the player owns', async () => {
  const { play } = game;
  await pick(IRON);
  await pick(IRON);
  // Both pieces of iron are in bowls by now, so this third tap changes nothing. The entry stays in
  // the list with 0 and moves to the end.
  await pick(IRON);
  expect([inBowls(), list()]).toEqual([
    [IRON, IRON, ''],
    [
      [RED, 2],
      [SKIN, 1],
      [IRON, 0],
    ],
  ]);
  await pick(SKIN);
  // The skin took the last bowl, so the stone is refused with a message.
  await pick(RED);
  await sees('材料个数已满！');
  // Of iron, iron and skin, these taps send back the skin and one iron. The iron that remains
  // keeps its bowl and doesn't move up to the first.
  await play.tap(iconsIn(bench.findDeep('slot2')!)[0]!.node);
  await play.tap(iconsIn(bench.findDeep('slot1')!)[0]!.node);
  expect([inBowls(), list()]).toEqual([
    ['', IRON, ''],
    [
      [RED, 2],
      [SKIN, 1],
      [IRON, 1],
    ],
  ]);
  // New items don't change what is in the bowls.
  game.get('ItemMgr').addItem(IRON, 3);
  // One iron was listed and three are new, which makes 4. The fifth is still in its bowl.
  expect(list().at(-1)).toEqual([IRON, 4]);
  await game.close();
  bench = await game.open('ItemSynthesisPanel');
  // Closing empties the bowls, and the list then shows all 5.
  expect([inBowls(), list().at(-1), owned(IRON)]).toEqual([['', '', ''], [IRON, 5], 5]);
  expect(play.errors()).toEqual([]);
});

test('a tap anywhere on the card of a formula closes it, except on its items', async () => {
  const { play, open, close, top } = game;
  const card = await open('SynthesisFomulaInfoPanel', { fomulaId: 'SWORd_stEEl_1_8', zIndex: 1102 });
  await play.tap(card.getAllBelow(IconBase)[0]!.node);
  await play.until(() => top() === 'ItemInfoPanel');
  await close();
  // The card is on top again, so the tap on its item didn't close it.
  expect(top()).toBe('SynthesisFomulaInfoPanel');
  await play.tap(card.findDeep('body')!.toScreen());
  await play.until(() => top() === 'ItemSynthesisPanel');
});

/**
 * Returns right after the tap on the button, while the crafting animation may still run. Callers
 * wait as long as they need.
 */
async function makeSword(): Promise<void> {
  for (const id of [IRON, RED, IRON]) await pick(id);
  await game.play.tap('合 成');
}

test('a sword is crafted once, however often the button is tapped, and is first in the list afterwards', async () => {
  const { play } = game;
  await makeSword();
  // The second tap may fail if the button can't be reached any more. That is fine here, as what
  // counts is the single sword below.
  await play.tap('合 成').catch(() => {});
  // Checked before the result is shown: the materials are gone at once, iron 2 - 2 = 0 and red 2 -
  // 1 = 1.
  expect([pieces(), owned(IRON), owned(RED)]).toEqual([['e_1'], 0, 1]);
  await sees('点击任意位置关闭');
  await play.seconds(0.5);
  expect(play.sees('铁剑')).toBe(true);
  await play.tap('点击任意位置关闭');
  await play.seconds(1);
  expect([inBowls(), list(), game.top()]).toEqual([
    ['', '', ''],
    [
      ['ownedEquipment', 1],
      [RED, 1],
      [SKIN, 1],
    ],
    'ItemSynthesisPanel',
  ]);
  // The formula is known now, so items that go with red stones are highlighted.
  game.get('ItemMgr').addItem(IRON, 1);
  await pick(RED);
  // The red stone is lit although the last one is in a bowl: the light depends on the type, not on
  // the quantity left.
  expect(lit()).toEqual([IRON, RED]);
  expect(play.errors()).toEqual([]);
});

// The cases are functions because bench has no value yet when this table is built.
test.each<[how: string, spoil: () => unknown]>([
  ["the bird's figure is missing", () => Object.assign(bench.getAllBelow(Figure)[0]!, { data: undefined })],
  ['all panels are closed', () => GlobalEvent.emit('HIDE_ALL_UI_PANEL')],
  ['the scene ends', () => bench.destroy()],
])('a crafted item is granted, and the bench works again, if %s during the animation', async (_, spoil) => {
  const { play, get, top, close, open } = game;
  // Makes 4 iron, enough for two swords: 2 are left after the first and 0 after the second.
  get('ItemMgr').addItem(IRON, 2);
  await makeSword();
  await play.seconds(0.2);
  spoil();
  await play.seconds(4);
  // Whether the result still appears depends on the case, so it is closed just if it is there.
  if (top() === 'SynthesisResultPanel') await play.tap('点击任意位置关闭');
  await play.seconds(1);
  expect([pieces(), owned(IRON), owned(RED)]).toEqual([['e_1'], 2, 1]);
  if (top()) await close();
  bench = await open('ItemSynthesisPanel');
  await makeSword();
  await sees('点击任意位置关闭');
  expect([pieces(), owned(IRON), owned(RED)]).toEqual([['e_1', 'e_2'], 0, 0]);
  expect(play.errors()).toEqual([]);
});

test('crafting with upgraded equipment returns its minerals, and reports them after the result', async () => {
  const { play, get } = game;
  const items = get('ItemMgr');
  items.addItem('equipment', 1, 'swoRD_IROn_1');
  items.addItem('mineral1', 40);
  get('EquipmentMgr').addEquipmentXp('e_1', [{ id: 'mineral1', quantity: 40 }]);
  // Makes sure that the equipment was really upgraded, as otherwise there would be nothing to
  // return.
  expect(get('EquipmentMgr').getEquipmentLevel('e_1')).toBeGreaterThan(1);
  for (const id of ['ownedEquipment', IRON, IRON]) await pick(id);
  await play.tap('合 成');
  await sees('点击任意位置关闭');
  // The minerals are back already, in either of two kinds, but the report has to wait until the
  // result is closed.
  expect([pieces(), play.sees('材料返还'), owned('mineral1') + owned('mineral2') > 0]).toEqual([['e_2'], false, true]);
  await play.seconds(0.5);
  await play.tap('点击任意位置关闭');
  await sees('材料返还');
  expect(play.errors()).toEqual([]);
});

/** Pseudo-random numbers, the same in each run. */
let seed = 1;
function randomBelow(end: number): number {
  // The product stays below 2^53, so it is exact. The first call gives 48271, and randomBelow(10)
  // then returns 1.
  seed = (seed * 48271) % 2147483647;
  return seed % end;
}

test('no item is lost in a thousand random actions at the crafting bench', async () => {
  const { play, get, videos } = game;
  const expected: Record<string, number> = { [IRON]: 2, [RED]: 2, [SKIN]: 1 };
  let made = 0;
  const change = (id: string, quantity: number) => {
    expected[id] = (expected[id] ?? 0) + quantity;
  };
  // Books each craft by its formula. A sword takes 2 from iron and 1 from red and adds 1 to
  // pieces; equipment used as material is taken from pieces.
  GlobalEvent.on(
    'ON_ITEM_SYNTHESIS_SUCCESS',
    (_, formula) => {
      made++;
      for (const id of get('ConfigMgr').getSynthesisFomulaConfig(formula)!.materialList!) {
        change(id.startsWith('equipment') ? 'pieces' : id, -1);
      }
      change('pieces', 1);
    },
    expected,
  );
  // Taps the position on the screen, and skips nodes that are gone by now.
  const touch = (node?: Node) => node?.running && play.tap(node.toScreen());
  // An empty list gives undefined, which touch ignores. The 1 avoids a remainder by zero, which
  // would be NaN.
  const any = <T>(list: readonly T[]) => list[randomBelow(list.length || 1)];
  const buttons = () => director.root.getAllBelow(Button).map(({ node }) => node);
  const touchGoods = (id: string) => touch(goods().find(({ data }) => data!.id === id)?.node);
  // An action that stands here twice is chosen twice as often.
  const actions = [
    async () => {
      for (const id of [IRON, RED, IRON]) await touchGoods(id);
    },
    () => touch(any(goods())?.node),
    () => touch(any(goods())?.node),
    () => touch(any(bench.valid ? bench.getAllBelow(SynthesisSlot) : [])?.holder),
    () => touch(play.find('合 成')),
    () => touch(play.find('合 成')),
    () => touch(any(buttons())),
    () => play.seconds(randomBelow(30) / 10),
    () => {
      const id = any([IRON, IRON, IRON, RED, SKIN])!;
      get('ItemMgr').addItem(id, 1);
      change(id, 1);
    },
    () => randomBelow(4) === 0 && GlobalEvent.emit('HIDE_ALL_UI_PANEL'),
    () => {
      // Takes a random waiting video and reports success twice, in about half of the cases after a
      // failure. The item counts must withstand such contradictory answers.
      const video = videos.splice(randomBelow(videos.length || 1), 1)[0];
      if (randomBelow(2)) video?.fail('视频未播放完成');
      video?.success();
      video?.success();
    },
  ];
  for (let step = 0; step < 1000; step++) {
    await any(actions)!();
    if (!game.top()) bench = await game.open('ItemSynthesisPanel');
    const now = { [IRON]: owned(IRON), [RED]: owned(RED), [SKIN]: owned(SKIN), pieces: pieces().length };
    // The step is on both sides so that a failed comparison shows when it happened. The 0 for
    // pieces holds until the first craft is booked.
    expect([step, now]).toEqual([step, { pieces: 0, ...expected }]);
    // The list is compared just while the bench is on top and can be closed.
    const isIdle = game.top() === 'ItemSynthesisPanel' && bench.findDeep('BtnClose')!.active;
    if (!isIdle) continue;
    const picked = (id: string) => inBowls().filter((other) => other === id).length;
    // Adds what is in the bowls to what is listed: with 3 owned and 1 in a bowl, the list must
    // show 2. Entries with params are left out here.
    const left = goods().flatMap(({ data }) => (data!.params ? [] : [[data!.id, data!.quantity + picked(data!.id)]]));
    expect([step, Object.fromEntries(left)]).toEqual([
      step,
      Object.fromEntries([IRON, RED, SKIN].flatMap((id) => (owned(id) ? [[id, owned(id)]] : []))),
    ]);
  }
  // Guards against a run that passes because hardly anything was crafted.
  expect(made).toBeGreaterThan(4);
  expect(play.errors()).toEqual([]);
}, 60_000);
