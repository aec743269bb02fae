// Moss folk in a cage. The hero can break the cage after the fight; the freed prisoner stays there and dances.
import { CharacterState } from '../../core/GameEnum';
import { Breakable } from './Breakable';

const CAGED = 'prison_on';
const OUT = 'prison_ground';
const FREE = 'prison_idle';

export class Prisoner extends Breakable {
  protected override initState(): void {
    this.faceHero();
    this.checkBarrierCollided();
    this.idleAnim = CAGED;
    this.state = CharacterState.IDLE;
    // The state is set directly, which plays no animation.
    this.emitMessage('PLAY_ANIMATION', CAGED);
  }

  override comeOut(): void {
    super.comeOut();
    this.idleAnim = OUT;
  }

  /** Faces the hero first, because the animation leaps backwards, out from behind her. */
  override dead(): void {
    this.faceHero();
    super.dead();
  }

  override onDead(): void {
    this.onRescued();
  }

  private onRescued(): void {
    this.emitMessage('PLAY_ANIMATION', FREE);
    this.removeSelf();
    this.emit('PRISONER_RESCUED', this);
  }

  protected override sendOver(): void {
    this.emit('ENEMY_OVER', this, true);
  }
}
