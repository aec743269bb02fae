// Every offer of the shop and the chests pays once, whatever happens to its video, the date or the game.
import { beforeEach, expect, test } from 'vitest';
import type { TestGame } from '../../test/help/testGame';
import { pass, startVillage, videos } from '../../test/help/testVillage';
import { GlobalEvent } from '../core/GlobalEvent';
import { Utils } from '../core/Utils';

/**
 * Months count from 0, so this is 5 January, local time, ten seconds before midnight.
 */
const TEN_TO_MIDNIGHT = new Date(2026, 0, 5, 23, 59, 50).getTime();
const NOON = new Date(2026, 0, 5, 12, 10, 0).getTime();

/**
 * Looked up at each call, because `open` replaces the game within a test and a kept model could
 * belong to the previous one.
 */
const shop = () => Utils.getRootModel('ShopMgr')!;
const chests = () => Utils.getRootModel('TreasureBoxMgr')!;
const items = () => Utils.getRootModel('ItemMgr')!;

interface Offer {
  /** Claims the offer, after its video if it needs one. */
  take: (done: () => void) => void;
  isThere: () => boolean;
}

/**
 * Such an offer takes two steps: the end of the video only makes the reward claimable, and the
 * callback then claims it.
 */
const watchAndClaim = (id: string, scene: string): Offer => ({
  take: (done) => {
    shop().onPressedVideoBtn(id, scene, () => shop().onPressedRewardBtn(id, done));
  },
  isThere: () => shop().isVideoFree(id) === 1,
});

const FOR_VIDEOS: Record<string, Offer> = {
  'the normal chest': {
    take: (done) => chests().openBoxByVideo('single', 'normal', 1, { success: done }),
    isThere: () => chests().canExchangeNormalBox(),
  },
  'the super chest': {
    take: (done) => chests().openBoxByVideo('single', 'super', 1, { success: done }),
    isThere: () => chests().canExchangeRareBox(),
  },
  'ten gems': watchAndClaim('gem_20', 'shop_gem_small'),
};

const FOR_GOODS: Record<string, Offer> = {
  'goods for gems': {
    take: (done) => shop().onPressedGemBtn(0, done),
    isThere: () => !shop().isItemPurchased(0),
  },
  'free gems': {
    take: (done) => shop().onPressedRewardBtn('gem_free', done),
    isThere: () => shop().isVideoCanReward('gem_free') === 1,
  },
};

/**
 * Each test starts with 10 keys, so one spent key already means that the offer was used.
 */
const KEYS: Record<string, Offer> = {
  'a chest for a key': {
    take: (done) => chests().openBox('single', 'normal', 1, { success: done }),
    isThere: () => items().getItemQuantity('boxKey') === 10,
  },
  'ten chests for ten keys': {
    take: (done) => chests().openBox('continuity', 'normal', 1, { success: done }),
    isThere: () => items().getItemQuantity('boxKey') === 10,
  },
};

/**
 * Gems are written last, so their amount is the one from `ItemMgr` even if the list has an entry
 * for them.
 */
function belongings(): Record<string, number> {
  const goods = Utils.getRootModel('WarehouseMgr')!.getItemList();
  const owned = goods.map(({ id, quantity }) => [id, quantity] as const);
  return { ...Object.fromEntries(owned), gem: items().getItemQuantity('gem') };
}

let game: TestGame;
let paid = 0;
const count = () => paid++;

async function open(now: number, storage?: Record<string, string>): Promise<void> {
  game = await startVillage(storage, now);
}

beforeEach(async () => {
  await open(NOON);
  items().addItems([
    { id: 'gem', quantity: 5000 },
    { id: 'boxKey', quantity: 10 },
  ]);
  // Asks for the goods now, so that they are part of the state each test starts from.
  shop().getShopItemList();
  await game.frames(2);
  paid = 0;
});

test.each(Object.entries(FOR_VIDEOS))('%s pays once', async (_, { take, isThere }) => {
  const before = belongings();
  take(count);
  videos.pop()!.fail('视频未播放完成');
  // A failed video costs nothing: no payment, and the offer stays open.
  expect([paid, belongings(), isThere()]).toEqual([0, before, true]);

  // The first video gets no answer and is requested again; then both succeed.
  take(count);
  take(count);
  // `splice(0)` empties the queue in order of request, so `late` is the first video and `video`
  // the repeated one.
  const [late, video] = videos.splice(0);
  video!.success();
  const after = belongings();
  expect([paid, isThere()]).toEqual([1, false]);
  expect(after).not.toEqual(before);
  // Neither a second success of the same video nor the late answer of the first may pay again.
  video!.success();
  late!.success();
  expect([paid, belongings()]).toEqual([1, after]);

  // After a restart of the game.
  await game.frames(2);
  await open(NOON, game.storage);
  expect([belongings(), isThere()]).toEqual([after, false]);
});

test.each(Object.entries(FOR_VIDEOS))(
  '%s still pays if its video ends after midnight',
  async (_, { take, isThere }) => {
    await open(TEN_TO_MIDNIGHT, game.storage);
    take(count);
    // The date changes while the video is running; the payment must come through, and the offer is
    // then used up on the new day.
    await pass(game, 20);
    videos.pop()!.success();
    expect([paid, isThere()]).toEqual([1, false]);
  },
);

test.each(Object.entries({ ...FOR_VIDEOS, ...FOR_GOODS, ...KEYS }))(
  'if the game is closed while the player gets %s, he has all of it or still has the offer',
  async (_, { take, isThere }) => {
    const before = belongings();
    // The save from before the claim, in which the offer must still be there.
    const states: Record<string, string>[] = [{ ...game.storage }];
    take(count);
    // Goods and keys request no video, so the queue may be empty here.
    videos.pop()?.success();
    const after = belongings();
    expect(paid).toBe(1);
    // Saves one state right after the payment and one after each of the next two frames; the loop
    // below adds the state after the third, which makes five with the one from before.
    for (let frame = 0; frame < 3; frame++) {
      states.push({ ...game.storage });
      await game.frames(1);
    }
    const found: boolean[] = [];
    for (const storage of [...states, { ...game.storage }]) {
      await open(NOON, storage);
      found.push(isThere());
      // A save with half of the exchange, such as a spent key without the chest's contents, equals
      // neither side and fails.
      expect(belongings()).toEqual(isThere() ? before : after);
    }
    // The first and last saves must differ, or the check above would also pass if nothing were
    // ever stored.
    expect([found[0], found.at(-1)]).toEqual([true, false]);
  },
);

test("chests: every tenth draw is a better one, and a restart doesn't change the next draws", async () => {
  const calls: unknown[] = [];
  GlobalEvent.on('TREASURE_BOX_OPENED', (type, draws) => calls.push([type, draws]), calls);
  const better = new Set(
    Utils.getRootModel('ConfigMgr')!
      .getBoxPoolConfig('green_material')!
      .map(({ id }) => id),
  );
  const draw = (mode: 'single' | 'continuity') => chests().openTreasureBox('normal', 'normal', mode);

  await game.frames(2);
  const { storage } = game;
  const first = Array.from({ length: 5 }, () => draw('single')).flat();
  // The save dates from before the five draws, so the restarted game has to repeat them exactly.
  await open(NOON, { ...storage });
  GlobalEvent.on('TREASURE_BOX_OPENED', (type, draws) => calls.push([type, draws]), calls);
  expect(Array.from({ length: 5 }, () => draw('single')).flat()).toEqual(first);

  calls.length = 0;
  const ten = draw('continuity');
  // Five single draws came before, so the tenth draw is the fifth of this batch, `ten[4]`, and the
  // count is 5 + 10 = 15.
  expect([ten.length, better.has(ten[4]!.id), chests().getBoxOpenCount('normal')]).toEqual([10, true, 15]);
  // A batch is reported as one event with its size, and the other chest keeps its own count.
  expect([calls, chests().getBoxOpenCount('super')]).toEqual([[['normal', 10]], 0]);
});

test('chests: a player with too few keys keeps them', async () => {
  const reasons: string[] = [];
  const fail = (reason: string) => reasons.push(reason);
  // Leaves 9 keys, one too few for ten chests. The super chest needs another kind of key, so these
  // 9 don't help there either.
  items().deductItem('boxKey', 1);
  chests().openBox('continuity', 'normal', 1, { success: count, fail });
  chests().openBox('single', 'super', 1, { success: count, fail });
  expect([paid, reasons, items().getItemQuantity('boxKey')]).toEqual([0, ['普通钥匙不足', '高级钥匙不足'], 9]);
  items().addItem('boxKey', 6);
  // The factor multiplies the price: 10 × 1.5 = 15 keys, exactly the 9 + 6 that the player has.
  chests().openBox('continuity', 'normal', 1.5, { success: count });
  expect([paid, items().getItemQuantity('boxKey')]).toEqual([1, 0]);
});

test("chests: a clock that was set back years doesn't extend the waiting time", async () => {
  const normal = FOR_VIDEOS['the normal chest']!;
  // Ten years of 365 days in milliseconds. The chest is opened then, so its stored time lies far
  // in the future once the clock is back at `NOON`.
  await open(NOON + 10 * 365 * 86_400_000, game.storage);
  normal.take(count);
  videos.pop()!.success();
  await game.frames(2);
  await open(NOON, game.storage);
  // The wait is limited to the usual 300 seconds, not to the years between the two clocks.
  expect(chests().getNormalBoxLastTime()).toBe(300);
  await pass(game, 300);
  expect(chests().canExchangeNormalBox()).toBe(true);
});

test('market: each video also counts for the larger offers and for the day', async () => {
  const watch = (id: string) => {
    shop().onPressedVideoBtn(id, 'shop_gem_small');
    videos.pop()!.success();
  };
  const watched = () => ['gem_20', 'gem_40', 'gem_100'].map((id) => shop().getVideoTimesById(id));
  watch('gem_20');
  expect(watched()).toEqual([1, 1, 1]);
  // A video counts for its own offer and the larger ones, not for smaller ones: `gem_20` stays at
  // 1.
  watch('gem_40');
  expect(watched()).toEqual([1, 2, 2]);
  // Offers on cooldown don't count videos.
  shop().onPressedRewardBtn('gem_40', count);
  for (let i = 0; i < 5; i++) watch('gem_20');
  // Five more videos leave `gem_20` at 1 and the claimed `gem_40` at 0, while `gem_100` stops at 5
  // although 2 + 5 would be 7.
  expect([paid, watched()]).toEqual([1, [1, 0, 5]]);

  // The day's count has no such limit: 1 + 1 + 5 = 7 videos.
  expect(shop().getDailyLeftVideoTimes('gem_extra')).toBe(7);
  shop().onPressedRewardBtn('gem_extra', count);
  shop().onPressedRewardBtn('gem_extra', count);
  // One claim uses up 5 of the 7, and the remaining 2 are too few for the second. The other
  // payment was `gem_40`.
  expect([paid, shop().getDailyLeftVideoTimes('gem_extra')]).toEqual([2, 2]);
});

test('market: the red dot is shown while something can be taken without a video', async () => {
  const free = async () => {
    shop().onPressedRewardBtn('gem_free', count);
    await pass(game, shop().getNextRewardTime());
  };
  expect(shop().hasRedPoint()).toBe(1);
  shop().onPressedRewardBtn('gem_free', count);
  expect([shop().hasRedPoint(), shop().getNextRewardTime()]).toEqual([0, 300]);
  await pass(game, 300);
  expect(shop().hasRedPoint()).toBe(1);
  // With the claim above these are seven attempts, but only six pay: the last one meets the daily
  // limit, and waiting no longer brings the dot back.
  for (let i = 0; i < 6; i++) await free();
  expect([paid, shop().hasRedPoint()]).toEqual([6, 0]);
  GlobalEvent.emit('DAILY_RESET');
  expect(shop().hasRedPoint()).toBe(1);
});

test('market: the goods stay for an hour, also after a restart, and are then replaced', async () => {
  // A deep copy, so that a later change to the list can't alter the goods kept for comparison.
  const goods = () => structuredClone(shop().getShopItemList());
  const [first, gems] = [goods(), items().getItemQuantity('gem')];
  expect(first).toHaveLength(6);
  expect(first.every(({ itemInfo }) => items().getItemConfig(itemInfo!.id))).toBe(true);
  expect(shop().checkConmodityRefresh()).toBe(1);
  const noon = goods();
  expect(noon).not.toEqual(first);
  shop().onPressedGemBtn(3, count);
  shop().onPressedGemBtn(3, count);
  // The second purchase of the same item is refused, so its price is paid once.
  expect([paid, gems - items().getItemQuantity('gem')]).toEqual([1, shop().getCostByIndex(3)![0]!.quantity]);

  await game.frames(2);
  // `NOON` is 12:10, so this is 12:59. The goods change at the full hour, not 60 minutes after
  // they appeared: one more minute is enough.
  await open(NOON + 49 * 60_000, game.storage);
  expect([shop().checkConmodityRefresh(), goods(), shop().isItemPurchased(3)]).toEqual([0, noon, 1]);
  await pass(game, 60);
  expect([shop().checkConmodityRefresh(), shop().isItemPurchased(3)]).toEqual([1, 0]);
  expect(goods()).not.toEqual(noon);

  // Too expensive: nothing is bought.
  items().deductItem('gem', items().getItemQuantity('gem'));
  const before = belongings();
  shop().onPressedGemBtn(3, count);
  // The new item in this place hasn't been bought yet, so only the lack of gems can stop the
  // purchase.
  expect([paid, belongings(), shop().isItemPurchased(3)]).toEqual([1, before, 0]);
});

test('market: a saved record of an older version is reset', async () => {
  shop().onPressedRewardBtn('gem_free', count);
  shop().setDataByKey('module_version', 5, true);
  await game.frames(2);
  await open(NOON, game.storage);
  // The claim made above would count as 1 if the record had been kept.
  expect([shop().getRewardTimesById('gem_free'), shop().isUnlock()]).toEqual([0, true]);
});
