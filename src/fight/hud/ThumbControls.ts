// What lies under the thumbs sinks out of the screen while it would do nothing for long: in a great skill, on the hero's way
// into the next room, when she has been thrown to the ground, and once all is won. It is back as soon as she can strike.
import { CharacterState } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import { Component } from '../../engine/component';
import { quadInOut } from '../../engine/tween';

const { ULT, FLOAT, DOWN, STAND_UP, DEAD } = CharacterState;
const HELPLESS: ReadonlySet<string | undefined> = new Set([FLOAT, DOWN, STAND_UP, DEAD]);
const SECONDS = 0.18;
/** Of a great skill that is nearly over: all is in place when the hero can act again. */
const SOON = 0.12;
/** So far that nothing of it is seen. */
const DEPTH = 640;

export class ThumbControls extends Component {
  /** From 0, in place, to 1. */
  private sunk = 0;
  private depth = 0;

  /** The screen's size has just put it back into place. */
  override onEnable(): void {
    this.node.y = -this.depth;
  }

  override update(dt: number): void {
    this.sunk = Utils.clamp(this.sunk + (this.isIdle ? dt : -dt) / SECONDS, 0, 1);
    this.depth = DEPTH * quadInOut(this.sunk);
    this.node.y = -this.depth;
  }

  /** In a pause a card may be flying to its place here, or a lesson ask for a skill. */
  private get isIdle(): boolean {
    const manager = Utils.fieldMgr('BattleMgr');
    if (!manager || manager.isPause) return false;
    if (Utils.fieldMgr('RoomMgr')?.phase === 'stageWon') return true;
    const hero = manager.getHero();
    if (hero?.state === ULT && (hero.ultSkillComponent?.shareLeft ?? 0) < SOON) return false;
    return !Utils.getRootModel('CtrlPanel')?.canCtrl || HELPLESS.has(hero?.state);
  }
}
