// Whoever can't be staggered shines, and whoever is about to strike is red, with a red rim: a crowd hides the marks on the
// ground, and the player must see whom to get away from at a glance.
import type { Need } from '../../../engine/component';
import type { Figure } from '../../../engine/visuals/Figure';
import type { Character } from '../Character';
import { RoleComponent } from '../RoleComponent';

const PLAIN = { glow: 0xffffff, glowing: 0 };
const SUPER_ARMOR = { glow: 0xffc440, glowing: 0.35 };
const ABOUT_TO_STRIKE = { glow: 0xff3a20, glowing: 0.35 };
const WARNING = { color: 0xff2a1a, width: 6 };

export class MaterialComponent extends RoleComponent<Character> {
  armatureDisplay!: Need<Figure>;

  protected override registMessage(): void {
    this.onMessage('SUPER_ARMOR_TIME_CHANGED', this.checkMaterial);
    this.onMessage('ON_SUPER_ARMOR_CHANGED', this.checkMaterial);
    this.onMessage('ON_RANGE_TIP_CHANGED', this.checkMaterial);
    this.onMessage('ON_ADD_TO_ROOM', this.checkMaterial);
  }

  private checkMaterial(): void {
    const { role } = this;
    const look = role.hasRangeTip ? ABOUT_TO_STRIKE : role.isSuperArmorEffect() ? SUPER_ARMOR : PLAIN;
    const figure = Object.assign(this.armatureDisplay, look);
    if (role.hasRangeTip) figure.rim = WARNING;
    else if (figure.rim === WARNING) figure.rim = undefined;
  }
}
