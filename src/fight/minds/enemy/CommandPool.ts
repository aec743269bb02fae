// What a mind has been told to do: one thing after the other, and a standing order for when nothing else is left.
import type { Point } from '../../../engine/node';

/** Each kind of command with what it needs to know. */
export interface CommandParams {
  /** The slot around the hero from which to attack. */
  Attack: number | undefined;
  CastSkill: string;
  Walk: Point;
  Move: Point;
  ForceMove: Point;
  ForceRun: Point;
  /** Around the hero, not through her. */
  SafeMove: Point;
  ForceSafeMove: Point;
  /** Away from the hero, and how far it may stray from its row. */
  StepBack: readonly [distance: number, spread: number];
  /** Beats. */
  Wait: number;
  /** With a commander: 'attack' or 'team'. */
  Regist: string;
  Unregist: string;
}

export type CommandKind = keyof CommandParams;

export interface Command<K extends CommandKind = CommandKind> {
  kind: K;
  params: CommandParams[K];
  callback?: (() => void) | undefined;
}

export class CommandPool {
  private cmd_list: Command[] = [];
  private fixed_cmd: Command | undefined;
  private executing_cmd: Command | undefined;

  pushCmd<K extends CommandKind>(kind: K, params: CommandParams[K], callback?: () => void): void {
    this.cmd_list.push({ kind, params, callback });
  }

  /** Comes next; of several the last one first. */
  insertCmd<K extends CommandKind>(kind: K, params: CommandParams[K], callback?: () => void): void {
    this.cmd_list.unshift({ kind, params, callback });
  }

  /** Begins again and again while there is nothing else to do. */
  setFixedCmd<K extends CommandKind>(kind: K, params: CommandParams[K]): void {
    this.fixed_cmd = { kind, params };
  }

  clearFixedCmd(): void {
    this.fixed_cmd = undefined;
  }

  clearCmdQueue(): void {
    this.cmd_list = [];
  }

  /** 'busy' until the last one is complete; nothing when there is nothing to do. */
  getNextCmd(): Command | 'busy' | undefined {
    if (this.executing_cmd) return 'busy';
    this.executing_cmd = this.cmd_list.shift() ?? this.fixed_cmd;
    return this.executing_cmd;
  }

  getExecutingCmd(): Command | undefined {
    return this.executing_cmd;
  }

  onCmdComplete(): void {
    this.executing_cmd?.callback?.();
    this.executing_cmd = undefined;
  }
}
