// The bars of the hero and of those who fight for her lie over all others.
import { HERO_BAR_ZINDEX } from '../camera/drawOrder';
import type { HpBar } from './HpBar';
import { HpBarComponent } from './HpBarComponent';

export class HeroHpBarComponent extends HpBarComponent {
  protected override initHpBar(bar: HpBar): void {
    super.initHpBar(bar);
    bar.setLevel(this.role.level);
    bar.setHpBgBar(this.role.getHpPercent());
  }

  protected override getZIndex(): number {
    return HERO_BAR_ZINDEX;
  }
}
