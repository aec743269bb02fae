// How managers are reached, and the log that can be switched off.
import { director } from '../../engine/director';
import { log as engineLog } from '../../engine/log';
import type { Classes } from '../../engine/names';
import type { Node } from '../../engine/node';
import { Define } from '../Define';

/** The component named like its node, or another one of that node; nothing when it is not there. */
export function getRootModel<K extends keyof Classes & string>(node: K): Classes[K] | undefined;
export function getRootModel<K extends keyof Classes & string>(node: string, component: K): Classes[K] | undefined;
export function getRootModel(node: string, component = node): unknown {
  return findHolder(node)?.get(component);
}

/** Found before: there are many, and in a fight they are asked for all the time. */
const holders = new Map<string, Node>();

function findHolder(name: string): Node | undefined {
  const known = holders.get(name);
  if (known?.parent === director.root) return known;
  const found = director.root.find(name);
  if (found) holders.set(name, found);
  return found;
}

/** Name -> manager on the field of a fight; the scene of the fight adds them. */
// biome-ignore lint/suspicious/noEmptyInterface: it is filled from outside
export interface FieldManagers {}

/** Nothing while nobody fights. */
export function fieldMgr<K extends keyof FieldManagers>(name: K): Classes[K] | undefined {
  return getRootModel('BattleField', name);
}

export function log(...parts: unknown[]): void {
  if (Define.IS_DEBUG) engineLog.info(...parts);
}

export function warn(...parts: unknown[]): void {
  if (Define.IS_DEBUG) engineLog.warn(...parts);
}

export function error(...parts: unknown[]): void {
  if (Define.IS_DEBUG) engineLog.error(...parts);
}

/** Who called, and who called them. */
export function debugTrace(message: string, depth = 10): void {
  const callers = (new Error().stack ?? '').split('\n').slice(2, 2 + depth);
  log([message, ...callers.map((caller, i) => `${i + 1} ${caller.trim()}`)].join('\n--------\n'));
}

export function trace(): void {
  debugTrace('trace');
}
