// Block formation around the hero. It follows her when she moves away, and turns when she gets past it.
import type { Character } from '../../fighters/Character';
import { Breather } from '../Breather';
import type { AIEnemy } from '../enemy/AIEnemy';
import { Team } from './Team';

/** Distance that she can move along each axis before the formation follows. */
const FOLLOW_DISTANCE = 200;

export class SquareTeam extends Team {
  private active = false;
  private readonly breather = new Breather(1);
  /** Members on their way to new positions. */
  private readonly changing = new Set<AIEnemy>();

  override isActive(): boolean {
    return this.active;
  }

  override uninit(): void {
    super.uninit();
    this.changing.clear();
  }

  protected override onEntered(ai: AIEnemy): void {
    // Before the first update, a new member only gets a cell; `sendAll` then moves everyone
    // together.
    if (this.active) ai.enterTeam();
  }

  protected override onLeft(ai: AIEnemy): void {
    // A member that leaves on its way may never finish the move. If it stayed in the set, the
    // formation would no longer follow the hero.
    this.changing.delete(ai);
    this.updateMidRow();
  }

  update(hero: Character | undefined, dt: number): void {
    if (!this.breather.breathe(dt) || !hero) return;
    if (!this.active) {
      this.sendAll();
      this.active = true;
    }
    if (hero.valid && !hero.isDead()) this.follow(hero);
  }

  private follow(hero: Character): void {
    const { x, y } = hero.getLogicPosition();
    // Both axes must be below the limit: offsets of 150 and 190 keep the formation in place, 200
    // on one axis doesn't.
    if (Math.abs(x - this.x) < FOLLOW_DISTANCE && Math.abs(y - this.y) < FOLLOW_DISTANCE) return;
    // This is where the middle member really stands, not where its cell is. If the middle cell is
    // empty, the formation can't turn.
    const center = this.memberAt(this.mid_row, this.mid_column)?.role.getLogicPosition();
    // Distance from the middle row to the front row, for example 2 rows * 100 = 200. The hero has
    // got past the formation if she is farther than this on the side of the rear rows.
    const depth = this.mid_row * this.cell_width;
    const { dir } = this;
    if (center && x > center.x + depth) this.dir = -1;
    else if (center && x < center.x - depth) this.dir = 1;
    if (center && this.dir !== dir) {
      // Turns around the middle member, so it stays near its place while front and rear change
      // sides.
      this.x = center.x;
      this.y = center.y;
      this.sendAll();
    } else if (this.changing.size === 0) {
      // The new position must be set first, because `getTeamPos` calculates from it. This waits
      // until all members have finished the moves ordered by `sendAll`.
      this.x = x;
      this.y = y;
      for (const ai of this.posRecord.keys()) ai.smartMoveToPosition(this.getTeamPos(ai)!);
    }
  }

  private sendAll(): void {
    for (const ai of this.posRecord.keys()) {
      this.changing.add(ai);
      ai.cmdPool.insertCmd('ForceMove', this.getTeamPos(ai)!, () => this.changing.delete(ai));
    }
  }
}
