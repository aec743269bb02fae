// Obstacle: walls, columns, edges, and crates that the hero can break. Its collider never moves.
import { Define } from '../../core/Define';
import { ItemId, ItemType, RoleType } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { parseNames } from '../../data/cells';
import { Node, type Point } from '../../engine/node';
import { Shape } from '../../engine/visuals/Shape';
import type { BattleBarrierRow } from '../../tables/battle/BattleBarrierConfig';
import type { RoomRow } from '../../tables/stage/RoomConfig';
import { Role } from '../fighters/Role';
import type { BarrierRequest, FieldShape } from '../types';

/** Chance of 100 %, in 1/10000. */
const FULL_CHANCE = 10000;
/**
 * Look of the collider when it is drawn for debugging.
 */
const OUTLINE = { fill: 0x6bffe5, line: 0x6bffe5, fillAlpha: 180 / 255, lineAlpha: 180 / 255, lineWidth: 2 } as const;

export class BattleBarrier extends Role {
  config: BattleBarrierRow | undefined;
  roomConfig: RoomRow | undefined;
  collider: FieldShape | undefined;
  canHitCount = 1;
  hitCount = 0;
  isBroken = false;
  hitAnimList: string[] = [];
  private drawing: Node | undefined;

  override getRoleType(): string {
    return RoleType.BATTLE_BARRIER;
  }

  /**
   * Without a row the barrier has no collider, can't be targeted and counts as dead after one hit.
   */
  override init(request: BarrierRequest, row?: BattleBarrierRow): void {
    super.init(request);
    this.roomConfig = request.roomConfig;
    this.config = row;
    // A count of 0 also becomes 1; otherwise isDead() would be true before the first hit.
    this.canHitCount = row?.hitCount || 1;
    this.hitCount = 0;
    this.isBroken = false;
    this.hitAnimList = parseNames(row?.hitAnims);
    this.setLogicPosition(request.position.x, request.position.y);
    // The outline is stored in field coordinates, worked out once from the requested position.
    // Moving the barrier later would not move it.
    this.collider = placeOutline(row?.collider, request.position);
    this.onDebugBarrierChanged();
    this.emitMessage('PLAY_ANIMATION', row?.initAnim);
  }

  /** Removed with its room; ignores pauses. */
  protected override registEvents(): void {
    this.on('CURR_ROOM_CHANGED', this.removeSelf);
    this.on('DEBUG_BARRIER_COLLIDER_CHANGED', this.onDebugBarrierChanged);
    this.onMessage('ON_ANIM_FINISHED', this.onAnimFinished);
  }

  override onAddToRoom(): void {
    this.updateZIndex();
  }

  override getBodyShape(): FieldShape | undefined {
    return this.collider;
  }

  /**
   * To pass through, both the row and the caller must allow it. A broken barrier lets everybody
   * pass only if its row has removeOnBroken, and does so at once, while the breaking animation
   * still plays; one that stays goes on blocking.
   */
  checkIsCollided(shape: FieldShape, canThrough = false): boolean {
    const { collider, config } = this;
    if (!collider || (config?.canThrough && canThrough) || (this.isBroken && config?.removeOnBroken)) return false;
    if (shape.shape === 'line') {
      return collider.shape === 'circle'
        ? Utils.intersectLineCircle(shape.line, collider.circle, true)
        : Utils.intersectLinePolygon(shape.line, cornersOf(collider));
    }
    // Only lines and circles are tested; a rect or polygon as the moving shape never collides.
    if (shape.shape !== 'circle') return false;
    return collider.shape === 'circle'
      ? Utils.intersectCircleCircle(shape.circle, collider.circle)
      : Utils.intersectPolygonCircle(cornersOf(collider), shape.circle);
  }

  /** Offset that moves a body out to the left, or to the right if the left side is outside the room. */
  adjustCharacterPosition(shape: FieldShape): Point | undefined {
    if (shape.shape !== 'circle' || !this.checkIsCollided(shape)) return undefined;
    const { position, radius } = shape.circle;
    const [left, right] = this.getSides();
    const least = this.BattleMgr?.getRoomMgr()?.getCharacterMinX() ?? Number.NEGATIVE_INFINITY;
    // The body needs its whole diameter between the barrier and the room's edge. With sides 550
    // and 650 and a body of radius 30 at x 560, a least x of 400 gives 520 - 560 = -40. A least x
    // of 500 is more than 550 - 60 = 490, so it goes right: 680 - 560 = 120.
    const isRoomAtLeft = left - 2 * radius >= least;
    return { x: (isRoomAtLeft ? left - radius : right + radius) - position.x, y: 0 };
  }

  /**
   * Needs a collider: without corners the result would be infinite. Its caller has already found a
   * collision, so there is one.
   */
  private getSides(): [left: number, right: number] {
    const { collider } = this;
    if (collider?.shape === 'circle') {
      const { position, radius } = collider.circle;
      return [position.x - radius, position.x + radius];
    }
    const places = cornersOf(collider).map(({ x }) => x);
    return [Math.min(...places), Math.max(...places)];
  }

  /** Properties come from the room's row. */
  override getProperty(name: string): number {
    // Names that the row lacks and values that are no numbers give 0.
    return Number((this.roomConfig as Readonly<Record<string, unknown>> | undefined)?.[name]) || 0;
  }

  override canBeTarget(): boolean {
    return Boolean(this.config?.canBroken) && !this.isBroken;
  }

  /**
   * Hits count here, not hit points.
   */
  override isDead(): boolean {
    return this.hitCount >= this.canHitCount;
  }

  /**
   * With canHitCount 3, hits 1 and 2 play a hit animation and the third breaks the barrier.
   */
  beHit(): void {
    this.hitCount++;
    if (this.isDead()) this.onBroken();
    else if (this.hitAnimList.length > 0) this.emitMessage('PLAY_ANIMATION', this.getHitAnim());
  }

  private getHitAnim(): string | undefined {
    // The hit is already counted, so the first one takes entry 0. When there are more hits than
    // animations, the last one repeats.
    return this.hitAnimList[this.hitCount - 1] ?? this.hitAnimList.at(-1);
  }

  private onBroken(): void {
    // Set before the animation is asked for, because onAnimFinished() ignores the end of a barrier
    // that isn't broken.
    this.isBroken = true;
    this.emitMessage('PLAY_ANIMATION', this.config?.brokenAnim);
    this.checkDropItem();
  }

  private onAnimFinished(name: string): void {
    // The name is compared so that the end of a hit animation still under way doesn't remove the
    // barrier too early.
    if (this.isBroken && this.config?.removeOnBroken && name === this.config.brokenAnim) this.removeSelf();
  }

  private checkDropItem(): void {
    for (const itemData of this.getDropItemData()) {
      // Buffs take effect on pickup; everything else belongs to the player at once.
      if (Utils.getRootModel('ItemMgr')?.getItemType(itemData.id) !== ItemType.BATTLE_BUFF)
        Utils.getRootModel('ItemDropMgr')?.addDropItems([itemData]);
      // Every item also appears on the field, even one that the player has just been given.
      const { x, y } = this.node;
      this.emit('NEW_DROP_ITEM', { prefab: 'DropItem', itemData, position: { x, y } });
    }
  }

  /**
   * Draws at most one item from the list, then the coins, independently of each other.
   */
  private getDropItemData(): ItemRecord[] {
    const { dropItem, dropRate = 0, dropCoinMulti = 0, dropCoinCount = 0, dropCoinRate = 0 } = this.config ?? {};
    const run = this.BattleMgr?.getRoomMgr();
    const items: ItemRecord[] = [];
    const ids = parseNames(dropItem);
    // random() counts from 1, hence the - 1 for the index.
    if (ids.length > 0 && isLucky(dropRate)) items.push({ id: ids[Utils.random(ids.length) - 1]!, quantity: 1 });
    // The worth of one coin drop depends on the room: dropCoinMulti 0.5 in a room with coin 30
    // gives 15. If it rounds to 0, no coins drop at all.
    const quantity = Math.round(dropCoinMulti * (run?.getCurrRoomConfig()?.coin ?? 0));
    if (quantity <= 0) return items;
    const rate = dropCoinRate + (run?.getHero()?.getProperty('barrierDropCoinRate') ?? 0);
    // Each drop has its own draw: with dropCoinCount 3 there may be none to three entries of that
    // quantity.
    for (let i = 0; i < dropCoinCount; i++) if (isLucky(rate)) items.push({ id: ItemId.COIN, quantity });
    return items;
  }

  private onDebugBarrierChanged(): void {
    // The old drawing goes first, so repeated changes never leave two, and switching the option
    // off leaves none.
    this.clearDraw();
    if (Define.DEBUG_BARRIER_COLLIDER && this.collider) this.drawCollider(this.collider);
  }

  private drawCollider(collider: FieldShape): void {
    const { x, y } = this.getLogicPosition();
    // The drawing hangs on the barrier's node, so points are taken relative to its position, with
    // heights scaled by Y_SCALE. For the same reason a circle is drawn as an ellipse.
    const seen = (point: Point): Point => ({ x: point.x - x, y: (point.y - y) * Define.Y_SCALE });
    this.drawing = this.node.attach(new Node('graphics', { zIndex: 999 }));
    const shape = this.drawing.add(Shape);
    if (collider.shape === 'circle') {
      const { position, radius } = collider.circle;
      shape.draw({ kind: 'ellipse', ...seen(position), radiusX: radius, radiusY: radius * Define.Y_SCALE, ...OUTLINE });
    } else shape.draw({ kind: 'line', points: cornersOf(collider).map(seen), closed: true, ...OUTLINE });
  }

  private clearDraw(): void {
    this.drawing?.destroy();
    this.drawing = undefined;
  }

  override removeSelf(): void {
    this.clearDraw();
    super.removeSelf();
  }
}

/**
 * Takes percent, with steps of a hundredth: 25 wins for draws up to 2500 of 10000, and 0.5 for
 * draws up to 50. At 0 nobody wins, from 100 on everybody does.
 */
function isLucky(percent: number): boolean {
  return Utils.random(FULL_CHANCE) <= 100 * percent;
}

/**
 * A circle or a missing shape has no corners; callers treat circles on their own.
 */
function cornersOf(shape: FieldShape | undefined): readonly Point[] {
  if (shape?.shape === 'rect') return Utils.cornersOf(shape.rect);
  return shape?.shape === 'polygon' ? shape.polygon : [];
}

/** Parses "circle|radius", "rect|x|y|width|height" or "polygon|x;y|x;y|…", relative to the barrier. */
function placeOutline(cell: string | undefined, place: Point): FieldShape | undefined {
  const [kind, ...values] = parseNames(cell);
  const numbers = values.map((value) => Utils.parseFloatParams(value) ?? 0);
  switch (kind) {
    case 'circle':
      // The centre is a copy, so changing the request's position later leaves the collider alone.
      return { shape: 'circle', circle: { position: { ...place }, radius: numbers[0] ?? 0 } };
    case 'rect': {
      const [left = 0, low = 0, width = 0, height = 0] = numbers;
      // At (600, 1300), "rect|-50|0|100|40" spans x 550 to 650 and y 1300 to 1340.
      const x = place.x + left;
      const y = place.y + low;
      return { shape: 'rect', rect: { x, y, xMax: x + width, yMax: y + height } };
    }
    case 'polygon': {
      // Here each value is a pair, so it is split anew instead of using numbers. At (600, 1300),
      // "-50;20" becomes the corner (550, 1320).
      const corners = values.map((value) => value.split(';').map((text) => Utils.parseFloatParams(text) ?? 0));
      return { shape: 'polygon', polygon: corners.map(([x = 0, y = 0]) => ({ x: place.x + x, y: place.y + y })) };
    }
    // Without a known kind there is no collider, and nothing ever collides with the barrier.
    default:
      return undefined;
  }
}
