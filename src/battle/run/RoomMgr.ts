// One run through a stage: its rooms in order, its hero, and the seed from which everything random in a room is drawn, so
// that a run that is gone on with finds the same room again.
import { Define } from '../../core/Define';
import { StageType } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import type { Point } from '../../engine/node';
import { activeSkills, heroProperties } from '../neighbours';
import { loadFieldPrefab } from '../spawn/fieldPrefabs';
import type { RunHero, RunRecord, SpawnRecord, StageRunner } from '../types';
import { StageEnd } from './StageEnd';

/**
 * Sets up a run, either fresh or from a saved record, and brings the hero into its first room.
 * Both ways fill in stage, seed and room list, then load the hero, and only in his callback start
 * the skills and enter the room. From there the inherited flow leads from room to room.
 */
const HERO_PLACE: Point = { x: 0, y: 1300 };

export class RoomMgr extends StageEnd implements StageRunner {
  isContinue: 0 | 1 = 0;
  private type: StageType = StageType.MAIN;
  private seed = 0;

  override onLoad(): void {
    super.onLoad();
    this.randomSeed = 0;
    this.emit('ROOM_MGR_INITED', this);
  }

  /**
   * The hero moves on from room to room, so he goes with the run and not with a room.
   */
  override onDestroy(): void {
    super.onDestroy();
    this.hero?.node.destroy();
  }

  get stageType(): StageType {
    return this.type;
  }

  set stageType(type: StageType) {
    this.type = type;
    this.emit('BATTLE_STAGE_TYPE_CHANGED', type);
  }

  override get randomSeed(): number {
    return this.seed;
  }

  /**
   * Each assignment is announced, even of an equal seed, and so is the new one that gotoNextRoom
   * sets.
   */
  override set randomSeed(seed: number) {
    this.seed = seed;
    this.emit('BATTLE_RANDOM_SEED_CHANGED', seed);
  }

  initStageData(index: number, type: StageType, firstRoom = 0, params: Record<string, unknown> = {}): void {
    this.stageIndex = index;
    this.stageType = type;
    this.currRoomIndex = firstRoom;
    this.stageParams = params;
    // The list is looked up by stage index and type, so both must be set before.
    this.roomList = this.getStageRoomList();
    this.heroId = Define.DEFAULT_HERO;
    this.randomSeed = Utils.getRootModel('PlatformUtils')?.getServerTime() ?? 0;
    this.initHero(heroProperties(this.heroId), () => {
      activeSkills()?.init({ skillPoint: Define.ACTIVE_SKILL_ENERGY_POINT });
      this.enterFirstRoom();
    });
  }

  initStageWithData(record: Partial<RunRecord>): void {
    this.stageIndex = record.stageIndex ?? 1;
    this.stageType = record.stageType || StageType.MAIN;
    this.stageRecord = record.stageRecord ?? 0;
    this.randomSeed = record.randomSeed ?? 0;
    this.stageParams = record.params ?? {};
    this.isContinue = 1;
    this.roomList = this.getStageRoomList();
    // A saved index past the end falls back to the last room: with 5 rooms, 7 becomes 4.
    this.currRoomIndex = Math.min(record.currRoomIndex ?? 0, this.roomList.length - 1);
    this.heroId = record.heroId || Define.DEFAULT_HERO;
    this.initHero({ ...heroProperties(this.heroId), buffFlag: record.buffFlag ?? {} }, (hero) => {
      // This runs after hero.init, so the saved hit points replace those he was set up with.
      hero.hp = record.heroHp ?? hero.hp;
      activeSkills()?.init(record.activeSkill);
      this.enterFirstRoom();
    });
  }

  private enterFirstRoom(): void {
    const room = this.roomList[this.currRoomIndex]!;
    this.gotoRoom(room, () => {
      this.emit('ON_BATTLE_READY');
      this.onRoomReady();
      // Only this first room passes on isContinue; changeRoom reports 0 for later ones.
      this.emit('BATTLE_START_ROOM', this.stageType, this.stageIndex, room, this.isContinue);
    });
  }

  private initHero(record: SpawnRecord, done: (hero: RunHero) => void): void {
    loadFieldPrefab(this, 'character', record.prefab ?? '', (make) => {
      if (!make) return;
      const hero = make().get('Hero')!;
      this.hero = hero;
      // The place is copied, so that a hero who changes his position can't change the constant.
      hero.init({ ...record, group: Define.ROLE_GROUP.HERO, position: { ...HERO_PLACE } });
      this.heroFightPoint = hero.calcFightPoint();
      this.BattleMgr.setBattleCameraFollow(hero);
      done(hero);
    });
  }

  getStageRoomList(): string[] {
    return Utils.getRootModel('ConfigMgr')?.getStageRoomList(this.stageIndex, this.stageType) ?? [];
  }

  /**
   * Counts from 1 and only by finished normal rooms, so it is no index into roomList: after 3 of
   * them it gives 4.
   */
  getCurrentRoomIndex(): number {
    return this.stageRecord + 1;
  }

  getNormalRoomCount(): number {
    const config = Utils.getRootModel('ConfigMgr');
    return this.roomList.filter((room) => config?.getRoomConfig(room)?.roomType === 'normal').length;
  }

  getHero(): RunHero | undefined {
    return this.hero;
  }

  getHeroPosX(): number {
    return this.hero?.node.x ?? 0;
  }

  getHeroPosition(): Point {
    return this.hero?.getLogicPosition() ?? { x: 0, y: 1000 };
  }
}
