// The cat offers upgrades, of which the player picks one.
import type { UpgradeChoice } from '../../adventure/types';
import { Define } from '../../core/Define';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Node, Point } from '../../engine/node';
import { quadInOut, stopTweens, tween } from '../../engine/tween';
import type { Label } from '../../engine/visuals/Label';
import { BattleTcoItem } from './BattleTcoItem';
import { isGuideNear } from './ChoiceCard';
import { ChoicePanel, type ChoiceParams } from './ChoicePanel';

/** Paw that points at the cards: offset from a card's centre, seconds to the next card, and seconds at each card. */
const BESIDE = 44;
const GLIDE = 0.25;
const STAY = 0.65;

interface UpgradeParams extends ChoiceParams<UpgradeChoice> {
  /** Second line of text. */
  dialog?: string;
}

export class BattleTcoPanel extends ChoicePanel<UpgradeChoice> {
  /** Paw that shows that the player can choose. */
  tipNode!: Need<Node>;
  dialogTip!: Need<Label>;
  videoIcon!: Need<Node>;
  /** Label of the row of held upgrades, which stays visible. */
  heldTip!: Need<Node>;
  isGuide = false;
  protected readonly rewardScene = Define.EXTRA_REWARD_SCENE.REFRESH_TCO;

  override onInit(params: UpgradeParams): void {
    this.isGuide = isGuideNear();
    this.tipNode.active = false;
    this.videoIcon.active = !Utils.getRootModel('TCOMgr')?.checkIsTcoFree();
    this.heldTip.active = (Utils.getRootModel('TCOMgr')?.tcoChosenList.length ?? 0) > 0;
    this.dialogTip.text = params.dialog ?? '';
    this.dialogTip.node.active = !!params.dialog;
    super.onInit(params);
    GlobalEvent.on('GUIDE_FREE_TCO', this.onGuideFree, this);
  }

  override onPressedRefresh(): void {
    if (!Utils.getRootModel('TCOMgr')?.checkIsTcoFree()) {
      super.onPressedRefresh();
      return;
    }
    if (!this.canRefresh || !this.canChoose) return;
    Utils.getRootModel('TCOMgr')?.addStageFreeTimes();
    this.videoIcon.active = !Utils.getRootModel('TCOMgr')?.checkIsTcoFree();
    this.refreshChoices();
  }

  override refreshChoices(): void {
    this.tipNode.active = false;
    super.refreshChoices();
  }

  override onClosed(): void {
    GlobalEvent.offOwner(this);
    super.onClosed();
  }

  override onDestroy(): void {
    GlobalEvent.offOwner(this);
    super.onDestroy();
  }

  protected override onReady(): void {
    super.onReady();
    this.showPaw();
  }

  /** Moves the paw between all cards that need no video. */
  private showPaw(): void {
    const { tipNode } = this;
    const free = this.cards.filter(({ node, needsVideo }) => node.active && !needsVideo);
    stopTweens(tipNode);
    // The tutorial shows a finger of its own.
    tipNode.active = !this.isGuide && free.length > 0;
    if (!tipNode.active) return;
    const way = tween(tipNode);
    for (const { node } of free) way.to(GLIDE, { x: node.x + BESIDE }, quadInOut).delay(STAY);
    way.forever().start();
  }

  protected initCard(card: Node, { id }: UpgradeChoice, index: number): void {
    card.need(BattleTcoItem).init(id, index, this.isGuide);
  }

  protected getNewChoices(): readonly UpgradeChoice[] | undefined {
    return Utils.getRootModel('TCOMgr')?.refreshChoices();
  }

  protected onChosen(): void {
    this.tipNode.active = false;
    GlobalEvent.emit('BATTLE_TCO_ITEM_CHOSEN');
  }

  protected getPlace(id: string): Point | undefined {
    return Utils.getRootModel('BattleTcoList')?.getPlace(id);
  }

  protected onPicked(id: string): void {
    GlobalEvent.emit('PLAYER_CHOSEN_TCO_ITEM', id);
  }

  private onGuideFree(): void {
    this.isGuide = true;
    for (const card of this.cards) card.checkOpenPanel(true);
  }
}
