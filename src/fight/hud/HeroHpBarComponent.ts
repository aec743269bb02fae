// Health bar of the hero and her allies, in front of all others.
import { HERO_BAR_ZINDEX } from '../camera/drawOrder';
import type { HpBar } from './HpBar';
import { HpBarComponent } from './HpBarComponent';

export class HeroHpBarComponent extends HpBarComponent {
  protected override initHpBar(bar: HpBar): void {
    super.initHpBar(bar);
    bar.setLevel(this.role.level);
    bar.setHpBgBar(this.role.getHpPercent());
  }

  protected override offsetAt(): number {
    return 0;
  }

  protected override getZIndex(): number {
    return HERO_BAR_ZINDEX;
  }
}
