// Reads a saved run, with which the next start of the game continues. Missing and damaged fields are left out.
import type { RunRecord } from '../types';

type Kind = 'number' | 'string' | 'object' | 'list';

const KINDS: Record<keyof RunRecord, Kind> = {
  stageIndex: 'number',
  stageType: 'string',
  stageRecord: 'number',
  currRoomIndex: 'number',
  randomSeed: 'number',
  heroHp: 'number',
  heroId: 'string',
  skillTimes: 'number',
  buffFlag: 'object',
  tcoChosenList: 'list',
  tcoLevelList: 'object',
  dropBuffList: 'list',
  dropItemList: 'list',
  specialEventData: 'object',
  params: 'object',
  activeSkill: 'object',
  rescueData: 'list',
  statisticsData: 'object',
  skipInitRoom: 'number',
  heroFightPoint: 'number',
  watched: 'list',
};

const isOfKind = (value: unknown, kind: Kind | undefined) =>
  value !== null && (Array.isArray(value) ? 'list' : typeof value) === kind;

/** Undefined if the text is no record. */
export function readRun(text: string | null | undefined): Partial<RunRecord> | undefined {
  let saved: unknown;
  try {
    saved = JSON.parse(text || 'null');
  } catch {
    return undefined;
  }
  if (!isOfKind(saved, 'object')) return undefined;
  const fields = Object.entries(saved as object);
  return Object.fromEntries(fields.filter(([key, value]) => isOfKind(value, KINDS[key as keyof RunRecord])));
}
