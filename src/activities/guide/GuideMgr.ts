// Runs the guide: waits for the trigger of each step of `GuideConfig`, shows it, and ends or skips it.
import { Define } from '../../core/Define';
import { StageType, UnitState } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { ui } from '../../core/ui';
import { numberedCells, parseItem, parseNames } from '../../data/cells';
import { DataModule } from '../../data/DataModule';
import { log } from '../../engine/log';
import type { GuideRow } from '../../tables/activities/GuideConfig';

interface GuideRecord {
  /** The current or next step. If it has no row, the guide is finished. */
  main_step: string;
  flag_list: Record<string, number>;
}

const FIRST_STAGE = 1;
const FIRST_VICTORY = { step: 'new_guide_start_battle_4', flag: 'new_guide_battle' };
/** Leads from the village into the first stage. */
const TRY_AGAIN = 'new_guide_start_battle_4_pre_1';
/** Events that may close the last open panel. */
const ENDS = ['COLLECT_RESOURCE_SUCCESS', 'BLESS_SUCCESS', 'UNIT_BUILD_OVER', 'ALL_PANELS_CLOSED'] as const;
/** Seconds. */
const IDLE_CHECK_DELAY = 0.1;
const RATED = 'five_star';

export class GuideMgr extends DataModule<GuideRecord> {
  override moduleEncodeKey = 61;
  currGuideId: string | undefined;
  /** Waiting or running step of a branch lesson. */
  branchGuideStep: string | undefined;
  /** Step whose overlay blocks the game. */
  private overlayStep: string | undefined;
  /** True once the village has opened. */
  private isAtHome = false;
  private isResuming = false;

  override onLoad(): void {
    super.onLoad();
    this.on('PLAYER_DATA_LOADED', this.onPlayerDataLoaded);
    this.on('READY_TO_TRANSFORM_SCENE', this.onLeave);
    // Runs before the village is visible, because what opens there depends on the next step of the guide.
    this.on('BACK_FROM_BATTLE', this.onHome);
    this.on('SCENE_OPENED_main', this.onHome);
    this.on('CHECK_ONFFLINE_REWARD', this.onHomeOpen);
    for (const event of ENDS) this.on(event, this.scheduleIdleCheck);
  }

  override initDataKey(): void {
    super.initDataKey();
    this.addDataKey('main_step');
    this.addDataKey('flag_list');
  }

  override initData(): void {
    super.initData();
    this.setDataByKey('main_step', Define.MAIN_GUIDE_START_STEP);
    this.setDataByKey('flag_list', {});
  }

  private onPlayerDataLoaded(): void {
    if (Define.BRANCH_GUIDE_LIST.some((id) => !this.isGuideOver(id))) {
      this.on('AFTER_MAIN_SCENE_OPEN', this.checkBranchGuide);
    }
    this.resume();
    if (!this.getFlag(RATED)) this.on('PLAYER_GIVEN_FIVE_STAR', this.onRated);
  }

  private onRated(): void {
    this.setFlag(RATED, 1);
  }

  /** Called by the last event while the village opens. */
  private onHomeOpen(): void {
    this.isAtHome = true;
    this.scheduleIdleCheck();
  }

  /** Waits a moment, because the same event may open a panel, e.g. the offline reward. */
  private scheduleIdleCheck(): void {
    this.scheduleOnce(this.checkIdle, IDLE_CHECK_DELAY);
  }

  private checkIdle(): void {
    if (!this.isAtHome || ui.topZIndex() > 0) return;
    this.leadBack();
    this.emit('PLAYER_AT_LEISURE');
  }

  /** A player who does things in his own order may have missed the event that the guide waits for. */
  private leadBack(): void {
    const { currGuideId } = this;
    const row = this.getGuideConfig(currGuideId ?? this.main_step);
    if (!row || isBranch(row)) return;
    // A link has closed the overlay together with all panels. The camera may be elsewhere by now.
    if (currGuideId && row.target) {
      this.emitEvents(row.onShowEvents);
      this.openOverlay(currGuideId, row);
    }
    // A panel has closed too early, or he couldn't pay for the building that the next step needs.
    else if (row.startStep && (currGuideId || !this.areConditionsMet(row.triggerConditions)) && !isBuilding()) {
      this.dropCurrGuide();
      this.resume();
    }
    if (this.waitsFor('MAIN_SCENE_OPEN_OVER')) this.startMainStep();
  }

  // Queries

  get main_step(): string {
    return this.getDataByKey('main_step', Define.MAIN_GUIDE_START_STEP);
  }

  set main_step(step: string) {
    this.stopListening(this.getGuideConfig(this.main_step)?.triggerEvents, this.startMainStep);
    this.setDataByKey('main_step', step, true);
    this.emit('GUIDE_STEP_CHANGED', step);
    this.prepareMainStep();
  }

  getFlag(name: string): number {
    return this.getDataByKey('flag_list', {})[name] ?? 0;
  }

  setFlag(name: string, value: number): void {
    if (this.getFlag(name) === value) return;
    this.getDataByKey('flag_list', {})[name] = value;
    this.save();
  }

  getGuideConfig(step: string): GuideRow | undefined {
    return this.ConfigMgr.getGuideConfig(step);
  }

  getGuideRewardConfig(step: string): ItemRecord[] {
    return numberedCells(this.getGuideConfig(step) ?? {}, 'reward').map(parseItem);
  }

  isGuideOver(step: string): boolean {
    const flag = this.getGuideConfig(step)?.finishFlag;
    return Boolean(flag && this.getFlag(flag));
  }

  checkIsGuideNow(): boolean {
    return Boolean(this.currGuideId);
  }

  isCurrGuide(step: string): number {
    return step && step === this.currGuideId ? 1 : 0;
  }

  /** True if the event would start the next step. */
  waitsFor(event: string): boolean {
    const { triggerEvents, triggerConditions } = this.getGuideConfig(this.main_step) ?? {};
    return !this.currGuideId && parseNames(triggerEvents).includes(event) && this.areConditionsMet(triggerConditions);
  }

  /** True if the next step starts as soon as the player is in the village. */
  get isDueAtHome(): boolean {
    return this.waitsFor('MAIN_SCENE_OPEN_OVER') || this.waitsFor('PLAYER_AT_LEISURE');
  }

  /** True if the current step blocks all touches, because there is only something to watch or read. */
  get catchesAll(): boolean {
    const { overlayStep } = this;
    return Boolean(overlayStep && !this.getGuideConfig(overlayStep)?.target);
  }

  finishCurrGuide(): void {
    if (this.currGuideId) this.finish(this.currGuideId);
  }

  // Interruptions

  /** Restarts an unfinished lesson from its `startStep`. */
  private resume(): void {
    const step = this.main_step;
    const start = this.getGuideConfig(step)?.startStep;
    this.isResuming = true;
    if (start && !this.isGuideOver(step)) this.main_step = start;
    else this.prepareMainStep();
    this.isResuming = false;
  }

  /** Stops the step when its scene ends; otherwise it could finish without having been seen. */
  private onLeave(): void {
    this.isAtHome = false;
    if (!this.currGuideId) return;
    this.dropCurrGuide();
    this.resume();
  }

  /** The first fight may have been lost; then the guide leads back to it. */
  private onHome(): void {
    this.dropCurrGuide();
    if (this.getFlag(FIRST_VICTORY.flag)) this.resume();
    else if (Utils.getRootModel('AdventureMgr')?.isStagePassed(StageType.MAIN, FIRST_STAGE)) {
      this.finish(FIRST_VICTORY.step, true);
    } else this.main_step = TRY_AGAIN;
  }

  /** Stops the current step, and resumes what it has paused. */
  private dropCurrGuide(): void {
    const row = this.getGuideConfig(this.currGuideId ?? '');
    this.currGuideId = undefined;
    this.branchGuideStep = undefined;
    this.overlayStep = undefined;
    this.stopListening(row?.finishEvents, this.finishCurrGuide);
    this.emitEvents(row?.onCloseEvents);
  }

  // Steps

  /** Waits for the triggers of the next step, starts it, or skips it. */
  private prepareMainStep(): void {
    const step = this.main_step;
    const row = this.getGuideConfig(step);
    if (!row) return;
    if (this.isGuideOver(step)) this.gotoNextStep(row);
    else if (!this.areConditionsMet(row.startConditions)) this.finish(step, true);
    else if (row.triggerEvents) this.listen(row.triggerEvents, this.startMainStep);
    else this.startStep(step);
  }

  private startMainStep(): void {
    this.startStep(this.main_step);
  }

  private startStep(step: string): void {
    const row = this.getGuideConfig(step);
    if (!row || step === this.currGuideId || !this.areConditionsMet(row.triggerConditions)) return;
    this.stopListening(row.triggerEvents, isBranch(row) ? this.startBranchStep : this.startMainStep);
    if (!this.areConditionsMet(row.startConditions)) {
      this.finish(step, true);
      return;
    }
    this.currGuideId = step;
    this.emitEvents(row.onShowEvents);
    if (row.storyId) {
      this.playStory(step, row.storyId);
      return;
    }
    this.listen(row.finishEvents, this.finishCurrGuide);
    if (row.guidePanel) this.openOverlay(step, row);
  }

  private playStory(step: string, story: string): void {
    const onMissing = () => log.error('Story', story, 'of the guide step', step, 'cannot be played');
    Utils.getRootModel('StoryMgr')?.playStory(story, () => this.finishCurrGuide(), onMissing);
  }

  /** Stops blocking the game if the overlay closes, can't be opened or has nothing to show. */
  private openOverlay(guideId: string, row: GuideRow): void {
    const onReleased = () => {
      if (this.overlayStep !== guideId) return;
      this.overlayStep = undefined;
      this.emit('GUIDE_LETS_GO');
      this.goOnWithoutOverlay(row);
    };
    this.overlayStep = guideId;
    if (!row.guidePanel || !(row.target || row.realMaskShape || row.isPointer)) onReleased();
    else {
      const zIndex = Define.UI_GUIDE_INDEX + 1;
      // The panels that the step closes are still open here. A tap meant for them must not reach the village.
      const isUnasked = parseNames(row.onShowEvents).includes('HIDE_ALL_UI_PANEL') && ui.topZIndex(zIndex) > 0;
      ui.openPanel(row.guidePanel, {
        guideId,
        isUnasked,
        onReleased,
        zIndex,
        closeCallback: onReleased,
        failCallback: onReleased,
      });
    }
  }

  /** Finishes a step that only needed a tap; otherwise resumes what the step has paused. */
  private goOnWithoutOverlay({ finishEvents, onCloseEvents }: GuideRow): void {
    if (finishEvents === 'ON_PRESSED_GUIDE_MASK') this.finishCurrGuide();
    else this.emitEvents(onCloseEvents);
  }

  /** A skipped step sets its flag, but gives no reward. */
  private finish(step: string, isPassedBy = false): void {
    const row = this.getGuideConfig(step);
    if (!row || !this.areConditionsMet(row.finishConditions)) return;
    this.stopListening(row.finishEvents, this.finishCurrGuide);
    this.overlayStep = undefined;
    if (row.analyticsGuideName) this.emit('ON_GUIDE_ANALITICS', row.analyticsGuideName);
    if (row.finishFlag) this.setFlag(row.finishFlag, 1);
    this.emit('ON_GUIDE_FINISHED', step);
    this.emitEvents(row.onCloseEvents);
    if (!isPassedBy) this.giveReward(step);
    this.currGuideId = undefined;
    this.branchGuideStep = undefined;
    this.gotoNextStep(row);
  }

  private giveReward(step: string): void {
    const reward = this.getGuideRewardConfig(step);
    if (reward.length > 0) {
      const itemList = Utils.getRootModel('ItemMgr')?.addItems(reward, Define.ITEM_OBTAIN_WAY.GUIDE_REWARD);
      ui.openPanel('CommonRewardPanel', { itemList, zIndex: Define.UI_GUIDE_INDEX });
    }
    this.emit('GET_CAT_TIP_REWARD');
  }

  private gotoNextStep(row: GuideRow): void {
    if (!row.nextStep) return;
    if (isBranch(row)) this.prepareBranchStep(row.nextStep);
    else {
      this.main_step = row.nextStep;
      // `main_step` can be a later step by now, because its setter skips finished ones. While the guide resumes, the
      // player couldn't see the step: the village is closing or not open yet.
      const isForced = row.isForceNext && !this.isResuming;
      if (isForced && this.getGuideConfig(this.main_step)?.triggerEvents) this.startMainStep();
    }
    this.emit('GUIDE_GOTO_NEXT_STEP');
  }

  // Branch lessons

  private checkBranchGuide(): void {
    if (this.checkIsGuideNow()) return;
    for (const id of Define.BRANCH_GUIDE_LIST) {
      const row = this.getGuideConfig(id);
      if (!row || this.isGuideOver(id)) continue;
      if (!this.areConditionsMet(row.startConditions)) this.finish(id);
      else if (this.areConditionsMet(row.triggerConditions)) {
        this.prepareBranchStep(row.startStep ?? id);
        return;
      }
    }
  }

  private prepareBranchStep(step: string): void {
    const row = this.getGuideConfig(step);
    if (!row) return;
    this.branchGuideStep = step;
    if (this.isGuideOver(step)) this.gotoNextStep(row);
    else if (!this.areConditionsMet(row.startConditions)) this.finish(step);
    else if (row.triggerEvents) this.listen(row.triggerEvents, this.startBranchStep);
    else this.startStep(step);
  }

  private startBranchStep(): void {
    if (this.branchGuideStep) this.startStep(this.branchGuideStep);
  }

  // Table cells

  private areConditionsMet(conditions: string | undefined): boolean {
    return Boolean(Utils.getRootModel('GameConditionMgr')?.checkConditions(conditions) ?? 1);
  }

  private listen(events: string | undefined, handler: () => void): void {
    for (const name of parseNames(events)) GlobalEvent.onText(name, handler, this);
  }

  private stopListening(events: string | undefined, handler: () => void): void {
    for (const name of parseNames(events)) GlobalEvent.off(name, handler, this);
  }

  /** "HIDE_ALL_UI_PANEL|MAIN_CAMEA_LOOK;0:175:1.5" */
  private emitEvents(events: string | undefined): void {
    for (const event of parseNames(events)) {
      const [name, argument] = event.split(';');
      if (name) GlobalEvent.emitText(name, ...(argument ? [argument] : []));
    }
  }
}

const isBuilding = (): boolean =>
  Utils.getRootModel('NewUnitMgr')
    ?.getAllLogicUnit()
    .some((one) => one.getState() === UnitState.build) ?? false;

const isBranch = (row: GuideRow): boolean => row.type === Define.GUIDE_TYPE.BRANCH;
