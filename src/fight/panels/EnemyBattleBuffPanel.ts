// Shows the enemy buffs of this fight as cards, until the player taps.
import { GlobalEvent } from '../../core/GlobalEvent';
import type { OpenParams } from '../../core/ui';
import type { Prefab } from '../../engine/bundles';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { ClipPlayer } from '../../engine/widgets/ClipPlayer';
import { UiComponent } from '../../ui/UiComponent';
import { EnemyBattleBuffItem } from './EnemyBattleBuffItem';

interface EnemyBuffParams extends OpenParams {
  buffList?: readonly string[];
}

/**
 * A tap makes the cards leave, a card's report starts the panel's own leaving clip, and the end of
 * that clip closes the panel. The steps are linked by events only, so each one depends on the one
 * before.
 */
export class EnemyBattleBuffPanel extends UiComponent {
  buffItem!: Need<Prefab>;
  content!: Need<Node>;
  animation!: Need<ClipPlayer>;
  inAnimName = 'EnemyBattleBuffPanel_in';
  outAnimName = 'EnemyBattleBuffPanel_out';
  private buffList: readonly string[] = [];

  override onLoad(): void {
    this.animation.events.on('END', this.onAnimEnd, this);
  }

  override onInit({ buffList = [] }: EnemyBuffParams): void {
    this.buffList = buffList;
    // Loops over a copy, so that destroying cards can't disturb the loop.
    for (const card of [...this.content.children]) card.destroy();
    for (const id of buffList) this.content.attach(this.buffItem()).need(EnemyBattleBuffItem).init(id);
    GlobalEvent.on('PLAY_ENEMY_BATTLE_BUFF_ITEM_OUT_ANIM_OVER', this.onItemOut, this);
    this.node.on('TOUCH_START', this.onTouch, this);
    this.animation.play(this.inAnimName);
  }

  override onOpened(): void {
    // Without cards none could report that it has left, so a tap would never close the panel.
    if (this.buffList.length === 0) this.closePanel();
  }

  override onClosed(): void {
    // Still needed if the panel closes without a tap, as it does for an empty list.
    this.node.off('TOUCH_START', this.onTouch, this);
    GlobalEvent.offOwner(this);
  }

  override onDestroy(): void {
    GlobalEvent.offOwner(this);
  }

  private onTouch(): void {
    // Only the first tap counts; otherwise the buffs would be announced again while the cards
    // leave.
    this.node.off('TOUCH_START', this.onTouch, this);
    GlobalEvent.emit('ON_BATTLE_ENEMY_BUFF_CHANGED', this.buffList);
    GlobalEvent.emit('PLAY_ENEMY_BATTLE_BUFF_ITEM_OUT_ANIM');
  }

  private onItemOut(): void {
    this.animation.play(this.outAnimName);
  }

  private onAnimEnd(name: string): void {
    // The clip for coming in ends here too and must not close the panel.
    if (name === this.outAnimName) this.closePanel();
  }
}
