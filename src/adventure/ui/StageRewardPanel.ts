// List of rewards for won main stages: claimable ones first, claimed ones last.
import { StageType } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { ScrollView } from '../../engine/widgets/ScrollView';
import type { StageRow } from '../../tables/stage/StageConfig';
import type { ListAdapter } from '../../ui/ListAdapter';
import type { ListView } from '../../ui/ListView';
import { UiComponent } from '../../ui/UiComponent';

/**
 * Builds the reward list each time the panel is initialised. Main stages with a pass reward, won
 * or not, get a state from `AdventureMgr` and a sort weight, and the sorted rows go to the list
 * adapter. Rows change `state` in these objects when a reward is claimed, but the weight stays, so
 * a row keeps its place until the next `onInit`. Two events lock and release scrolling.
 */
export type RewardState = 'notPass' | 'passed' | 'extra' | 'claimed';

export interface StageReward {
  stageType: StageType;
  stageIndex: number;
  state: RewardState;
  passReward: ItemRecord[];
  extraReward: ItemRecord[];
  config: StageRow;
  /** Sort key; lower comes first. */
  weight: number;
}

/** Added to the stage index, to sort by state. */
const WEIGHTS: Readonly<Record<RewardState, number>> = { passed: 0, extra: 1000, notPass: 10_000, claimed: 100_000 };

export class StageRewardPanel extends UiComponent {
  listView!: Need<ListView>;
  listAdapter!: Need<ListAdapter<StageReward>>;
  scrollVeiw!: Need<ScrollView>;

  override onLoad(): void {
    GlobalEvent.onText('DISABLE_STAGE_REWARD_SCROLL', this.disableScroll, this);
    GlobalEvent.onText('ENABLE_STAGE_REWARD_SCROLL', this.enableScroll, this);
  }

  override onDestroy(): void {
    GlobalEvent.offOwner(this);
  }

  override onInit(): void {
    const config = Utils.getRootModel('ConfigMgr');
    // Missing rows and stages without a pass reward are left out.
    const rows = (config?.getAllMainStageConfig() ?? []).filter((row) => row?.passReward);
    const rewards = rows.map((row): StageReward => {
      const state = this.stateOf(row);
      return {
        stageType: StageType.MAIN,
        stageIndex: row.index,
        state,
        passReward: config!.parseRewardConfig(row.passReward),
        extraReward: config!.parseRewardConfig(row.extraReward),
        config: row,
        weight: row.index + WEIGHTS[state],
      };
    });
    // Stage 12 in state `passed` weighs 12 and comes before stage 3 in state `extra`, which weighs
    // 1003. Within a state, stages keep their index order as long as indexes stay below 1000.
    this.listAdapter.setDataSet(rewards.sort((a, b) => a.weight - b.weight));
    this.listView.setAdapter(this.listAdapter);
  }

  private stateOf({ index, extraReward }: StageRow): RewardState {
    const adventure = Utils.getRootModel('AdventureMgr');
    // Stages from the current one onwards count as not won, as do all of them while there is no
    // manager.
    if (!adventure || index >= adventure.getCurrStage()) return 'notPass';
    const claimed = adventure.getStageRewardState(StageType.MAIN, index);
    if (claimed === 0) return 'passed';
    // A value of 1 means the pass reward has been taken. The extra one is offered only if the row
    // has it, otherwise the stage is finished.
    return claimed === 1 && extraReward ? 'extra' : 'claimed';
  }

  private disableScroll(): void {
    // The list goes to the top before touch is switched off, so it is held at its first rows.
    this.scrollVeiw.scrollToTop();
    this.scrollVeiw.touchable = false;
  }

  private enableScroll(): void {
    this.scrollVeiw.touchable = true;
  }
}
