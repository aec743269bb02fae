// Barriers of the current room, and collision checks against them.
import type { Point } from '../../engine/node';
import type { BattleBarrierRow } from '../../tables/battle/BattleBarrierConfig';
import { SpawnMgr } from '../pools/SpawnMgr';
import type { BarrierRequest, FieldShape } from '../types';
import type { BattleBarrier } from './BattleBarrier';

/**
 * Keeps the barriers of the room in a list that follows events, and answers collision questions
 * from that list. A barrier enters it when its spawn has finished, and leaves it when it reports
 * its end, which also passes it to `giveBack`. When a new room is initialized, the list is
 * replaced as a whole.
 */
export class BattleBarrierMgr extends SpawnMgr<BarrierRequest, BattleBarrierRow, BattleBarrier> {
  protected override readonly kind = 'barrier';
  protected override readonly typeName = 'BattleBarrier';
  battleBarrierList: BattleBarrier[] = [];

  override onLoad(): void {
    this.on('NEW_BATTLE_BARRIER', this.spawn);
    this.on('BATTLE_BARRIER_OVER', this.onBarrierOver);
    this.on('START_INIT_ROOM', this.clearList);
    this.on('HIDE_ALL_BATTLE_BARRIER', this.hideAll);
    this.on('SHOW_ALL_BATTLE_BARRIER', this.showAll);
  }

  protected override rowOf({ templateId }: BarrierRequest): BattleBarrierRow | undefined {
    return this.ConfigMgr?.getBattleBarrierConfig(templateId);
  }

  protected override isOnGround(row: BattleBarrierRow): boolean {
    return !!row.isUnderGround;
  }

  /**
   * Writes to the request object itself, so a group that the sender had set is overwritten.
   */
  protected override prepare(request: BarrierRequest): void {
    request.group = 'enemy';
  }

  protected override onSpawned(barrier: BattleBarrier): void {
    this.battleBarrierList.push(barrier);
  }

  checkIsCollided(shape: FieldShape, canThrough?: boolean): boolean {
    return this.battleBarrierList.some((barrier) => barrier.checkIsCollided(shape, canThrough));
  }

  /** Offset that moves a body out of the first barrier that it overlaps. */
  checkCharacterPosition(shape: FieldShape): Point | undefined {
    // The first in the order of spawning, which needn't be the nearest. Without an overlap the
    // result is undefined.
    return this.battleBarrierList.find((barrier) => barrier.checkIsCollided(shape))?.adjustCharacterPosition(shape);
  }

  private onBarrierOver(barrier: BattleBarrier): void {
    const index = this.battleBarrierList.indexOf(barrier);
    // The barrier may be gone from the list after `clearList`. Without this check, `splice(-1, 1)`
    // would remove the last barrier instead.
    if (index >= 0) this.battleBarrierList.splice(index, 1);
    this.giveBack(barrier);
  }

  private clearList(): void {
    // Assigns a new array, so code that still holds the old one keeps its contents.
    this.battleBarrierList = [];
  }

  private hideAll(): void {
    for (const { node } of this.battleBarrierList) node.active = false;
  }

  private showAll(): void {
    for (const { node } of this.battleBarrierList) node.active = true;
  }
}
