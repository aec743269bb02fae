// Icon and name of a promoted game. A tap opens that game.
import { Utils } from '../../core/Utils';
import { Component, type Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import { type PromotedGame, promotionService } from '../wechat/runtime';

/**
 * Shows one promoted game and remembers it for the tap. `init` sets the game, name and picture
 * together; until it has run, a tap does nothing. Calling it again replaces the game that a tap
 * opens.
 */
export class MsdkAdIcon extends Component {
  iconSprite!: Need<Sprite>;
  nameLabel!: Need<Label>;
  data: PromotedGame | undefined;

  init(game: PromotedGame): void {
    this.data = game;
    this.nameLabel.text = Utils.getAppName(game.title);
    Utils.loadTextureByUrl(this.iconSprite, game.icon);
  }

  onClick(): void {
    if (this.data) promotionService().navigate(this.data);
  }
}
