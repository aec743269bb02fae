// From room to room: how a room is loaded, filled and started, and where its characters may go.
import type { Hero } from '../../character/hero/Hero';
import { Define } from '../../core/Define';
import { CharacterState, type StageType } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import { ui } from '../../core/ui';
import { parseNames } from '../../data/cells';
import { log } from '../../engine/log';
import type { Point } from '../../engine/node';
import type { RandomRoomGroupRow } from '../../tables/stage/RandomRoomGroupConfig';
import type { RoomRow } from '../../tables/stage/RoomConfig';
import { aiCommander, isAllOpened, isAllRescued } from '../neighbours';
import { loadFieldPrefab } from '../spawn/fieldPrefabs';
import { Room } from './Room';
import { RoomArea } from './RoomArea';

type RoomParam = Pick<RoomRow, 'prefab' | 'barriers' | 'defaultTrigger' | 'bgm' | 'AICommanderConfig'>;

const PARAMS = ['prefab', 'barriers', 'defaultTrigger', 'bgm', 'AICommanderConfig'] as const;
/** Everybody sees that the room is won before it goes on. At the end the hero has already been cheering for a while. */
const FINISH_DELAY = 1;
const END_DELAY = 0.4;
const VISIT_DELAY = 0.3;
const WALK_OUT_TIME = 0.5;
/** From the edge of the screen, for a hero who is on his way out: it darkens while he goes. */
const AT_EDGE = 40;
/** Whatever still burns on the ground must not kill him on his way out. */
const SAFE_TIME = 2;
const CHECK_DEAD_DELAY = 0.2;

export abstract class RoomFlow extends RoomArea {
  hero: Hero | undefined;
  currRoomId = '';
  state: 'init' | 'running' | 'over' | 'finished' | 'left' = 'init';
  /** What the room of now was built from. */
  protected randomParam: RoomParam | undefined;

  roomList: string[] = [];
  currRoomIndex = 0;
  /** Normal rooms that were finished. */
  stageRecord = 0;
  stageIndex = 1;

  abstract randomSeed: number;
  abstract stageType: StageType;
  /** The last room is finished. */
  protected abstract onStageOver(): void;
  /** From now on a run that is left goes on with the next room. */
  protected abstract saveStageTempDataToNextRoom(): void;

  override onLoad(): void {
    super.onLoad();
    this.on('START_ROOM_TCO', this.startTco);
    this.on('ON_TRIGGER_CLEAR', this.checkRoomOver);
    this.on('ROOM_EVENT_EXECUTOR_LOCK_OVER', this.checkRoomOver);
    this.on('ON_ENEMY_CLEAR', this.onEnemyClear);
    this.on('ON_ENEMY_COUNT_EMPTY', this.checkStageWon);
    this.on('ON_TRIGGER_FINISHED', this.onEnemyClear);
    this.on('ON_ADD_ENEMY', this.hideGoTip);
    this.on('ON_PRESSED_ATTACK', this.onStrike);
    this.on('BATTLE_BOX_OPEN_OVER', this.checkRoomFinished);
    this.on('BATTLE_RESCUE_OVER', this.checkRoomFinished);
    this.on('ON_HERO_REVIVE', this.checkRoomFinished);
    this.on('ON_BATTLE_RESUME', this.checkRoomFinished);
  }

  // Into a room

  gotoRoom(id: string, done: () => void): void {
    const row = Utils.getRootModel('ConfigMgr')?.getRoomConfig(id);
    if (!row) {
      log.error('No room config!', id);
      this.giveUp();
      return;
    }
    this.currRoomId = id;
    this.randomParam = this.drawParam(row);
    this.emit('CURR_ROOM_CHANGED', row);
    aiCommander()?.init(Utils.parseSegments(parseNames(this.randomParam.AICommanderConfig)));
    this.canGotoNextRoom = false;
    this.state = 'init';
    loadFieldPrefab(this, 'room', this.randomParam.prefab, (make) => {
      if (make) this.enterRoom(make().need(Room), row, done);
      else this.giveUp();
    });
  }

  /** Something is missing without which the run cannot go on: the player gets what he has won, and home. */
  protected giveUp(): void {
    this.emit('BATTLE_ROOM_INITED');
    this.emit('PLAYER_SURRENDER');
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
    this.hero.setLogicPosition(0, this.middleY);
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

  /** The land is seen: music, and the choice of an upgrade where there is one. */
  onRoomReady(): void {
    if (this.BattleMgr.isOver) return;
    if (this.randomParam?.bgm) Utils.getRootModel('AudioMgr')?.playBGM(this.randomParam.bgm);
    this.checkStartTco(() => this.startRoom());
  }

  startRoom(): void {
    this.state = 'running';
    this.emit('ON_ROOM_START');
    this.emit('ENABLE_CTRL');
    this.hero?.runToAimPostion({ x: Define.GOTO_NEXT_ROOM_DISTANCE, y: this.hero.logicPosY });
    this.scheduleOnce(this.checkHeroDead, CHECK_DEAD_DELAY);
    this.emit('ON_FIGHT_START');
    // Its script may have ended before.
    this.onEnemyClear();
  }

  /** Who lost his last hit point while nobody looked falls now. */
  private checkHeroDead(): boolean {
    const { hero } = this;
    if (!hero?.isDead()) return false;
    if (!hero.isDeadState()) hero.checkDead();
    return true;
  }

  // Choices

  private checkStartTco(done: () => void): void {
    if (this.getCurrRoomConfig()?.hasTco) this.scheduleOnce(() => this.startTco(done));
    else done();
  }

  startTco(done?: () => void, rarePermille?: number): void {
    const row = this.getCurrRoomConfig();
    const chance = (rarePermille ?? row?.rareTcoProbability ?? 0) + (this.hero?.getProperty('rareTcoRate') ?? 0);
    this.choose('START_TCO', row?.tcoPool, done, chance);
  }

  startSkillTco(done: () => void): void {
    this.choose('START_SKILL_TCO', this.getCurrRoomConfig()?.skillPool, done);
  }

  /** The battle stands still until the choice is made; where nobody offers one, it goes on. */
  private choose(offer: 'START_TCO' | 'START_SKILL_TCO', pool: string | undefined, done?: () => void, chance?: number) {
    if (!GlobalEvent.has(offer)) {
      done?.();
      return;
    }
    this.emit('PAUSE_BATTLE');
    const onChosen = () => {
      this.emit('RESUME_BATTLE');
      done?.();
    };
    GlobalEvent.emitText(offer, pool ? parseNames(pool) : undefined, onChosen, chance);
  }

  // The end of a room

  /** Asked whenever one of those who hold it open lets go. */
  checkRoomOver(): boolean {
    const isOver =
      !this.BattleMgr.isOver &&
      this.state === 'running' &&
      this.node.get('RoomEventExecutor')!.isExeOver() &&
      this.node.get('EnemyMgr')!.isEnemyClear() &&
      this.node.get('TriggerMgr')!.isAllTriggered() &&
      Utils.getRootModel('EnemyWaveMgr')!.isAllWaveOver();
    if (isOver) this.onRoomOver();
    return isOver;
  }

  /** Whoever strikes on when the last foe falls means the cage or the chest, and need not wait until the fallen have faded. */
  private onStrike(): void {
    const hasMore = !isAllRescued() || !!this.getCurrRoomConfig()?.boxInfo;
    if (this.state === 'running' && hasMore && this.isWon && !this.BattleMgr.isOver) this.onRoomOver();
  }

  private onEnemyClear(): void {
    if (this.checkRoomOver() || !this.node.get('EnemyMgr')!.isEnemyClear()) return;
    this.BattleMgr.startTimer(this.showGoTip, Define.SHOW_GO_TIP_TIME, this);
  }

  private showGoTip(): void {
    this.BattleMgr.cancelTimer(this.showGoTip, this);
    this.emit('SHOW_GO_TIP');
  }

  private hideGoTip(): void {
    this.BattleMgr.cancelTimer(this.showGoTip, this);
    this.emit('HIDE_GO_TIP');
  }

  private onRoomOver(): void {
    this.state = 'over';
    // Chests and prisoners come now.
    this.emit('ON_ROOM_OVER');
    this.checkStageWon();
    this.checkRoomFinished();
  }

  /** With the last chest and cage broken nothing is left to do: the hero shows it until the result comes. */
  private checkStageWon(): void {
    if (this.isStageWon) this.hero?.cheer();
  }

  /** Only the result is still to come. */
  get isStageWon(): boolean {
    return this.state === 'over' && this.node.get('EnemyMgr')!.enemyCount === 0 && this.checkStageOver();
  }

  private checkRoomFinished(): void {
    const delay = this.isStageWon ? END_DELAY : FINISH_DELAY;
    if (this.state === 'over' && this.isEmptied) this.scheduleOnce(this.onRoomFinish, delay);
  }

  /** Whoever pulls at the way out has seen enough, and nobody looks at a field that he has left. */
  override update(): void {
    const { hero, state } = this;
    const isAtWayOut = hero?.state === CharacterState.RUN && hero.node.x >= hero.getMaxX();
    if (state === 'over' && isAtWayOut && this.isWayFree) this.onRoomFinish();
    if (state === 'finished' && this.canGotoNextRoom && this.isHeroOut) this.leaveRoom();
  }

  private get isHeroOut(): boolean {
    const right = this.BattleMgr.getBattleCameraOffset().x + Define.SCREEN_WIDTH;
    return (this.hero?.node.x ?? 0) > right - AT_EDGE;
  }

  private get isEmptied(): boolean {
    return isAllOpened() && isAllRescued();
  }

  /** Nobody is left, though the last ones may still be falling. */
  get isWon(): boolean {
    return this.state === 'over' || (this.node.get('EnemyMgr')!.enemyTotal === 0 && this.isLastWave);
  }

  /** All who were to come are there. */
  get isLastWave(): boolean {
    return (
      this.state === 'running' &&
      this.node.get('RoomEventExecutor')!.isExeOver() &&
      Utils.getRootModel('EnemyWaveMgr')!.isAllWaveOver() &&
      this.node.get('TriggerMgr')!.isAllTriggered(this.currRoom!.triggers.filter(({ isEnding }) => isEnding).length)
    );
  }

  get isWayFree(): boolean {
    if (this.canGotoNextRoom) return true;
    if (!this.isWon || !this.isEmptied || this.BattleMgr.isOver || !this.getNextRoom()) return false;
    // What falls from the sky at the end of a room may not be there yet.
    return this.state === 'over' || !this.getCurrRoomConfig()?.boxInfo;
  }

  /** Somebody has something for him, and he is on his way there. */
  private get isHeroOnVisit(): boolean {
    const { hero, currRoom } = this;
    if (!hero || !currRoom || hero.state !== CharacterState.RUN) return false;
    const isAhead = ({ x }: Point) =>
      (x - hero.node.x) * hero.dir.x > 0 && Math.abs(x - hero.node.x) < Define.SCREEN_WIDTH;
    return currRoom.triggers.some((one) => one.isAwaiting && isAhead(one.node));
  }

  private onRoomFinish(): void {
    // A run has one end. Who falls now may be revived, and a pause may end in a surrender: then this is asked again.
    if (this.BattleMgr.isOver || this.BattleMgr.isPause || this.checkHeroDead()) return;
    this.unschedule(this.onRoomFinish);
    if (this.isHeroOnVisit) {
      this.scheduleOnce(this.onRoomFinish, VISIT_DELAY);
      return;
    }
    this.state = 'finished';
    this.emit('DISABLE_CTRL');
    this.emit('HERO_STOP_MOVE');
    this.emit('ON_ROOM_FINISHED', this.stageType, this.stageIndex, this.currRoomId);
    const isNormal = this.getCurrRoomConfig()?.roomType === 'normal';
    if (isNormal) {
      this.stageRecord++;
      this.emit('UPDATE_STAGE_RECORED', this.stageIndex, this.stageType, this.stageRecord);
    }
    aiCommander()?.uninit();
    if (this.checkStageOver()) {
      this.onStageOver();
      return;
    }
    // The banner holds nobody: he is on his way while it is read.
    this.canGotoNextRoom = true;
    this.walkOut();
    if (isNormal) this.showBanner('RoomOver', () => this.leaveRoom());
    else this.leaveRoom();
  }

  /** As soon as his last stroke or his great skill lets him. */
  private walkOut(): void {
    const { hero } = this;
    if (!hero || !this.canGotoNextRoom) return;
    hero.addInvincibleTime(SAFE_TIME);
    hero.runToAimPostion({ x: hero.node.x + Define.SCREEN_WIDTH, y: this.middleY });
    if (hero.state !== CharacterState.RUN) this.BattleMgr.startTimer(this.walkOut, 0, this);
  }

  private showBanner(id: string, removeCallback: () => void): void {
    const zIndex = Define.UI_PANEL_ZINDEX - 1;
    this.emit('NEW_BATTLE_EFFECT', { roleId: id, templateId: id, position: { x: 0, y: 0 }, zIndex, removeCallback });
  }

  /** Tells what strengthens the enemies of this room. */
  openEnemyBattleBuffPanel(buffList: readonly string[]): void {
    if (buffList.length === 0) return;
    this.showBanner('BossBuffTip', () => {
      this.emit('DISABLE_CTRL');
      this.emit('PAUSE_BATTLE');
      const goOn = () => {
        this.emit('ENABLE_CTRL');
        this.emit('RESUME_BATTLE');
      };
      ui.openPanel('EnemyBattleBuffPanel', { buffList, closeCallback: goOn, failCallback: goOn });
    });
  }

  // On to the next one

  checkStageOver(): boolean {
    return !this.BattleMgr.isOver && !this.getNextRoom();
  }

  getNextRoom(): string | undefined {
    return this.roomList[this.currRoomIndex + 1];
  }

  private leaveRoom(): void {
    if (this.BattleMgr.isOver || this.state === 'left') return;
    // A cat whom he has just met still waits for his answer, and the mask of the way out would lie over her.
    if (this.BattleMgr.isPause) {
      this.once('ON_BATTLE_RESUME', this.leaveRoom);
      return;
    }
    this.state = 'left';
    this.hideGoTip();
    this.emit('CAMERA_STOP_FOLLOW');
    this.gotoNextRoom();
  }

  gotoNextRoom(): void {
    this.emit('SHOW_MASK_ALL');
    this.canGotoNextRoom = true;
    this.resetCharacterRange();
    this.showGoTip();
    this.walkOut();
    this.BattleMgr.startTimer(this.changeRoom, this.isHeroOut ? 0 : WALK_OUT_TIME, this);
    this.randomSeed = Utils.getRootModel('PlatformUtils')?.getServerTime() ?? 0;
    this.saveStageTempDataToNextRoom();
  }

  private changeRoom(): void {
    const next = this.getNextRoom();
    if (!next || this.BattleMgr.isOver) {
      this.emit('HIDE_MASK_ALL');
      return;
    }
    Utils.loadWithBlackMask({
      fadeOutEvent: 'BATTLE_ROOM_INITED',
      inCallback: () => {
        this.currRoomIndex++;
        this.gotoRoom(next, () => {
          this.onRoomReady();
          this.emit('BATTLE_START_ROOM', this.stageType, this.stageIndex, next, 0);
        });
      },
      outCallback: () => {
        this.emit('CAMERA_START_FOLLOW');
        this.emit('ENABLE_CTRL');
        this.emit('HIDE_MASK_ALL');
      },
    });
  }

  getCurrRoomConfig(): RoomRow | undefined {
    return Utils.getRootModel('ConfigMgr')?.getRoomConfig(this.currRoomId);
  }

  getCurrUltConfig() {
    return Utils.getRootModel('ConfigMgr')?.getUltSkillConfig(this.hero?.ultSkill ?? '');
  }
}
