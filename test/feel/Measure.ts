// Watches a fight for as long as it lasts and says afterwards how something felt. It hears what everybody hears, and changes
// nothing. Times are seconds as the player lives them.
import { BaseModule } from '../../src/core/BaseModule';
import { director } from '../../src/engine/director';
import type { Hero } from '../../src/fight/fighters/hero/Hero';
import type { BattleMgr } from '../../src/fight/run/BattleMgr';
import type { RoomMgr } from '../../src/fight/run/RoomMgr';

export interface Measured {
  what: string;
  value: number;
  unit: string;
  /** At most this, or with `least` at least. */
  limit: number;
  least?: boolean;
}

export const holds = ({ value, limit, least }: Measured): boolean => (least ? value >= limit : value <= limit);

export abstract class Measure extends BaseModule {
  abstract results(): Measured[];

  protected get now(): number {
    return director.frames / 60;
  }

  protected get battle(): BattleMgr | undefined {
    return director.root.find('BattleField')?.get('BattleMgr');
  }

  protected get rooms(): RoomMgr | undefined {
    return this.battle?.RoomMgr as RoomMgr | undefined;
  }

  protected get hero(): Hero | undefined {
    return this.rooms?.hero as Hero | undefined;
  }
}

/** How many of these moments, in order, the worst second holds. */
export function mostInASecond(times: readonly number[]): number {
  let most = 0;
  let first = 0;
  for (let last = 0; last < times.length; last++) {
    while (times[last]! - times[first]! >= 1) first++;
    most = Math.max(most, last - first + 1);
  }
  return most;
}
