// Parses the scripts of triggers and rooms: entries are separated by "|", their fields by ";". Plain lists run at once;
// in timed ones each entry begins with its second.
import { parseFloatParams } from '../../core/helpers/values';
import { Utils } from '../../core/Utils';
import { log } from '../../engine/log';

/** Undefined if the trigger wasn't given the parameter. */
export type ScriptParam = string | undefined;

export interface ScriptEntry {
  verb: string;
  params: ScriptParam[];
  /** Seconds after the start; 0 in plain lists. */
  time: number;
}

export interface ScriptContext {
  /** Values of "$1", "$2" … */
  params?: readonly string[] | undefined;
  /** Seed for drawing a member of "#group". */
  randomSeed?: number | undefined;
}

/** As a time field: shortly after the entry before. Later entries ignore it. */
const SHORTLY = -1;
const SHORT_TIME = 0.1;

export function parsePlainEvents(events: string | undefined, context: ScriptContext): ScriptEntry[] {
  return split(events).map(([verb = '', ...params]) => ({ verb, params: resolve(params, 1, context), time: 0 }));
}

export function parseTimedEvents(events: string | undefined, context: ScriptContext): ScriptEntry[] {
  const entries: ScriptEntry[] = [];
  let now = 0;
  for (const [field = '', verb = '', ...params] of split(events)) {
    const seconds = parseFloatParams(field);
    if (seconds === undefined) {
      log.error('stage phase events config error: frame is not integer', field);
      break;
    }
    const isShortly = seconds === SHORTLY;
    if (!isShortly) now = field.startsWith('+') ? now + seconds : seconds;
    entries.push({ verb, params: resolve(params, 2, context), time: isShortly ? now + SHORT_TIME : now });
  }
  return entries.sort((a, b) => a.time - b.time);
}

function split(events: string | undefined): string[][] {
  return (events ?? '')
    .split('|')
    .filter((entry) => entry !== '')
    .map((entry) => entry.split(';'));
}

/** A group gives the same member for the same field of every entry. */
function resolve(params: readonly string[], firstField: number, { params: given, randomSeed = 0 }: ScriptContext) {
  return params.map((text, i): ScriptParam => {
    if (text.startsWith('$')) return given?.[Number.parseInt(text.slice(1), 10) - 1];
    const group = text.startsWith('#')
      ? Utils.getRootModel('ConfigMgr')?.getChildListFromTag(text.slice(1))
      : undefined;
    return group ? group[Utils.randomBySeed(randomSeed, 0, group.length - 1, firstField + i)] : text;
  });
}
