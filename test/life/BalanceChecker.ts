// Bookkeeping over a player's belongings: amounts must match the reported gains and losses, and nothing may get lost
// between two visits.
import { EconomicType } from '../../src/core/GameEnum';
import { GlobalEvent } from '../../src/core/GlobalEvent';
import { Utils } from '../../src/core/Utils';
import { director } from '../../src/engine/director';

/** Frames within which every change is saved. */
const SAVED_AFTER = 60;
const PIECES = 'pieces of equipment';

type Amounts = Record<string, number>;

interface Entry {
  frame: number;
  amount: number;
}

const manager = Utils.getRootModel;

export class BalanceChecker {
  readonly problems: string[] = [];
  /** Coins earned since the last reset. */
  earned = 0;
  /** Possible balances at the end of the previous visit. */
  private left: Record<string, number[]> | undefined;
  private reached: Amounts = {};
  /** Entries of this visit; undefined until the player's data has loaded. */
  private ledger: Record<string, Entry[]> | undefined;

  begin(): void {
    const owned = countOwned();
    const { left } = this;
    for (const kind of left ? namesIn(left, owned) : []) {
      const before = left![kind] ?? [0];
      const now = owned[kind] ?? 0;
      if (!before.includes(now))
        this.problems.push(`${kind}: ${before.join(' or ')} at the end of the last visit, now ${now}`);
    }
    const levels = listLevels();
    for (const [what, level] of Object.entries(this.reached)) {
      if (!(levels[what]! >= level))
        this.problems.push(`${what}: level ${level} at the end of the last visit, now ${levels[what]}`);
    }
    const { frames: frame } = director;
    this.ledger = Object.fromEntries(Object.entries(owned).map(([kind, amount]) => [kind, [{ frame, amount }]]));
    GlobalEvent.on('ON_RESOURCE_OBTAIN', (kind, amount) => this.write(kind, amount), this);
    GlobalEvent.on('ON_RESOURCE_CONSUME', (kind, amount) => this.write(kind, -amount), this);
    GlobalEvent.on('ON_WAREHOUSE_ITEM_ADD', (kind, amount) => this.write(kind, amount), this);
    GlobalEvent.on('ON_WAREHOUSE_ITEM_DEDUCT', (kind, amount) => this.write(kind, -amount), this);
    GlobalEvent.on('ON_EQUIPMENT_ADD', () => this.write(PIECES, 1), this);
    GlobalEvent.on('REMOVE_EQUIPMENT', () => this.write(PIECES, -1), this);
  }

  private write(kind: string, change: number): void {
    if (kind === EconomicType.COIN && change > 0) this.earned += change;
    this.ledger![kind] ??= [{ frame: 0, amount: 0 }];
    const entries = this.ledger![kind];
    entries.push({ frame: director.frames, amount: entries.at(-1)!.amount + change });
  }

  /** Call after the game was closed in any way. */
  end(): void {
    const { ledger } = this;
    if (!ledger) return;
    this.ledger = undefined;
    const owned = countOwned();
    const since = director.frames - SAVED_AFTER;
    this.left = {};
    for (const kind of namesIn(ledger, owned)) {
      const entries = ledger[kind] ?? [{ frame: 0, amount: 0 }];
      const last = entries.at(-1)!.amount;
      const now = owned[kind] ?? 0;
      if (last !== now) this.problems.push(`${kind}: should be ${last}, but is ${now}`);
      const before = entries.findLastIndex(({ frame }) => frame < since);
      this.left[kind] = entries.slice(Math.max(before, 0)).map(({ amount }) => amount);
    }
    // An upgrade in the last moments may be lost together with its payment, so levels are not checked then.
    const hasPaid = Object.values(this.left).some((amounts) => amounts.some((amount, i) => amount < amounts[i - 1]!));
    this.reached = hasPaid ? {} : listLevels();
  }
}

const namesIn = (...lists: object[]) => new Set(lists.flatMap((list) => Object.keys(list)));

function countOwned(): Amounts {
  const owned: Amounts = { [PIECES]: manager('EquipmentMgr')!.getEquipmentItemList().length };
  for (const kind of Object.values(EconomicType)) owned[kind] = manager('Economic')!.getResource(kind);
  // Items of one kind can be in several stacks.
  for (const { id, quantity } of manager('WarehouseMgr')!.getItemList()) owned[id] = (owned[id] ?? 0) + quantity;
  return owned;
}

function listLevels(): Amounts {
  const learning = manager('NewTechnologyMgr')!;
  const houses = manager('NewUnitMgr')!.getAllLogicUnit();
  const research = [...learning.getTechnologies()].flatMap(([unitClass, ids]) =>
    ids.map((id) => [`${id} of ${unitClass}`, learning.getTechnologyLv(unitClass, id)]),
  );
  return {
    hero: manager('HeroMgr')!.getCurrHeroLevel(),
    stage: manager('AdventureMgr')!.curr_stage,
    ...Object.fromEntries(houses.map((house) => [`building ${house.getIndex()}`, house.getLevel()])),
    ...Object.fromEntries(research),
  };
}
