// Entry point of the start scene: creates the platform services, shows the splash ad to players who already agreed to
// the privacy policy, and opens the launcher.
import { Component } from '../../engine/component';
import { log } from '../../engine/log';
import { Node } from '../../engine/node';
import { QV_GlobalAdMgr } from '../phone/QV_GlobalAdMgr';
import { QV_PlatformMgr } from '../phone/QV_PlatformMgr';
import { QV_EventMgr } from '../phone/tools/QV_EventMgr';
import { QV_ExcelMgr } from '../phone/tools/QV_ExcelMgr';
import { QV_ResMgr } from '../phone/tools/QV_ResMgr';
import { QV_TimeMgr } from '../phone/tools/QV_TimerMgr';
import { QV_Util } from '../phone/tools/QV_Util';
import { consent } from './consent';
import { Launcher } from './Launcher';

/**
 * The keys become the names of the nodes that carry the services.
 */
const SERVICES = { EventMgr: QV_EventMgr, ExcelMgr: QV_ExcelMgr, ResMgr: QV_ResMgr, TimerMgr: QV_TimeMgr };

export class yinsistart extends Component {
  override onLoad(): void {
    // The services are attached beside this node in `onLoad`, so they are in the scene before
    // `start` begins to wait for one of them.
    for (const [name, type] of Object.entries(SERVICES)) this.node.parent!.attach(new Node(name)).add(type);
  }

  override start(): void {
    void this.begin();
  }

  private async begin(): Promise<void> {
    // `loadLuncher` uses `QV_ResMgr.Instance` without a check, so nothing may go on until it is
    // set.
    await QV_Util.waitForCondition(() => QV_ResMgr.Instance !== undefined)[0];
    // Players who haven't agreed go straight to the launcher, because no ad may be shown before
    // consent.
    if (consent.isGiven()) QV_GlobalAdMgr.initCheckAndShowSplash(() => this.loadLuncher());
    else this.loadLuncher();
  }

  async loadLuncher(): Promise<void> {
    // A failed load becomes undefined, so it ends in the log message below instead of an unhandled
    // rejection.
    const launcher = await QV_ResMgr.Instance!.AwaitGetAsset('yinsi', 'yinsi/Launcher').catch(() => undefined);
    if (!launcher) {
      log.error('The first screen did not load, so the game cannot start');
      return;
    }
    const node = launcher();
    // `Launcher` searches for its labels below its own node, so it has to sit on the root of the
    // loaded prefab.
    node.add(Launcher);
    this.node.attach(node);
    QV_PlatformMgr.init();
  }
}
