// Daily tasks, one for each position in the table. Game events advance them.
import { Define } from '../../core/Define';
import type { EncryptArray } from '../../core/EncryptArray';
import type { GameEvents } from '../../core/events';
import { TaskType } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { NewDataModule } from '../../data/NewDataModule';
import type { DailyTaskRow } from '../../tables/activities/DailyTaskConfig';
import { DailyTaskData, type DailyTaskRecord } from './DailyTaskData';

/** Event that adds one to the progress, by task type. */
const COUNTED_EVENTS: Partial<Record<TaskType, keyof GameEvents & string>> = {
  PassStage: 'STAGE_PASS',
  SweepStage: 'ADVENTURE_STAGE_SWEEPING_OVER',
  UpgradeEquipment: 'ON_EQUIPMENT_LEVEL_UP',
  UpgradeHero: 'HERO_LEVEL_UP',
  Synthesis: 'ON_ITEM_SYNTHESIS_SUCCESS',
  WatchVideo: 'ON_WATCH_VIDEO_SUCCESS',
  MakePickaxe: 'WORK_SHOP_OVER_MAKE',
  Mining: 'MINING_OVER',
};

/**
 * Game events end in addTaskProgressByType, which advances today's tasks of that type. Claiming a
 * reward is counted the same way, for tasks of type FinishTask.
 */
export class DailyTaskMgr extends NewDataModule<{ task_list: DailyTaskRecord[] }> {
  override moduleEncodeKey = Define.MODULE_ENCRYPT_KEY.DailyTaskMgr;

  override onLoad(): void {
    super.onLoad();
    this.on('DAILY_RESET', this.dailyReset);
    this.registTaskEvents();
  }

  override initDataKey(): void {
    super.initDataKey();
    this.addArrayDataKey('task_list', DailyTaskData);
  }

  /**
   * New data starts with a set of tasks at once. Nothing is saved here, unlike in dailyReset.
   */
  override initData(): void {
    super.initData();
    this.initDataByKey('task_list');
    this.resetDailyTasks();
  }

  /** Ids, ordered by position. */
  get taskIndexList(): string[] {
    return this.getDataByKey('task_list', []).map(({ id }) => id);
  }

  /** Picks one task for each position; of several candidates, never the first. */
  randomTaskList(): string[] {
    // Ids are grouped by position, not by their order in the table, so the result and the cards
    // follow the positions.
    const groups: string[][] = [];
    for (const { id, position, type } of Object.values(this.ConfigMgr.getAllDailyTaskConfig())) {
      if (!this.canBeDone(type)) continue;
      groups[position] ??= [];
      groups[position].push(id);
    }
    return groups.map((ids) => ids[Utils.random(ids.length - 1)]!);
  }

  /** A hero at the level cap can't be upgraded, and the final task needs all others. */
  private canBeDone(type: string): boolean {
    const heroes = Utils.getRootModel('HeroMgr');
    // Looks at the current hero only; without a HeroMgr the task stays possible.
    return type !== TaskType.UpgradeHero || !heroes || heroes.hasNextLevel(heroes.curr_hero);
  }

  /**
   * Replaces the whole list, so old progress and unclaimed rewards are gone. The list must be set
   * before the event, because the panel reads it in response.
   */
  private resetDailyTasks(): void {
    const tasks = this.randomTaskList().map((id) => ({ id, progress: 0, rewarded: 0 }));
    this.setDataByKey('task_list', tasks);
    this.emit('DAILY_TASK_RESET');
  }

  private dailyReset(): void {
    this.resetDailyTasks();
    this.save();
  }

  private getConfig(id: string): DailyTaskRow | undefined {
    return this.ConfigMgr.getDailyTaskConfig(id);
  }

  /**
   * Returns the stored object, not a plain record: setDataValue on it changes the task in the
   * list, and save() has to follow.
   */
  getTaskDataObj(id: string): DailyTaskData | undefined {
    const tasks = this.getDataObj<EncryptArray<DailyTaskData>>('task_list');
    return tasks?.getItemByFunc((task) => task.getDataValue('id') === id);
  }

  getTaskProgress(id: string): number {
    return this.getTaskDataObj(id)?.getDataValue('progress') ?? 0;
  }

  /**
   * Complete from the aim upwards. Without a table row there is no aim, so the result is 0.
   */
  isTaskComplete(id: string): number {
    const row = this.getConfig(id);
    return row && this.getTaskProgress(id) >= row.aim ? 1 : 0;
  }

  isTaskRewarded(id: string): number {
    return this.getTaskDataObj(id)?.getDataValue('rewarded') ?? 0;
  }

  override hasRedPoint(): number {
    return this.taskIndexList.some((id) => this.isTaskComplete(id) && !this.isTaskRewarded(id)) ? 1 : 0;
  }

  private registTaskEvents(): void {
    for (const [type, event] of Object.entries(COUNTED_EVENTS)) {
      GlobalEvent.onText(event, () => this.addTaskProgressByType(type, 1), this);
    }
    // These two events carry an amount, so they can't be in COUNTED_EVENTS, whose events add one
    // each.
    this.on('ON_STAGE_END', ({ killCount }) => this.addTaskProgressByType(TaskType.KillEnemy, killCount));
    this.on('TREASURE_BOX_OPENED', (_, draws) => this.addTaskProgressByType(TaskType.OpenBox, draws));
  }

  addTaskProgressByType(type: string, amount: number): void {
    // A stage that ends without kills must not cause a save and an event.
    if (amount <= 0) return;
    for (const id of this.taskIndexList) if (this.getConfig(id)?.type === type) this.addTaskProgress(id, amount);
  }

  /** Returns 1 if the progress changed. */
  addTaskProgress(id: string, amount: number): number {
    const task = this.getTaskDataObj(id);
    // Progress stops once the aim is reached, but the last step isn't cut: with aim 50, progress
    // 45 and 20 kills it becomes 65, and further kills add nothing.
    if (!task || this.isTaskComplete(id)) return 0;
    task.setDataValue('progress', this.getTaskProgress(id) + amount);
    this.save();
    this.emit('DAILY_TASK_PROGRESS_ADDED', id, amount);
    return 1;
  }

  /** Returns undefined if there is nothing to claim, and tells the player why. */
  claimTaskReward(id: string): ItemRecord[] | undefined {
    if (this.isTaskRewarded(id)) {
      Utils.showTip('该任务已领取过奖励！');
      return undefined;
    }
    if (!this.isTaskComplete(id)) {
      Utils.showTip('该任务尚未完成！');
      return undefined;
    }
    // Marked and saved before the items are added, so a second call ends at the first check above.
    this.setTaskRewarded(id);
    const reward = this.ConfigMgr.getRewardListFromConfig(this.getConfig(id));
    // Without an ItemMgr the result is an empty list, which is truthy, so the card still treats
    // the task as claimed.
    return Utils.getRootModel('ItemMgr')?.addItems(reward) ?? [];
  }

  private setTaskRewarded(id: string): void {
    this.getTaskDataObj(id)!.setDataValue('rewarded', 1);
    this.save();
    // Comes after the reward is marked. A FinishTask task isn't advanced by its own claim, because
    // it is complete by then and addTaskProgress leaves complete tasks alone.
    this.addTaskProgressByType(TaskType.FinishTask, 1);
  }
}
