// Timing of the workers in collecting buildings, in seconds: walk out, work `farmTimes` loops, walk back, rest.
import { keyed } from '../table';

export interface MainSceneUnitCollectRow {
  id: string;
  goTime?: number;
  farmTime: number;
  farmTimes: number;
  backTime?: number;
  sleepTime?: number;
  /** Minimum and maximum wait before an automatic collection. */
  waitTime?: string;
  /** Technology effects: fewer loops, and automatic collection. */
  farmTimesTag?: string;
  autoTag: string;
  goTimeTag?: string;
  farmTimeTag: string;
  backTimeTag?: string;
  sleepTimeTag?: string;
}

export const MainSceneUnitCollectConfig = keyed<MainSceneUnitCollectRow>(['id', 'goTime', 'farmTime', 'farmTimes', 'backTime', 'sleepTime', 'waitTime', 'farmTimesTag', 'autoTag', 'goTimeTag', 'farmTimeTag', 'backTimeTag', 'sleepTimeTag'], () => [
  ['woodCollect', 1.5, 0.75, 8, 2, 2, '0.5;1', 'reduceCollectNum', 'addAutoMake', 'addMakerSpeed', 'addSpeedNumMul', 'addMakerSpeed', 'addTreeRecive'],
  ['pickCollect', 3, 1, 11, 3, 3, '0.5;1', 'reduceCollectNum', 'addAutoMake', 'addMakerSpeed', 'addSpeedNumMul', 'addMakerSpeed', 'addTreeRecive'],
  ['fishCollect', null, 1, 60, null, null, null, null, 'addAutoMake', null, 'addSpeedNumMul', null, null],
  ['woodKindCollect', null, 1, 5, 1, null, '0.5;1', 'reduceCollectNum', 'addAutoMake', null, 'addSpeedNumMul', null, null],
]);
