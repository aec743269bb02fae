// Whoever can't be staggered shines.
import type { Need } from '../../engine/component';
import type { Figure } from '../../engine/visuals/Figure';
import type { Character } from '../role/Character';
import { RoleComponent } from '../role/RoleComponent';

const SUPER_ARMOR = { glow: 0xffc440, glowing: 0.35 };

export class MaterialComponent extends RoleComponent<Character> {
  armatureDisplay!: Need<Figure>;
  /**
   * What was drawn last, so that only a real change touches the figure.
   */
  private isSuperArmor = false;

  /**
   * Super armor comes from a property or from a time, and each has its message. `Character` sends
   * the one for the time again when it runs out, which ends the glow.
   */
  protected override registMessage(): void {
    this.onMessage('SUPER_ARMOR_TIME_CHANGED', this.checkMaterial);
    this.onMessage('ON_SUPER_ARMOR_CHANGED', this.checkMaterial);
    this.onMessage('ON_ADD_TO_ROOM', this.checkMaterial);
  }

  private checkMaterial(): void {
    const wanted = this.role.isSuperArmorEffect();
    // If the time runs out while a buff still protects, the answer stays true and the glow goes on
    // undisturbed.
    if (wanted === this.isSuperArmor) return;
    this.isSuperArmor = wanted;
    this.armatureDisplay.glow = SUPER_ARMOR.glow;
    this.armatureDisplay.glowing = wanted ? SUPER_ARMOR.glowing : 0;
  }
}
