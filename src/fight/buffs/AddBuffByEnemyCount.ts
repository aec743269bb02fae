// Gives other buffs, one stack per enemy on the field.
import { BuffFollowingCount } from './BuffFollowingCount';

export class AddBuffByEnemyCount extends BuffFollowingCount {
  protected override onInit(): void {
    this.on('ON_ADD_ENEMY', this.follow);
    this.on('ON_ENEMY_COUNT_REDUCE', this.follow);
    // Listeners on the global bus don't end with the holder's life.
    this.onMessage('ON_REMOVE', this.offAll);
  }
}
