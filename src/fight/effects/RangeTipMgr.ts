// Spawns telegraphs. For debugging, it also shows attack ranges.
import { parseRange, type Range } from '../../data/cells';
import { log } from '../../engine/log';
import type { Point } from '../../engine/node';
import type { RangeTipRow } from '../../tables/battle/RangeTipConfig';
import type { Role } from '../fighters/Role';
import { type Spawned, SpawnMgr } from '../pools/SpawnMgr';
import type { RangeTipRequest } from '../types';

type TipRow = Partial<RangeTipRow> & { prefab: string };

const DEBUG_LOOK = { r: 40, g: 255, b: 40, a: 180 };
/**
 * Range shapes without an entry here get no debug mark.
 */
const DEBUG_PREFABS: Readonly<Record<string, string>> = { rect: 'RectRangeTip', circle: 'CircleRangeTip' };
const DEBUG_TIME = 0.5;

export class RangeTipMgr extends SpawnMgr<RangeTipRequest, TipRow, Spawned> {
  protected override readonly kind = 'rangeTip';
  protected override readonly typeName = 'RangeTip';
  /**
   * Ranges parsed so far, by row object. Tips of the same row share one `Range`, so it must not be
   * changed through a tip.
   */
  private readonly ranges = new Map<TipRow, Range | undefined>();

  override onLoad(): void {
    this.on('NEW_RANGE_TIP', this.spawn);
    this.on('SHOW_DEBUG_RANGE_TIP', this.showDebugAttackRange);
    this.on('RANGE_TIP_OVER', this.giveBack);
  }

  protected override rowOf({ tipId, config }: RangeTipRequest): TipRow | undefined {
    // A request with its own config skips the table and needs no `tipId`. The cast isn't checked,
    // so such a config must contain `prefab`.
    if (config) return config as TipRow;
    const row = this.ConfigMgr?.getRangeTipConfig(tipId ?? '');
    if (!row) log.error('No range tip config', tipId);
    return row;
  }

  protected override prepare(request: RangeTipRequest, row: TipRow): void {
    // A debug request brings its range and look along, so there is nothing to fill in.
    if (request.rangeInfo) return;
    // Tests with `has`, because `undefined` is a valid entry too: a row without a usable range is
    // then parsed only once.
    if (!this.ranges.has(row)) this.ranges.set(row, parseRange(row.range));
    // Passes the row on to `init`, which takes colour, offsets and `isFollow` from it.
    request.config = row;
    request.templateId = request.tipId ?? '';
    request.rangeInfo = this.ranges.get(row)!;
  }

  protected override isOnGround(): boolean {
    return true;
  }

  private showDebugAttackRange(rangeInfo: Range, launcher: Role, dir: Point): void {
    const prefab = DEBUG_PREFABS[rangeInfo.shape];
    if (!prefab) return;
    // Takes the same way as a normal telegraph: `rowOf` returns this config, and `prepare` leaves
    // the request as it is.
    this.spawn({ rangeInfo, launcher, dir, config: { ...DEBUG_LOOK, prefab }, showTime: DEBUG_TIME, isDebug: true });
  }
}
