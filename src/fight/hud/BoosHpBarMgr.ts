// Holds the bars of bosses at the top of the screen.
import { BaseModule } from '../../core/BaseModule';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';

export class BoosHpBarMgr extends BaseModule {
  listPanel!: Need<Node>;
  /** Has its place under the first bar, and makes room for more. */
  below!: Need<Node>;

  override onLoad(): void {
    this.on('ADD_BOSS_HP_BAR', (bar) => {
      this.listPanel.attach(bar);
      this.checkShown();
    });
    this.on('ON_BOSS_HP_BAR_REMOVED', this.checkShown);
    this.checkShown();
  }

  private checkShown(): void {
    const [first, ...more] = this.listPanel.children;
    this.listPanel.active = !!first;
    this.below.y = -more.reduce((height, bar) => height + bar.height, 0);
  }
}
