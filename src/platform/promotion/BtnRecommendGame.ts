// Button with a recommended game, which changes every 30 seconds.
import { Utils } from '../../core/Utils';
import { Component, type Need } from '../../engine/component';
import type { MsdkAdIcon } from './MsdkAdIcon';
import { promoter } from './promoter';

const CHANGES_EVERY = 30;

export class BtnRecommendGame extends Component {
  adItem!: Need<MsdkAdIcon>;

  override onLoad(): void {
    // Also hides the button when there is no `PlatformUtils`.
    if (!Utils.getRootModel('PlatformUtils')?.isSupportRecommendGame()) this.node.active = false;
  }

  /**
   * The direct call fills the button without waiting for the first interval.
   */
  override start(): void {
    this.updateAd();
    this.schedule(this.updateAd, CHANGES_EVERY);
  }

  updateAd(): void {
    const stage = Utils.getRootModel('AdventureMgr')?.curr_stage;
    promoter().getRecommendGame(stage, (game) => {
      // The answer may come after the button was destroyed. Without a game, the previous one
      // stays.
      if (game && this.valid) this.adItem.init(game);
    });
  }
}
