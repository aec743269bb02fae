// Whoever tells the minds of a room what to do together: who may attack, and where they stand.
import type { Point } from '../../../engine/node';
import type { Character } from '../../fighters/Character';
import type { AIEnemy } from '../enemy/AIEnemy';

export interface Commander {
  /** True when it is new here. */
  regist(ai: AIEnemy): boolean;
  /** True when it was here. */
  unRegist(ai: AIEnemy): boolean;
  uninit(): void;
  update?(hero: Character | undefined, dt: number): void;
}

/** One that gives each of its members a place. */
export interface Formation extends Commander {
  getTeamPos(ai: AIEnemy): Point | undefined;
  isActive(): boolean;
}
