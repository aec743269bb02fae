// The common enemy of the guide's rooms: the weaker the hero, the less it dares, and it never kills her.
import { AIWeedEnemy } from './AIWeedEnemy';

/** Below so many hit points of the hero, the rate of a thousand. */
const RATES: readonly (readonly [hp: number, rate: number])[] = [
  [100, 0],
  [150, 10],
  [200, 20],
  [250, 50],
  [300, 100],
  [350, 150],
];

export class AIGuideEnemy extends AIWeedEnemy {
  protected override isAttack(): boolean {
    const hp = this.target?.hp ?? 0;
    const rate = RATES.find(([below]) => hp < below)?.[1] ?? 200;
    return this.canCastSkill() && this.roll(1000, rate);
  }
}
