// Creates the commanders listed in the room's row, and registers each enemy AI with those for attack slots and
// positions.
import { BaseModule } from '../../../core/BaseModule';
import type { Character } from '../../fighters/Character';
import type { AIEnemy } from '../enemy/AIEnemy';
import { ArrowTeam } from './ArrowTeam';
import type { Commander, Formation } from './Commander';
import { SquareTeam } from './SquareTeam';
import { WorkerQueue } from './WorkerQueue';

/** Initial position of a formation. */
const CENTER = { x: 1300, y: 1300 };

/**
 * Settings are positional: the segment `a, SquareTeam, 150, 100, 4, 2` makes cells of 150 by 100,
 * four rows and three columns. A default applies only if the setting is left out; text that isn't
 * a number arrives as NaN.
 */
const KINDS: Record<string, (...settings: number[]) => Commander> = {
  WorkerQueue: (capacity = 0) => new WorkerQueue(capacity),
  SquareTeam: (cell_width = 0, cell_height = 0, row_count = 0, half_column_count = 1) =>
    new SquareTeam({ ...CENTER, cell_width, cell_height, row_count, half_column_count }),
  ArrowTeam: () => new ArrowTeam(),
};

/**
 * An enemy AI names its commanders by key: `battleType` for the attack slots and `posType` for the
 * formation. A key that isn't in the room's list leaves it without that commander.
 */
export class AICommander extends BaseModule {
  private readonly commanderList = new Map<string, Commander>();

  override onLoad(): void {
    this.on('ENEMY_AI_ADD', this.onAddEnemyAI);
    this.on('ENEMY_AI_REMOVE', this.onRemoveEnemyAI);
  }

  /** Each segment: key, kind, settings. */
  init(segments: readonly (readonly string[])[]): void {
    this.uninit();
    for (const [key = '', kind = '', ...settings] of segments) {
      const commander = KINDS[kind]?.(...settings.map((setting) => Number.parseInt(setting, 10)));
      // The last segment with a key wins, even if its kind is unknown: the key then has no
      // commander.
      if (commander) this.commanderList.set(key, commander);
      else this.commanderList.delete(key);
    }
  }

  uninit(): void {
    for (const commander of this.commanderList.values()) commander.uninit();
    this.commanderList.clear();
  }

  getCommander(key: string): Commander | undefined {
    return this.commanderList.get(key);
  }

  override update(dt: number): void {
    // The hero can be undefined here, so a commander has to check for that itself. `WorkerQueue`
    // has no `update` and is skipped.
    const hero: Character | undefined = this.node.get('BattleMgr')?.getHero();
    for (const commander of this.commanderList.values()) commander.update?.(hero, dt);
  }

  private onAddEnemyAI(ai: AIEnemy): void {
    const attack = this.commanderList.get(ai.battleType);
    if (attack) {
      attack.regist(ai);
      ai.registCommander('attack', attack);
    }
    const team = this.commanderList.get(ai.posType);
    // A full formation refuses the AI, which still holds it as its commander then, but gets
    // undefined from `getTeamPos`.
    if (!team) return;
    // Set first, because `regist` asks for its position at once.
    ai.registCommander('team', team as Formation);
    team.regist(ai);
  }

  private onRemoveEnemyAI(ai: AIEnemy): void {
    // Both calls have no effect for an AI that isn't registered there.
    this.commanderList.get(ai.battleType)?.unRegist(ai);
    this.commanderList.get(ai.posType)?.unRegist(ai);
    ai.unRegistCommander('attack');
    ai.unRegistCommander('team');
  }
}
