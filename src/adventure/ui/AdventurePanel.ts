// Stage map. A tap on a stage shows its details and the start button. After a run, rescued folk fly to their counter.
import { Define } from '../../core/Define';
import { BundleName, StageType } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import type { Prefab } from '../../engine/bundles';
import type { Need } from '../../engine/component';
import type { Node, NodeEvent } from '../../engine/node';
import { screen } from '../../engine/screen';
import { stopTweens, tween } from '../../engine/tween';
import type { Particles } from '../../engine/visuals/Particles';
import type { ScrollView } from '../../engine/widgets/ScrollView';
import { AssetMgr } from '../../ui/AssetMgr';
import { playEffect } from '../../ui/playEffect';
import { CommonItemFloatAnim } from '../../ui/rewards/CommonItemFloatAnim';
import { CommonItemFlyAnim } from '../../ui/rewards/CommonItemFlyAnim';
import { UiComponent } from '../../ui/UiComponent';
import { UiMgr } from '../../ui/UiMgr';
import type { DragonboneAnimation } from '../../ui/visual/DragonboneAnimation';
import type { ChangeNumLabel } from '../../ui/widgets/ChangeNumLabel';
import type { NextStage } from './NextStage';
import { heightOfMap, placeOfStage } from './places';
import { StageInfoPanel } from './StageInfoPanel';
import { StageItem } from './StageItem';

/**
 * Builds the stage map once and refreshes it when the panel is initialised. Stage prefabs load
 * asynchronously, so the unlock animation and the marker of the next stage are tried both from
 * onInit and after each load, whichever comes when the item is ready. A tap arrives as
 * ON_SELECT_STAGE, moves the selection and opens the one shared info panel beside the stage. The
 * end of a scroll starts the flight of newly rescued folk. Listeners and the paused work sounds
 * are given back in release, on closing as well as on destruction.
 */
const { UI_MAX_ZINDEX, UI_POP_PANEL_ZINDEX } = Define;
const WORK_SOUNDS = 'worker';
/** Design units above the stage's position. */
const LOCK_HEIGHT = 40;
const SCROLL_SECONDS = 0.5;
const POP_SECONDS = 0.1;
const GAIN = { fontSize: 34, fontColor: 0x65ffd6, enableBold: true, isShadow: true };

export class AdventurePanel extends UiComponent {
  stageContent!: Need<Node>;
  scrollView!: Need<ScrollView>;
  infoPanelPrefab!: Need<Prefab>;
  flyPrefab!: Need<Prefab>;
  floatPrefab: Prefab | undefined;
  polletNode!: Need<Node>;
  polletCount!: Need<ChangeNumLabel>;
  animNode!: Need<Node>;
  selectEffect!: Need<DragonboneAnimation>;
  next!: Need<NextStage>;
  confetti!: Need<Particles>;
  /** By position on the map; their prefabs load in any order. */
  private readonly stages: (StageItem | undefined)[] = [];
  private stageCount = 0;
  private info: StageInfoPanel | undefined;
  private selected: StageItem | undefined;
  /** Newly unlocked stage (from 1) whose animation hasn't played yet, or 0. */
  private opened = 0;
  /**
   * Set once the rescued folk have been checked, so that later scrolls do not check again; onInit
   * resets it.
   */
  private isChecked = false;
  private isPause = false;

  override onLoad(): void {
    this.stageContent.on('ON_SELECT_STAGE', this.onSelectStage, this);
    this.buildMap();
    this.info = this.stageContent.attach(this.infoPanelPrefab()).need(StageInfoPanel);
    // Stage items use their position as zIndex, so these shared nodes need far higher values to
    // stay above them.
    Object.assign(this.info.node, { active: false, zIndex: UI_MAX_ZINDEX });
    Object.assign(this.selectEffect.node, { active: false, zIndex: UI_MAX_ZINDEX + 1 });
    this.selectEffect.init(this);
  }

  private buildMap(): void {
    const rows = Utils.getRootModel('ConfigMgr')?.getAllMainStageConfig() ?? [];
    // The config list may have gaps. After filtering, itemIndex counts map positions from 0
    // without holes, while stageIndex keeps the number from the config.
    const stages = rows.filter(Boolean);
    this.stageCount = stages.length;
    this.stageContent.height = heightOfMap(stages.length);
    for (const [itemIndex, config] of stages.entries()) {
      const { index: stageIndex, prefab = 'StageItem1' } = config;
      AssetMgr.loadPrefab(BundleName.UI, `prefabs/adventure/${prefab}`, (_, make) => {
        // The panel may be destroyed while a prefab is loading. A failed load leaves its slot in
        // `stages` empty, which is why readers of that list check for undefined.
        if (!make || !this.valid) return;
        const node = make();
        Object.assign(node, { ...placeOfStage(itemIndex), zIndex: itemIndex, name: `stage_${stageIndex}` });
        const item = this.stageContent.attach(node).need(StageItem);
        this.stages[itemIndex] = item;
        // The last stage has no successor to draw a road to.
        const showRoad = config !== rows.at(-1);
        const stageType = StageType.MAIN;
        item.init({ stageType, stageIndex, itemIndex, prefab, config, isSelected: false, showRoad });
        // This may be the item that an earlier attempt was waiting for; for other items both calls
        // change nothing new.
        this.celebrate();
        this.showNext();
      });
    }
  }

  override onInit(): void {
    this.node.zIndex = UI_POP_PANEL_ZINDEX;
    this.isChecked = false;
    // Clears icons left from an earlier flight. The copy keeps the loop independent of changes to
    // the child list.
    for (const flying of [...this.animNode.children]) flying.destroy();
    GlobalEvent.on('DISABLE_ADVENTER_PANEL_SCROLL', this.disableScroll, this);
    GlobalEvent.on('ENABLE_ADVENTER_PANEL_SCROLL', this.enableScroll, this);
    // Subscribed before the scrollTo below, so that an end event of that scroll is not missed.
    this.scrollView.events.on('SCROLL_ENDED', this.checkShowPolletFlyAnim, this);
    // Lifts a lock left from before: once release has run, the panel no longer hears the enabling
    // event.
    this.enableScroll();
    const manager = Utils.getRootModel('AdventureMgr');
    // Stages count from 1, map positions from 0. Without a replayed stage and with current stage
    // 7, this gives position 6.
    const current = (manager?.takeReplayedStage() || manager?.getCurrStage() || 1) - 1;
    // The current stage can lie past the map: with 24 stages and current stage 25, position 24
    // does not exist and the map stays where it is.
    if (current < this.stageCount) this.scrollTo(placeOfStage(current).y);
    // Items that loaded earlier need their lock state checked again, before showNext reads
    // isUnlock.
    for (const stage of this.stages) stage?.checkUnlockState();
    this.opened = manager?.takeOpenedStage() ?? 0;
    this.celebrate();
    this.showNext();
    this.updatePolletCount();
  }

  override onOpened(): void {
    // Pausing once per opening keeps it paired with the single resume in release.
    if (this.isPause) return;
    this.isPause = true;
    Utils.getRootModel('AudioMgr')?.pauseEffectByTag(WORK_SOUNDS);
  }

  override onClosed(): void {
    this.selected?.onUnselected();
    this.selected = undefined;
    if (this.info) this.info.node.active = false;
    this.next.hide();
    this.selectEffect.node.active = false;
    this.release();
  }

  override onDestroy(): void {
    this.release();
  }

  onExchangeEnergyPanel(): void {
    UiMgr.openPanel('ExchangeEnergyPanel', { zIndex: this.node.zIndex + 1 });
  }

  /** No effect until the stage's prefab has loaded. */
  private celebrate(): void {
    // When nothing is pending, `opened` is 0 and index -1 finds no item.
    const item = this.stages[this.opened - 1];
    if (!item) return;
    // Cleared before playing, so that the next prefab to load does not start the animation again.
    this.opened = 0;
    item.playUnlock(() => {
      Object.assign(this.confetti.node, { x: item.node.x, y: item.node.y + LOCK_HEIGHT, active: true });
      this.confetti.restart();
    });
  }

  /** No effect until the stage's prefab has loaded. */
  private showNext(): void {
    const item = this.stages[(Utils.getRootModel('AdventureMgr')?.getCurrStage() || 1) - 1];
    // A prefab that loads after a tap must not bring back the marker that the selection has
    // hidden.
    if (item?.isUnlock && !this.selected) this.next.show(item);
  }

  onSelectStage(event: NodeEvent<StageItem>): void {
    event.stop();
    this.selected?.onUnselected();
    this.selected = event.detail;
    this.next.hide();
    this.showStageInfo(event.detail);
  }

  private showStageInfo(item: StageItem): void {
    const { info, selectEffect } = this;
    if (!item.data || !info) return;
    const { stageType, stageIndex, config } = item.data;
    GlobalEvent.emit('START_OPEN_STAGE_INFO', stageType, stageIndex);
    this.scrollTo(item.node.y, SCROLL_SECONDS);
    info.init({ stageType, stageIndex, config });
    // The panel itself stays centred at x 0; its tip moves sideways to point at the stage.
    info.tip.x = item.node.x;
    // A quick second tap would otherwise leave the first tween running, and its callback would
    // report the earlier stage as opened.
    stopTweens(info.node);
    Object.assign(info.node, { x: 0, y: item.getInfoPos().y, active: true, scale: 0 });
    tween(info.node)
      .to(POP_SECONDS, { scaleX: 1, scaleY: 1 })
      .call(() => GlobalEvent.emit('STAGE_INFO_OPENED', stageType, stageIndex))
      .start();
    Object.assign(selectEffect.node, { ...item.getEffectPos(), active: true });
    selectEffect.play('shot');
  }

  /** The hero has landed on the stage. */
  onAnimFinished(): void {
    this.selectEffect.play('idle');
  }

  /** Centres the map on `y`, as far as its ends allow. */
  private scrollTo(y: number, seconds = 0): void {
    // `y` counts from the bottom of the map, the scroll offset from the top. For a height of 3000,
    // y 1000 and a screen height of 1200, the offset is 3000 - 1000 - 600 = 1400.
    this.scrollView.scrollTo({ y: this.stageContent.height - y - screen.height / 2 }, seconds);
  }

  private disableScroll(): void {
    this.scrollView.touchable = false;
  }

  private enableScroll(): void {
    this.scrollView.touchable = true;
  }

  /**
   * May run twice, on closing and then on destruction; isPause makes sure the sounds are resumed
   * once. The tap listener on stageContent stays, because onLoad adds it only once.
   */
  private release(): void {
    GlobalEvent.offOwner(this);
    this.scrollView.events.offOwner(this);
    if (this.isPause) Utils.getRootModel('AudioMgr')?.resumeEffectByTag(WORK_SOUNDS);
    this.isPause = false;
  }

  private updatePolletCount(): void {
    this.polletCount.setTargetNum(
      Utils.getRootModel('NewUnitMgr')?.getPopul() ?? 0,
      Utils.getRootModel('NewUnitMgr')?.getMaxPopul() ?? 0,
    );
  }

  checkShowPolletFlyAnim(): void {
    const manager = Utils.getRootModel('AdventureMgr');
    if (this.isChecked || !manager) return;
    this.isChecked = true;
    const total = manager.getRescuedPolletTotalCount();
    // With 12 rescued in total and 9 already shown, 3 icons fly.
    const count = total - manager.getLastPolletCount();
    if (count <= 0) return;
    // Stored before the flight, so closing the panel midway does not show the same folk again.
    manager.setLastPolletCount(total);
    this.flyFrom(manager.getStartStageIndex() - 1, count);
  }

  private flyFrom(itemIndex: number, count: number): void {
    const { animNode } = this;
    // The stage and the counter sit under different nodes, so both points go through world space
    // into animNode's. Using placeOfStage works even if the stage's prefab has not loaded.
    const startPosition = animNode.fromWorld(this.stageContent.toWorld(placeOfStage(itemIndex)));
    const endPosition = animNode.fromWorld(this.polletNode.toWorld());
    // Shared by the icons; it reads the current population anew, so repeated calls do no harm.
    const closeCallback = () => this.updatePolletCount();
    playEffect('ui_cleantip');
    for (let i = 0; i < count; i++) {
      const icon = animNode.attach(this.flyPrefab()).need(CommonItemFlyAnim);
      icon.init({ startPosition, endPosition, iconPath: 'icon/common/popul', closeCallback });
    }
    // The floating number is optional; the icons fly without it.
    if (!this.floatPrefab) return;
    const gain = animNode.attach(this.floatPrefab());
    Object.assign(gain, startPosition);
    gain.need(CommonItemFloatAnim).init({ quantity: count, ...GAIN });
  }
}
