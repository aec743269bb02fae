// The classes of the platform layer that are found by name. Its ad manager registers itself when it is loaded.
import { type Instances, named } from '../engine/names';
import '../platformapp2.0/Script/vivo/MiniVivoSDKManager';
import { Launcher } from '../platform_script/view/yinsi/Launcher';
import { QV_EventMgr } from '../platformapp2.0/Script/Tools/QV_EventMgr';
import { QV_ExcelMgr } from '../platformapp2.0/Script/Tools/QV_ExcelMgr';
import { QV_ResMgr } from '../platformapp2.0/Script/Tools/QV_ResMgr';
import { QV_TimeMgr } from '../platformapp2.0/Script/Tools/QV_TimerMgr';
import { Ads } from './Ads';
import { CommonAds } from './CommonAds';
import { CommonGameAnalytics } from './CommonGameAnalytics';
import { CommonShare } from './CommonShare';
import { GameAnalytics } from './GameAnalytics';
import { PlatformModule } from './PlatformModule';
import { Share } from './Share';
import { VideoAdSimulator } from './VideoAdSimulator';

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

declare module '../engine/names' {
  interface Classes extends Instances<typeof classes> {}
}
