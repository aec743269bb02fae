/*
 * Shows one enemy buff as a card with a clip for coming in and one for leaving. `init` fills in
 * the card and subscribes it to a global event that starts the leaving clip. When that clip ends,
 * a second global event reports it. The card doesn't remove itself.
 */
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import { Component, type Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import type { ClipPlayer } from '../../engine/widgets/ClipPlayer';
import { showIcon } from '../../ui/itemPicture';

export class EnemyBattleBuffItem extends Component {
  icon!: Need<Sprite>;
  nameLabel!: Need<Label>;
  descLabel!: Need<Label>;
  animation!: Need<ClipPlayer>;
  inAnimName = 'EnemyBattleBuffPanel_buffcard_in';
  outAnimName = 'EnemyBattleBuffPanel_buffcard_out';
  buffId = '';

  init(buffId: string): void {
    this.buffId = buffId;
    const row = Utils.getRootModel('ConfigMgr')?.getBuffConfig(buffId);
    showIcon(this.icon, 88, row?.icon);
    this.nameLabel.text = row?.name ?? '';
    this.descLabel.text = row?.desc ?? '';
    this.animation.events.on('END', this.onAnimEnd, this);
    this.animation.play(this.inAnimName);
    GlobalEvent.on('PLAY_ENEMY_BATTLE_BUFF_ITEM_OUT_ANIM', this.leave, this);
  }

  override onDestroy(): void {
    // Global listeners outlive the node, so a destroyed card has to be unsubscribed.
    GlobalEvent.offOwner(this);
  }

  private leave(): void {
    this.animation.play(this.outAnimName);
  }

  private onAnimEnd(name: string): void {
    // Both clips raise END, but only the end of the leaving one may be reported.
    if (name === this.outAnimName) GlobalEvent.emit('PLAY_ENEMY_BATTLE_BUFF_ITEM_OUT_ANIM_OVER');
  }
}
