// Coordinates the enemy AIs of a room: who may attack, and where they stand.
import type { Point } from '../../../engine/node';
import type { Character } from '../../fighters/Character';
import type { AIEnemy } from '../enemy/AIEnemy';

export interface Commander {
  /** Returns true if it was newly registered. */
  regist(ai: AIEnemy): boolean;
  /** Returns true if it was registered. */
  unRegist(ai: AIEnemy): boolean;
  uninit(): void;
  update?(hero: Character | undefined, dt: number): void;
}

/** Commander that gives each member a position. */
export interface Formation extends Commander {
  getTeamPos(ai: AIEnemy): Point | undefined;
  isActive(): boolean;
}
