// Holds the bars of bosses at the top of the screen.
import { BaseModule } from '../../core/BaseModule';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';

export class BoosHpBarMgr extends BaseModule {
  listPanel!: Need<Node>;

  override onLoad(): void {
    this.on('ADD_BOSS_HP_BAR', (bar) => {
      this.listPanel.attach(bar);
      this.checkShown();
    });
    this.on('ON_BOSS_HP_BAR_REMOVED', this.checkShown);
    this.checkShown();
  }

  private checkShown(): void {
    this.listPanel.active = this.listPanel.children.length > 0;
  }
}
