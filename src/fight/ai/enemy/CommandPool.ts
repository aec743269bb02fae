// Command queue of an AI, with a default command for when the queue is empty.
import type { Point } from '../../../engine/node';

export interface CommandParams {
  /** Attack slot around the hero. */
  Attack: number | undefined;
  CastSkill: string;
  Walk: Point;
  Move: Point;
  ForceMove: Point;
  ForceRun: Point;
  /** Goes around the hero, not through her. */
  SafeMove: Point;
  ForceSafeMove: Point;
  /** Away from the hero; `spread` is the maximum change of depth. */
  StepBack: readonly [distance: number, spread: number];
  /** Beats. */
  Wait: number;
  /** Key of a commander: 'attack' or 'team'. */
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

  /** Inserts at the front: of several, the last one runs first. */
  insertCmd<K extends CommandKind>(kind: K, params: CommandParams[K], callback?: () => void): void {
    this.cmd_list.unshift({ kind, params, callback });
  }

  /** Repeated while the queue is empty. */
  setFixedCmd<K extends CommandKind>(kind: K, params: CommandParams[K]): void {
    this.fixed_cmd = { kind, params };
  }

  clearFixedCmd(): void {
    this.fixed_cmd = undefined;
  }

  clearCmdQueue(): void {
    this.cmd_list = [];
  }

  /** Starts the next command. Returns 'busy' while one is running, and undefined if there is none. */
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
