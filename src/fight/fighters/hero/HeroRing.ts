// Pale ring on the ground under the hero, so that players find her in a crowd. Its tip shows her direction.
import { BattleEffect } from '../../effects/BattleEffect';
import { loadFieldPrefab } from '../../pools/fieldPrefabs';
import { RoleComponent } from '../RoleComponent';
import type { Hero } from './Hero';

/**
 * One name serves as the prefab to load, the prefab in the launch data and the template id, so
 * that they can't drift apart.
 */
const RING = 'HeroRing';
const LOOK = { prefab: RING, isGround: 1, isFollow: 1, isFollowDir: 1, playAnimOnLoad: 1 };

export class HeroRing extends RoleComponent<Hero> {
  private ring: BattleEffect | undefined;

  protected override registMessage(): void {
    this.onMessage('ON_ADD_TO_ROOM', this.onAddToRoom);
    this.onMessage('HIDE_HP_BAR', () => this.ring?.hideEffect());
    this.onMessage('SHOW_HP_BAR', () => this.ring?.playAnimation());
    this.onMessage('ON_REMOVE', this.removeRing);
  }

  private onAddToRoom(): void {
    // The ring outlives a change of room: an existing one is told of the new room instead of being
    // loaded again.
    if (this.ring) {
      this.ring.onLauncherAddToRoom();
      return;
    }
    loadFieldPrefab(this, 'effect', RING, (make) => {
      // If the hero enters another room before the prefab has arrived, two loads are under way.
      // The one that ends second finds `this.ring` set and makes nothing, so she never gets two
      // rings.
      if (!make || this.ring) return;
      this.ring = make().need(BattleEffect);
      const { x, y } = this.role.node;
      this.ring.init({ templateId: RING, prefab: RING, launcher: this.role, position: { x, y } }, LOOK);
      this.ring.onLauncherAddToRoom();
    });
  }

  private removeRing(): void {
    this.ring?.removeSelf();
    // Without this, the next `ON_ADD_TO_ROOM` would reuse the removed ring instead of loading a
    // new one.
    this.ring = undefined;
  }
}
