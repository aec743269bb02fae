// Puts a fighter's weapon into its hand.
import type { Need } from '../../../engine/component';
import type { FigureData } from '../../../engine/figure/FigureData';
import type { Figure } from '../../../engine/visuals/Figure';
import type { Weapon } from '../../types';
import type { Character } from '../Character';
import { RoleComponent } from '../RoleComponent';
import { weaponSkin } from './weaponSkin';

const SLOT = 'weapon1';

type Armed = Character & { weapon: Weapon | undefined };

export class WeaponChangeComponent extends RoleComponent<Armed> {
  armatureDisplay!: Need<Figure>;
  /** A single figure with one skin per weapon. */
  weaponDisplay!: Need<FigureData>;

  protected override onInitRole(): void {
    this.changeWeapon();
  }

  protected override registMessage(): void {
    this.onMessage('ON_WEAPON_CHANGED', this.changeWeapon);
    // A new skin replaces the figure's data, so the weapon is attached again. This message carries
    // no id, so the role's current weapon is used.
    this.onMessage('ON_SKIN_CHANGED', this.changeWeapon);
  }

  private changeWeapon(id = this.role.weapon?.id): void {
    // The given id goes first and the role's own weapon second. If neither has a known row with a
    // bone name, `weaponSkin` falls back to the character's default.
    const skin = weaponSkin(this.role.templateId, id, this.role.weapon?.id);
    this.armatureDisplay.player?.attach(SLOT, this.weaponDisplay, skin);
  }
}
