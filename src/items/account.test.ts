// A thousand random actions of a player. The test keeps its own accounts and compares them after each step.
import { beforeEach, expect, test } from 'vitest';
import { startTestGame, type TestGame } from '../../test/help/testGame';
import { classesOfActivities } from '../activities/activities.names';
import { classesOfBase } from '../base/base.names';
import { Define } from '../core/Define';
import { EquipmentBoxType } from '../core/GameEnum';
import { GlobalEvent } from '../core/GlobalEvent';
import type { ItemRecord } from '../core/helpers/lists';
import { named } from '../engine/names';
import { Ads } from '../platform/game/Ads';
import type { RewardCallbacks } from '../ui/rewards/RewardCallbacks';
import { itemHandlers } from './handlers';
import { classesOfItems } from './items.names';

/**
 * Plays against the game's own managers and mirrors each action in `book`. An action draws its
 * arguments with `below`, works out from `book` what the game should do, calls the manager and
 * updates `book` if the action succeeded. `read` builds the same structure from the managers, so
 * one comparison also catches changes to things the action shouldn't touch. `open` starts the
 * game, first with empty storage and later with a copy of the saved one. The draws form one
 * sequence, so an added or removed call to `below` changes the rest of the run.
 */
const HERO = Define.DEFAULT_HERO;
const SWORD = 'swoRD_IROn_1';
const STEEL_SWORD = 'SWORd_stEEl_1';
const [IRON, RED] = ['m_iron_1', 'm_stone_red'];
/**
 * Experience that one mineral gives to a piece of equipment.
 */
const MINERALS = { mineral1: 10, mineral2: 100 };
/**
 * Nobody is at work at first, so 4 folk are free to be spent.
 */
const ROOM = { room_id: '1', create_time: 0, online_time: 0, offline_time: 0, units: [], popul: 0, max_popul: 4 };

/** Everything the player owns. */
interface Book {
  /** Amounts: money, stamina, folk at work and in total, stackable items. */
  amounts: Record<string, number>;
  /** Kind, and all experience spent on the piece. */
  pieces: Record<string, [kind: string, fed: number]>;
  /**
   * Id of the piece in each box, or null once the box has been emptied.
   */
  worn: Record<string, string | null>;
  level: number;
  formulas: string[];
  /** Stamina refills by video, today. */
  refills: number;
}

let game: TestGame;
let book: Book;
/**
 * Ids of all pieces granted during the test, including lost ones. It outlives restarts, which must
 * not lead to an id being used again.
 */
let everGiven: Set<string>;
/**
 * Callbacks of videos that were started but haven't ended.
 */
let videos: Required<RewardCallbacks>[];
let chance: number;

/**
 * Keeps the callbacks instead of playing anything, so that `video` decides when and how a video
 * ends.
 */
class Phone extends Ads {
  override showVideoAd(callbacks: RewardCallbacks): void {
    videos.push(callbacks as Required<RewardCallbacks>);
  }
}

async function open(storage: Record<string, string> = {}): Promise<void> {
  // Videos of the previous game are dropped; after a restart they never end.
  videos = [];
  const { ItemMgr, ...keepers } = classesOfItems;
  const { ExtraRewardMgr, ShopMgr } = classesOfActivities;
  const { NewUnitMgr } = classesOfBase;
  const others = { ...keepers, NewUnitMgr, ExtraRewardMgr, ShopMgr, ...named({ Ads: Phone }) };
  game = await startTestGame({ storage }, { ItemMgr: [ItemMgr, ...itemHandlers], ...others });
}

function read(): Book {
  const [heroes, village, energy] = [game.get('HeroMgr'), game.get('NewUnitMgr'), game.get('Energy')];
  // `popul` counts free folk, the total less those at work, since only they can be spent.
  const counted = [
    { id: 'coin', quantity: game.get('Economic').getResource('coin') },
    { id: 'gem', quantity: game.get('Economic').getResource('gem') },
    { id: 'energy', quantity: energy.energy },
    { id: 'work', quantity: village.getPopul() },
    { id: 'popul', quantity: village.getMaxPopul() - village.getPopul() },
    ...game.get('WarehouseMgr').getItemList(),
  ];
  const pieces = game.get('EquipmentMgr').getDataByKey('equipment_list', {});
  // The game keeps a level and the experience within it, the book a single sum. A piece at level 3
  // with 20 experience counts as `upgradeExp` of the rows below level 3, plus 20.
  const fed = (kind: string, level: number) =>
    levelsOf(kind).reduce((sum, row) => sum + (row.level < level ? row.upgradeExp : 0), 0);
  return {
    amounts: Object.fromEntries(counted.filter(({ quantity }) => quantity).map(({ id, quantity }) => [id, quantity])),
    pieces: Object.fromEntries(
      Object.entries(pieces).map(([id, { equipmentId, level, exp }]) => [
        id,
        [equipmentId, fed(equipmentId, level) + exp],
      ]),
    ),
    worn: { ...heroes.getHeroData(HERO)!.equipments },
    level: heroes.getCurrHeroLevel(),
    formulas: game.get('ItemSynthesisMgr').getFormulaList(),
    refills: energy.daily_exchange_times_video,
  };
}

const levelsOf = (kind: string) => game.get('ConfigMgr').getEquipmentLevelConfig(kind)!;

// Pseudo-random numbers, the same in each run

function below(end: number): number {
  // The product stays far below 2^53, so it is exact. The modulus is prime, so a start at 1 never
  // leads to 0, where the sequence would stick.
  chance = (chance * 48271) % 2147483647;
  // Gives 0 to `end` - 1. `end` must not be 0, as the result would be NaN.
  return chance % end;
}

/**
 * An entry listed twice is twice as likely.
 */
const pick = <T>(list: readonly T[]): T => list[below(list.length)]!;

const owned = (id: string) => book.amounts[id] ?? 0;

function enter(id: string, amount: number): void {
  book.amounts[id] = owned(id) + amount;
  // `read` leaves out zero amounts, so the book must not keep them either.
  if (book.amounts[id] === 0) delete book.amounts[id];
}

function enterPiece(kind: string, [piece]: readonly ItemRecord[]): void {
  const id = piece!.params!;
  expect(everGiven).not.toContain(id);
  everGiven.add(id);
  book.pieces[id] = [kind, 0];
}

/** The experience spent on it is refunded if it was upgraded at least once. */
function losePiece(id: string): void {
  let [kind, fed] = book.pieces[id]!;
  delete book.pieces[id];
  // A lost piece also leaves the box it was worn in.
  for (const [box, piece] of Object.entries(book.worn)) if (piece === id) book.worn[box] = null;
  if (fed < levelsOf(kind)[0]!.upgradeExp) return;
  // Starts from the end of the list, which must hold the largest worth. With worths of 100 and 10,
  // 230 experience returns 2 and 3 minerals, and a rest below 10 is lost.
  for (const { id: mineral, UpgradeWorth } of Define.ORE_WORTH.toReversed()) {
    enter(mineral, Math.floor(fed / UpgradeWorth));
    fed %= UpgradeWorth;
  }
}

/** Each returns whether it was done, and updates the accounts. */
const actions: Record<string, () => boolean> = {
  grant() {
    const id = pick(['coin', 'coin', 'gem', 'wood', IRON, IRON, RED, ...Object.keys(MINERALS), 'popul', SWORD, 'e_1']);
    const items = game.get('ItemMgr');
    // Granting a piece by its own id yields nothing, so this counts as refused.
    if (id === 'e_1') expect(items.addItem('ownedEquipment', 1, id)).toEqual([]);
    else if (id === SWORD) enterPiece(SWORD, items.addItem('equipment', 1, SWORD));
    else {
      const amount = 1 + below(id === 'coin' ? 9000 : 9);
      items.addItem(id, amount);
      enter(id, amount);
    }
    return id !== 'e_1';
  },

  spend() {
    const ids = Array.from({ length: 1 + below(3) }, () => pick(['coin', 'gem', 'wood', RED, 'popul']));
    const price = ids.map((id) => ({ id, quantity: 1 + below(id === 'coin' ? 1000 : 4) }));
    const sumOf = (id: string) => price.reduce((sum, item) => sum + (item.id === id ? item.quantity : 0), 0);
    // Compares sums, as an id can be drawn more than once. With 4 wood, costs of 3 and 3 are
    // refused though each alone could be paid.
    const canPay = ids.every((id) => sumOf(id) <= owned(id));
    expect(game.get('ItemMgr').deductItems(price)).toBe(canPay);
    if (!canPay) return false;
    for (const { id, quantity } of price) {
      enter(id, -quantity);
      // Spent folk aren't gone; they move to work, and the total stays the same.
      if (id === 'popul') enter('work', quantity);
    }
    return true;
  },

  play() {
    const isStrong = owned('energy') >= 5;
    expect(game.get('Energy').decreaseEnergy(5)).toBe(isStrong ? 1 : 0);
    if (isStrong) enter('energy', -5);
    return isStrong;
  },

  equip() {
    // The empty box name must change nothing, and it is the refused case here.
    const box = pick([EquipmentBoxType.WEAPON, EquipmentBoxType.WEAPON, '' as EquipmentBoxType]);
    const piece = game.get('EquipmentMgr').getEquipmentList(HERO)[0]?.id;
    game.get('HeroMgr').setHeroEquipment(HERO, box, piece);
    // With no piece to wear, the box is emptied.
    if (box) book.worn[box] = piece ?? null;
    return box !== ('' as EquipmentBoxType);
  },

  upgradeHero() {
    // Read before the upgrade, while the next level is still `book.level` + 1.
    const [price] = game.get('HeroMgr').getUpgradeItem(HERO, book.level + 1, 'upgradeUseResource')!;
    game.get('HeroMgr').upgradeHero(HERO);
    if (price!.quantity > owned('coin')) return false;
    enter('coin', -price!.quantity);
    book.level++;
    return true;
  },

  upgradeEquipment() {
    // `e_0` is a piece he doesn't own, so there is a choice even without equipment.
    const piece = pick(['e_0', ...Object.keys(book.pieces)]);
    const id = pick(['mineral1', 'mineral2'] as const);
    const quantity = 1 + below(4);
    // Asked beforehand, since the added experience may bring the piece to its last level.
    const canGrow = game.get('EquipmentMgr').hasNextLevel(piece) && owned(id) >= quantity;
    expect(game.get('EquipmentMgr').addEquipmentXp(piece, [{ id, quantity }])).toBe(canGrow);
    if (!canGrow) return false;
    enter(id, -quantity);
    book.pieces[piece]![1] += quantity * MINERALS[id];
    return true;
  },

  make() {
    const sword = Object.keys(book.pieces).find((id) => book.pieces[id]![0] === SWORD) ?? 'e_0';
    // Each row holds the result, the formula it teaches and the ingredients. Rows with an empty
    // formula must be refused, among them one that uses the same sword twice.
    const [made, formula, ...ids] = pick([
      [SWORD, `${SWORD}_1`, IRON, RED, IRON],
      [STEEL_SWORD, `${STEEL_SWORD}_8`, IRON, sword, IRON],
      [STEEL_SWORD, '', sword, sword, IRON],
      [SWORD, '', IRON, IRON],
    ] as const);
    const chosen = ids.map((id) =>
      id === sword ? { id: 'ownedEquipment', quantity: 1, params: id } : { id, quantity: 1 },
    );
    // Two iron are needed because each row that can work lists it twice.
    const canMake = formula && (ids[1] === sword ? book.pieces[sword] : owned(RED)) && owned(IRON) >= 2;
    const granted = game.get('ItemSynthesisMgr').synthesis(chosen);
    expect(Boolean(granted)).toBe(Boolean(canMake));
    if (!granted) return false;
    for (const id of ids) {
      if (id === sword) losePiece(id);
      else enter(id, -1);
    }
    enterPiece(made, granted);
    // Making the same thing again must not list its formula twice.
    if (!book.formulas.includes(formula)) book.formulas.push(formula);
    return true;
  },

  /** The video ends at once or much later, twice or never. */
  video() {
    const asked = videos.length;
    game.get('Energy').exchangeEnergyByVideo();
    // Only watched videos count towards the limit, so several can be pending at once.
    const isOffered = book.refills < Define.DAILY_EXCHANGE_ENERGY_TIMES.video;
    expect(videos.length - asked).toBe(isOffered ? 1 : 0);
    // In three of four cases a pending video ends, perhaps one from an earlier step. `|| 1` avoids
    // `below(0)`.
    const video = below(4) ? videos.splice(below(videos.length || 1), 1)[0] : undefined;
    const isWatched = below(3) > 0;
    if (!isWatched) video?.fail('视频未播放完成');
    // Success is reported even after a failure, and always twice. The failed video must give
    // nothing, the watched one a single refill.
    video?.success();
    video?.success();
    if (!video || !isWatched) return false;
    enter('energy', 5);
    book.refills++;
    return true;
  },
};

beforeEach(async () => {
  chance = 1;
  everGiven = new Set();
  await open();
  game.get('NewUnitMgr').setDataByKey('room_data', [ROOM], true);
  // Read last, so the book starts from whatever a new game contains.
  book = read();
});

test('whatever he does, he owns what he was given less what he spent', async () => {
  const ends = Object.fromEntries(Object.keys(actions).map((name) => [name, { done: 0, refused: 0 }]));
  for (let step = 0; step < 1000; step++) {
    // `grant` is listed twice, so that there is more to spend.
    const name = pick(['grant', ...Object.keys(actions)]);
    ends[name]![actions[name]!() ? 'done' : 'refused']++;
    // Step and name are on both sides only to show in a failure message where the accounts parted.
    expect([step, name, read()]).toEqual([step, name, book]);
    // Zeros are already removed from the book, so this fails only on a negative amount.
    expect(Math.min(...Object.values(book.amounts))).toBeGreaterThan(0);

    // Some actions thus share a frame and others don't.
    if (below(3) === 0) await game.frames(1);
    if (below(40) === 0) {
      GlobalEvent.emit('DAILY_RESET');
      book.refills = 0;
    }
    if (below(40) === 0) {
      // Hiding comes before the copy, because the restarted game knows only what is in storage by
      // then.
      game.host.hide();
      await open({ ...game.storage });
      expect([step, 'restart', read()]).toEqual([step, 'restart', book]);
    }
  }
  // Guards the test itself: an action that nearly always succeeds, or nearly always fails, would
  // check only one side.
  for (const { done, refused } of Object.values(ends)) expect(Math.min(done, refused)).toBeGreaterThan(10);
});
