// Shows the weapon of a fighter that is a sprite, not a figure.
import { BundleName } from '../../../core/GameEnum';
import { Utils } from '../../../core/Utils';
import { load } from '../../../engine/bundles';
import type { Need } from '../../../engine/component';
import type { Picture } from '../../../engine/pictures';
import type { Sprite } from '../../../engine/visuals/Sprite';
import type { Weapon } from '../../types';
import type { Character } from '../Character';
import { RoleComponent } from '../RoleComponent';

export class SpriteWeaponComponent extends RoleComponent<Character & { weapon: Weapon | undefined }> {
  weaponSprite!: Need<Sprite>;
  defaultSpriteFrame: Picture | undefined;
  /**
   * Frame of the latest weapon, by which a finished load sees whether it is still needed.
   */
  private wanted = '';

  protected override onInitRole(): void {
    this.changeWeapon();
  }

  protected override registMessage(): void {
    this.onMessage('ON_WEAPON_CHANGED', this.changeWeapon);
  }

  private changeWeapon(): void {
    const row = Utils.getRootModel('ConfigMgr')?.getEquipmentConfig(this.role.weapon?.id ?? '');
    const frame = row?.spriteFrame ?? '';
    // Set before the early return, so that changing to a weapon without a frame also invalidates a
    // load still under way.
    this.wanted = frame;
    // Shown while the picture loads, and kept if there is no frame or no picture arrives.
    this.weaponSprite.picture = this.defaultSpriteFrame;
    if (!frame) return;
    load(this, BundleName.MAIN_SCENE, `texture/${frame}`, 'picture', (_, picture) => {
      // If the weapon changes from A to B while A loads, A arrives when `wanted` is already B and
      // is dropped.
      if (picture && frame === this.wanted) this.weaponSprite.picture = picture;
    });
  }
}
