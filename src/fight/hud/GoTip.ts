// Shows where to go when no enemy is visible: an arrow above a waiting character, chest or cage, or an arrow to the
// side, towards the exit or a character outside the screen. Hidden while another wave is still to come.
import { BaseModule } from '../../core/BaseModule';
import { CharacterState } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import { input } from '../../engine/input';
import type { Node, Point } from '../../engine/node';
import { screen } from '../../engine/screen';
import type { Role } from '../fighters/Role';
import { isAllOpened } from '../objects/allOpen';
import { findHiddenEnemy, findNextBreakable, findWaitingTrigger, isInSight } from '../run/goals';
import type { Trigger } from '../script/Trigger';
import { tipDelay } from './tipDelay';

/** Seconds without steering, for a player who has steered before. */
const IDLE_SECONDS = 0.35;
const ENEMY_TIP_DELAY = 0.5;
/** Height of the arrow's tip above the floor, a character and a cage. */
const OVER_FLOOR = 10;
const OVER_HEAD = 160;
const OVER_LOCKED = 190;
/** Distance of the side arrow from the side of the screen, and its height above the lower edge. */
const EDGE = 76;
const HEIGHT = 700;
/** Place of the stick on the screen, below the left thumb. */
const STICK = { x: 210, y: 330 };

/** False during ultimate skills, and while the hero moves by herself. */
const canSteer = () => Utils.getRootModel('CtrlPanel')?.canCtrl;
const isStickHeld = () => Utils.getRootModel('CtrlPanel')?.joyStick.isCtrl;

export class GoTip extends BaseModule {
  down!: Need<Node>;
  aside!: Need<Node>;
  /** Cat's face above the side arrow. It explains why the arrow may lead back. */
  face!: Need<Node>;
  /** Finger that shows how to walk; its contents point upwards. */
  dragHint!: Need<Node>;
  dragDirection!: Need<Node>;
  /** Stays upright while the stick turns. */
  finger!: Need<Node>;
  private isWanted = false;
  private breakable: Role | undefined;
  private waited = 0;
  /** Seconds without a visible enemy, although there are some. */
  private unseen = 0;
  private hasSteered = false;

  override onLoad(): void {
    this.on('SHOW_GO_TIP', () => {
      this.isWanted = true;
    });
    this.on('HIDE_GO_TIP', () => {
      this.isWanted = false;
    });
    this.on('PLAYER_TOUCH_MOVE', () => {
      this.hasSteered = true;
      this.waited = 0;
    });
    // Some players tap the place where they want to walk.
    input.events.on('begin', this.onTouch, this);
    this.show();
  }

  override onDestroy(): void {
    super.onDestroy();
    input.events.offOwner(this);
  }

  private onTouch(): void {
    this.waited += IDLE_SECONDS;
  }

  /** Runs after the camera has moved. */
  override lateUpdate(dt: number): void {
    const run = Utils.fieldMgr('RoomMgr');
    const isWayFree = !!run?.hasReached('wayFree');
    const waiting = run && this.isWanted ? findWaitingTrigger(run) : undefined;
    if (waiting) this.pointAt(waiting);
    else if (isWayFree && canSteer()) this.pointAside(1);
    else if (!this.pointAtHiddenEnemy(dt)) this.pointAtBreakable();
    this.showDragHint(dt, isWayFree, waiting?.node);
  }

  private showDragHint(dt: number, isWayFree: boolean, goal: Node | undefined): void {
    const manager = Utils.fieldMgr('BattleMgr');
    const hero = manager?.getHero();
    // A hero who runs by herself isn't steered: the player can take over.
    const isSteered = isStickHeld() || (hero?.state === CharacterState.RUN && !hero.aimPosition);
    if (!hero || !(goal || isWayFree) || isSteered || !canSteer()) this.waited = 0;
    else if (!manager?.isPause) this.waited += dt;
    this.dragHint.active = this.waited > tipDelay(this.hasSteered ? IDLE_SECONDS : 0);
    if (!hero || !this.dragHint.active) return;
    Object.assign(this.dragHint, this.node.fromScreen(STICK));
    const aim = goal ?? { x: hero.node.x + 1, y: hero.node.y };
    this.dragDirection.angle = Utils.calcAngle(hero.node, aim) - 90;
    this.finger.angle = -this.dragDirection.angle;
  }

  private pointAt(waiting: Trigger): void {
    const { node, DBanimation } = waiting;
    const cat = DBanimation?.node.active ? DBanimation.node : undefined;
    const tip = node.toScreen({ x: 0, y: cat ? cat.y + OVER_HEAD : OVER_FLOOR });
    if (tip.x < 0 || tip.x > screen.width) this.pointAside(tip.x < 0 ? -1 : 1, !!cat && !isInSight(waiting));
    else this.show(this.down, tip);
  }

  /** The last enemies may have been knocked far away. */
  private pointAtHiddenEnemy(dt: number): boolean {
    const enemy = findHiddenEnemy();
    this.unseen = enemy ? this.unseen + dt : 0;
    if (!enemy || this.unseen < ENEMY_TIP_DELAY || Utils.fieldMgr('RoomMgr')?.phase !== 'lastWave') return false;
    this.pointAside(enemy.node.toScreen().x < 0 ? -1 : 1);
    return true;
  }

  /** Once only cages are left, another arrow leads to those outside the screen. */
  private pointAtBreakable(): void {
    this.breakable = findNextBreakable(this.breakable);
    const tip = this.breakable?.node.toScreen({ x: 0, y: OVER_LOCKED });
    if (!tip) this.show();
    else if (tip.x >= 0 && tip.x <= screen.width) this.show(this.down, tip);
    else if (Utils.fieldMgr('RoomMgr')?.phase === 'over' && isAllOpened()) this.show();
    else this.pointAside(tip.x < 0 ? -1 : 1);
  }

  private pointAside(way: 1 | -1, toCat = false): void {
    this.aside.scaleX = way;
    this.face.active = toCat;
    this.show(this.aside, { x: way > 0 ? screen.width - EDGE : EDGE, y: HEIGHT });
  }

  /** Shows one of the two arrows at a place on the screen, or none. */
  private show(arrow?: Node, place?: Point): void {
    this.down.active = arrow === this.down;
    this.aside.active = arrow === this.aside;
    if (arrow && place) Object.assign(arrow, this.node.fromScreen(place));
  }
}
