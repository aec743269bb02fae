// Worker who repeats a series of phases, one of them several times, and then waits until the building is collected.
import { Utils } from '../../../core/Utils';
import { parseIds } from '../../../data/cells';
import type { MainSceneUnitCollectRow } from '../../../tables/base/MainSceneUnitCollectConfig';
import type { Building } from '../../types';
import type { Unit } from '../view/Unit';
import { UnitWork } from './UnitWork';

export interface Phase {
  motion: string;
  /** Table column with the seconds of one loop. */
  time: 'goTime' | 'farmTime' | 'backTime' | 'sleepTime';
}

/** Phase that is repeated; the table and research say how often. */
const REPEATED = 'farmTime';

export abstract class UnitWorkCollect extends UnitWork {
  idleAnim = 'idle';
  abstract readonly phases: readonly Phase[];
  private row: MainSceneUnitCollectRow | undefined;
  /** Index of the next phase; `phases.length` when done, -1 before the start. */
  private phase = -1;
  private rounds = 0;
  /** The last phase has ended, and the worker waits. */
  private isBack = false;

  override init(unit: Unit): void {
    super.init(unit);
    const ConfigMgr = Utils.getRootModel('ConfigMgr');
    const tag = ConfigMgr?.getBuildUnitConfigById(this.building?.getUnitId() ?? '')?.collectTag;
    this.row = tag ? ConfigMgr?.getUnitCollectConfig(tag) : undefined;
    this.anim.events.on('END', this.checkAnim, this);
    // The round has continued while the game was hidden.
    this.on('ON_GAME_SHOW', this.onGameShow);
  }

  protected get building(): Building | undefined {
    return this.unit.getLogicUnit();
  }

  private get farmTimes(): number {
    const { row } = this;
    if (!row) return 1;
    const technology = Utils.getRootModel('NewTechnologyMgr');
    const less = technology?.checkTechnologyPower(this.building?.getUnitClass() ?? '', row.farmTimesTag ?? '') ?? 0;
    return Math.max(1, row.farmTimes - less);
  }

  override onStartWork(): void {
    this.place();
    this.checkAnim();
  }

  private onGameShow(): void {
    if (this.phase >= 0) this.onStartWork();
  }

  private place(): void {
    const now = Utils.getRootModel('PlatformUtils')?.getServerTime() ?? 0;
    const start = this.building?.getCollectStartTime() ?? -1;
    // The first round of a new building isn't saved yet: it starts now.
    let left = start < 0 ? 0 : now - start;
    this.rounds = 0;
    this.isBack = false;
    if (left >= (this.building?.getCollectTotalTime() ?? 0)) {
      this.phase = this.phases.length;
      return;
    }
    // Past all phases, stays on the last one: the building's round can be longer than the animations.
    this.phase = this.phases.length - 1;
    for (const [i, { time }] of this.phases.entries()) {
      const seconds = this.row?.[time] ?? 0;
      const times = time === REPEATED ? this.farmTimes : 1;
      if (left <= seconds * times) {
        this.phase = i;
        // The current loop counts as done.
        if (time === REPEATED) this.rounds = Math.max(1, Math.ceil(left / seconds));
        return;
      }
      left -= seconds * times;
    }
  }

  /** Called at the end of each animation loop. */
  private checkAnim(): void {
    if (this.phase < 0) return;
    if (this.phase === this.phases.length) {
      this.isBack = true;
      this.play(this.idleAnim);
      if (!this.canCollect()) return;
      this.emit('POLLET_FINISH_WORK');
      this.unit.checkTipState();
      return;
    }
    const { motion, time } = this.phases[this.phase]!;
    this.play(motion, this.row?.[time]);
    if (time === REPEATED && ++this.rounds < this.farmTimes) return;
    this.rounds = 0;
    this.phase++;
  }

  override canCollect(): boolean {
    return this.isBack && !!this.building?.canCollect(true);
  }

  override getWaitTime(): number {
    const [least = 0, most = least] = parseIds(this.row?.waitTime).map(Number);
    return Utils.random(10 * least, 10 * most) / 10;
  }
}
