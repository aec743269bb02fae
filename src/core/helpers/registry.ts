// Access to managers, and log functions that can be switched off.
import { director } from '../../engine/director';
import { log as engineLog } from '../../engine/log';
import type { Classes } from '../../engine/names';
import type { Node } from '../../engine/node';
import { Define } from '../Define';

/** Component of a node under the root, by default the one named like the node. Undefined when it is missing. */
export function getRootModel<K extends keyof Classes & string>(node: K): Classes[K] | undefined;
export function getRootModel<K extends keyof Classes & string>(node: string, component: K): Classes[K] | undefined;
export function getRootModel(node: string, component = node): unknown {
  return findHolder(node)?.get(component);
}

/** Cache of manager nodes, because fights look them up all the time. */
const holders = new Map<string, Node>();

function findHolder(name: string): Node | undefined {
  const known = holders.get(name);
  if (known?.parent === director.root) return known;
  const found = director.root.find(name);
  if (found) holders.set(name, found);
  return found;
}

/** Name -> manager of the battlefield; the battle scene declares them. */
// biome-ignore lint/suspicious/noEmptyInterface: it is filled from outside
export interface FieldManagers {}

/** Undefined outside of battles. */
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

export function debugTrace(message: string, depth = 10): void {
  const callers = (new Error().stack ?? '').split('\n').slice(2, 2 + depth);
  log([message, ...callers.map((caller, i) => `${i + 1} ${caller.trim()}`)].join('\n--------\n'));
}

export function trace(): void {
  debugTrace('trace');
}
