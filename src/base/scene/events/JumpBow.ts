// Mini-game: exercise. Only makes progress with about two taps per second.
import { RoomGame } from './RoomGame';

const FASTER = 0.1;
/** Below this speed, progress is lost. */
const MIN_SPEED = 1;

export class JumpBow extends RoomGame {
  minSpeed = 0.4;
  maxSpeed = 2;
  protected readonly question = '帮助苔苔锻炼一下';
  protected readonly playAnim = 'idle_3';
  private speed = 1;

  protected onHelp(): void {
    if (this.speed < this.maxSpeed) this.speed += FASTER;
    this.bone.timeScale = this.speed;
  }

  protected advance(): void {
    const { powerDown, deltaTime, clickPower } = this;
    this.speed = Math.max(Math.min(this.speed, this.minSpeed), this.speed - powerDown * deltaTime);
    this.bone.timeScale = this.speed;
    if (this.speed >= MIN_SPEED) this.progress += clickPower * deltaTime;
    else this.progress = Math.max(0, this.progress - powerDown * deltaTime);
  }
}
