// List entry of a promoted game with a reward for trying it.
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import type { TextButton } from '../../ui/kit';
import { type PromotedGame, promotionService } from '../wechat/runtime';

/** Required by the promotion service; its meaning isn't documented. */
const PLACE = 1;

export class ExcitationItem extends Component {
  iconSprite!: Need<Sprite>;
  nameLabel!: Need<Label>;
  btnClaim!: Need<TextButton>;
  redPoint!: Need<Node>;
  data: PromotedGame | undefined;

  override onLoad(): void {
    // `ExcitationPanel` emits this when its reward panel closes, and each entry then checks its
    // own game again.
    GlobalEvent.on('PLAYER_EXCITATION_CHANGE', this.updateStatus, this);
  }

  /**
   * May be called again with another game, because the list reuses its cells. `data` must be set
   * before `updateStatus` reads it.
   */
  init(game: PromotedGame): void {
    this.data = game;
    this.nameLabel.text = game.title;
    Utils.loadTextureByUrl(this.iconSprite, game.icon);
    this.updateStatus();
  }

  updateStatus(): void {
    // The event can arrive before `init` has set a game.
    if (!this.data) return;
    const isClaimed = Boolean(Utils.getRootModel('PlayerMgr')?.isAppExcitation(this.data.appid));
    this.btnClaim.interactable = !isClaimed;
    this.btnClaim.text = isClaimed ? '已领取' : '试玩';
    this.redPoint.active = !isClaimed;
  }

  onClick(): void {
    // Kept in a local, so the callback names the clicked game even if the cell has been given
    // another one meanwhile.
    const { data } = this;
    if (!data) return;
    // A click pays nothing yet: the event makes the panel note the time, and the reward depends on
    // the return.
    promotionService().navigate(data, PLACE, (hasGone) => {
      if (hasGone) GlobalEvent.emit('CLICK_EXCITATION', data.appid);
    });
  }

  override onDestroy(): void {
    GlobalEvent.offOwner(this);
  }
}
