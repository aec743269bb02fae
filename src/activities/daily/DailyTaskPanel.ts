// Panel of today's tasks, the golden one last.
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { UiComponent } from '../../ui/UiComponent';
import type { TimerLabel } from '../../ui/widgets/TimerLabel';
import { DailyTaskItem } from './DailyTaskItem';

export class DailyTaskPanel extends UiComponent {
  itemPrefab!: Need<() => Node>;
  taskContent!: Need<Node>;
  /** Time until the tasks are replaced. */
  timer!: Need<TimerLabel>;
  /**
   * In the order of taskIndexList; cards stay from one reset to the next.
   */
  private readonly taskItemList: DailyTaskItem[] = [];

  override onInit(): void {
    this.initTaskItem();
    GlobalEvent.on('DAILY_TASK_RESET', this.initTaskItem, this);
    GlobalEvent.on('DAILY_TASK_PROGRESS_ADDED', this.onTaskProgressAdded, this);
  }

  /**
   * Fits the cards to the current list: with 8 cards and 7 tasks, one card is destroyed and the
   * other seven get their new ids. A card is created only where a position has none yet.
   */
  private initTaskItem(): void {
    const { taskIndexList } = Utils.getRootModel('DailyTaskMgr')!;
    const { taskItemList } = this;
    while (taskItemList.length > taskIndexList.length) taskItemList.pop()!.node.destroy();
    for (const [i, id] of taskIndexList.entries()) {
      taskItemList[i] ??= this.taskContent.attach(this.itemPrefab()).need(DailyTaskItem);
      taskItemList[i].init(id);
    }
    // Started anew with each list, because a reset begins another day to count down.
    this.timer.startTimer(Utils.getRootModel('PlatformUtils')!.getTodayLeftTime());
  }

  private onTaskProgressAdded(id: string): void {
    // Claiming one task can advance another. That arrives here with the other task's id, so its
    // card is redrawn although a different one was pressed.
    for (const item of this.taskItemList) if (item.taskId === id) item.updateState();
  }

  override onClosed(): void {
    GlobalEvent.offOwner(this);
  }

  override onDestroy(): void {
    GlobalEvent.offOwner(this);
  }
}
