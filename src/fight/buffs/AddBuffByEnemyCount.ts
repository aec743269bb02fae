// Gives further buffs by how many enemies stand on the field.
import { BuffFollowingCount } from './BuffFollowingCount';

export class AddBuffByEnemyCount extends BuffFollowingCount {
  protected override onInit(): void {
    this.on('ON_ADD_ENEMY', this.follow);
    this.on('ON_ENEMY_COUNT_REDUCE', this.follow);
    // Whoever leaves the field hears nothing of it any more.
    this.onMessage('ON_REMOVE', this.offAll);
  }
}
