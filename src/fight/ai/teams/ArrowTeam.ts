// Wedge formation with its point in front of the hero.
import type { Character } from '../../fighters/Character';
import { Breather } from '../Breather';
import type { AIEnemy } from '../enemy/AIEnemy';
import { BLOCKED, Team } from './Team';

/** B: blocked cell. */
const SHAPE = ['BB.BB', 'B....', '.....', 'B....', 'BB.BB'];

export class ArrowTeam extends Team {
  private readonly breather = new Breather(1);

  constructor() {
    super({ x: 1000, y: 1300, cell_width: 100, cell_height: 150, row_count: SHAPE.length, half_column_count: 3 });
    SHAPE.forEach((cells, row) => {
      for (const [column, cell] of [...cells].entries()) if (cell === 'B') this.team_matrix[row]![column] = BLOCKED;
    });
  }

  override isActive(): boolean {
    return true;
  }

  protected override onEntered(ai: AIEnemy): void {
    ai.enterTeam();
  }

  /** Moves only the formation; its members follow by themselves. */
  update(hero: Character | undefined, dt: number): void {
    if (!this.breather.breathe(dt) || !hero?.valid || hero.isDead()) return;
    this.mid_row = (this.firstEmptyRow() - 1) / 2;
    const { x, y } = hero.getLogicPosition();
    this.x = x;
    this.y = y;
  }
}
