// Basic properties of the hero, without buffs.
import { Utils } from '../../../core/Utils';
import type { OpenParams } from '../../../core/ui';
import type { Need } from '../../../engine/component';
import type { Label } from '../../../engine/visuals/Label';
import { UiComponent } from '../../../ui/UiComponent';
import type { HeroProperties } from '../../types';

interface DescParams extends OpenParams {
  heroData?: HeroProperties;
}

export class HeroDescPanel extends UiComponent {
  attack!: Need<Label>;
  defence!: Need<Label>;
  maxHp!: Need<Label>;
  /** Highest value so far. */
  fightPoint!: Need<Label>;

  override onInit({ heroData }: DescParams): void {
    const heroes = Utils.getRootModel('HeroMgr')!;
    // Properties passed by the opener are shown as they are; otherwise those of the current hero
    // are worked out anew.
    const { attack, defence, maxHp } = heroData ?? heroes.getCurrHeroProperties();
    // Rounded down, so 140.9 is shown as 140.
    this.attack.text = String(Math.floor(attack));
    this.defence.text = String(Math.floor(defence));
    this.maxHp.text = String(Math.floor(maxHp));
    // Always read from `HeroMgr`, even if `heroData` was passed, so it needn't belong to the hero
    // shown above.
    this.fightPoint.text = `战力: ${Math.floor(heroes.getMaxFightPoint())}`;
  }
}
