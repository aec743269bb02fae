// Verbs that spawn enemies: single ones, columns, at random positions, one after another, and whole waves. Every x is
// relative to a base. This is the last parameter, by default the hero's x; with `_t` the trigger's x, with `_c` the
// centre of the screen.
import { Define } from '../../core/Define';
import { parseFloatParams, parseIntParams } from '../../core/helpers/values';
import { Utils } from '../../core/Utils';
import type { BattleMgr } from '../run/BattleMgr';
import { TriggerEventsExecutor } from './TriggerEventsExecutor';

const { ENEMY_NORMAL_START_X: USUAL_X, ENEMY_START_MIN_Y: MIN_Y, ENEMY_START_MAX_Y: MAX_Y, SCREEN_WIDTH } = Define;
const MIDDLE_Y = (MIN_Y + MAX_Y) / 2;
const USUAL_COUNT = 2;
const USUAL_SPACING = 100;
/** Random x offsets within a column. */
const JITTER = 50;
const LOOSE = 100;

type Param = string | number | undefined;

export class TriggerEnemyEvents extends TriggerEventsExecutor {
  /** Each releases the lock of a series of enemies. */
  private readonly locks = new Set<() => void>();

  private get BattleMgr(): BattleMgr | undefined {
    return Utils.fieldMgr('BattleMgr');
  }

  private get screenX(): number {
    return (this.BattleMgr?.getBattleCameraOffset().x ?? 0) + SCREEN_WIDTH / 2;
  }

  /** The text "0" is a valid base. The number 0, of a trigger at x 0, means the hero's x. */
  private baseX(base: Param): number {
    const given = base === 0 ? undefined : parseFloatParams(base);
    return given ?? this.BattleMgr?.getRoomMgr()?.getHeroPosX() ?? 0;
  }

  // Single enemies

  addEnemy(...[id, x, y, anim, base]: Param[]): void {
    const placeX = (parseFloatParams(x) || USUAL_X) + this.baseX(base);
    const placeY = parseFloatParams(y) || Utils.random(MIN_Y, MAX_Y);
    const record = Utils.getRootModel('RoleDataHelper')?.getEnemyData(text(id), placeX, placeY, text(anim));
    if (!record) return;
    if (this.launcher) record.spawnTriggerId = this.launcher.getId();
    Utils.fieldMgr('EnemyMgr')?.addEnemy(record);
  }

  _tAddEnemy(...params: Param[]): void {
    this.addEnemy(...withBase(params, 4, this.node.x));
  }

  _cAddEnemy(...params: Param[]): void {
    this.addEnemy(...withBase(params, 4, this.screenX));
  }

  // Columns from one depth to another

  lineEnemy(...[id, count, x, firstY, lastY, anim, base]: Param[]): void {
    const amount = parseIntParams(count) || USUAL_COUNT;
    const column = parseIntParams(x);
    const first = Math.max(MIN_Y, parseIntParams(firstY) || MIN_Y);
    const span = Math.min(MAX_Y, parseIntParams(lastY) || MAX_Y) - first;
    if (amount <= 1) {
      this.addEnemy(id, column, first + span / 2, anim, base);
      return;
    }
    for (let i = 0; i < amount; i++) {
      const place = column === undefined ? undefined : column + JITTER - Utils.random(0, 2 * JITTER);
      this.addEnemy(id, place, first + (i * span) / (amount - 1), anim, base);
    }
  }

  _tLineEnemy(...params: Param[]): void {
    this.lineEnemy(...withBase(params, 6, this.node.x));
  }

  _cLineEnemy(...params: Param[]): void {
    this.lineEnemy(...withBase(params, 6, this.screenX));
  }

  // Columns around the middle of the field

  lineCenterEnemy(...params: Param[]): void {
    this.centerEnemies(params, 0);
  }

  _tLineCenterEnemy(...params: Param[]): void {
    this.lineCenterEnemy(...withBase(params, 5, this.node.x));
  }

  _cLineCenterEnemy(...params: Param[]): void {
    this.lineCenterEnemy(...withBase(params, 5, this.screenX));
  }

  lineRandomCenterEnemy(...params: Param[]): void {
    this.centerEnemies(params, LOOSE);
  }

  _cLineRandomCenterEnemy(...params: Param[]): void {
    this.lineRandomCenterEnemy(...withBase(params, 5, this.screenX));
  }

  private centerEnemies([id, count, x, spacing, anim, base]: Param[], loose: number): void {
    const amount = parseIntParams(count) || USUAL_COUNT;
    const column = parseIntParams(x);
    const step = parseIntParams(spacing) || USUAL_SPACING;
    const first = MIDDLE_Y - (step * (amount - 1)) / 2;
    for (let i = 0; i < amount; i++) {
      const place = column === undefined ? undefined : column + Utils.random(0, loose);
      this.addEnemy(id, place, first + i * step, anim, base);
    }
  }

  // Random positions in an area

  randomAddEnemy(...[id, minX, maxX, minY, maxY, anim, base]: Param[]): void {
    const x = Utils.random(parseIntParams(minX) || USUAL_X, parseIntParams(maxX) || USUAL_X);
    const y = Utils.random(parseIntParams(minY) || MIN_Y, parseIntParams(maxY) || MAX_Y);
    this.addEnemy(id, x, y, anim, base);
  }

  _tRandomAddEnemy(...params: Param[]): void {
    this.randomAddEnemy(...withBase(params, 6, this.node.x));
  }

  _cRandomAddEnemy(...params: Param[]): void {
    this.randomAddEnemy(...withBase(params, 6, this.screenX));
  }

  // One after another, at random positions in an area

  regularEnemy(...[id, count, interval, minX, maxX, minY, maxY, anim, base]: Param[]): void {
    const amount = parseIntParams(count) || 1;
    if (!id || amount < 1) return;
    const bottom = Math.max(MIN_Y, parseIntParams(minY) || MIN_Y);
    const top = Math.min(MAX_Y, parseIntParams(maxY) || MAX_Y);
    const addOne = () => this.randomAddEnemy(id, minX, maxX, bottom, top, anim, base);
    addOne();
    if (amount > 1) this.startSeries(addOne, parseIntParams(interval) || 1, amount - 1);
  }

  _tRegularEnemy(...params: Param[]): void {
    this.regularEnemy(...withBase(params, 8, this.node.x));
  }

  _cRegularEnemy(...params: Param[]): void {
    this.regularEnemy(...withBase(params, 8, this.screenX));
  }

  /** Keeps the room from ending before the last one has come. The series ends with its trigger. */
  private startSeries(addOne: () => void, seconds: number, times: number): void {
    const executor = Utils.fieldMgr('RoomEventExecutor');
    const release = () => {
      if (this.locks.delete(release)) executor?.releaseLock();
    };
    executor?.addLock();
    this.locks.add(release);
    this.BattleMgr?.startTimer(addOne, seconds, this, times, [], release);
  }

  override onDestroy(): void {
    super.onDestroy();
    this.BattleMgr?.cancelTargetTimers(this);
    for (const release of this.locks) release();
  }

  // Waves from the table

  addEnemyWave(wave: string, ...ids: string[]): void {
    Utils.getRootModel('EnemyWaveMgr')?.addEnemyWave(wave, this.launcher?.getId(), ids);
  }
}

/** Puts the base after all other parameters, including omitted ones. */
function withBase(params: readonly Param[], count: number, base: number): Param[] {
  return [...Array.from({ length: count }, (_, i) => params[i]), base];
}

function text(param: Param): string {
  return param === undefined ? '' : String(param);
}
