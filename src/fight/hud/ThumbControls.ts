// Moves the controls off the screen while they would be useless for long: during ults, between rooms, while the hero is
// knocked down, and after the last fight. They are back in place when she can act again.
import { CharacterState } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import { Component } from '../../engine/component';
import { quadInOut } from '../../engine/tween';
import { Figure } from '../../engine/visuals/Figure';
import type { Hero } from '../fighters/hero/Hero';

const { ULT, FLOAT, DOWN, STAND_UP, DEAD } = CharacterState;
const HELPLESS: ReadonlySet<string | undefined> = new Set([FLOAT, DOWN, STAND_UP, DEAD]);
const SECONDS = 0.18;
/**
 * Share of an ult, and seconds of a hit stop, that are left when the controls return, so that they are in place when the
 * hero can act again.
 */
const SOON = 0.12;
/** Distance that hides everything. */
const DEPTH = 640;

export class ThumbControls extends Component {
  /** 0: in place, 1: hidden. */
  private hiddenShare = 0;
  private depth = 0;
  /** Seconds since the hero began to stand up. */
  private standUpTime = 0;

  /** The layout resets the position when the node is enabled. */
  override onEnable(): void {
    this.node.y = -this.depth;
  }

  override update(dt: number): void {
    const hero = Utils.fieldMgr('BattleMgr')?.getHero();
    this.standUpTime = hero?.state === STAND_UP ? this.standUpTime + dt : 0;
    this.hiddenShare = Utils.clamp(this.hiddenShare + (this.shouldHide ? dt : -dt) / SECONDS, 0, 1);
    this.depth = DEPTH * quadInOut(this.hiddenShare);
    this.node.y = -this.depth;
  }

  /** Stays in place during pauses: a chosen card may fly here, or the tutorial may ask for a skill. */
  private get shouldHide(): boolean {
    const manager = Utils.fieldMgr('BattleMgr');
    if (!manager || manager.isPause) return false;
    if (Utils.fieldMgr('RoomMgr')?.phase === 'stageWon') return true;
    const hero = manager.getHero();
    // A hit stop delays the end of the ult. Controls that were back too early would ignore a tap on the sword.
    const isUltEnding = (hero?.ultSkillComponent?.shareLeft ?? 0) < SOON && (hero?.pauseTimer ?? 0) < SOON;
    if (hero?.state === ULT && isUltEnding) return false;
    if (!Utils.getRootModel('CtrlPanel')?.canCtrl) return true;
    return HELPLESS.has(hero?.state) && !this.isUpSoon(hero!);
  }

  private isUpSoon({ spriteNode, standUpAnim }: Hero): boolean {
    return this.standUpTime > spriteNode.need(Figure).lengthOf(standUpAnim) - SECONDS;
  }
}
