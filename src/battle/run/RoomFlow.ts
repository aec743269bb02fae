// From room to room: how a room is loaded, filled and started, and where its characters may go.
import { BaseModule } from '../../core/BaseModule';
import { Define } from '../../core/Define';
import { Utils } from '../../core/Utils';
import { log } from '../../engine/log';
import type { Point } from '../../engine/node';
import type { RandomRoomGroupRow } from '../../tables/stage/RandomRoomGroupConfig';
import type { RoomRow } from '../../tables/stage/RoomConfig';
import { loadFieldPrefab } from '../spawn/fieldPrefabs';
import type { RunHero } from '../types';
import type { BattleMgr } from './BattleMgr';
import { Room } from './Room';

type RoomParam = Pick<RoomRow, 'prefab' | 'barriers' | 'defaultTrigger' | 'bgm' | 'AICommanderConfig'>;

const PARAMS = ['prefab', 'barriers', 'defaultTrigger', 'bgm', 'AICommanderConfig'] as const;
/** The way out begins this far beyond the room's right edge. */
const WAY_OUT = 300;

export abstract class RoomFlow extends BaseModule {
  hero: RunHero | undefined;
  currRoom: Room | undefined;
  currRoomId = '';
  canGotoNextRoom = false;
  state: 'init' | 'running' | 'over' | 'finished' = 'init';
  /** What the room of now was built from. */
  protected randomParam: RoomParam | undefined;
  private range = { minX: 0, maxX: 0, minY: 0, maxY: 0 };

  abstract get randomSeed(): number;

  protected get BattleMgr(): BattleMgr {
    return this.node.get('BattleMgr')!;
  }

  override onLoad(): void {
    this.on('SET_CHARACTER_RANGE', this.setCharacterRange);
    this.on('RESET_CHARACTER_RANGE', this.resetCharacterRange);
  }

  // Into a room

  gotoRoom(id: string, done: () => void): void {
    const row = Utils.getRootModel('ConfigMgr')?.getRoomConfig(id);
    if (!row) {
      log.error('No room config!', id);
      return;
    }
    this.currRoomId = id;
    this.randomParam = this.drawParam(row);
    this.emit('CURR_ROOM_CHANGED', row);
    this.canGotoNextRoom = false;
    this.state = 'init';
    loadFieldPrefab(this, 'room', this.randomParam.prefab, (make) => {
      if (make) this.enterRoom(make().need(Room), row, done);
    });
  }

  /** The row itself, with what a member of its group has in place of it. */
  private drawParam(row: RoomRow): RoomParam {
    const config = Utils.getRootModel('ConfigMgr')!;
    const group = config.getRandomGroup(row.randomRoomGroup ?? '');
    const drawn = group?.[Utils.randomBySeed(this.randomSeed, 0, group.length - 1)];
    const member: Partial<RandomRoomGroupRow> = config.getRandomRoomParam(drawn ?? '') ?? {};
    return Object.fromEntries(PARAMS.map((name) => [name, member[name] || row[name]])) as unknown as RoomParam;
  }

  private enterRoom(room: Room, row: RoomRow, done: () => void): void {
    const old = this.currRoom;
    old?.close();
    this.currRoom = room;
    this.node.attach(room.node);
    this.resetCharacterRange();
    this.placeHero(room);
    old?.node.destroy();
    this.emit('START_INIT_ROOM', row);
    room.initUltEffectPanel(this.getCurrUltConfig()?.effectPanel || 'UltEffectPanel');
    room.initBarrier(this.randomParam!.barriers, row, this.randomSeed);
    this.addRoomDefaultTrigger(() =>
      room.whenReady(() => {
        this.emit('BATTLE_ROOM_INITED');
        done();
      }),
    );
  }

  private placeHero(room: Room): void {
    if (!this.hero) return;
    this.hero.setLogicPosition(0, (this.range.minY + this.range.maxY) / 2);
    room.addRoleToRoom(this.hero);
    this.BattleMgr.resetBattleCamera();
    this.emit('ROOM_PREPARED');
  }

  /** The room's own script; what it does at its start is done before `done`. */
  private addRoomDefaultTrigger(done: () => void): void {
    if (!this.node.get('TriggerMgr')) {
      done();
      return;
    }
    const events = this.randomParam!.defaultTrigger;
    const config = { conditions: '', repeatTimes: 1, prefab: 'TriggerWithTimeLine', events };
    const target = this.node.get('RoomEventExecutor');
    const request = { position: { x: 0, y: 0 }, config, randomSeed: this.randomSeed, ...(target && { target }) };
    this.emit('DEFAULT_TRIGGER', request, done);
  }

  startRoom(): void {
    this.state = 'running';
    this.emit('ON_ROOM_START');
    this.emit('ENABLE_CTRL');
    this.hero?.runToAimPostion({ x: Define.GOTO_NEXT_ROOM_DISTANCE, y: this.hero.logicPosY });
    this.emit('ON_FIGHT_START');
  }

  // Where characters may go

  /** The whole room, and the way out of it once that is free. */
  resetCharacterRange(): void {
    const room = this.currRoom;
    if (!room) return;
    const { characterMinX: minX, characterMinY: minY, characterMaxY: maxY } = room;
    this.range = { minX, maxX: this.getRoomCharcterMaxX(), minY, maxY };
    this.emit('SET_BATTLE_CAMERA_AREA', room.cameraMinX, this.getRoomCameraMaxX());
  }

  /** What is left out is as the room has it. */
  setCharacterRange(minX?: number, maxX?: number, minY?: number, maxY?: number): void {
    const room = this.currRoom;
    if (!room) return;
    this.range = {
      minX: Math.max(0, minX ?? room.characterMinX),
      maxX: Math.min(this.getRoomCharcterMaxX(), maxX ?? Number.POSITIVE_INFINITY),
      minY: Math.max(0, minY ?? room.characterMinY),
      maxY: Math.min(room.characterMaxY, maxY ?? Number.POSITIVE_INFINITY),
    };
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

  getScreenCenter(): Point {
    const x = this.BattleMgr.getBattleCameraOffset().x + Define.SCREEN_WIDTH / 2;
    return { x, y: (this.range.minY + this.range.maxY) / 2 };
  }

  getCurrRoomConfig(): RoomRow | undefined {
    return Utils.getRootModel('ConfigMgr')?.getRoomConfig(this.currRoomId);
  }

  getCurrUltConfig() {
    return Utils.getRootModel('ConfigMgr')?.getUltSkillConfig(this.hero?.ultSkill ?? '');
  }
}
