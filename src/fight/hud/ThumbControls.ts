// Moves the controls off the screen while they would be useless for long: during ults, between rooms, while the hero is
// knocked down, and after the last fight. They return as soon as she can attack.
import { CharacterState } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import { Component } from '../../engine/component';
import { quadInOut } from '../../engine/tween';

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

  /** The layout resets the position when the node is enabled. */
  override onEnable(): void {
    this.node.y = -this.depth;
  }

  override update(dt: number): void {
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
    return !Utils.getRootModel('CtrlPanel')?.canCtrl || HELPLESS.has(hero?.state);
  }
}
