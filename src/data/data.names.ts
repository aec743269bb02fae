// Managers of `data` and `core` that are looked up by name.
import { GameMgr } from '../core/GameMgr';
import { type Instances, named } from '../engine/names';
import { CommonDataMgr } from './CommonDataMgr';
import { CommonUtils } from './CommonUtils';
import { ConfigMgr } from './ConfigMgr';
import { DataMgr } from './DataMgr';
import { DataMgrWithServer } from './DataMgrWithServer';
import { PlatformUtils } from './PlatformUtils';
import { PlayerMgr } from './PlayerMgr';
import { PlayerSetting } from './PlayerSetting';
import { RandomMgr } from './RandomMgr';
import { RedeemCodeMgr } from './RedeemCodeMgr';
import { TimeMgr } from './TimeMgr';

/**
 * The shorthand keys make each lookup name equal to the class name, so renaming a class also
 * changes the name that callers must use.
 */
export const classesOfData = named({
  GameMgr,
  ConfigMgr,
  PlatformUtils,
  CommonUtils,
  DataMgr,
  CommonDataMgr,
  DataMgrWithServer,
  TimeMgr,
  RandomMgr,
  RedeemCodeMgr,
  PlayerMgr,
  PlayerSetting,
});

declare module '../engine/names' {
  // Interfaces of the same name merge, so this adds the classes above to the shared `Classes`
  // without the engine importing this folder.
  interface Classes extends Instances<typeof classesOfData> {}
}
