// A run through a stage: its rooms in order, its hero, and the random seed. All random content of a room depends on the
// seed, so that a continued run finds the same room again.
import { Define } from '../../core/Define';
import { StageType } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import { ui } from '../../core/ui';
import { log } from '../../engine/log';
import type { Point } from '../../engine/node';
import type { Hero } from '../fighters/hero/Hero';
import { loadFieldPrefab } from '../pools/fieldPrefabs';
import { SkillTcoTrigger } from '../script/SkillTcoTrigger';
import type { RunRecord, SpawnRecord, Weapon } from '../types';
import { readRun } from './RunRecord';
import { StageEnd } from './StageEnd';

/**
 * Runs a stage from its first room, either new through initStageData or restored through
 * initStageWithData. Both set stage, seed and hero id, load the hero, then go to a room and start
 * it. At each door the whole run is stored as JSON. Within a room, only single fields of that
 * stored record are patched, so leaving the game replays the room from its door.
 */
const HERO_PLACE: Point = { x: 0, y: 1300 };

export class RoomMgr extends StageEnd {
  /**
   * Becomes 1 only for a restored run. The events for the start of the stage and of its first room
   * pass it on.
   */
  isContinue: 0 | 1 = 0;
  skipInitRoom = 0;
  /** Videos already watched in the room that is played again. */
  private watched: string[] = [];
  /**
   * Assign through the stageType accessor, because listeners learn of a change only from the event
   * it sends.
   */
  private type: StageType = StageType.MAIN;
  private seed = 0;

  override onLoad(): void {
    super.onLoad();
    // The field already holds 0, so this assignment matters for the event that the setter sends.
    this.randomSeed = 0;
    Utils.getRootModel('BattleStoryHelper')?.init(this);
    this.emit('ROOM_MGR_INITED', this);
    this.on('ON_HERO_HP_OVER', this.onHeroFell);
    this.on('ON_HERO_REVIVE', this.onHeroRevived);
    this.on('ON_CHOSEN_EXPERIENCE_ITEM', this.onWeaponLent);
    this.on('ON_WATCH_VIDEO_SUCCESS', this.onVideoWatched);
  }

  override onDestroy(): void {
    super.onDestroy();
    // One hero serves all rooms of the run, so she is destroyed with it. She may be absent if her
    // prefab has not loaded.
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

  override set randomSeed(seed: number) {
    this.seed = seed;
    this.emit('BATTLE_RANDOM_SEED_CHANGED', seed);
  }

  initStageData(index: number, type: StageType, firstRoom = 0, params: Record<string, unknown> = {}): void {
    this.stageIndex = index;
    this.stageType = type;
    this.currRoomIndex = firstRoom;
    this.stageParams = params;
    // This sets heroId, which heroProperties reads below, so it has to come before initHero. It
    // needs the stage index and type assigned above for the room list.
    this.initStage(this.getCurrStageConfig()?.hero);
    this.randomSeed = Utils.getRootModel('PlatformUtils')?.getServerTime() ?? 0;
    this.initHero(this.heroProperties, () => {
      Utils.getRootModel('ActiveSkillMgr')?.init({ skillPoint: Define.ACTIVE_SKILL_ENERGY_POINT });
      this.gotoFirstRoom((room) => {
        // The record takes the hero's hp and the type of the current room, so it is written only
        // once both are loaded.
        this.saveStageTempData();
        this.emit('ON_BATTLE_READY');
        this.startFirstRoom(room);
      });
    });
    this.onStageStart();
  }

  private initStage(heroId: string | undefined): void {
    Utils.getRootModel('ItemDropMgr')?.init(this.stageIndex, this.stageType);
    this.roomList = this.getStageRoomList();
    this.heroId = heroId || Define.DEFAULT_HERO;
  }

  protected onStageStart(): void {
    const { stageType, stageIndex, stageRecord, isContinue, heroId } = this;
    // A new run has no value to report yet, as initHero calculates it when the hero has loaded. A
    // restored run brings it in its record.
    const heroFightPoint = isContinue ? this.heroFightPoint : undefined;
    this.emit('ON_STAGE_START', { stageType, stageIndex, stageRecord, isContinue, heroId, heroFightPoint });
  }

  private gotoFirstRoom(done: (room: string) => void): void {
    // The index must lie within roomList. initStageWithData corrects a saved one that is too
    // large.
    const room = this.roomList[this.currRoomIndex]!;
    this.gotoRoom(room, () => done(room));
  }

  private startFirstRoom(room: string): void {
    this.onRoomReady();
    this.emit('BATTLE_START_ROOM', this.stageType, this.stageIndex, room, this.isContinue);
  }

  // Saved run: starts again in the room where it was left

  initStageWithData(record: Partial<RunRecord>): void {
    this.stageIndex = record.stageIndex ?? 1;
    this.stageType = record.stageType || StageType.MAIN;
    this.stageRecord = record.stageRecord ?? 0;
    // The saved seed has priority, because a new one would fill the room differently. Server time
    // is used only for a record without a seed.
    this.randomSeed = record.randomSeed ?? Utils.getRootModel('PlatformUtils')?.getServerTime() ?? 0;
    this.node.get('BattleStatistics')?.initData(record.statisticsData);
    Utils.getRootModel('BattleRescueMgr')?.setData(record.rescueData);
    this.stageParams = record.params ?? {};
    this.skipInitRoom = record.skipInitRoom ?? 0;
    this.heroFightPoint = record.heroFightPoint ?? 0;
    this.watched = record.watched ?? [];
    // Has to be set before onStageStart and startFirstRoom, which both send it.
    this.isContinue = 1;
    this.initStage(record.heroId);
    const room = record.currRoomIndex ?? 0;
    // If the list has 8 rooms and the record says 8, the run continues in the last room, index 7.
    this.currRoomIndex = this.roomList[room] ? room : this.roomList.length - 1;
    this.leaveOnError(() => {
      // The hero may load after the outer leaveOnError has returned, so the callback needs its
      // own. The buff flags go in with her properties, so that init already sees them.
      this.initHero({ ...this.heroProperties, buffFlag: record.buffFlag ?? {} }, (hero) =>
        this.leaveOnError(() => this.continueRun(hero, record)),
      );
      this.onStageStart();
    });
  }

  /** Discards a run that can't be restored, because it would fail at every start of the game. */
  private leaveOnError(step: () => void): void {
    // This catches only what the step throws before it returns, not errors in callbacks that run
    // later.
    try {
      step();
    } catch (error) {
      log.error('The interrupted run cannot be restored:', error);
      // Removes upgrades that restoreHero may have set before the failure.
      Utils.getRootModel('TCOMgr')?.setTcoInfo([], {});
      this.BattleMgr.leaveBrokenRun();
    }
  }

  private continueRun(hero: Hero, record: Partial<RunRecord>): void {
    // The hero gets her saved state before the room is entered. The room starts only when the
    // player closes the tip, and the walk to the altar comes last because it requires the running
    // state.
    this.restoreHero(hero, record);
    this.gotoFirstRoom((room) => {
      this.emit('ON_BATTLE_READY');
      this.showContinuedTip(() => {
        this.startFirstRoom(room);
        this.returnToAltar(hero);
      });
    });
  }

  /** If the player left during the choice of a skill, the hero walks back to the altar by herself. */
  private returnToAltar(hero: Hero): void {
    const altar = this.currRoom?.triggers.find((one) => one instanceof SkillTcoTrigger);
    if (altar && this.state === 'running') hero.runToAimPostion({ x: altar.node.x, y: altar.logicPosY });
  }

  /** Upgrades come first, because the saved values must overwrite their one-time effects. */
  private restoreHero(hero: Hero, record: Partial<RunRecord>): void {
    hero.skillTimes = record.skillTimes ?? 0;
    Utils.getRootModel('TCOMgr')?.setTcoInfo(record.tcoChosenList ?? [], record.tcoLevelList ?? {});
    Utils.getRootModel('ItemDropMgr')?.setDropData(record.dropItemList, record.dropBuffList);
    if (record.specialEventData) Utils.fieldMgr('SpecialEventMgr')?.setSpecialEventData(record.specialEventData);
    // A saved 0 is kept, since only a missing value falls back to the current hp. So a hero who
    // fell before the game was closed comes back with 0 hp.
    hero.hp = record.heroHp ?? hero.hp;
    Utils.getRootModel('ActiveSkillMgr')?.init(record.activeSkill ?? { skillPoint: Define.ACTIVE_SKILL_ENERGY_POINT });
  }

  private showContinuedTip(closed: () => void): void {
    this.BattleMgr.pause();
    const goOn = () => {
      // The battle resumes before the callback, so that the room doesn't start in a paused battle.
      this.BattleMgr.resume();
      closed();
    };
    const content = '上次战斗未完成，\n已重新回到战斗';
    ui.openDialogTip({ content, closeCallback: goOn, failCallback: goOn });
  }

  // Saving, at the door of each room

  saveStageTempData(room = this.currRoomIndex): void {
    // The room type is that of the current room, even when the index of the next one is saved. So
    // leaving a guide room writes nothing.
    const isTrial = this.stageType === StageType.TEST || this.getCurrRoomConfig()?.roomType === 'guide';
    if (!isTrial && !this.BattleMgr.isOver)
      Utils.getRootModel('StageMgr')?.setStageTempData(JSON.stringify(this.getRunRecord(room)));
  }

  protected override saveStageTempDataToNextRoom(): void {
    // Watched videos count only in the room where they were watched. The full record has no such
    // field, so saving at a door also drops the stored list.
    this.watched = [];
    // leaveRoom has drawn a new seed just before, so the index and the seed in the record both
    // belong to the next room.
    this.saveStageTempData(this.currRoomIndex + 1);
  }

  /**
   * Parts of the result are live objects of other modules. saveStageTempData turns it into JSON at
   * once, so later changes don't reach the stored run.
   */
  private getRunRecord(currRoomIndex: number): RunRecord {
    const { hero } = this;
    const drops = Utils.getRootModel('ItemDropMgr');
    return {
      stageIndex: this.stageIndex,
      stageType: this.stageType,
      stageRecord: this.stageRecord,
      currRoomIndex,
      randomSeed: this.randomSeed,
      heroHp: hero?.hp ?? 0,
      heroId: this.heroId,
      skillTimes: hero?.skillTimes ?? 0,
      buffFlag: hero?.buffFlag ?? {},
      tcoChosenList: [...(Utils.getRootModel('TCOMgr')?.tcoChosenList ?? [])],
      tcoLevelList: { ...Utils.getRootModel('TCOMgr')?.tcoLevelList },
      dropBuffList: drops?.dropBuffList ?? [],
      dropItemList: drops?.dropItemList ?? [],
      specialEventData: Utils.fieldMgr('SpecialEventMgr')?.data,
      params: this.stageParams,
      activeSkill: Utils.getRootModel('ActiveSkillMgr')?.getSaveData() ?? {},
      rescueData: Utils.getRootModel('BattleRescueMgr')?.getSaveData(),
      statisticsData: this.node.get('BattleStatistics')!.getStatisticsData(),
      skipInitRoom: this.skipInitRoom,
      heroFightPoint: this.heroFightPoint,
    };
  }

  // Saved within a room: only what leaving must not undo. This is a death, a revival, a lent weapon, and a watched
  // video

  private onHeroFell(): void {
    this.changeSavedRun(() => ({ heroHp: 0 }));
  }

  private onHeroRevived(): void {
    const reviveTimes = this.node.get('BattleStatistics')!.getReviveTimes();
    // Only the revivals are updated. Kills and damage keep their values from the door, because the
    // room is fought again and would count twice.
    this.changeSavedRun(({ statisticsData }) => ({
      heroHp: this.hero?.hp ?? 0,
      statisticsData: { ...statisticsData!, reviveTimes },
    }));
  }

  private onWeaponLent(skin: string, weapon: Weapon, canUseCount: number): void {
    this.changeSavedRun(({ specialEventData }) => ({
      specialEventData: { ...specialEventData!, experienceData: { skin, weapon, canUseCount } },
    }));
  }

  /** If the player leaves now, the same offer comes again without a video. */
  private onVideoWatched(scene: string): void {
    this.changeSavedRun(({ watched = [] }) => ({ watched: [...watched, scene] }));
  }

  /** Whether the video for this offer was watched before the game was closed. Counts once. */
  takeWatched(scene: string): boolean {
    const at = this.watched.indexOf(scene);
    // Removes one entry per call, so an offer watched twice can be taken twice. The stored run is
    // left as it is: if the game closes again in this room, the entry is still there.
    if (at >= 0) this.watched.splice(at, 1);
    return at >= 0;
  }

  private changeSavedRun(change: (run: Partial<RunRecord>) => Partial<RunRecord>): void {
    // Starts from the stored record and not from the present state, which would save progress
    // within the room. Without a readable record nothing is written.
    const run = readRun(Utils.getRootModel('StageMgr')?.getStageTempData());
    // The merge is shallow, so a change to a nested object has to spread its old content, as the
    // callers above do.
    if (run) Utils.getRootModel('StageMgr')?.setStageTempData(JSON.stringify({ ...run, ...change(run) }));
  }

  /** With the player's upgrades and equipment; without `HeroMgr` as in the table. */
  private get heroProperties(): SpawnRecord {
    const own = Utils.getRootModel('HeroMgr')?.getHeroProperties(this.heroId);
    return own ?? Utils.getRootModel('ConfigMgr')?.getCharacterProperties(this.heroId) ?? {};
  }

  private initHero(record: SpawnRecord, done: (hero: Hero) => void): void {
    loadFieldPrefab(this, 'character', record.prefab ?? '', (make) => {
      // Without a prefab the run is given up, and done is never called.
      if (!make) {
        this.giveUp();
        return;
      }
      const hero = make().get('Hero')!;
      this.hero = hero;
      // The constant is copied, so that moving the hero can't change the starting place.
      hero.init({ ...record, group: Define.ROLE_GROUP.HERO, position: { ...HERO_PLACE } });
      // Calculated before done, and so before restoreHero adds saved upgrades. A stored value of 0
      // counts as missing and is replaced.
      const fightPoint = hero.calcFightPoint();
      // A continued run keeps the value from its start.
      this.heroFightPoint ||= fightPoint;
      this.BattleMgr.setBattleCameraFollow(hero);
      done(hero);
    });
  }

  getStageRoomList(): string[] {
    return Utils.getRootModel('ConfigMgr')?.getStageRoomList(this.stageIndex, this.stageType) ?? [];
  }

  getCurrentRoomIndex(): number {
    // Counts from 1 and follows normal rooms only: after two finished normal rooms it gives 3,
    // however many other rooms lay between.
    return this.stageRecord + 1;
  }

  getNormalRoomCount(): number {
    return this.countNormal(this.roomList);
  }

  getHero(): Hero | undefined {
    return this.hero;
  }

  getHeroPosX(): number {
    return this.hero?.node.x ?? 0;
  }

  getHeroPosition(): Point {
    // Until the hero has loaded, callers get a fixed point instead of undefined.
    return this.hero?.getLogicPosition() ?? { x: 0, y: 1000 };
  }
}
