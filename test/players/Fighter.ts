// A person who fights: walks with one thumb, strikes and casts with the other, steps out of marked floor, and takes the
// first card of every choice. Whatever he does goes through touches. When nothing goes on for a while he says what
// everybody waits for.
import { CharacterState } from '../../src/core/GameEnum';
import { GlobalEvent } from '../../src/core/GlobalEvent';
import { director } from '../../src/engine/director';
import type { Point } from '../../src/engine/node';
import { screen } from '../../src/engine/screen';
import type { Enemy } from '../../src/fight/fighters/foes/Enemy';
import type { Play } from '../driver/Play';
import { answerPanel } from './answerPanel';
import { FightView } from './FightView';
import { Thumbs } from './Thumbs';

/** How near a foe is before a stroke is worth it, across and in depth: the hero dashes the rest. */
const REACH = { x: 200, y: 45 };
/** Those who hurt most, the worst first. */
const WORST = ['enemy_mask_poison', 'enemy_mask_monkey'];
const WORTH_A_WAY = 400;
const SWORD = { x: 0.83, y: 0.12 };
const STUCK_AFTER = 20;
/** Frames. */
const A_SECOND = 60;
const THINK = 6;
/** So many blows tell how hard he strikes. */
const FIRST_DAMAGES = 200;
/** Most are plain strokes; those of the great skill are many and small. */
const AMONG_THEM = 0.75;

export interface FighterHabits {
  /** Leaves the strokes to the switch, and walks only where the arrow sends him. */
  auto?: boolean;
  /** Never strikes nor steps aside, so that he falls. */
  lies?: boolean;
  /** What else he does now and then; true when he has. */
  distraction?: () => Promise<boolean>;
  /** Watches videos for a revival, a weapon or a better card. */
  videos?: boolean;
  /** Watches the one that pays more coins on leaving. */
  coins?: boolean;
  /** Pays for a revival when there is no video. */
  gems?: boolean;
}

export interface FightLine {
  result: 'won' | 'lost';
  seconds: number;
  rooms: number;
  deaths: number;
  /** How hard he strikes before the cards of the run make much of a difference. */
  stroke: number;
}

export class Fighter {
  readonly view = new FightView();
  private readonly thumbs: Thumbs;
  private progress = '';
  private idleSince = 0;
  private nextCheck = 0;
  private casts = 0;
  /** What his first blows took from foes. */
  readonly damages: number[] = [];

  constructor(
    readonly play: Play,
    readonly habits: FighterHabits = {},
  ) {
    this.thumbs = new Thumbs(play);
  }

  /** From the first room until the settlement has been closed. */
  async fight(longest = 900): Promise<FightLine> {
    const line: FightLine = { result: 'lost', seconds: 0, rooms: 0, deaths: 0, stroke: 0 };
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
    line.stroke = damages.sort((a, b) => a - b)[Math.floor(damages.length * AMONG_THEM)] ?? 0;
    return line;
  }

  private onDamage({ damageTag, realDamage }: { damageTag: string | undefined; realDamage: number }): void {
    if (damageTag === '普通攻击' && this.damages.length < FIRST_DAMAGES) this.damages.push(realDamage);
  }

  private async act(): Promise<void> {
    const { wantsWeapon } = this;
    const life = this.view.hero?.getHpPercent() ?? 1;
    const finger = this.view.finger();
    if (finger) {
      await this.thumbs.letGo();
      await this.thumbs.tap(finger);
    } else if (await this.habits.distraction?.()) await this.thumbs.letGo();
    else if (await answerPanel(this.play, { ...this.habits, life, wantsWeapon })) await this.thumbs.letGo();
    else if (this.habits.lies) await this.lieDown();
    else if (this.habits.auto) await this.lookOn();
    else await this.fightOn();
    await this.play.frames(THINK);
  }

  private get wantsWeapon(): boolean {
    return !!this.habits.videos && this.view.needsWeapon();
  }

  // By hand

  private async fightOn(): Promise<void> {
    const { view, thumbs } = this;
    const { hero } = view;
    const foes = view.foes();
    const way = this.wayToGo(foes[0]);
    const prey = this.choosePrey(foes);
    if (way) await this.walk(way);
    // Before a blow he stops striking, so as to be free to step aside.
    else if (!hero || !prey[0] || view.isOnMark()) await thumbs.letGo();
    else if (!prey.some(({ node }) => isInReach(view.wayTo(node)))) await this.walk(view.wayTo(prey[0].node));
    else {
      await thumbs.letGo();
      await this.castInTurn();
      await thumbs.tap({ x: screen.width * SWORD.x, y: screen.height * SWORD.y });
      // Five strokes a second are as many as a thumb likes.
      await this.play.frames(THINK / 2);
    }
  }

  /** The worst fall first, if they are near enough; else whoever comes. */
  private choosePrey(foes: readonly Enemy[]): readonly Enemy[] {
    const near = foes.filter(({ node }) => {
      const { x, y } = this.view.wayTo(node);
      return Math.hypot(x, y) < WORTH_A_WAY;
    });
    const kinds = WORST.map((kind) => near.filter(({ templateId }) => templateId === kind));
    return kinds.find(({ length }) => length > 0) ?? foes;
  }

  /** What is dearer to him than a blow. */
  private wayToGo(foe: Enemy | undefined): Point | undefined {
    const { view } = this;
    if (!view.hero || view.hero.isInSkillAttack()) return undefined;
    const way = (!this.habits.auto && view.wayOut()) || (this.wantsWeapon && view.wayToOffer());
    return way || (foe ? undefined : view.wayOfArrow());
  }

  /** One skill after the other: he saves his points for the next one until its button shines. */
  private async castInTurn(): Promise<void> {
    const buttons = this.view.skills();
    const next = buttons[this.casts % buttons.length];
    if (!next?.effectNode.running) return;
    this.casts++;
    await this.thumbs.tap(next.node.toScreen());
  }

  private async walk(way: Point): Promise<void> {
    // Pushed before he could be steered: the thumb lifts and tries again.
    if (this.thumbs.isSteering && this.view.hero?.state === CharacterState.IDLE) await this.thumbs.letGo();
    await this.thumbs.steer(way);
  }

  /** Where there is nobody to strike him he goes on. */
  private async lieDown(): Promise<void> {
    const way = this.view.foes().length > 0 ? undefined : this.view.wayOfArrow();
    if (way) await this.walk(way);
    else await this.thumbs.letGo();
  }

  // With the switch

  private async lookOn(): Promise<void> {
    const { view, thumbs } = this;
    if (!view.hero || !view.manager) return;
    if (!view.manager.autoAttack) await this.play.tap('AutoAttackSwitch').catch(() => {});
    const [foe] = view.foes();
    const way = this.wayToGo(foe);
    if (foe && isInReach(view.wayTo(foe.node))) await this.castInTurn();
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
