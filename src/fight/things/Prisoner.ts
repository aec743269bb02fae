// One of the moss folk in a cage. Once the room is won the hero can break it; who is free stays there and dances.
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
    // In that state already: nobody else asks for the motion.
    this.emitMessage('PLAY_ANIMATION', CAGED);
  }

  override comeOut(): void {
    super.comeOut();
    this.idleAnim = OUT;
  }

  /** He leaps away from whom he faces: out from behind the one who has freed him. */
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
