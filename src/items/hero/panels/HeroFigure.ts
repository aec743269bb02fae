// The current hero in a panel, with her weapon. Her figure may load a moment later.
import { BaseModule } from '../../../core/BaseModule';
import { BundleName } from '../../../core/GameEnum';
import { Utils } from '../../../core/Utils';
import { getAsset, loadBundle } from '../../../engine/bundles';
import type { Need } from '../../../engine/component';
import type { Figure } from '../../../engine/visuals/Figure';
import { weaponSkin } from '../../../fight/fighters/body/weaponSkin';

const SLOT = 'weapon1';

export class HeroFigure extends BaseModule {
  figure!: Need<Figure>;

  override onLoad(): void {
    this.on('UPDATE_HERO_EQUIPMENT', this.dress);
    // A removed piece causes only this event, not the one above, so both are needed to keep the
    // weapon right.
    this.on('EQUIPED_EQUIPMENT_REMOVE', this.dress);
    // Dresses her again once the bundle is there, since `onEnable` may have run before its
    // pictures could be found.
    loadBundle(BundleName.CHARACTER, this.dress.bind(this), this);
  }

  override onEnable(): void {
    this.dress();
  }

  private dress(): void {
    const { templateId, weapon } = Utils.getRootModel('HeroMgr')!.getCurrHeroProperties();
    // Set before the weapon is attached, because the weapon goes onto the player of this figure.
    // While there is no player, attaching is skipped.
    this.figure.data = getAsset(BundleName.CHARACTER, `figures/${templateId}`, 'figure');
    const weapons = getAsset(BundleName.CHARACTER, 'figures/weapons', 'figure');
    this.figure.player?.attach(SLOT, weapons, weaponSkin(templateId, weapon));
  }
}
