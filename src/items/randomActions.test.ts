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

const HERO = Define.DEFAULT_HERO;
const SWORD = 'swoRD_IROn_1';
const STEEL_SWORD = 'SWORd_stEEl_1';
const [IRON, RED] = ['m_iron_1', 'm_stone_red'];
/**
 * Experience that one unit gives to a piece.
 */
const MINERALS = { mineral1: 10, mineral2: 100 };
const ROOM = { room_id: '1', create_time: 0, online_time: 0, offline_time: 0, units: [], popul: 0, max_popul: 4 };

/** Everything the player owns. */
interface Inventory {
  /** Amounts: money, stamina, folk at work and in total, stackable items. */
  amounts: Record<string, number>;
  /** Kind, and all experience spent on the piece. */
  pieces: Record<string, [kind: string, spentExp: number]>;
  /**
   * Piece id by box, null after the box was emptied.
   */
  worn: Record<string, string | null>;
  level: number;
  formulas: string[];
  /** Stamina refills by video, today. */
  refills: number;
}

let game: TestGame;
let expected: Inventory;
/**
 * Keeps the ids of removed pieces too and outlives restarts, so an id that is handed out twice is
 * noticed.
 */
let usedIds: Set<string>;
/**
 * Requests that `video` has not answered yet. A restart drops them.
 */
let videos: Required<RewardCallbacks>[];
let seed: number;

/**
 * Collects the callbacks, so that the test decides when and how a video ends.
 */
class Phone extends Ads {
  override showVideoAd(callbacks: RewardCallbacks): void {
    videos.push(callbacks as Required<RewardCallbacks>);
  }
}

/**
 * Starts a game from the given storage. The test calls it again with the saved storage to act out
 * a restart.
 */
async function open(storage: Record<string, string> = {}): Promise<void> {
  videos = [];
  const { ItemMgr, ...keepers } = classesOfItems;
  const { ExtraRewardMgr, ShopMgr } = classesOfActivities;
  const { NewUnitMgr } = classesOfBase;
  const others = { ...keepers, NewUnitMgr, ExtraRewardMgr, ShopMgr, ...named({ Ads: Phone }) };
  game = await startTestGame({ storage }, { ItemMgr: [ItemMgr, ...itemHandlers], ...others });
}

/**
 * Collects what the managers report in the same shape as `expected`, so the two can be compared as
 * a whole. `worn` is copied because the accounts change it in place.
 */
function read(): Inventory {
  const [heroes, village, energy] = [game.get('HeroMgr'), game.get('NewUnitMgr'), game.get('Energy')];
  const counted = [
    { id: 'coin', quantity: game.get('Economic').getResource('coin') },
    { id: 'gem', quantity: game.get('Economic').getResource('gem') },
    { id: 'energy', quantity: energy.energy },
    { id: 'work', quantity: village.getPopul() },
    { id: 'popul', quantity: village.getMaxPopul() - village.getPopul() },
    ...game.get('WarehouseMgr').getItemList(),
  ];
  const pieces = game.get('EquipmentMgr').getDataByKey('equipment_list', {});
  // Adds up the upgrade costs of all levels below the current one. A piece at level 3 with 5
  // experience has spent the costs of levels 1 and 2, plus 5.
  const spentExp = (kind: string, level: number) =>
    levelsOf(kind).reduce((sum, row) => sum + (row.level < level ? row.upgradeExp : 0), 0);
  // Zero amounts are left out here and deleted in `change`, so an item that ran out equals one
  // that was never owned.
  return {
    amounts: Object.fromEntries(counted.filter(({ quantity }) => quantity).map(({ id, quantity }) => [id, quantity])),
    pieces: Object.fromEntries(
      Object.entries(pieces).map(([id, { equipmentId, level, exp }]) => [
        id,
        [equipmentId, spentExp(equipmentId, level) + exp],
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

function randomBelow(end: number): number {
  // The product stays far below the largest exact integer, so no digits are lost. Seed 1 becomes
  // 48271, and `randomBelow(9)` then gives 4.
  seed = (seed * 48271) % 2147483647;
  return seed % end;
}

/**
 * The list must not be empty. Entries that are listed twice come up twice as often.
 */
const pick = <T>(list: readonly T[]): T => list[randomBelow(list.length)]!;

const owned = (id: string) => expected.amounts[id] ?? 0;

function change(id: string, amount: number): void {
  expected.amounts[id] = owned(id) + amount;
  if (expected.amounts[id] === 0) delete expected.amounts[id];
}

/**
 * The granted record carries the id of the new piece in `params`. It must be an id that was not
 * used before.
 */
function addPiece(kind: string, [piece]: readonly ItemRecord[]): void {
  const id = piece!.params!;
  expect(usedIds).not.toContain(id);
  usedIds.add(id);
  expected.pieces[id] = [kind, 0];
}

/** The experience spent on it is refunded if it was upgraded at least once. */
function removePiece(id: string): void {
  let [kind, spentExp] = expected.pieces[id]!;
  delete expected.pieces[id];
  // A removed piece also leaves the box in which the hero wears it.
  for (const [box, piece] of Object.entries(expected.worn)) if (piece === id) expected.worn[box] = null;
  // Experience that didn't reach the first upgrade is lost with the piece.
  if (spentExp < levelsOf(kind)[0]!.upgradeExp) return;
  // Starts at the end of the table, and each ore takes as much as fits. With worths of 100 and 10,
  // 230 experience gives 2 and 3 pieces; a rest below the smallest worth isn't refunded.
  for (const { id: mineral, UpgradeWorth } of Define.ORE_WORTH.toReversed()) {
    change(mineral, Math.floor(spentExp / UpgradeWorth));
    spentExp %= UpgradeWorth;
  }
}

/** Each returns whether it was done, and updates the accounts. */
const actions: Record<string, () => boolean> = {
  // `e_1` is the refused case: granting an owned piece by its id must add nothing.
  grant() {
    const id = pick(['coin', 'coin', 'gem', 'wood', IRON, IRON, RED, ...Object.keys(MINERALS), 'popul', SWORD, 'e_1']);
    const items = game.get('ItemMgr');
    if (id === 'e_1') expect(items.addItem('ownedEquipment', 1, id)).toEqual([]);
    else if (id === SWORD) addPiece(SWORD, items.addItem('equipment', 1, SWORD));
    else {
      const amount = 1 + randomBelow(id === 'coin' ? 9000 : 9);
      items.addItem(id, amount);
      change(id, amount);
    }
    return id !== 'e_1';
  },

  spend() {
    const ids = Array.from({ length: 1 + randomBelow(3) }, () => pick(['coin', 'gem', 'wood', RED, 'popul']));
    const price = ids.map((id) => ({ id, quantity: 1 + randomBelow(id === 'coin' ? 1000 : 4) }));
    // The same id can be in the price several times, so the sum has to be affordable: two entries
    // of 3 wood need 6.
    const sumOf = (id: string) => price.reduce((sum, item) => sum + (item.id === id ? item.quantity : 0), 0);
    const canPay = ids.every((id) => sumOf(id) <= owned(id));
    expect(game.get('ItemMgr').deductItems(price)).toBe(canPay);
    if (!canPay) return false;
    for (const { id, quantity } of price) {
      change(id, -quantity);
      // Folk that are spent aren't gone, they move from the free ones to those at work.
      if (id === 'popul') change('work', quantity);
    }
    return true;
  },

  play() {
    const isStrong = owned('energy') >= 5;
    expect(game.get('Energy').decreaseEnergy(5)).toBe(isStrong ? 1 : 0);
    if (isStrong) change('energy', -5);
    return isStrong;
  },

  // Puts on the first piece of the list, or empties the box if there is none. An empty box name
  // must change nothing and counts as refused.
  equip() {
    const box = pick([EquipmentBoxType.WEAPON, EquipmentBoxType.WEAPON, '' as EquipmentBoxType]);
    const piece = game.get('EquipmentMgr').getEquipmentList(HERO)[0]?.id;
    game.get('HeroMgr').setHeroEquipment(HERO, box, piece);
    if (box) expected.worn[box] = piece ?? null;
    return box !== ('' as EquipmentBoxType);
  },

  upgradeHero() {
    // Read before the upgrade, because the price belongs to the next level. The upgrade is also
    // tried without enough coins, to see that it then takes nothing.
    const [price] = game.get('HeroMgr').getUpgradeItem(HERO, expected.level + 1, 'upgradeUseResource')!;
    game.get('HeroMgr').upgradeHero(HERO);
    if (price!.quantity > owned('coin')) return false;
    change('coin', -price!.quantity);
    expected.level++;
    return true;
  },

  upgradeEquipment() {
    // `e_0` keeps the list from being empty and tries a piece that the player doesn't have.
    const piece = pick(['e_0', ...Object.keys(expected.pieces)]);
    const id = pick(['mineral1', 'mineral2'] as const);
    const quantity = 1 + randomBelow(4);
    // Asked before the call, since the added experience can bring the piece to its last level.
    const canGrow = game.get('EquipmentMgr').hasNextLevel(piece) && owned(id) >= quantity;
    expect(game.get('EquipmentMgr').addEquipmentXp(piece, [{ id, quantity }])).toBe(canGrow);
    if (!canGrow) return false;
    change(id, -quantity);
    expected.pieces[piece]![1] += quantity * MINERALS[id];
    return true;
  },

  make() {
    const sword = Object.keys(expected.pieces).find((id) => expected.pieces[id]![0] === SWORD) ?? 'e_0';
    // What is made, its formula and the materials. An empty formula marks a mixture that must be
    // refused.
    const [made, formula, ...ids] = pick([
      [SWORD, `${SWORD}_1`, IRON, RED, IRON],
      [STEEL_SWORD, `${STEEL_SWORD}_8`, IRON, sword, IRON],
      [STEEL_SWORD, '', sword, sword, IRON],
      [SWORD, '', IRON, IRON],
    ] as const);
    const chosen = ids.map((id) =>
      id === sword ? { id: 'ownedEquipment', quantity: 1, params: id } : { id, quantity: 1 },
    );
    // Both real formulas need two irons and differ in the middle material, which is either the
    // sword or a red stone.
    const canMake = formula && (ids[1] === sword ? expected.pieces[sword] : owned(RED)) && owned(IRON) >= 2;
    const granted = game.get('ItemSynthesisMgr').synthesis(chosen);
    expect(Boolean(granted)).toBe(Boolean(canMake));
    if (!granted) return false;
    // A spent sword goes through `removePiece`, so its experience is refunded and it is taken off
    // the hero.
    for (const id of ids) {
      if (id === sword) removePiece(id);
      else change(id, -1);
    }
    addPiece(made, granted);
    if (!expected.formulas.includes(formula)) expected.formulas.push(formula);
    return true;
  },

  /** The video ends at once or much later, twice or never. */
  video() {
    const asked = videos.length;
    game.get('Energy').exchangeEnergyByVideo();
    const isOffered = expected.refills < Define.DAILY_EXCHANGE_ENERGY_TIMES.video;
    // The limit counts videos that have paid, so several can be pending at once.
    expect(videos.length - asked).toBe(isOffered ? 1 : 0);
    // In one of four cases nothing ends now. Otherwise a random pending video does, which may be
    // from many steps ago. The `|| 1` avoids a range of zero.
    const video = randomBelow(4) ? videos.splice(randomBelow(videos.length || 1), 1)[0] : undefined;
    const isWatched = randomBelow(3) > 0;
    // After a failure, the two successes below must pay nothing; without it, just the first one
    // pays.
    if (!isWatched) video?.fail('视频未播放完成');
    video?.success();
    video?.success();
    if (!video || !isWatched) return false;
    change('energy', 5);
    expected.refills++;
    return true;
  },
};

beforeEach(async () => {
  seed = 1;
  usedIds = new Set();
  await open();
  game.get('NewUnitMgr').setDataByKey('room_data', [ROOM], true);
  expected = read();
});

test('after a thousand random actions, the player owns exactly what he was given less what he spent', async () => {
  // Counts for each action how often it was done and refused.
  const ends = Object.fromEntries(Object.keys(actions).map((name) => [name, { done: 0, refused: 0 }]));
  for (let step = 0; step < 1000; step++) {
    // `grant` is in the list twice, two of nine entries, so that there is enough to spend.
    const name = pick(['grant', ...Object.keys(actions)]);
    ends[name]![actions[name]!() ? 'done' : 'refused']++;
    // The step and name are compared along, so that a failure tells where the accounts went apart.
    expect([step, name, read()]).toEqual([step, name, expected]);
    expect(Math.min(...Object.values(expected.amounts))).toBeGreaterThan(0);

    // Often no frame passes, so several actions can fall into the same one.
    if (randomBelow(3) === 0) await game.frames(1);
    if (randomBelow(40) === 0) {
      GlobalEvent.emit('DAILY_RESET');
      expected.refills = 0;
    }
    if (randomBelow(40) === 0) {
      // The next game gets a copy of the storage while `expected` stays as it is, so everything
      // must have been saved by now.
      game.host.hide();
      await open({ ...game.storage });
      expect([step, 'restart', read()]).toEqual([step, 'restart', expected]);
    }
  }
  // An action that was hardly ever done, or hardly ever refused, would leave one of its outcomes
  // untested.
  for (const { done, refused } of Object.values(ends)) expect(Math.min(done, refused)).toBeGreaterThan(10);
});
