// A person who fights: sees what stands on the screen, walks with one thumb, strikes and casts with the other, and takes
// the first card of every choice. He reads the game only to see; whatever he does goes through touches. When nothing
// moves on for a while he says what everybody waits for.
import { ActiveSkill } from '../../src/battle/hud/ActiveSkill';
import type { BattleMgr } from '../../src/battle/run/BattleMgr';
import type { RoomMgr } from '../../src/battle/run/RoomMgr';
import { Enemy } from '../../src/character/enemy/Enemy';
import type { Hero } from '../../src/character/hero/Hero';
import { Trigger } from '../../src/character/triggers/Trigger';
import { Utils } from '../../src/core/Utils';
import { director } from '../../src/engine/director';
import type { Node, Point } from '../../src/engine/node';
import { screen } from '../../src/engine/screen';
import type { Play } from '../driver/Play';

/** Fingers on the glass. */
const STICK = 1;
const OTHER = 2;
/** Where the left thumb rests, as a share of the screen. */
const REST = { x: 0.28, y: 0.28 };
const PUSH = 90;
/** How near a foe is before a stroke is worth it, across and in depth. */
const REACH = { x: 150, y: 60 };
const STUCK_AFTER = 20;
const THINK = 6;

export interface FighterHabits {
  /** Leaves the strokes to the switch, and walks only where nobody else would. */
  auto?: boolean;
}

export interface FightLine {
  result: 'won' | 'lost';
  seconds: number;
  rooms: number;
  deaths: number;
}

export class Fighter {
  private thumb: Point | undefined;
  private seen = '';
  private idleFrames = 0;
  private casts = 0;

  constructor(
    readonly play: Play,
    readonly habits: FighterHabits = {},
  ) {}

  /** From the first room until the settlement has been closed. */
  async fight(longest = 900): Promise<FightLine> {
    const line: FightLine = { result: 'lost', seconds: 0, rooms: 0, deaths: 0 };
    const begin = director.frames;
    let room: unknown;
    while (director.scene === 'battle') {
      const { rooms } = this;
      if (rooms?.currRoom && rooms.currRoom !== room) {
        room = rooms.currRoom;
        line.rooms++;
      }
      if (this.play.sees('战斗胜利')) line.result = 'won';
      line.seconds = (director.frames - begin) / 60;
      if (line.seconds > longest) throw new Error(`The fight lasts longer than ${longest} s\n${this.describe()}`);
      await this.act();
      this.checkProgress();
    }
    await this.letGo();
    return line;
  }

  private async act(): Promise<void> {
    if (await this.answerPanel()) return;
    const { hero } = this;
    if (!hero || !this.rooms?.currRoom) return this.play.frames(THINK);
    const foe = this.nearestFoe(hero);
    if (foe) return this.strike(hero, foe);
    const goal = this.whereToGo(hero);
    if (goal) await this.walk(goal);
    else await this.letGo();
    await this.play.frames(THINK);
  }

  /** The first card, no for videos, and on from the settlement. */
  private async answerPanel(): Promise<boolean> {
    for (const { sign, tap } of ANSWERS) {
      if (!this.play.find(sign)?.running) continue;
      await this.letGo();
      await this.play.seconds(0.3);
      const target = this.play.find(tap);
      if (target) await this.play.tap(target).catch(() => {});
      await this.play.frames(THINK);
      return true;
    }
    return false;
  }

  private async strike(hero: Hero, foe: Enemy): Promise<void> {
    const way = { x: foe.node.x - hero.node.x, y: foe.node.y - hero.node.y };
    const isNear = Math.abs(way.x) < REACH.x && Math.abs(way.y) < REACH.y;
    if (!isNear) await this.walk(way);
    else if (this.thumb) await this.letGo();
    if (isNear && !this.habits.auto) {
      await this.castInTurn();
      await this.tap({ x: screen.width * 0.83, y: screen.height * 0.12 });
      // Five strokes a second are as many as a thumb likes.
      await this.play.frames(THINK / 2);
    }
    await this.play.frames(THINK);
  }

  /** His skills one after the other: he saves his points for the next one until its button shines. */
  private async castInTurn(): Promise<void> {
    const buttons = director.root.getAllBelow(ActiveSkill);
    const next = buttons[this.casts % buttons.length];
    if (!next?.effectNode.running) return;
    this.casts++;
    await this.tap(next.node.toScreen());
  }

  /** Altars, cats and the like that wait for him, else along the arrow. */
  private whereToGo(hero: Hero): Point | undefined {
    const waiting = director.root
      .getAllBelow(Trigger)
      .find((one) => !one.isTriggered && one.conditionList.length > 0 && one.node.x !== 0);
    if (waiting) {
      const way = { x: waiting.node.x - hero.node.x, y: waiting.node.y / 1 - hero.node.y };
      return Math.hypot(way.x, way.y) > 20 ? way : undefined;
    }
    return undefined;
  }

  private nearestFoe(hero: Hero): Enemy | undefined {
    const { currRoom } = this.rooms!;
    const foes = currRoom!.node.getAllBelow(Enemy).filter((one) => one.node.running && !one.isDead());
    const away = (one: Enemy) => Math.hypot(one.node.x - hero.node.x, (one.node.y - hero.node.y) * 2);
    return foes.sort((a, b) => away(a) - away(b))[0];
  }

  private async walk(way: Point): Promise<void> {
    // Pushed before he could be steered: the thumb lifts and tries again.
    if (this.thumb && this.hero?.state === 'idle') await this.letGo();
    const length = Math.hypot(way.x, way.y) || 1;
    const middle = { x: screen.width * REST.x, y: screen.height * REST.y };
    const place = { x: middle.x + (way.x / length) * PUSH, y: middle.y + (way.y / length) * PUSH };
    if (!this.thumb) {
      this.play.machine.touch('begin', middle, STICK);
      await this.play.frames(1);
      // The stick stands where the drag began.
      this.play.machine.touch(
        'move',
        { x: middle.x + (way.x / length) * 15, y: middle.y + (way.y / length) * 15 },
        STICK,
      );
      await this.play.frames(1);
    }
    this.play.machine.touch('move', place, STICK);
    this.thumb = place;
  }

  private async letGo(): Promise<void> {
    if (!this.thumb) return;
    this.play.machine.touch('end', this.thumb, STICK);
    this.thumb = undefined;
    await this.play.frames(1);
  }

  private async tap(point: Point): Promise<void> {
    this.play.machine.touch('begin', point, OTHER);
    await this.play.frames(2);
    this.play.machine.touch('end', point, OTHER);
    await this.play.frames(1);
  }

  // Being stuck

  private checkProgress(): void {
    const now = this.describe();
    if (now !== this.seen) this.idleFrames = director.frames;
    this.seen = now;
    if (director.frames - this.idleFrames > STUCK_AFTER * 60) throw new Error(`Stuck for ${STUCK_AFTER} s:\n${now}`);
  }

  /** What everybody waits for. */
  describe(): string {
    const { manager, rooms, hero } = this;
    if (!manager || !rooms) return `scene ${director.scene}, no battle`;
    const foes = rooms.currRoom?.node.getAllBelow(Enemy) ?? [];
    const triggers = director.root.getAllBelow(Trigger);
    const place = (node: Node) => `${Math.round(node.x)},${Math.round(node.y)}`;
    return [
      `room ${rooms.currRoomId}, ${rooms.state}; paused ${manager.isPause}, over ${manager.isOver}`,
      `hero ${hero?.state} ${hero?.hp} hp at ${hero && place(hero.node)}`,
      `foes ${foes.map((one) => `${one.templateId} ${one.hp} ${one.state} ${place(one.node)}`).join('; ')}`,
      `triggers ${triggers.map((one) => `${one.triggerId || 'script'} ${one.isTriggered} ${place(one.node)}`).join('; ')}`,
      `waves over ${Utils.getRootModel('EnemyWaveMgr')?.isAllWaveOver()}, script over ${manager.node.get('RoomEventExecutor')?.isExeOver()}`,
      `foes clear ${manager.node.get('EnemyMgr')?.isEnemyClear()}, triggered ${manager.node.get('TriggerMgr')?.isAllTriggered()}`,
      `control ${director.root.find('CtrlPanel')?.get('CtrlPanel')?.canCtrl}`,
      `reads ${this.play.texts().slice(0, 12).join(' | ')}`,
    ].join('\n');
  }

  private get manager(): BattleMgr | undefined {
    return director.root.find('BattleField')?.get('BattleMgr');
  }

  private get rooms(): RoomMgr | undefined {
    return this.manager?.RoomMgr as RoomMgr | undefined;
  }

  private get hero(): Hero | undefined {
    return this.rooms?.hero as Hero | undefined;
  }
}

const ANSWERS = [
  { sign: 'BattleTcoPanel', tap: 'BattleTcoItem' },
  { sign: 'SkillTcoPanel', tap: 'SkillTcoItem' },
  { sign: 'BattleRevivePanel', tap: 'BtnClose' },
  { sign: 'BattleSettleExtraReward', tap: '放 弃' },
  { sign: 'BattleSettlePanel', tap: '结束' },
];
