// Puts the weapon into the hand of whoever carries one.
import type { Weapon } from '../../battle/types';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { FigureData } from '../../engine/figure/FigureData';
import type { Figure } from '../../engine/visuals/Figure';
import { equipmentMgr } from '../neighbours';
import type { Character } from '../role/Character';
import { RoleComponent } from '../role/RoleComponent';

const SLOT = 'weapon1';

type Armed = Character & { weapon: Weapon | undefined };

export class WeaponChangeComponent extends RoleComponent<Armed> {
  armatureDisplay!: Need<Figure>;
  /** One figure, in which each weapon is a skin. */
  weaponDisplay!: Need<FigureData>;

  protected override onInitRole(): void {
    this.changeWeapon();
  }

  protected override registMessage(): void {
    this.onMessage('ON_WEAPON_CHANGED', this.changeWeapon);
    this.onMessage('ON_SKIN_CHANGED', this.changeWeapon);
  }

  private changeWeapon(id = this.role.weapon?.id): void {
    this.armatureDisplay.player?.attach(SLOT, this.weaponDisplay, this.skinOf(id));
  }

  /** The id may be that of a kind or of one owned piece. Without a weapon it is the one that the character comes with. */
  private skinOf(id: string | undefined): string {
    const config = Utils.getRootModel('ConfigMgr');
    const own = config?.getCharacterConfig(this.role.templateId)?.weaponBone ?? '';
    if (!id) return own;
    const kinds = [equipmentMgr()?.getEquipmentConfigId(id), id, this.role.weapon?.id];
    const rows = kinds.map((kind) => (kind ? config?.getEquipmentConfig(kind) : undefined));
    return rows.find((row) => row)?.boneName || own;
  }
}
