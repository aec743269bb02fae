// AI of common enemies in the tutorial: the fewer hit points the hero has, the less they attack, so they never kill
// her.
import { AIWeedEnemy } from './AIWeedEnemy';

/** Attack chance in 1/1000 while the hero is below these hit points. */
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
