// The managers of this folder and of `core` that are found by name.
import { GameMgr } from '../core/GameMgr';
import { type Instances, named } from '../engine/names';
import { CommonDataMgr } from './CommonDataMgr';
import { CommonUtils } from './CommonUtils';
import { ConfigMgr } from './ConfigMgr';
import { DataMgr } from './DataMgr';
import { PlatformUtils } from './PlatformUtils';
import { PlayerMgr } from './PlayerMgr';
import { PlayerSetting } from './PlayerSetting';
import { RandomMgr } from './RandomMgr';
import { TimeMgr } from './TimeMgr';

export const classesOfData = named({
  GameMgr,
  ConfigMgr,
  PlatformUtils,
  CommonUtils,
  DataMgr,
  CommonDataMgr,
  TimeMgr,
  RandomMgr,
  PlayerMgr,
  PlayerSetting,
});

declare module '../engine/names' {
  interface Classes extends Instances<typeof classesOfData> {}
}
