// The bars of the hero and of those who fight for her lie over all others.
import { Define } from '../../core/Define';
import type { HpBar } from './HpBar';
import { HpBarComponent } from './HpBarComponent';

export class HeroHpBarComponent extends HpBarComponent {
  protected override initHpBar(bar: HpBar): void {
    super.initHpBar(bar);
    bar.setLevel(this.role.level);
    bar.setHpBgBar(this.role.getHpPercent());
  }

  protected override getZIndex(): number {
    return 2 * Define.BATTLE_ROLE_MAX_INDEX;
  }
}
