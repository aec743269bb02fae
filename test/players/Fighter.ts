// Simulated player in a fight: walks with one thumb, attacks and casts with the other, steps out of marks, and takes
// the first card of every choice. He only acts by touches. Throws with the state of the fight if it makes no progress.
import { CharacterState } from '../../src/core/GameEnum';
import { GlobalEvent } from '../../src/core/GlobalEvent';
import { director } from '../../src/engine/director';
import type { Point } from '../../src/engine/node';
import { screen } from '../../src/engine/screen';
import type { Enemy } from '../../src/fight/fighters/enemies/Enemy';
import type { Play } from '../driver/Play';
import { answerPanel } from './answerPanel';
import { FightView } from './FightView';
import { Thumbs } from './Thumbs';

/** Distance from which an attack is useful, across and in depth; the hero dashes the rest. */
const REACH = { x: 200, y: 45 };
/** Most dangerous enemies, which he attacks first. */
const WORST = ['enemy_mask_poison', 'enemy_mask_monkey'];
const NEAR = 400;
const SWORD = { x: 0.83, y: 0.12 };
const STUCK_AFTER = 20;
/** Frames. */
const A_SECOND = 60;
const THINK = 6;
/** Number of attacks that count for `attackDamage`. */
const FIRST_DAMAGES = 200;
/** Percentile of the damage that counts as a normal attack; the many small hits of ultimate skills are below. */
const AMONG_THEM = 0.75;

export interface FighterHabits {
  /** Uses auto-battle, and only walks where the arrow points. */
  auto?: boolean;
  /** Neither attacks nor dodges, to lose the fight. */
  isPassive?: boolean;
  /** Called regularly; returns true if it has done something else than fighting. */
  distraction?: () => Promise<boolean>;
  /** Watches videos for a revival, a weapon or a better card. */
  videos?: boolean;
  /** Watches the video for more coins at the end. */
  coins?: boolean;
  /** Pays gems for a revival if there is no video. */
  gems?: boolean;
}

export interface FightLine {
  result: 'won' | 'lost';
  seconds: number;
  rooms: number;
  deaths: number;
  /** Damage of a normal attack early in the run, before upgrades matter. */
  attackDamage: number;
}

export class Fighter {
  readonly view = new FightView();
  private readonly thumbs: Thumbs;
  private progress = '';
  private idleSince = 0;
  private nextCheck = 0;
  private casts = 0;
  /** Damage of the first attacks. */
  readonly damages: number[] = [];

  constructor(
    readonly play: Play,
    readonly habits: FighterHabits = {},
  ) {
    this.thumbs = new Thumbs(play);
  }

  /** Plays from the first room until the settlement is closed. `longest`: maximum seconds. */
  async fight(longest = 900): Promise<FightLine> {
    const line: FightLine = { result: 'lost', seconds: 0, rooms: 0, deaths: 0, attackDamage: 0 };
    const { damages } = this;
    damages.length = 0;
    GlobalEvent.on('BATTLE_HURT_STATISTICS', this.onDamage, this);
    const begin = director.frames;
    let room: unknown;
    let wasDead = false;
    this.idleSince = begin;
    while (director.scene === 'battle') {
      const { rooms, hero } = this.view;
      if (rooms?.currRoom && rooms.currRoom !== room) {
        room = rooms.currRoom;
        line.rooms++;
      }
      const isDead = hero?.isDeadState() ?? false;
      if (isDead && !wasDead) line.deaths++;
      wasDead = isDead;
      if (director.root.find('BattleSettlePanel')) line.result = this.play.sees('战斗胜利') ? 'won' : 'lost';
      line.seconds = (director.frames - begin) / A_SECOND;
      if (line.seconds > longest) throw new Error(`The fight lasts longer than ${longest} s\n${this.view.describe()}`);
      await this.act();
      this.checkProgress();
    }
    GlobalEvent.off('BATTLE_HURT_STATISTICS', this.onDamage, this);
    await this.thumbs.letGo();
    line.attackDamage = damages.sort((a, b) => a - b)[Math.floor(damages.length * AMONG_THEM)] ?? 0;
    return line;
  }

  private onDamage({ damageTag, realDamage }: { damageTag: string | undefined; realDamage: number }): void {
    if (damageTag === '普通攻击' && this.damages.length < FIRST_DAMAGES) this.damages.push(realDamage);
  }

  private async act(): Promise<void> {
    const { wantsWeapon } = this;
    const health = this.view.hero?.getHpPercent() ?? 1;
    const finger = this.view.finger();
    if (finger) {
      await this.thumbs.letGo();
      await this.thumbs.tap(finger);
    } else if (await this.habits.distraction?.()) await this.thumbs.letGo();
    else if (await answerPanel(this.play, { ...this.habits, health, wantsWeapon })) await this.thumbs.letGo();
    else if (this.habits.isPassive) await this.waitForHits();
    else if (this.habits.auto) await this.watchAutoBattle();
    else await this.fightByHand();
    await this.play.frames(THINK);
  }

  private get wantsWeapon(): boolean {
    return !!this.habits.videos && this.view.needsWeapon();
  }

  // Manual control

  private async fightByHand(): Promise<void> {
    const { view, thumbs } = this;
    const { hero } = view;
    const enemies = view.enemies();
    const way = this.wayToGo(enemies[0]);
    const targets = this.chooseTargets(enemies);
    if (way) await this.walk(way);
    // Stops attacking when an attack is coming, to be free to dodge.
    else if (!hero || !targets[0] || view.isOnMark()) await thumbs.letGo();
    else if (!targets.some(({ node }) => isInReach(view.wayTo(node)))) await this.walk(view.wayTo(targets[0].node));
    else {
      await thumbs.letGo();
      await this.castInTurn();
      await thumbs.tap({ x: screen.width * SWORD.x, y: screen.height * SWORD.y });
      // Limits the pace to about five attacks a second, like a thumb.
      await this.play.frames(THINK / 2);
    }
  }

  /** Prefers dangerous enemies if they are near; otherwise takes all of them. */
  private chooseTargets(enemies: readonly Enemy[]): readonly Enemy[] {
    const near = enemies.filter(({ node }) => {
      const { x, y } = this.view.wayTo(node);
      return Math.hypot(x, y) < NEAR;
    });
    const kinds = WORST.map((kind) => near.filter(({ templateId }) => templateId === kind));
    return kinds.find(({ length }) => length > 0) ?? enemies;
  }

  /** Direction of something more important than attacking, if any. */
  private wayToGo(enemy: Enemy | undefined): Point | undefined {
    const { view } = this;
    if (!view.hero || view.hero.isInSkillAttack()) return undefined;
    const way = (!this.habits.auto && view.wayOut()) || (this.wantsWeapon && view.wayToOffer());
    return way || (enemy ? undefined : view.wayOfArrow());
  }

  /** Casts the skills in turn: saves energy for the next one until its button glows. */
  private async castInTurn(): Promise<void> {
    const buttons = this.view.skills();
    const next = buttons[this.casts % buttons.length];
    if (!next?.effectNode.running) return;
    this.casts++;
    await this.thumbs.tap(next.node.toScreen());
  }

  private async walk(way: Point): Promise<void> {
    // The hero was pushed before she could be steered, so the thumb starts again.
    if (this.thumbs.isSteering && this.view.hero?.state === CharacterState.IDLE) await this.thumbs.letGo();
    await this.thumbs.steer(way);
  }

  /** Waits to be hit; walks on if there are no enemies. */
  private async waitForHits(): Promise<void> {
    const way = this.view.enemies().length > 0 ? undefined : this.view.wayOfArrow();
    if (way) await this.walk(way);
    else await this.thumbs.letGo();
  }

  // Auto-battle

  private async watchAutoBattle(): Promise<void> {
    const { view, thumbs } = this;
    if (!view.hero || !view.manager) return;
    if (!view.manager.autoAttack) await this.play.tap('AutoAttackSwitch').catch(() => {});
    const [enemy] = view.enemies();
    const way = this.wayToGo(enemy);
    if (enemy && isInReach(view.wayTo(enemy.node))) await this.castInTurn();
    if (way) await this.walk(way);
    else await thumbs.letGo();
  }

  private checkProgress(): void {
    if (director.frames < this.nextCheck) return;
    this.nextCheck = director.frames + A_SECOND;
    const now = this.view.progress();
    if (now !== this.progress) this.idleSince = director.frames;
    this.progress = now;
    if (director.frames - this.idleSince <= STUCK_AFTER * A_SECOND) return;
    throw new Error(`Stuck for ${STUCK_AFTER} s:\n${this.view.describe()}`);
  }
}

function isInReach({ x, y }: Point): boolean {
  return Math.abs(x) <= REACH.x && Math.abs(y) <= REACH.y;
}
