// Sweep button of a stage: unavailable, ready, running or done. `AdventureMgr` keeps the state.
import { Define } from '../../core/Define';
import { StageType } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { ui } from '../../core/ui';
import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Picture } from '../../engine/pictures';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import type { ProgressBar } from '../../engine/widgets/ProgressBar';
import type { StageRow } from '../../tables/stage/StageConfig';
import { watchVideo } from '../../ui/rewards/watchVideo';
import { UiMgr } from '../../ui/UiMgr';
import { energyCostOf } from '../energyCost';

/**
 * Drives the sweep button of one stage. `init` stores the stage, then `onUpdateSweepBtnState` asks
 * `AdventureMgr` where the sweep stands and `show` sets the visuals to match. A press acts on that
 * state: it opens the confirm panel, offers a video to finish at once, or claims the reward. Each
 * successful action ends in another refresh, so the manager's answer decides what is shown next.
 * While a sweep runs, a local countdown ticks each second and asks the manager again when it runs
 * out.
 */
type State = 'normal' | 'sweeping' | 'over' | 'invalid';

const { COMPLETE_SWEEP, SWEEP_REWARD_X3 } = Define.EXTRA_REWARD_SCENE;
const FUNCTION = 'StageSweepComplete';
const TITLES: Readonly<Record<State, string>> = {
  normal: '扫 荡',
  sweeping: '立即完成',
  over: '领取奖励',
  invalid: '扫 荡',
};

/** E.g. "10 分钟". */
export function durationText(seconds: number): string {
  // Minutes aren't rounded: 600 gives 10, but 90 gives 1.5.
  return seconds < 60 ? `${seconds} 秒钟` : `${seconds / 60} 分钟`;
}

export class ChapterSweepItem extends Component {
  Title!: Need<Label>;
  Time!: Need<Label>;
  timerProgressBar!: Need<ProgressBar>;
  spriteBg!: Need<Sprite>;
  /** Stamina icon and price. */
  energyIcon!: Need<Node>;
  sweepEnergyLabel!: Need<Label>;
  adIcon!: Need<Node>;
  faces!: Need<Readonly<Record<State, Picture | undefined>>>;
  offerTriple!: Need<(isOffered: boolean) => void>;
  state: State = 'invalid';
  private config: StageRow | undefined;
  private stageType: StageType = StageType.MAIN;
  private countDownTimer = 0;

  override onDestroy(): void {
    GlobalEvent.offOwner(this);
  }

  init(config: StageRow): void {
    this.config = config;
    this.stageType = config.stageType ?? StageType.MAIN;
    this.onUpdateSweepBtnState();
    this.sweepEnergyLabel.text = `-${energyCostOf(config)}`;
    // `init` can be called again for another stage. Dropping this owner's listeners first keeps
    // the refresh from being registered twice.
    GlobalEvent.offOwner(this);
    // The countdown advances only by scheduled ticks, so the time left is read again from the
    // manager when the game is shown.
    GlobalEvent.on('ON_GAME_SHOW', this.onUpdateSweepBtnState, this);
  }

  private get stageIndex(): number {
    return this.config?.index ?? 0;
  }

  private get totalTime(): number {
    return this.config?.sweepTime ?? 0;
  }

  private get manager() {
    return Utils.getRootModel('AdventureMgr')!;
  }

  /**
   * The old tick is removed first, so at most one countdown runs whichever state follows. A start
   * time of 0 or less means no sweep has been started, and a started one with no time left is
   * over.
   */
  onUpdateSweepBtnState(): void {
    this.unschedule(this.tick);
    const { manager, stageType, stageIndex } = this;
    if (!manager.canSweepStage(stageType, stageIndex)) this.show('invalid');
    else if (manager.getStageStartSweepingTime(stageType, stageIndex) <= 0) this.show('normal');
    else {
      const left = manager.getStageSweepingLeftTime(stageType, stageIndex);
      this.show(left > 0 ? 'sweeping' : 'over');
      if (left > 0) this.startCountdown(left);
    }
  }

  private show(state: State): void {
    this.state = state;
    this.Title.text = TITLES[state];
    this.Time.text = state === 'over' ? '' : durationText(this.totalTime);
    this.timerProgressBar.node.active = state === 'normal' || state === 'sweeping';
    // A full bar is right for a stage that is ready. For a running sweep it lasts only until
    // `startCountdown` calls `tick`, which sets the real progress.
    this.timerProgressBar.progress = 1;
    this.energyIcon.active = state === 'normal' || state === 'invalid';
    this.adIcon.active = state === 'sweeping';
    this.spriteBg.picture = this.faces[state];
    this.offerTriple(state === 'over');
    // The two events go out only when the button offers the video, and again on each refresh
    // during a sweep.
    if (state !== 'sweeping') return;
    GlobalEvent.emit('FUNCTION_BTN_SHOW', FUNCTION);
    GlobalEvent.emit('ON_VIDEO_BTN_SHOW', COMPLETE_SWEEP);
  }

  private startCountdown(seconds: number): void {
    this.countDownTimer = seconds;
    this.schedule(this.tick, 1);
    // The first scheduled tick comes a second later, so this call fills in the time and progress
    // at once.
    this.tick();
  }

  /**
   * Shows the time left before taking a second off. With a total of 600 and 150 left, the bar
   * stands at 1 - 150 / 600 = 0.75. At 0 or below it hands over to the refresh, which removes the
   * tick and either shows the reward or starts again with the time the manager reports.
   */
  private tick(): void {
    const left = this.countDownTimer;
    this.Time.text = Utils.getTimerStr(left);
    this.timerProgressBar.progress = 1 - left / this.totalTime;
    if (left <= 0) this.onUpdateSweepBtnState();
    else this.countDownTimer--;
  }

  onPressedSweepBtn(): void {
    // The stage is read at the moment of the press. A video that ends later still finishes the
    // sweep of that stage, even if `init` has since given the button another one.
    const { config, state, manager, stageType, stageIndex, totalTime } = this;
    const refresh = () => this.onUpdateSweepBtnState();
    if (!manager.canSweepStage(stageType, stageIndex)) ui.showTip('未达到三星评分！');
    else if (state === 'normal') {
      const zIndex = Define.UI_TIP_ZINDEX;
      UiMgr.openPanel('ChapterSweepConfirmPanel', {
        zIndex,
        config,
        stageType,
        stageIndex,
        totalTime,
        startCallback: refresh,
      });
    } else if (state === 'sweeping') {
      watchVideo(COMPLETE_SWEEP, () => {
        manager.quickFinishSweeping(stageType, stageIndex);
        refresh();
      });
      GlobalEvent.emit('FUNCTION_BTN_CLICK', FUNCTION);
    } else if (state === 'over') this.showReward(manager.claimStageSweepingReward(stageType, stageIndex));
  }

  claimSweep3XReward(): void {
    const { manager, stageType, stageIndex } = this;
    watchVideo(SWEEP_REWARD_X3, () => {
      this.showReward(manager.claimStageSweeping3XReward(stageType, stageIndex), '三倍奖励');
    });
  }

  /**
   * Without an item list no panel opens, but the button is refreshed all the same. `titleLabel` is
   * left out of the parameters unless one is given.
   */
  private showReward(itemList: readonly ItemRecord[] | undefined, titleLabel?: string): void {
    if (itemList) {
      const zIndex = Define.UI_MAX_ZINDEX;
      UiMgr.openPanel('CommonRewardPanel', { itemList, zIndex, ...(titleLabel && { titleLabel }) });
    }
    this.onUpdateSweepBtnState();
  }
}
