// Bounds of characters and camera in the current room.
import { BaseModule } from '../../core/BaseModule';
import { Define } from '../../core/Define';
import type { Point } from '../../engine/node';
import type { BattleMgr } from './BattleMgr';
import type { Room } from './Room';

/** Width of the exit beyond the room's right edge. */
const WAY_OUT = 300;

/**
 * The range is a stored copy, not a live view of the room. After currRoom or canGotoNextRoom
 * changes, the getters keep returning the old bounds until one of the two range methods runs
 * again.
 */
export abstract class RoomArea extends BaseModule {
  currRoom: Room | undefined;
  private range = { minX: 0, maxX: 0, minY: 0, maxY: 0 };

  /** Whether the hero is leaving for the next room. */
  abstract get canGotoNextRoom(): boolean;

  protected get BattleMgr(): BattleMgr {
    return this.node.get('BattleMgr')!;
  }

  override onLoad(): void {
    this.on('SET_CHARACTER_RANGE', this.setCharacterRange);
    this.on('RESET_CHARACTER_RANGE', this.resetCharacterRange);
  }

  /** The whole room, and its exit once it is open. */
  resetCharacterRange(): void {
    const room = this.currRoom;
    if (!room) return;
    const { characterMinX: minX, characterMinY: minY, characterMaxY: maxY } = room;
    // With a characterMaxX of 1340, the right bound is 1340 while the exit is closed and 1640 once
    // it is open.
    this.range = { minX, maxX: this.getRoomCharcterMaxX(), minY, maxY };
    this.emit('SET_BATTLE_CAMERA_AREA', room.cameraMinX, this.getRoomCameraMaxX());
  }

  /** Omitted bounds are those of the room. */
  setCharacterRange(minX?: number, maxX?: number, minY?: number, maxY?: number): void {
    const room = this.currRoom;
    if (!room) return;
    // Bounds can narrow the room but not exceed its right and lower edge: a maxX of 5000 becomes
    // 1340 in a room of that width with a closed exit. Infinity stands for an omitted maximum, so
    // that Math.min picks the room's own.
    this.range = {
      minX: Math.max(0, minX ?? room.characterMinX),
      maxX: Math.min(this.getRoomCharcterMaxX(), maxX ?? Number.POSITIVE_INFINITY),
      minY: Math.max(0, minY ?? room.characterMinY),
      maxY: Math.min(room.characterMaxY, maxY ?? Number.POSITIVE_INFINITY),
    };
    // Here the camera is confined to the characters' range, unlike after a reset, which uses the
    // room's camera bounds.
    this.emit('SET_BATTLE_CAMERA_AREA', this.range.minX, this.range.maxX);
  }

  getCharacterMinX(): number {
    return this.range.minX;
  }

  getCharacterMaxX(): number {
    return this.range.maxX;
  }

  getCharacterMinY(): number {
    return this.range.minY;
  }

  getCharacterMaxY(): number {
    return this.range.maxY;
  }

  getRoomCharcterMaxX(): number {
    return (this.currRoom?.characterMaxX ?? 0) + (this.canGotoNextRoom ? WAY_OUT : 0);
  }

  getRoomCameraMaxX(): number {
    return (this.currRoom?.cameraMaxX ?? 0) + (this.canGotoNextRoom ? WAY_OUT : 0);
  }

  protected get middleY(): number {
    return (this.range.minY + this.range.maxY) / 2;
  }

  getScreenCenter(): Point {
    // The camera offset is the left edge of the view, so half a screen is added. The y comes from
    // the walkable range, not from the screen.
    const x = this.BattleMgr.getBattleCameraOffset().x + Define.SCREEN_WIDTH / 2;
    return { x, y: this.middleY };
  }
}
