// Spawns the chest at the end of a room. The chest and its loot depend on the room's seed, so that a room that is
// played again has the same.
import { BaseModule } from '../../core/BaseModule';
import { Define } from '../../core/Define';
import { RandomKey } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { parseNames } from '../../data/cells';
import type { Point } from '../../engine/node';

const KEY = RandomKey.BattleBox;
/** Maximum distance from the hero on each axis. */
const SPREAD = 100;
/**
 * Minimum distances from a cage and from the hero along the field, and the difference in depth within which a cage
 * counts.
 */
const FROM_CAGE = 260;
const FROM_HERO = 120;
const CAGE_DEPTH = 400;
const HITS_TO_OPEN = 3;
const MAX_POOLS = 10;
/** Chance of 100 %, in 1/10000. */
const FULL_CHANCE = 10000;

export class BattleBoxMgr extends BaseModule {
  /** Chests of this room that aren't open yet. */
  waitOpenBox = 0;

  override onLoad(): void {
    this.on('ON_ROOM_OVER', this.onRoomOver);
    this.on('BATTLE_BOX_OPENED', () => this.onBoxesLeft(this.waitOpenBox - 1));
    // Chests count as enemies. On an empty field, a chest that couldn't be created must not keep the room open.
    this.on('ON_ENEMY_CLEAR', () => this.onBoxesLeft(0));
    this.on('BATTLE_RANDOM_SEED_CHANGED', (seed) => Utils.getRootModel('RandomMgr')?.setSeedByKey(KEY, seed));
  }

  isAllOpened(): boolean {
    return this.waitOpenBox <= 0;
  }

  private onRoomOver(): void {
    this.waitOpenBox = 0;
    this.checkBattleBox();
  }

  private onBoxesLeft(count: number): void {
    if (this.isAllOpened()) return;
    this.waitOpenBox = count;
    if (this.isAllOpened()) this.emit('BATTLE_BOX_OPEN_OVER');
  }

  /** "s5_big;20|s5_small;80": draws one chest by its weight. */
  checkBattleBox(): void {
    const { boxInfo } = Utils.fieldMgr('BattleMgr')?.getRoomMgr()?.getCurrRoomConfig() ?? {};
    const boxes = parseNames(boxInfo).map((entry) => {
      const [id = '', percent] = entry.split(';');
      return { id, weight: Math.trunc(100 * (Number(percent) || 0)) };
    });
    const drawn = boxes[Utils.getRootModel('RandomMgr')?.getRandomIndexByWeight(KEY, boxes) ?? 0];
    if (drawn) this.addBattleBox(drawn.id);
  }

  addBattleBox(boxId: string): void {
    const config = Utils.getRootModel('ConfigMgr');
    const row = config?.getBattleBoxConfig(boxId);
    const record = row && config?.getCharacterProperties(row.templateId);
    const run = Utils.fieldMgr('BattleMgr')?.getRoomMgr();
    const hero = run?.getHero();
    if (!record || !run || !hero) return;
    const near = (place: number, least: number, most: number) =>
      Math.min(Math.max(place + SPREAD - Utils.random(1, 2 * SPREAD), least), most);
    const { x, y } = hero.getLogicPosition();
    const position = {
      x: near(x, run.getCharacterMinX(), run.getCharacterMaxX()),
      y: near(y, run.getCharacterMinY(), run.getCharacterMaxY()),
    };
    this.keepInSight(position, x);
    this.waitOpenBox++;
    Utils.fieldMgr('EnemyMgr')?.addEnemy({
      ...record,
      boxId,
      comeOutAnim: record.comeOutAnim || 'come_out',
      position,
      dir: Utils.getLeftDir(),
      group: Define.ROLE_GROUP.ENEMY,
      attack: 0,
      defence: 0,
      maxHp: HITS_TO_OPEN,
    });
  }

  /** Keeps the chest visible and apart: not behind the hero, and beside a cage on the hero's side. */
  private keepInSight(place: Point, heroX: number): void {
    let side = place.x < heroX ? -1 : 1;
    for (const cage of Utils.getRootModel('BattleRescueMgr')?.prisoners ?? []) {
      const { x, y } = cage.getLogicPosition();
      if (Math.abs(place.x - x) >= FROM_CAGE || Math.abs(place.y - y) >= CAGE_DEPTH) continue;
      side = heroX < x ? -1 : 1;
      place.x = x + side * FROM_CAGE;
      place.y = y;
    }
    if (Math.abs(place.x - heroX) >= FROM_HERO) return;
    // Next to the left wall it would be off the screen.
    place.x = heroX + (heroX < 2 * FROM_HERO ? 1 : side) * FROM_HERO;
  }

  /** Draws the loot. */
  openBattleBox(boxId: string): ItemRecord[] {
    const config = Utils.getRootModel('ConfigMgr');
    const row = config?.getBattleBoxConfig(boxId);
    const items: ItemRecord[] = [];
    for (let n = 1; n <= MAX_POOLS; n++) {
      const pool = row?.[`pool${n}`];
      if (!pool) break;
      const chance = Math.round(100 * (row[`rate${n}`] ?? 0));
      for (let i = 0; i < (row[`count${n}`] ?? 0); i++) {
        for (let rest = chance; rest > 0; rest -= FULL_CHANCE) {
          const item = this.isLucky(rest) ? config?.randomPoolResult(pool, KEY) : undefined;
          if (item) items.push(item);
        }
      }
    }
    return items;
  }

  private isLucky(chance: number): boolean {
    return (
      chance >= FULL_CHANCE || (Utils.getRootModel('RandomMgr')?.random(KEY, 0, FULL_CHANCE) ?? FULL_CHANCE) < chance
    );
  }
}
