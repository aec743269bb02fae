// Detects when a room is won, and leads to the next one.
import { Define } from '../../core/Define';
import { CharacterState } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import { ui } from '../../core/ui';
import type { Point } from '../../engine/node';
import { isAllOpened, isAllRescued } from '../objects/allOpen';
import { ROOM_PHASES, type RoomPhase } from './RoomPhase';
import { RoomStart } from './RoomStart';

/**
 * Seconds for which a won room stays, so that players notice. Shorter at the end of a stage, where the hero has already
 * cheered.
 */
const FINISH_DELAY = 1;
const END_DELAY = 0.4;
const VISIT_DELAY = 0.3;
const WALK_OUT_TIME = 0.5;
/** Distance from the edge of the screen at which a leaving hero starts the fade-out. */
const AT_EDGE = 40;
/** Seconds of invincibility, because burning ground must not kill her on her way out. */
const SAFE_TIME = 2;

export abstract class RoomEnd extends RoomStart {
  roomList: string[] = [];
  currRoomIndex = 0;
  /** Number of finished normal rooms. */
  stageRecord = 0;
  stageIndex = 1;

  /** Called when the last room is finished. */
  protected abstract onStageOver(): void;
  /** Saves the run, so that it can be continued from the next room. */
  protected abstract saveStageTempDataToNextRoom(): void;

  override onLoad(): void {
    super.onLoad();
    this.on('ON_TRIGGER_CLEAR', this.checkRoomOver);
    this.on('ROOM_EVENT_EXECUTOR_LOCK_OVER', this.checkRoomOver);
    this.on('ON_ENEMY_CLEAR', this.onEnemyClear);
    this.on('ON_ENEMY_COUNT_EMPTY', this.checkStageWon);
    this.on('ON_TRIGGER_FINISHED', this.onEnemyClear);
    this.on('ON_ADD_ENEMY', this.hideGoTip);
    this.on('ON_PRESSED_ATTACK', this.onPressedAttack);
    this.on('BATTLE_BOX_OPEN_OVER', this.checkRoomFinished);
    this.on('BATTLE_RESCUE_OVER', this.checkRoomFinished);
    this.on('ON_HERO_REVIVE', this.checkRoomFinished);
    this.on('ON_BATTLE_RESUME', this.checkRoomFinished);
  }

  // Phase

  /** Not stored, because the hit that kills the last enemy changes it at once. */
  get phase(): RoomPhase {
    const { state } = this;
    if (this.BattleMgr.isOver) return state;
    if (state === 'running') return this.fightPhase;
    if (state !== 'over') return state;
    if (this.getNextRoom()) return this.areAllBreakablesOpen ? 'wayFree' : state;
    return this.node.get('EnemyMgr')!.enemyCount === 0 ? 'stageWon' : state;
  }

  private get fightPhase(): RoomPhase {
    if (!this.isScriptOver()) return 'running';
    const endings = this.currRoom!.triggers.filter(({ isEnding }) => isEnding);
    if (!this.node.get('TriggerMgr')!.isAllTriggered(endings.length)) return 'running';
    if (this.node.get('EnemyMgr')!.enemyTotal > 0) return 'lastWave';
    // Chests that fall from the sky at the end of a room are not there yet.
    return this.getNextRoom() && this.areAllBreakablesOpen && !this.getCurrRoomConfig()?.boxInfo ? 'wayFree' : 'won';
  }

  /** True if only triggers can still add enemies. */
  private isScriptOver(): boolean {
    return this.node.get('RoomEventExecutor')!.isExeOver() && Utils.getRootModel('EnemyWaveMgr')!.isAllWaveOver();
  }

  /** True in this phase and in all later ones. */
  hasReached(phase: RoomPhase): boolean {
    return ROOM_PHASES.indexOf(this.phase) >= ROOM_PHASES.indexOf(phase);
  }

  override get canGotoNextRoom(): boolean {
    return (this.state === 'finished' || this.state === 'left') && !!this.getNextRoom();
  }

  private get areAllBreakablesOpen(): boolean {
    return isAllOpened() && isAllRescued();
  }

  // The end of a room

  /** Called whenever something that keeps the room open has ended. */
  checkRoomOver(): boolean {
    const isFought = this.state === 'running' && !this.BattleMgr.isOver;
    const isSpawningOver = isFought && this.isScriptOver() && this.node.get('TriggerMgr')!.isAllTriggered();
    const isOver = isSpawningOver && this.node.get('EnemyMgr')!.isEnemyClear();
    if (isOver) this.onRoomOver();
    return isOver;
  }

  /**
   * After the last enemy's death, an attack is meant for a cage or chest. So the room ends at once, without waiting
   * for the bodies to fade.
   */
  private onPressedAttack(): void {
    if (this.phase === 'won') this.onRoomOver();
  }

  protected onEnemyClear(): void {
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
    // This spawns chests and prisoners.
    this.emit('ON_ROOM_OVER');
    this.checkStageWon();
    this.checkRoomFinished();
  }

  /** After the last chest and cage, the hero cheers until the result appears. */
  private checkStageWon(): void {
    if (this.phase === 'stageWon') this.hero?.cheer();
  }

  private checkRoomFinished(): void {
    const delay = this.phase === 'stageWon' ? END_DELAY : FINISH_DELAY;
    if (this.state === 'over' && this.areAllBreakablesOpen) this.scheduleOnce(this.onRoomFinish, delay);
  }

  /** Ends the room at once when the player runs against the exit. */
  override update(): void {
    const { hero } = this;
    const isAtWayOut = hero?.state === CharacterState.RUN && hero.node.x >= hero.getMaxX();
    if (isAtWayOut && this.phase === 'wayFree') {
      if (this.state === 'running') this.onRoomOver();
      this.onRoomFinish();
    }
    if (this.isHeroOut) this.leaveRoom();
  }

  private get isHeroOut(): boolean {
    const right = this.BattleMgr.getBattleCameraOffset().x + Define.SCREEN_WIDTH;
    return (this.hero?.node.x ?? 0) > right - AT_EDGE;
  }

  /** True while the hero runs to a character that waits for her. */
  private get isHeroApproachingTrigger(): boolean {
    const { hero, currRoom } = this;
    if (!hero || !currRoom || hero.state !== CharacterState.RUN) return false;
    const isAhead = ({ x }: Point) =>
      (x - hero.node.x) * hero.dir.x > 0 && Math.abs(x - hero.node.x) < Define.SCREEN_WIDTH;
    return currRoom.triggers.some((one) => one.isAwaiting && isAhead(one.node));
  }

  private onRoomFinish(): void {
    // A run ends only once. After a revival or a pause, which may end in a surrender, this is called again.
    if (this.BattleMgr.isOver || this.BattleMgr.isPause || this.checkHeroDead()) return;
    this.unschedule(this.onRoomFinish);
    if (this.isHeroApproachingTrigger) {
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
    Utils.fieldMgr('AICommander')?.uninit();
    if (this.checkStageOver()) {
      this.onStageOver();
      return;
    }
    // She already leaves while the banner is shown.
    this.walkOut();
    if (isNormal) this.showBanner('RoomOver', () => this.leaveRoom());
    else this.leaveRoom();
  }

  /** Retries until her last attack or ultimate skill allows it. */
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

  /** Shows the buffs of the enemies in this room. */
  openEnemyBattleBuffPanel(buffList: readonly string[]): void {
    if (buffList.length === 0) return;
    this.showBanner('BossBuffTip', () => {
      this.emit('DISABLE_CTRL');
      this.emit('PAUSE_BATTLE');
      const goOn = () => {
        this.emit('ENABLE_CTRL');
        this.emit('RESUME_BATTLE');
      };
      ui.openPanel('EnemyBattleBuffPanel', { isUnasked: true, buffList, closeCallback: goOn, failCallback: goOn });
    });
  }

  // Next room

  checkStageOver(): boolean {
    return !this.BattleMgr.isOver && !this.getNextRoom();
  }

  getNextRoom(): string | undefined {
    return this.roomList[this.currRoomIndex + 1];
  }

  /** Called at the edge of the screen and at the end of the banner, which may come in the next room. */
  private leaveRoom(): void {
    if (this.BattleMgr.isOver || this.state !== 'finished') return;
    // A cat may still wait for an answer, and the mask would cover her.
    if (this.BattleMgr.isPause) {
      this.once('ON_BATTLE_RESUME', this.leaveRoom);
      return;
    }
    this.state = 'left';
    this.emit('CAMERA_STOP_FOLLOW');
    this.emit('SHOW_MASK_ALL');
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
    // Enemies that are still falling have something to drop.
    if (this.node.get('EnemyMgr')!.enemyList.some((one) => one.isDead())) {
      this.BattleMgr.startTimer(this.changeRoom, 0, this);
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
}
