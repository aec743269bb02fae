// Pays gems for other games that the player tries, once for each. He has to stay there for a while.
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import type { Node } from '../../engine/node';
import { openAbove } from '../../ui/openAbove';
import { ExcitationItem } from './ExcitationItem';
import { GameListPanel } from './GameListPanel';
import { promoter } from './promoter';

/** Seconds. */
const LONG_ENOUGH = 15;

interface Visit {
  appId: string;
  /** By the device's clock. */
  since: number;
}

export class ExcitationPanel extends GameListPanel<ExcitationItem> {
  /** The last game that he went to. */
  private visit: Visit | undefined;

  override onInit(): void {
    this.visit = undefined;
    promoter().getExcitationList((games) => this.valid && this.updateAdList(games));
    GlobalEvent.on('CLICK_EXCITATION', this.onClickExcitation, this);
    GlobalEvent.on('ON_GAME_SHOW', this.onGameShow, this);
  }

  protected override findCell(node: Node): ExcitationItem {
    return node.need(ExcitationItem);
  }

  private onClickExcitation(appId: string): void {
    if (!Utils.getRootModel('PlayerMgr')?.isAppExcitation(appId))
      this.visit = { appId, since: Utils.getUnxTimestamp() };
  }

  private onGameShow(): void {
    const { visit } = this;
    this.visit = undefined;
    if (!visit) return;
    if (Utils.getUnxTimestamp() - visit.since < LONG_ENOUGH) {
      Utils.showTip('多体验一下游戏就能获取奖励了哦');
      return;
    }
    Utils.getRootModel('PlayerMgr')?.claimAppExcitation(visit.appId, (itemList) =>
      openAbove(this.node, 'CommonRewardPanel', {
        itemList,
        closeCallback: () => GlobalEvent.emit('PLAYER_EXCITATION_CHANGE'),
      }),
    );
  }

  /** Who comes back later gets nothing. */
  override onClosed(): void {
    GlobalEvent.offOwner(this);
  }

  override onDestroy(): void {
    GlobalEvent.offOwner(this);
  }
}
