// Timers of the platform layer. They run in game time, so slow motion slows them too.
import { Component } from '../../../engine/component';
import { director } from '../../../engine/director';
import { Node } from '../../../engine/node';
import { eachRun } from '../../../engine/run';

const HIGHEST_ID = 10000;

export class QV_TimeMgr extends Component {
  static _inst: QV_TimeMgr | undefined;
  static readonly _timerMap = new Map<number, () => void>();
  static nextId = 0;

  override onLoad(): void {
    QV_TimeMgr._inst = this;
    director.persist(this.node);
  }

  /** Creates the clock if the run didn't begin with the start scene. */
  private static get clock(): QV_TimeMgr {
    if (!QV_TimeMgr._inst?.valid) director.root.attach(new Node('TimerMgr')).add(QV_TimeMgr);
    return QV_TimeMgr._inst!;
  }

  static setTimer(callback: (() => void) | undefined, seconds: number, times = 1): number {
    const id = QV_TimeMgr.takeId();
    let count = 0;
    const run = () => {
      if (++count >= times) QV_TimeMgr.clearTimer(id);
      callback?.();
    };
    QV_TimeMgr._timerMap.set(id, run);
    QV_TimeMgr.clock.schedule(run, seconds);
    return id;
  }

  static clearTimer(id: number): void {
    const run = QV_TimeMgr._timerMap.get(id);
    if (!run) return;
    QV_TimeMgr._timerMap.delete(id);
    QV_TimeMgr._inst?.unschedule(run);
  }

  static delay(seconds = 0): Promise<void> {
    return new Promise((resolve) => {
      QV_TimeMgr.setTimer(resolve, seconds);
    });
  }

  /** Ids restart at 0 after `HIGHEST_ID` and skip those still in use. */
  private static takeId(): number {
    let id: number;
    do {
      id = QV_TimeMgr.nextId;
      QV_TimeMgr.nextId = id >= HIGHEST_ID ? 0 : id + 1;
    } while (QV_TimeMgr._timerMap.has(id));
    return id;
  }
}

eachRun(() => {
  QV_TimeMgr._inst = undefined;
  QV_TimeMgr._timerMap.clear();
  QV_TimeMgr.nextId = 0;
});
