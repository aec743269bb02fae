// State machine of a fighter. Other code requests states with `CHANGE_STATE`; the state table may refuse them. Starts
// the state's animation and reports its end or interruption. Others decide what follows.
import { Define } from '../../../core/Define';
import { CharacterState } from '../../../core/GameEnum';
import { Utils } from '../../../core/Utils';
import type { Point } from '../../../engine/node';
import type { Character } from '../Character';
import { RoleComponent } from '../RoleComponent';

const {
  IDLE,
  WALK,
  RUN,
  BACK_AWAY,
  HIT,
  DEAD,
  SLIDE,
  PURSUE,
  STAND_UP,
  FLOAT,
  DOWN,
  COME_OUT,
  SKILL,
  ACTIVE_SKILL,
  ULT,
} = CharacterState;

const HIT_STATES: ReadonlySet<CharacterState> = new Set([HIT, SKILL, FLOAT, DEAD]);
const BREAKS_SKILL: ReadonlySet<CharacterState> = new Set([...HIT_STATES, ULT, SLIDE]);

export class StateComponent extends RoleComponent<Character> {
  /** Distance of the current dash to a target. */
  private pursueDistance = 0;

  protected override registMessage(): void {
    this.onMessage('CHANGE_STATE', this.changeState);
    this.onMessage('ON_ANIM_FINISHED', this.onAnimFinished);
    this.onMessage('ON_ARRIVE_AIM_POSITION', this.idle);
    this.onMessage('ON_STATE_CHANGED', this.onStateChanged);
    this.onMessage('ON_SKIN_CHANGED', this.onSkinChanged);
  }

  /** Skills and ults set their states themselves; "wait" is never entered. */
  private changeState(state: CharacterState, value?: number | Point, dir?: Point): void {
    switch (state) {
      case IDLE:
        this.idle();
        break;
      case RUN:
        this.move(RUN, this.role.runAnim);
        break;
      case WALK:
      case BACK_AWAY:
        this.move(state, this.role.walkAnim, -this.role.getWalkAnimSpeed());
        break;
      case SLIDE:
        this.slide(value as Point);
        break;
      case PURSUE:
        this.pursue(value as number, dir!);
        break;
      case FLOAT:
        this.float();
        break;
      case DOWN:
        // Keeps the last pose of the fall.
        if (this.enter(DOWN)) this.emitMessage('ON_HIT_DOWN');
        break;
      case DEAD:
        this.dead();
        break;
      case HIT:
        if (this.enter(HIT)) this.play(this.role.hitAnim);
        break;
      case STAND_UP:
        if (this.enter(STAND_UP)) this.play(this.role.standUpAnim);
        break;
      case COME_OUT:
        if (this.enter(COME_OUT)) this.play(this.role.comeOutAnim);
        break;
    }
  }

  /** Listeners of the new state run before its animation starts. */
  private enter(state: CharacterState): boolean {
    if (!this.role.canChangeState(state)) return false;
    this.role.state = state;
    return true;
  }

  private play(name: string, duration?: number): void {
    this.emitMessage('PLAY_ANIMATION', name, duration === undefined ? undefined : { duration });
  }

  private idle(): void {
    const { role } = this;
    const old = role.state;
    if (!this.enter(IDLE)) return;
    this.play(role.idleAnim);
    // Fighters can't die while they slide, dash or enter the room, so they do now. The hero dies only after the room's
    // fight has begun.
    const waits = old === COME_OUT && role.group === Define.ROLE_GROUP.HERO;
    if (!waits && role.isDead()) role.checkDead();
  }

  private move(state: CharacterState, animation: string, speed = 1): void {
    if (this.role.isLockedInAttack || !this.enter(state)) {
      this.emitMessage('ON_MOVE_FAILED');
      return;
    }
    this.emitMessage('ON_RUN_START');
    this.emitMessage('PLAY_ANIMATION', animation, { speed: speed || 1 });
  }

  private slide(dir: Point): void {
    const { role } = this;
    if (!role.canChangeState(SLIDE)) return;
    this.emit('HIDE_JOY_STICK');
    this.emitMessage('ON_BEFORE_SLIDE');
    const distance = role.getProperty('slideDistance');
    const duration = distance / (role.getProperty('slideVelocity') + Define.HERO_SLIDE_VELOCITY);
    role.forceMove(1000 * duration, distance, dir, true);
    role.state = SLIDE;
    this.face(dir);
    this.checkSlideThrougthBarrier();
    this.emitMessage('ON_SLIDE_START');
    this.play(role.slideAnim, duration);
  }

  /** Lets the hero slide through a barrier if she comes out on the far side, still inside the room. */
  private checkSlideThrougthBarrier(): void {
    const { role } = this;
    const { x, y } = role.getLogicPosition();
    const { forceMoveDir } = role;
    const far = Define.HERO_SLIDE_DISTANCE;
    const endX = Utils.clamp(x + forceMoveDir.x * far, role.getMinX(), role.getMaxX());
    const endY = Utils.clamp(y + forceMoveDir.y * far, role.getMinY(), role.getMaxY());
    if (role.checkCollideBarrier(endX, endY)) return;
    role.addBaseProperty('throughBarrier', 1);
  }

  private pursue(distance: number, dir: Point): void {
    const { role } = this;
    if (!role.canChangeState(PURSUE)) return;
    const duration = distance / Define.HERO_SLIDE_VELOCITY;
    this.pursueDistance = distance;
    role.forceMove(1000 * duration, distance, dir, true);
    role.state = PURSUE;
    this.face(dir);
    this.emitMessage('ON_PURSUE_START');
    this.play(role.pursueAnim, duration);
  }

  private face({ x }: Point): void {
    if (x !== 0) this.role.dir = x > 0 ? Utils.getRightDir() : Utils.getLeftDir();
  }

  private float(): void {
    const { role } = this;
    const again = role.state === FLOAT;
    if (!this.enter(FLOAT)) return;
    this.play(again ? role.fFloatAnim : role.gFloatAnim);
    this.emitMessage('ON_BE_STRIKE_FLY');
  }

  private dead(): void {
    const lies = this.role.state === DOWN;
    if (!this.enter(DEAD)) return;
    if (lies) this.role.onDead();
    else this.play(this.role.deadAnim);
  }

  // End of an animation; its meaning depends only on the state

  private onAnimFinished(name: string): void {
    switch (this.role.state) {
      case PURSUE: {
        const distance = this.pursueDistance;
        this.pursueDistance = 0;
        this.emitMessage('ON_PURSUE_OVER', distance);
        break;
      }
      case HIT:
        this.emitMessage('ON_HIT_END');
        this.emitMessage('ON_HIT_COMPLETE');
        break;
      case STAND_UP:
        this.emitMessage('ON_STAND_UP');
        this.emitMessage('ON_HIT_COMPLETE');
        break;
      case ULT:
        this.emitMessage('ON_ULT_ANIM_OVER', name);
        break;
      default:
        if (!this.complete()) this.idle();
    }
  }

  /** A new skin cancels the current animation. */
  private onSkinChanged(): void {
    const { role } = this;
    if (role.state === PURSUE) this.emitMessage('ON_PURSUE_OVER', 0);
    else if (!this.complete()) role.idle();
  }

  /** Ends the current state, if it ends the same way with its animation and with a new skin. */
  private complete(): boolean {
    switch (this.role.state) {
      case IDLE:
        // Another animation may have been played meanwhile.
        this.play(this.role.idleAnim);
        return true;
      case SLIDE:
        this.emitMessage('ON_SLIDE_OVER');
        return true;
      case DEAD:
        this.role.onDead();
        return true;
      case FLOAT:
        this.role.onFallDown();
        return true;
      case SKILL:
      case ACTIVE_SKILL:
        this.emitMessage('ON_SKILL_ANIM_END');
        return true;
      case COME_OUT:
        this.emitMessage('ON_COME_OUT');
        return true;
      default:
        return false;
    }
  }

  private onStateChanged(old: CharacterState | undefined, now: CharacterState): void {
    const isHit = HIT_STATES.has(now);
    switch (old) {
      case SKILL:
      case ACTIVE_SKILL:
        if (BREAKS_SKILL.has(now)) this.emitMessage('ON_SKILL_INTERRUPT');
        this.emitMessage('ON_SKILL_OVER');
        break;
      case WALK:
      case RUN:
      case BACK_AWAY:
        if (isHit) this.emitMessage('ON_MOVE_INTERRUPT');
        this.emitMessage('ON_RUN_OVER');
        break;
      case DOWN:
        if (isHit) this.emitMessage('ON_DOWN_INTERRUPT');
        break;
      case ULT:
        if (isHit) this.emitMessage('ON_ULT_INTERRUPT');
        break;
    }
  }
}
