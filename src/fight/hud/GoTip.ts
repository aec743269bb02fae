// Shows where to go when nobody to fight can be seen: down onto whoever waits for the hero, onto the nearest chest or cage,
// or to the side where somebody waits, a foe is or the way on is free. While only the next wave is awaited it stays away.
import { BaseModule } from '../../core/BaseModule';
import { CharacterState } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import { input } from '../../engine/input';
import type { Node, Point } from '../../engine/node';
import { screen } from '../../engine/screen';
import type { Role } from '../fighters/Role';
import type { Trigger } from '../script/Trigger';
import { isAllOpened } from '../things/allOpen';
import { findHiddenFoe, findNextLocked, findWaiting, isInSight } from './goals';
import { patience } from './patience';

/** Seconds in which nobody has steered the hero, by somebody who knows how. */
const PATIENCE = 0.35;
const FOE_PATIENCE = 0.5;
/** Of the arrow's tip over the floor, and over the head of somebody who stands there. */
const OVER_FLOOR = 10;
const OVER_HEAD = 160;
const OVER_LOCKED = 190;
/** Of an arrow at the edge: from the side of the screen, and over its lower edge. */
const EDGE = 76;
const HEIGHT = 700;
/** Of the stick on the screen: where the left thumb is at home. */
const STICK = { x: 210, y: 330 };

/** Not in a great skill, nor when the hero goes by herself. */
const canSteer = () => Utils.getRootModel('CtrlPanel')?.canCtrl;

export class GoTip extends BaseModule {
  down!: Need<Node>;
  aside!: Need<Node>;
  /** Over the arrow aside, when it leads to a cat: so one knows why it may lead back. */
  face!: Need<Node>;
  /** Shows how to walk; what lies in it looks upward. */
  pull!: Need<Node>;
  pullWay!: Need<Node>;
  /** Turns with the stick no more than a hand would. */
  finger!: Need<Node>;
  private isWanted = false;
  private locked: Role | undefined;
  private waited = 0;
  /** Seconds for which there have been foes, but none in sight. */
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
    // He taps what he should walk to.
    input.events.on('begin', this.onTouch, this);
    this.show();
  }

  override onDestroy(): void {
    super.onDestroy();
    input.events.offOwner(this);
  }

  private onTouch(): void {
    this.waited += PATIENCE;
  }

  /** After the camera has moved. */
  override lateUpdate(dt: number): void {
    const run = Utils.fieldMgr('RoomMgr');
    const isWayFree = !!run?.hasReached('wayFree');
    const waiting = run && this.isWanted ? findWaiting(run) : undefined;
    if (waiting) this.pointAt(waiting);
    else if (isWayFree && canSteer()) this.pointAside(1);
    else if (!this.pointAtHiddenFoe(dt)) this.pointAtLocked();
    this.showPull(dt, isWayFree, waiting?.node);
  }

  private showPull(dt: number, isWayFree: boolean, goal: Node | undefined): void {
    const manager = Utils.fieldMgr('BattleMgr');
    const hero = manager?.getHero();
    // Also while she runs in by herself: the player can take over.
    const isSteered = hero?.state === CharacterState.RUN && !hero.aimPosition;
    if (!hero || !(goal || isWayFree) || isSteered || !canSteer()) this.waited = 0;
    else if (!manager?.isPause) this.waited += dt;
    this.pull.active = this.waited > patience(this.hasSteered ? PATIENCE : 0);
    if (!hero || !this.pull.active) return;
    Object.assign(this.pull, this.node.fromScreen(STICK));
    const aim = goal ?? { x: hero.node.x + 1, y: hero.node.y };
    this.pullWay.angle = Utils.calcAngle(hero.node, aim) - 90;
    this.finger.angle = -this.pullWay.angle;
  }

  private pointAt(waiting: Trigger): void {
    const { node, DBanimation } = waiting;
    const cat = DBanimation?.node.active ? DBanimation.node : undefined;
    const tip = node.toScreen({ x: 0, y: cat ? cat.y + OVER_HEAD : OVER_FLOOR });
    if (tip.x < 0 || tip.x > screen.width) this.pointAside(tip.x < 0 ? -1 : 1, !!cat && !isInSight(waiting));
    else this.show(this.down, tip);
  }

  /** The last ones may have been thrown far. */
  private pointAtHiddenFoe(dt: number): boolean {
    const foe = findHiddenFoe();
    this.unseen = foe ? this.unseen + dt : 0;
    if (!foe || this.unseen < FOE_PATIENCE || Utils.fieldMgr('RoomMgr')?.phase !== 'lastWave') return false;
    this.pointAside(foe.node.toScreen().x < 0 ? -1 : 1);
    return true;
  }

  /** When only cages are left, another arrow leads to those out of sight. */
  private pointAtLocked(): void {
    this.locked = findNextLocked(this.locked);
    const tip = this.locked?.node.toScreen({ x: 0, y: OVER_LOCKED });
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

  /** One of the two, at a place on the screen, or none. */
  private show(arrow?: Node, place?: Point): void {
    this.down.active = arrow === this.down;
    this.aside.active = arrow === this.aside;
    if (arrow && place) Object.assign(arrow, this.node.fromScreen(place));
  }
}
