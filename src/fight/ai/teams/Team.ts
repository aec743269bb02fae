// Base class of formations: enemies in rows and columns around a point. New members move from the rear edge as far to
// the front and centre as possible. When one dies, those behind it close the gap.
import type { Point } from '../../../engine/node';
import type { AIEnemy } from '../enemy/AIEnemy';
import type { Formation } from './Commander';

/** Cell that is never used. */
export const BLOCKED = 'blocked';

/**
 * Row 0 is the front row. Columns run along the y axis.
 */
interface Cell {
  row: number;
  column: number;
}

export interface TeamSettings {
  /** In field coordinates. */
  x: number;
  y: number;
  cell_width: number;
  cell_height: number;
  row_count: number;
  /** Columns on each side, including the middle one. */
  half_column_count: number;
}

export abstract class Team implements Formation {
  protected x: number;
  protected y: number;
  /** 1: the rear rows are to the right, -1: to the left. */
  protected dir = 1;
  protected readonly cell_width: number;
  protected readonly cell_height: number;
  /** Row at the formation's position. */
  protected mid_row: number;
  protected readonly mid_column: number;
  /**
   * `team_matrix` and `posRecord` hold the same places from both sides, by cell and by member, so
   * changes have to go through `put` and `closeUp`.
   */
  protected readonly team_matrix: (AIEnemy | typeof BLOCKED | undefined)[][];
  protected readonly posRecord = new Map<AIEnemy, Cell>();

  constructor({ x, y, cell_width, cell_height, row_count, half_column_count }: TeamSettings) {
    this.x = x;
    this.y = y;
    this.cell_width = cell_width;
    this.cell_height = cell_height;
    this.mid_row = Math.floor(row_count / 2);
    this.mid_column = half_column_count - 1;
    // The middle column is counted once: 3 per side makes 5 columns, with index 2 in the middle.
    const columns = 2 * half_column_count - 1;
    this.team_matrix = Array.from({ length: row_count }, () => Array.from({ length: columns }));
  }

  abstract isActive(): boolean;

  uninit(): void {
    this.posRecord.clear();
  }

  /**
   * With x = 1300, cells 100 wide and middle row 1, row 3 is at 1300 + 2 * 100 = 1500, or at 1100
   * if `dir` is -1. Returns undefined for an AI that has no cell.
   */
  getTeamPos(ai: AIEnemy): Point | undefined {
    const cell = this.posRecord.get(ai);
    return (
      cell && {
        x: this.x + this.dir * (cell.row - this.mid_row) * this.cell_width,
        y: this.y + (cell.column - this.mid_column) * this.cell_height,
      }
    );
  }

  /**
   * Cells outside the grid give undefined too, so `closeUp` can ask beyond the edges.
   */
  protected memberAt(row: number, column: number): AIEnemy | undefined {
    const held = this.team_matrix[row]?.[column];
    return held === BLOCKED ? undefined : held;
  }

  private isFree(row: number, column: number): boolean {
    const cells = this.team_matrix[row];
    return !!cells && column >= 0 && column < cells.length && cells[column] === undefined;
  }

  /** Returns the number of rows if none is empty. */
  protected firstEmptyRow(): number {
    // Blocked cells don't count as members, so a row with nothing else is empty.
    const row = this.team_matrix.findIndex((cells) => cells.every((held) => !held || held === BLOCKED));
    return row < 0 ? this.team_matrix.length : row;
  }

  protected updateMidRow(): void {
    // If rows 0 to 2 are in use, the first empty row is 3 and the middle one is 1. The formation
    // thus stays centred on the rows in use, not on the whole grid.
    this.mid_row = Math.floor(this.firstEmptyRow() / 2);
  }

  /**
   * Returns false both for an AI that already has a cell and if neither side has a free entrance.
   */
  regist(ai: AIEnemy): boolean {
    if (this.posRecord.has(ai)) return false;
    const last = 2 * this.mid_column;
    // Members enter on the side where they stand: at the last column if their y is greater than
    // the formation's, otherwise at column 0.
    const near = ai.role.logicPosY > this.y ? last : 0;
    const cell = this.findCell(near) ?? this.findCell(last - near);
    if (!cell) return false;
    this.put(ai, cell);
    // Comes before `onEntered`, so that a position requested there already counts the new member's
    // row.
    this.updateMidRow();
    this.onEntered(ai);
    return true;
  }

  private findCell(edge: number): Cell | undefined {
    // The entrance is the rearmost cell of this edge that isn't blocked. In the wedge, only row 2
    // has one. If there is none, the row is -1, which `isFree` rejects.
    let row = this.team_matrix.map((cells) => cells[edge] !== BLOCKED).lastIndexOf(true);
    let column = edge;
    if (!this.isFree(row, column)) return undefined;
    // Goes forward as long as possible, then one column inwards, and tries forward again. In an
    // empty grid of 4 rows and 3 columns, an AI from column 0 goes from row 3 to row 0, then to
    // column 1. The next one from that side ends beside it at row 0, column 0. No step leads back,
    // so the loop ends.
    for (;;) {
      const inwards = column + Math.sign(this.mid_column - column);
      if (this.isFree(row - 1, column)) row--;
      else if (inwards !== column && this.isFree(row, inwards)) column = inwards;
      else return { row, column };
    }
  }

  private put(ai: AIEnemy, cell: Cell): void {
    this.team_matrix[cell.row]![cell.column] = ai;
    this.posRecord.set(ai, cell);
  }

  protected abstract onEntered(ai: AIEnemy): void;

  unRegist(ai: AIEnemy): boolean {
    const cell = this.posRecord.get(ai);
    if (!cell) return false;
    this.posRecord.delete(ai);
    ai.endWork();
    this.closeUp(cell);
    this.onLeft(ai);
    return true;
  }

  protected onLeft(_ai: AIEnemy): void {}

  /**
   * Fills the gap with the member behind it, or else with the next one outwards, and then treats
   * that member's old cell as the new gap. If the first of three members in a column leaves, the
   * second moves to row 0, the third to row 1, and row 2 becomes free. From the middle column,
   * both sides are tried.
   */
  private closeUp(gap: Cell): void {
    this.team_matrix[gap.row]![gap.column] = undefined;
    const { row, column } = gap;
    const next =
      this.memberAt(row + 1, column) ??
      (column >= this.mid_column ? this.memberAt(row, column + 1) : undefined) ??
      (column <= this.mid_column ? this.memberAt(row, column - 1) : undefined);
    if (!next) return;
    // Has to be read before `put`, which overwrites the member's recorded cell.
    const left = this.posRecord.get(next)!;
    this.put(next, gap);
    next.onTeamPosChanged?.();
    this.closeUp(left);
  }
}
