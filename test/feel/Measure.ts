// Base class of measures: observes a fight without changing it, and returns results afterwards. Times are in seconds of
// play.
import { BaseModule } from '../../src/core/BaseModule';
import { director } from '../../src/engine/director';
import type { Hero } from '../../src/fight/fighters/hero/Hero';
import type { BattleMgr } from '../../src/fight/run/BattleMgr';
import type { RoomMgr } from '../../src/fight/run/RoomMgr';

export interface Measured {
  what: string;
  value: number;
  unit: string;
  /** Upper limit, or lower limit with `least`. */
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

/** Maximum number of these moments within one second; `times` must be sorted. */
export function mostInASecond(times: readonly number[]): number {
  let most = 0;
  let first = 0;
  for (let last = 0; last < times.length; last++) {
    while (times[last]! - times[first]! >= 1) first++;
    most = Math.max(most, last - first + 1);
  }
  return most;
}
