// What happens once the village can be seen: the guide goes on first, then the calendar may open, and what was earned
// while the player was away comes last. Only a lesson would keep that from him, so it waits until he has been greeted.
import { BaseModule } from '../../core/BaseModule';
import { Utils } from '../../core/Utils';
import { input } from '../../engine/input';
import { QV_GlobalAdMgr } from '../../platform/phone/QV_GlobalAdMgr';
import { AudioMgr } from '../../ui/AudioMgr';
import { offerOfflineReward } from './offerOfflineReward';

export class MainSceneOpenMgr extends BaseModule {
  override onLoad(): void {
    input.multiTouch = false;
    this.on('SCENE_OPENED_main', this.onAminSceneOpen);
  }

  override start(): void {
    AudioMgr.getInstance()?.playBGM('main_bgm');
    QV_GlobalAdMgr.startAdTimer();
  }

  override onDestroy(): void {
    super.onDestroy();
    input.multiTouch = true;
  }

  private onAminSceneOpen(): void {
    const isTaughtNow = Utils.getRootModel('GuideMgr')?.waitsFor('MAIN_SCENE_OPEN_OVER');
    if (isTaughtNow) offerOfflineReward(() => this.valid && this.open());
    else this.open();
  }

  private open(): void {
    this.emit('MAIN_SCENE_OPEN_OVER');
    this.emit('AFTER_MAIN_SCENE_OPEN');
    this.emit('CHECK_ACTIVITY_AUTO_OPEN');
    this.emit('CHECK_ONFFLINE_REWARD');
  }
}
