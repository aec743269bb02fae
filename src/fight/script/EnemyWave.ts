// A running wave. Spawns its enemies all at once or one by one, at positions relative to the screen or the hero.
import { BaseModule } from '../../core/BaseModule';
import { parseIntParams } from '../../core/helpers/values';
import { Utils } from '../../core/Utils';
import type { Point } from '../../engine/node';
import type { EnemyWaveRow } from '../../tables/stage/EnemyWaveConfig';
import type { EnemyMgr } from '../fighters/enemies/EnemyMgr';
import type { BattleMgr } from '../run/BattleMgr';

interface Place extends Point {
  id: string | undefined;
}

/**
 * Anchor for waves that are placed relative to the hero while there is none.
 */
const NO_HERO: Point = { x: 0, y: 1000 };

/**
 * init fixes the offsets and ids of all places once; update then waits, spawns and finally hands
 * the wave to EnemyWaveMgr, which destroys it. The anchor is added only when an enemy is spawned.
 */
export class EnemyWave extends BaseModule {
  waveType = '';
  totalCount = 1;
  maxCount: number | undefined;
  /**
   * Counts attempts, not living enemies. It also selects the next place.
   */
  generateCount = 0;
  interval = 0;
  /** Seconds until the next enemy. */
  cd = 0;
  comeOutAnim: string | undefined;
  positionAnchor: [x: string, y: string] = ['sx', 'sy'];
  positionData: Place[] = [];
  launcherId: string | number | undefined;

  private get BattleMgr(): BattleMgr | undefined {
    return Utils.fieldMgr('BattleMgr');
  }

  private get EnemyMgr(): EnemyMgr | undefined {
    return Utils.fieldMgr('EnemyMgr');
  }

  init(row: EnemyWaveRow, launcherId: string | number | undefined, ids: readonly string[]): void {
    this.waveType = row.type;
    this.totalCount = row.count ?? 1;
    this.maxCount = row.maxCount;
    this.interval = row.interval ?? 0;
    // The first countdown is the wait before the wave; later ones are the interval.
    this.cd = row.wait ?? 0;
    this.comeOutAnim = row.anim;
    this.launcherId = launcherId;
    const [x, y] = (row.pAnchor ?? '').split(',');
    this.positionAnchor = [x || 'sx', y || 'sy'];
    this.positionData = placesOf(row, this.totalCount, ids);
  }

  override update(dt: number): void {
    if (this.BattleMgr?.isPause) return;
    if (this.cd > 0) {
      this.cd -= dt;
      // The frame that uses up the countdown spawns nothing; the next one does.
      return;
    }
    // Compares with all enemies of the field, not just those of this wave. A wave that spawns all
    // at once is tested only before its first enemy: with a maximum of 5, 4 alive and a count of
    // 3, there are 7 afterwards.
    if (this.maxCount !== undefined && (this.EnemyMgr?.enemyCount ?? 0) >= this.maxCount) return;
    if (this.waveType === 'interval') {
      this.generate();
      this.cd = this.interval;
    } else while (this.generateCount < this.totalCount) this.generate();
    if (this.generateCount >= this.totalCount) this.node.get('EnemyWaveMgr')?.onWaveOver(this);
  }

  private generate(): void {
    // Places are reused in turn: two points and five enemies give the places 0, 1, 0, 1, 0.
    const place = this.positionData[this.generateCount % this.positionData.length];
    // Counted before anything can fail. Otherwise an enemy without a place or record would keep
    // the loop in update running for ever.
    this.generateCount++;
    if (!place) return;
    const anchor = this.getAnchor();
    const record = Utils.getRootModel('RoleDataHelper')?.getEnemyData(
      place.id ?? '',
      place.x + anchor.x,
      place.y + anchor.y,
      this.comeOutAnim,
    );
    if (!record) return;
    if (this.launcherId !== undefined) record.spawnTriggerId = this.launcherId;
    this.EnemyMgr?.addEnemy(record);
  }

  /** Computed for each enemy, because screen and hero move. */
  private getAnchor(): Point {
    const rooms = this.BattleMgr?.getRoomMgr();
    const screen = rooms?.getScreenCenter() ?? { x: 0, y: 0 };
    const hero = rooms?.getHero()?.getLogicPosition() ?? NO_HERO;
    const [x, y] = this.positionAnchor;
    // A word works on both axes, so "px" as the second part gives the hero's x. Other texts are
    // read as a fixed coordinate, or 0 if that fails.
    const words: Readonly<Record<string, number>> = { sx: screen.x, px: hero.x, sy: screen.y, py: hero.y };
    return { x: words[x] ?? parseIntParams(x) ?? 0, y: words[y] ?? parseIntParams(y) ?? 0 };
  }
}

/**
 * Reads pInfo by type: "point" is a list "x;y;template|x;y;template", "area" is
 * "x;y;width;height", and the rest is a line "x1;y1;x2;y2". Points give as many places as are
 * listed, the others one for each enemy.
 */
function placesOf({ pType, pInfo = '' }: EnemyWaveRow, count: number, ids: readonly string[]): Place[] {
  if (pType === 'point') {
    return pInfo.split('|').map((point, i) => {
      const [x, y, template] = point.split(';');
      return {
        x: parseIntParams(x) ?? 0,
        y: parseIntParams(y) ?? 0,
        id: template ? idOfTemplate(template, ids) : inTurn(ids, i),
      };
    });
  }
  const [x1 = 0, y1 = 0, a = 0, b = 0] = pInfo.split(';').map((text) => parseIntParams(text) ?? 0);
  return Array.from({ length: count }, (_, i): Place => {
    if (pType === 'area') return { x: Utils.random(x1, x1 + a), y: Utils.random(y1, y1 + b), id: inTurn(ids, i) };
    // Spreads the enemies evenly, both ends included: three on a line from 0 to 200 stand at 0,
    // 100 and 200. A single enemy stands at the start, which also avoids a division by zero.
    const share = count > 1 ? i / (count - 1) : 0;
    return { x: x1 + (a - x1) * share, y: y1 + (b - y1) * share, id: inTurn(ids, i) };
  });
}

function inTurn(ids: readonly string[], i: number): string | undefined {
  // Without ids the index is NaN and the result undefined.
  return ids[i % ids.length];
}

/** "$2": the second of the wave's ids; "#group": a random member of that group. */
function idOfTemplate(template: string, ids: readonly string[]): string | undefined {
  // Numbers start at 1, so "$2" reads index 1. Numbers beyond the list start again from the front.
  if (template.startsWith('$')) return inTurn(ids, Number.parseInt(template.slice(1), 10) - 1);
  if (!template.startsWith('#')) return undefined;
  const group = Utils.getRootModel('ConfigMgr')?.getChildListFromTag(template.slice(1));
  // An unknown group gives undefined; without a random source the first member is taken.
  return group?.[Utils.getRootModel('RandomMgr')?.random('ewave', 0, group.length - 1) ?? 0];
}
