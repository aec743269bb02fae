// Measures how reliably the hero obeys the attack button, and how long she can't.
import type { Point } from '../../src/engine/node';
import type { HeroAi } from '../../src/fight/ai/hero/HeroAi';
import { Measure, type Measured } from './Measure';

/** Frames within which a press must be answered. */
const AT_ONCE = 2;

export class Control extends Measure {
  private presses = 0;
  private taken = 0;
  private open = 0;
  private answered = 0;
  /** Time of the press that is still unanswered. */
  private pressedAt: number | undefined;
  /** Target of the hero's own movement at that press. */
  private aim: Point | undefined;
  private attackSince: number | undefined;
  private ultSince: number | undefined;
  private longestAttack = 0;
  private longestUlt = 0;

  override onLoad(): void {
    // Registers before the hero exists, to be notified of a press before she acts on it.
    this.on('ON_PRESSED_ATTACK', this.onPressed);
    this.on('ROOM_PREPARED', this.listen);
    // The blow that kills a boss is shown in slow motion.
    this.on('ENEMY_HP_OVER', ({ type }) => {
      if (type === 'boss') this.attackSince = undefined;
    });
    this.on('ON_CAST_ULT_SKILL', () => {
      this.ultSince = this.now;
    });
    this.on('ULT_SKILL_END', () => {
      if (this.ultSince !== undefined) this.longestUlt = Math.max(this.longestUlt, this.now - this.ultSince);
      this.ultSince = undefined;
    });
  }

  private listen(): void {
    const { hero } = this;
    hero?.onMessage('ON_CAST_SKILL', this.onAttack, this);
    hero?.onMessage('ON_PURSUE_START', this.onAnswer, this);
    hero?.onMessage('ON_ATTACK_END', this.onOpen, this);
    hero?.onMessage('ON_SKILL_OVER', this.onOpen, this);
  }

  private onPressed(): void {
    if (this.battle?.isPause || this.ultSince !== undefined) return;
    this.presses++;
    if (!(this.hero?.aiComponent as HeroAi | undefined)?.canCastSkill()) return;
    this.open++;
    this.pressedAt = this.now;
    this.aim = this.hero?.aimPosition;
  }

  /** Counts a new target as an answer: a press may also send her to a chest or a cage. */
  override update(): void {
    const aim = this.hero?.aimPosition;
    if (aim && aim !== this.aim) this.onAnswer();
  }

  private onAttack(): void {
    this.attackSince = this.now;
    this.onAnswer();
  }

  private onAnswer(): void {
    if (this.pressedAt === undefined) return;
    this.taken++;
    if (this.now - this.pressedAt <= AT_ONCE / 60) this.answered++;
    this.pressedAt = undefined;
  }

  private onOpen(): void {
    if (this.attackSince !== undefined) this.longestAttack = Math.max(this.longestAttack, this.now - this.attackSince);
    this.attackSince = undefined;
  }

  results(): Measured[] {
    return [
      {
        what: 'attack presses answered at once',
        value: (100 * this.answered) / this.open,
        unit: '%',
        limit: 100,
        least: true,
      },
      {
        what: 'attack presses with an effect',
        value: (100 * this.taken) / this.presses,
        unit: '%',
        limit: 40,
        least: true,
      },
      { what: 'longest attack without control', value: this.longestAttack, unit: 's', limit: 1.25 },
      { what: 'longest ultimate skill without control', value: this.longestUlt, unit: 's', limit: 3.9 },
    ];
  }
}
