// Rewards gems for trying promoted games: once per game, after at least 15 seconds there.
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import type { Node } from '../../engine/node';
import { openAbove } from '../../ui/openAbove';
import { ExcitationItem } from './ExcitationItem';
import { GameListPanel } from './GameListPanel';
import { promoter } from './promoter';

/** Minimum time in the other game, in seconds. */
const LONG_ENOUGH = 15;

interface Visit {
  appId: string;
  /** Device time in seconds. */
  since: number;
}

export class ExcitationPanel extends GameListPanel<ExcitationItem> {
  /** Last promoted game that the player opened. */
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

  /** Returning after the panel was closed pays nothing. */
  override onClosed(): void {
    GlobalEvent.offOwner(this);
  }

  override onDestroy(): void {
    GlobalEvent.offOwner(this);
  }
}
