// Shows a fighter's blade trail, if it has one.
import type { Character } from '../fighters/Character';
import { RoleComponent } from '../fighters/RoleComponent';
import { loadFieldPrefab } from '../pools/fieldPrefabs';
import { BladeEffect } from './BladeEffect';

export class BladeEffectComponent extends RoleComponent<Character> {
  private bladeEffect: BladeEffect | undefined;
  private prefabName = '';

  protected override registMessage(): void {
    this.onMessage('INIT_BLADE_EFFECT', this.initEffect);
    // The direction is read once, when the motion starts. If the fighter turns during the motion,
    // the trail isn't told.
    this.onMessage('PLAY_BLADE_EFFCT', (motion) => this.bladeEffect?.show(this.role.getDir(), motion));
    this.onMessage('ON_ADD_TO_ROOM', this.addToRoom);
    this.onMessage('ON_ROLE_POSITION_CHANGED', this.followRole);
    // An interrupted skill must not leave its trail playing to the end.
    this.onMessage('ON_SKILL_INTERRUPT', () => this.bladeEffect?.hide());
    this.onMessage('ON_PAUSE', () => this.bladeEffect?.pause());
    this.onMessage('ON_RESUME', () => this.bladeEffect?.resume());
    this.onMessage('ON_REMOVE', this.removeEffect);
  }

  /** An empty name removes the trail. */
  initEffect(prefabName: string): void {
    // Must run before the new name is stored, because it clears `prefabName`. In the other order,
    // the check after loading would find an empty name and drop the new trail.
    this.removeEffect();
    this.prefabName = prefabName;
    if (!prefabName) return;
    loadFieldPrefab(this, 'character', `hero/${prefabName}`, (make) => {
      // Another trail may have been requested during loading.
      if (!make || prefabName !== this.prefabName) return;
      const effect = make().need(BladeEffect);
      // Stays hidden until the first `PLAY_BLADE_EFFCT`.
      effect.node.active = false;
      effect.init({ prefab: prefabName, group: this.role.group });
      this.bladeEffect = effect;
      // The fighter may have entered the room while the trail was loading. `ON_ADD_TO_ROOM` found
      // no trail then, so it is added here.
      this.addToRoom();
    });
  }

  private addToRoom(): void {
    if (!this.bladeEffect) return;
    this.emit('ADD_TOP_EFFECT_TO_ROOM', this.bladeEffect);
    this.followRole();
  }

  private followRole(): void {
    if (!this.bladeEffect) return;
    // The trail is added to the room, not to the fighter's node, so its position has to be copied
    // on each move.
    this.bladeEffect.node.x = this.role.node.x;
    this.bladeEffect.node.y = this.role.node.y;
  }

  private removeEffect(): void {
    const effect = this.bladeEffect;
    this.bladeEffect = undefined;
    // Also makes a load that is still running discard its result.
    this.prefabName = '';
    effect?.removeSelf();
  }
}
