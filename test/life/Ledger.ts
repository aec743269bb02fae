// Counts a player's coins and gems beside the game: what he has is what he had, with what he got and without what he paid; and
// when he comes back he has what he had when he left.
import { GlobalEvent } from '../../src/core/GlobalEvent';
import { Utils } from '../../src/core/Utils';
import { director } from '../../src/engine/director';

const KINDS = ['coin', 'gem'] as const;
/** Frames within which all that happened is saved. */
const SAVED_AFTER = 60;

interface Entry {
  frame: number;
  amount: number;
}

export class Ledger {
  readonly troubles: string[] = [];
  /** Coins that he got since somebody last set it back. */
  earned = 0;
  /** The last balances of the visit before. */
  private left: Record<string, number[]> = {};
  private book: Record<string, Entry[]> = {};

  begin(): void {
    for (const kind of KINDS) {
      const amount = this.has(kind);
      const { [kind]: left } = this.left;
      if (left && !left.includes(amount))
        this.troubles.push(`He left with ${left.join(' or ')} ${kind} and found ${amount}`);
      this.book[kind] = [{ frame: director.frames, amount }];
    }
    GlobalEvent.on('ON_RESOURCE_OBTAIN', (kind, amount) => this.write(kind, amount), this);
    GlobalEvent.on('ON_RESOURCE_CONSUME', (kind, amount) => this.write(kind, -amount), this);
  }

  private has(kind: string): number {
    return Utils.getRootModel('Economic')!.getResource(kind);
  }

  private write(kind: string, change: number): void {
    if (kind === 'coin' && change > 0) this.earned += change;
    const entries = this.book[kind];
    if (entries) entries.push({ frame: director.frames, amount: entries.at(-1)!.amount + change });
  }

  /** When the game has been closed, however. */
  end(): void {
    for (const kind of KINDS) {
      const entries = this.book[kind];
      // Closed before he saw the village.
      if (!entries) continue;
      const last = entries.at(-1)!.amount;
      if (last !== this.has(kind)) this.troubles.push(`He should have ${last} ${kind} and has ${this.has(kind)}`);
      const since = director.frames - SAVED_AFTER;
      const before = entries.findLastIndex(({ frame }) => frame < since);
      this.left[kind] = entries.slice(Math.max(before, 0)).map(({ amount }) => amount);
    }
    this.book = {};
  }
}
