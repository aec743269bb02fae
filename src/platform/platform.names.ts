// Classes of the platform layer that are looked up by name.
import { type Instances, named } from '../engine/names';
import { Ads } from './game/Ads';
import { CommonAds } from './game/CommonAds';
import { CommonGameAnalytics } from './game/CommonGameAnalytics';
import { CommonShare } from './game/CommonShare';
import { GameAnalytics } from './game/GameAnalytics';
import { PlatformModule } from './game/PlatformModule';
import { Share } from './game/Share';
import { VideoAdSimulator } from './game/VideoAdSimulator';
import { Launcher } from './opening/Launcher';
import { QV_EventMgr } from './phone/tools/QV_EventMgr';
import { QV_ExcelMgr } from './phone/tools/QV_ExcelMgr';
import { QV_ResMgr } from './phone/tools/QV_ResMgr';
import { QV_TimeMgr } from './phone/tools/QV_TimerMgr';

/**
 * Each key is the name used for the lookup. The short form takes it from the class, so renaming a
 * class here also changes its key. QV_TimeMgr is found as "Manager/TimeMgr" instead.
 */
const classes = named({
  PlatformModule,
  Ads,
  CommonAds,
  Share,
  CommonShare,
  GameAnalytics,
  CommonGameAnalytics,
  VideoAdSimulator,
  Launcher,
  QV_EventMgr,
  QV_ExcelMgr,
  QV_ResMgr,
  'Manager/TimeMgr': QV_TimeMgr,
});

/**
 * Merges these classes into the engine's `Classes` type. It follows the object above, so a new
 * entry there needs no change here.
 */
declare module '../engine/names' {
  interface Classes extends Instances<typeof classes> {}
}
