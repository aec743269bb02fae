// Read-only view of a fight for simulated players: what a person would see.
import { GuideMaskPanel } from '../../src/activities/guide/GuideMaskPanel';
import { Define } from '../../src/core/Define';
import { Utils } from '../../src/core/Utils';
import { director } from '../../src/engine/director';
import type { Node, Point } from '../../src/engine/node';
import { Label } from '../../src/engine/visuals/Label';
import { RangeTip } from '../../src/fight/effects/RangeTip';
import { Enemy } from '../../src/fight/fighters/enemies/Enemy';
import type { Hero } from '../../src/fight/fighters/hero/Hero';
import { ActiveSkill } from '../../src/fight/hud/ActiveSkill';
import { GoTip } from '../../src/fight/hud/GoTip';
import { MagicUnit } from '../../src/fight/magic/MagicUnit';
import { Breakable } from '../../src/fight/objects/Breakable';
import type { BattleMgr } from '../../src/fight/run/BattleMgr';
import type { RoomMgr } from '../../src/fight/run/RoomMgr';
import { Trigger } from '../../src/fight/script/Trigger';
import { TriggerWithWeapon } from '../../src/fight/script/TriggerWithWeapon';

/** Half of the hero's width; at this distance outside a mark she is safe. */
const BODY = 30;
/** Radius of fire and poison on the ground. */
const POOL = 110;
/** Possible side steps, nearest first. */
const STEPS: readonly Point[] = [70, 140, 210].flatMap((far) =>
  [90, 270, 45, 135, 225, 315, 0, 180].map((angle) => {
    const radian = (angle * Math.PI) / 180;
    return { x: far * Math.cos(radian), y: far * Math.sin(radian) };
  }),
);

export class FightView {
  get manager(): BattleMgr | undefined {
    return Utils.fieldMgr('BattleMgr');
  }

  get rooms(): RoomMgr | undefined {
    return Utils.fieldMgr('RoomMgr');
  }

  get hero(): Hero | undefined {
    return this.rooms?.hero as Hero | undefined;
  }

  /** Nearest first. Includes chests and cages only when no enemies are left, because attacks don't break them earlier. */
  enemies(): Enemy[] {
    const { hero, rooms } = this;
    if (!hero || !rooms?.currRoom) return [];
    const away = ({ node }: Enemy) => Math.hypot(...Object.values(this.wayTo(node)));
    const all = rooms.currRoom.node.getAllBelow(Enemy).filter((one) => one.node.running && !one.isDead());
    const fighters = all.filter((one) => !(one instanceof Breakable));
    return (fighters.length > 0 ? fighters : all).sort((a, b) => away(a) - away(b));
  }

  /** Returns a step to safe ground, or undefined if the hero is safe or can't escape. */
  wayOut(): Point | undefined {
    const { hero } = this;
    if (!hero) return undefined;
    const dangers = this.dangers();
    const isSafe = (way: Point) => dangers.every((covers) => !covers(way));
    if (isSafe({ x: 0, y: 0 })) return undefined;
    const { x, y } = hero.getLogicPosition();
    const isFree = (way: Point) =>
      x + way.x > hero.getMinX() &&
      x + way.x < hero.getMaxX() &&
      y + way.y > hero.getMinY() &&
      y + way.y < hero.getMaxY();
    return STEPS.find((step) => isFree(step) && isSafe(step));
  }

  /** Whether an attack is about to hit the hero. */
  isOnMark(): boolean {
    return this.hero !== undefined && this.marks().some((covers) => covers({ x: 0, y: 0 }));
  }

  /** Each function tells whether the danger covers a point, given relative to the hero. */
  private dangers(): ((way: Point) => boolean)[] {
    return [...this.marks(), ...this.pools()];
  }

  private marks(): ((way: Point) => boolean)[] {
    const feet = this.hero!.node.toWorld();
    const marks = this.rooms!.currRoom!.node.getAllBelow(RangeTip).filter(({ node }) => node.running);
    return marks.map(({ spriteNode: mark }) => (way: Point) => {
      const at = mark.fromWorld({ x: feet.x + way.x, y: feet.y + way.y * Define.Y_SCALE });
      return Math.abs(at.x) < mark.width / 2 + BODY && Math.abs(at.y) < mark.height / 2 + BODY;
    });
  }

  private pools(): ((way: Point) => boolean)[] {
    return this.rooms!.currRoom!.node.getAllBelow(MagicUnit)
      .filter(({ config, group }) => config?.isGround && group !== this.hero!.group)
      .map(({ node }) => this.wayTo(node))
      .map((pool) => (way: Point) => Math.hypot(pool.x - way.x, pool.y - way.y) < POOL);
  }

  /** True without a borrowed weapon, and in the last three rooms, for which a new one lasts. */
  needsWeapon(): boolean {
    const { rooms } = this;
    const isArmed = !!Utils.fieldMgr('SpecialEventMgr')?.data.experienceData;
    return !isArmed || (!!rooms && rooms.getNormalRoomCount() - rooms.getCurrentRoomIndex() < 3);
  }

  wayToOffer(): Point | undefined {
    const cat = director.root.getAllBelow(TriggerWithWeapon).find(({ isTriggered }) => !isTriggered);
    return cat && this.wayTo({ x: cat.node.x + (cat.lightNode?.x ?? 0), y: cat.node.y });
  }

  /** Direction in which the arrow sends the hero: sideways, or to the trigger below it. */
  wayOfArrow(): Point | undefined {
    const arrow = director.root.getAllBelow(GoTip)[0];
    if (!this.hero || !arrow) return undefined;
    if (arrow.aside.running) return { x: arrow.aside.scaleX, y: 0 };
    if (!arrow.down.running) return undefined;
    const tip = arrow.down.toScreen();
    const off = ({ node }: Trigger) => Math.abs(node.toScreen().x - tip.x);
    const below = director.root.getAllBelow(Trigger).filter(({ conditionList }) => conditionList.length > 0);
    const goal = below.sort((a, b) => off(a) - off(b))[0];
    return goal && this.wayTo(goal.node);
  }

  wayTo({ x, y }: Point): Point {
    const { node } = this.hero!;
    return onField({ x: x - node.x, y: y - node.y });
  }

  /** Buttons of the active skills; those that are ready glow. */
  skills(): ActiveSkill[] {
    return director.root.getAllBelow(ActiveSkill);
  }

  finger(): Point | undefined {
    const panels = director.root.children.map((panel) => panel.get(GuideMaskPanel));
    return panels.find((guide) => guide?.fingerNode.running)?.mask.toScreen();
  }

  // For error messages

  /** Changes whenever the fight makes progress. */
  progress(): string {
    const { rooms } = this;
    if (!rooms) return director.scene;
    const enemies = rooms.currRoom?.node.getAllBelow(Enemy).map(({ hp }) => hp) ?? [];
    const waits = director.root.getAllBelow(Trigger).map(({ isTriggerOver }) => isTriggerOver);
    const panels = director.root.children.map(({ name }) => name);
    return [rooms.currRoomId, rooms.state, this.hero?.hp, enemies, waits, panels].join();
  }

  /** Full state of the fight, to find out why it is stuck. */
  describe(): string {
    const { manager, rooms, hero } = this;
    if (!manager || !rooms) return `scene ${director.scene}, no battle`;
    const place = ({ x, y }: Node) => `${Math.round(x)},${Math.round(y)}`;
    const enemies = rooms.currRoom?.node.getAllBelow(Enemy) ?? [];
    const triggers = director.root.getAllBelow(Trigger);
    const labels = director.root.getAllBelow(Label).filter(({ node, text }) => node.running && text !== '');
    return [
      `stage ${rooms.stageIndex}, room ${rooms.currRoomId}, ${rooms.phase}; paused ${manager.isPause}, over ${manager.isOver}`,
      `hero ${hero?.state} ${hero?.hp} hp at ${hero && place(hero.node)}`,
      `control ${director.root.find('CtrlPanel')?.get('CtrlPanel')?.canCtrl}, arrow ${JSON.stringify(this.wayOfArrow())}`,
      `enemies ${enemies.map(({ templateId, hp, state, node }) => `${templateId} ${hp} ${state} ${place(node)}`).join('; ')}`,
      `triggers ${triggers.map(({ triggerId, isTriggerOver, node }) => `${triggerId || 'script'} ${isTriggerOver} ${place(node)}`).join('; ')}`,
      `waves over ${Utils.getRootModel('EnemyWaveMgr')?.isAllWaveOver()}, script over ${manager.node.get('RoomEventExecutor')?.isExeOver()}`,
      `enemies clear ${manager.node.get('EnemyMgr')?.isEnemyClear()}, triggered ${manager.node.get('TriggerMgr')?.isAllTriggered()}`,
      `chests opened ${Utils.getRootModel('BattleBoxMgr')?.isAllOpened()}, prisoners freed ${Utils.getRootModel('BattleRescueMgr')?.isAllRescued()}`,
      `open ${director.root.children.map(({ name }) => name).join(' ')}`,
      `texts ${labels.map(({ text }) => text).join(' | ')}`,
    ].join('\n');
  }
}

/** The screen shows the field's depth at half its size. */
const onField = ({ x, y }: Point): Point => ({ x, y: y / Define.Y_SCALE });
