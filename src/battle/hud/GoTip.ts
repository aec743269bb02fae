// Shows where to go when there is nobody to fight: down onto whoever waits for the hero or sits in a cage, or to the side
// where the way on is free. While only the next wave is awaited it stays away.
import type { Trigger } from '../../character/triggers/Trigger';
import { BaseModule } from '../../core/BaseModule';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Node, Point } from '../../engine/node';
import { screen } from '../../engine/screen';
import { isAllOpened } from '../neighbours';
import type { RoomMgr } from '../run/RoomMgr';

/** As long as nobody has pulled the stick, in seconds. */
const PATIENCE = 2;
/** Of the arrow's tip over the floor, and over the head of somebody who stands there. */
const OVER_FLOOR = 10;
const OVER_HEAD = 160;
const OVER_CAGE = 190;
/** How near a cage the hero's blows reach it, on the screen. */
const AT_CAGE = { x: 150, y: 45 };
/** Of an arrow at the edge: from the side of the screen, and over its lower edge. */
const EDGE = 76;
const HEIGHT = 700;
/** Of the stick on the screen: where the left thumb is at home. */
const STICK = { x: 210, y: 330 };

export class GoTip extends BaseModule {
  down!: Need<Node>;
  aside!: Need<Node>;
  /** Shows how to walk; what lies in it looks upward. */
  pull!: Need<Node>;
  pullWay!: Need<Node>;
  /** Turns with the stick no more than a hand would. */
  finger!: Need<Node>;
  private isWanted = false;
  private waited = 0;

  override onLoad(): void {
    this.on('SHOW_GO_TIP', () => {
      this.isWanted = true;
    });
    this.on('HIDE_GO_TIP', () => {
      this.isWanted = false;
    });
    this.on('PLAYER_TOUCH_MOVE', () => {
      this.waited = 0;
    });
    this.show();
  }

  /** After the eye has moved. */
  override lateUpdate(dt: number): void {
    const run = this.isWanted ? Utils.getRootModel('BattleField', 'RoomMgr') : undefined;
    const waiting = run && findWaiting(run);
    const caged = findCaged();
    if (waiting) this.pointAt(waiting);
    else if (run?.canGotoNextRoom) this.pointAside(1);
    else if (caged) this.show(this.down, caged.toScreen({ x: 0, y: OVER_CAGE }));
    else this.show();
    this.showPull(dt, waiting?.node ?? caged);
  }

  private showPull(dt: number, goal: Node | undefined): void {
    const manager = Utils.getRootModel('BattleField', 'BattleMgr');
    const hero = manager?.getHero();
    const isShown = this.down.active || this.aside.active;
    // At a cage he is to strike.
    const isThere = hero && goal && !goal.get('Trigger') && isBeside(hero.node, goal);
    if (!hero || !isShown || isThere) this.waited = 0;
    else if (!manager?.isPause) this.waited += dt;
    this.pull.active = this.waited > PATIENCE;
    if (!hero || !this.pull.active) return;
    Object.assign(this.pull, this.node.fromScreen(STICK));
    const aim = goal ?? { x: hero.node.x + 1, y: hero.node.y };
    this.pullWay.angle = Utils.calcAngle(hero.node, aim) - 90;
    this.finger.angle = -this.pullWay.angle;
  }

  private pointAt({ node, DBanimation }: Trigger): void {
    const tip = node.toScreen({ x: 0, y: DBanimation ? DBanimation.node.y + OVER_HEAD : OVER_FLOOR });
    if (tip.x < 0 || tip.x > screen.width) this.pointAside(tip.x < 0 ? -1 : 1);
    else this.show(this.down, tip);
  }

  private pointAside(way: 1 | -1): void {
    this.aside.scaleX = way;
    this.show(this.aside, { x: way > 0 ? screen.width - EDGE : EDGE, y: HEIGHT });
  }

  /** One of the two, at a place on the screen, or none. */
  private show(arrow?: Node, place?: Point): void {
    this.down.active = arrow === this.down;
    this.aside.active = arrow === this.aside;
    if (arrow && place) Object.assign(arrow, this.node.fromScreen(place));
  }
}

function isBeside(a: Node, b: Node): boolean {
  return Math.abs(a.x - b.x) < AT_CAGE.x && Math.abs(a.y - b.y) < AT_CAGE.y;
}

/** Once the chest has been opened. Another arrow leads to one who is out of sight. */
function findCaged(): Node | undefined {
  const caged = isAllOpened() ? Utils.getRootModel('BattleRescueMgr')?.getWaiting()?.node : undefined;
  const x = caged?.toScreen().x ?? -1;
  return x >= 0 && x <= screen.width ? caged : undefined;
}

/** The first one that holds the room open until the hero comes to it. */
export function findWaiting({ currRoom }: RoomMgr): Trigger | undefined {
  for (const layer of [currRoom?.charaterLayer, currRoom?.groundLayer]) {
    for (const node of layer?.children ?? []) {
      const trigger = node.get('Trigger');
      if (!trigger || trigger.isTriggered || trigger.isTriggerOver || trigger.config.notBlockRoom) continue;
      if (trigger.config.conditions?.includes('range')) return trigger;
    }
  }
  return undefined;
}
