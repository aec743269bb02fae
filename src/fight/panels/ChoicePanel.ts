// Base class of the choices between upgrades and between skills. The fight is paused meanwhile, and a video may replace
// the cards.
import { Define } from '../../core/Define';
import { GlobalEvent } from '../../core/GlobalEvent';
import type { OpenParams } from '../../core/ui';
import type { Prefab } from '../../engine/bundles';
import type { Need } from '../../engine/component';
import { input } from '../../engine/input';
import type { Node, NodeEvent, Point } from '../../engine/node';
import { stopTweens, tween } from '../../engine/tween';
import type { Label } from '../../engine/visuals/Label';
import { SoundDefine } from '../../tables/common/SoundDefine';
import { playEffect } from '../../ui/playEffect';
import { watchVideo } from '../../ui/rewards/watchVideo';
import { UiComponent } from '../../ui/UiComponent';
import { ChoiceCard } from './ChoiceCard';

export interface ChoiceParams<Choice> extends OpenParams {
  /** The cat's words. */
  content?: string;
  choices?: readonly Choice[];
  canRefresh?: boolean;
}

/** Seconds after the panel has opened until the first cards lie still. Earlier taps were meant for the fight. */
const IGNORE_TAPS = 0.4;
/** Seconds until new cards can be picked, and until the cards have gone after a pick. */
const COME_IN = 0.55;
const GO = 0.6;
const FADE_IN = 0.2;
const BETWEEN_CARDS = 226;

export abstract class ChoicePanel<Choice> extends UiComponent {
  itemListPanel!: Need<Node>;
  itemPrefab!: Need<Prefab>;
  contentNode!: Need<Node>;
  contentLabel!: Need<Label>;
  btnRefresh!: Need<Node>;
  /** How much higher the middle one of three cards is. */
  middleLift = 10;
  mostRefreshes: number = Define.TCO_REFRESH_MAX_TIMES;

  chosenItem: string | undefined;
  canChoose = false;
  canRefresh = false;
  /** New offers since the panel was opened. */
  refreshTimes = 0;
  private choices: readonly Choice[] = [];
  private isFirstOffer = true;
  private hasMask = false;

  protected abstract readonly rewardScene: string;
  protected abstract initCard(card: Node, choice: Choice, index: number): void;
  protected abstract getNewChoices(): readonly Choice[] | undefined;
  /** A card was picked, and the others are closing. */
  protected abstract onChosen(): void;
  /** Place on the screen where the picked item will appear. */
  protected abstract getPlace(id: string): Point | undefined;
  /** The panel has closed: applies the pick. */
  protected abstract onPicked(id: string): void;

  override onLoad(): void {
    this.node.on('ON_CHOOSE_ITEM', this.onChosenItem, this);
  }

  override onInit({ content = '', choices = [], canRefresh = false }: ChoiceParams<Choice>): void {
    this.unscheduleAll();
    this.chosenItem = undefined;
    this.canChoose = false;
    this.canRefresh = canRefresh;
    this.refreshTimes = 0;
    this.isFirstOffer = true;
    this.btnRefresh.active = false;
    this.contentNode.active = content !== '';
    this.contentLabel.text = content;
    input.multiTouch = false;
    this.updateChoiceItems(choices);
    this.setMask(true);
  }

  /** Closes the panel if there is nothing to pick. */
  override onOpened(): void {
    if (this.choices.length === 0) this.closePanel();
    else this.scheduleOnce(this.onReady, IGNORE_TAPS);
  }

  protected get cards(): ChoiceCard[] {
    return this.itemListPanel.getAllBelow(ChoiceCard);
  }

  updateChoiceItems(choices: readonly Choice[]): void {
    this.choices = choices;
    const { itemListPanel } = this;
    while (itemListPanel.children.length < choices.length) itemListPanel.attach(this.itemPrefab());
    itemListPanel.children.forEach((card, i) => {
      card.active = i < choices.length;
      if (!card.active) return;
      card.x = (i - (choices.length - 1) / 2) * BETWEEN_CARDS;
      card.y = choices.length === 3 && i === 1 ? this.middleLift : 0;
      this.initCard(card, choices[i]!, i);
    });
  }

  protected onReady(): void {
    this.canChoose = true;
    this.checkRefreshState();
    this.setMask(false);
    if (this.isFirstOffer) GlobalEvent.emit('BATTLE_TCO_PANEL_OPENED');
    this.isFirstOffer = false;
  }

  checkRefreshState(): void {
    this.btnRefresh.active = this.canRefresh && this.refreshTimes < this.mostRefreshes;
    if (!this.btnRefresh.active) return;
    // Fades in, so that it isn't bright before the guide darkens it.
    stopTweens(this.btnRefresh);
    tween(this.btnRefresh).set({ opacity: 0 }).to(FADE_IN, { opacity: 255 }).start();
    GlobalEvent.emit('ON_VIDEO_BTN_SHOW', this.rewardScene);
  }

  onChosenItem(event: NodeEvent<unknown>): void {
    event.stop();
    if (!this.canChoose) return;
    this.chosenItem = event.detail as string;
    this.canChoose = false;
    this.canRefresh = false;
    this.btnRefresh.active = false;
    playEffect(SoundDefine.TCO_PICK);
    for (const card of this.cards) {
      card.isChosen = card.node === event.target;
      card.onOver(this.getPlace(this.chosenItem));
    }
    this.onChosen();
    this.scheduleOnce(this.closePanel, GO);
  }

  onPressedRefresh(): void {
    if (!this.canRefresh || !this.canChoose) return;
    const { choices } = this;
    watchVideo(this.rewardScene, () => {
      // When a late video ends, there may be other cards, or one may have been picked.
      if (this.canChoose && choices === this.choices) this.refreshChoices();
    });
  }

  refreshChoices(): void {
    const choices = this.getNewChoices() ?? this.choices;
    this.canChoose = false;
    this.btnRefresh.active = false;
    this.refreshTimes++;
    this.setMask(true);
    playEffect(SoundDefine.TCO_PICK);
    for (const card of this.cards) card.onOver();
    this.choices = choices;
    this.scheduleOnce(this.showNewChoices, GO);
  }

  override onClosed(): void {
    this.unscheduleAll();
    this.setMask(false);
    input.multiTouch = true;
    GlobalEvent.emit('ENABLE_CTRL');
    if (this.chosenItem !== undefined) this.onPicked(this.chosenItem);
  }

  /** The scene may end while the panel is open. */
  override onDestroy(): void {
    this.setMask(false);
  }

  private showNewChoices(): void {
    this.updateChoiceItems(this.choices);
    this.scheduleOnce(this.onReady, COME_IN);
  }

  /** Only hides the mask if this panel has shown it. */
  private setMask(on: boolean): void {
    if (on === this.hasMask) return;
    this.hasMask = on;
    GlobalEvent.emit(on ? 'SHOW_MASK_ALL' : 'HIDE_MASK_ALL');
  }
}
