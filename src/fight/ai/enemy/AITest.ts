// AI for experiments; no table uses it. Walks to four points and attacks targets in range.
import { AIEnemy } from './AIEnemy';

const PLACES = [
  { x: 400, y: 1000 },
  { x: 600, y: 1400 },
  { x: 100, y: 1000 },
  { x: 200, y: 1600 },
];

export class AITest extends AIEnemy {
  protected override onComeOut(): void {
    super.onComeOut();
    for (const place of PLACES) this.cmdPool.pushCmd('ForceMove', place);
  }

  protected override selfAction(): void {}
}
