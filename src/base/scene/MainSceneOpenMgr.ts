// Opens what belongs to the village in this order: guide, calendar, offline reward.
import { BaseModule } from '../../core/BaseModule';
import { input } from '../../engine/input';
import { QV_GlobalAdMgr } from '../../platform/phone/QV_GlobalAdMgr';
import { AudioMgr } from '../../ui/AudioMgr';

/**
 * Starts the music and the ad timer, and answers SCENE_OPENED_main with four events, sent one
 * after another so that their listeners are called in that order. Multi-touch is off from loading
 * until this module is destroyed, and on afterwards.
 */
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
    this.emit('MAIN_SCENE_OPEN_OVER');
    this.emit('AFTER_MAIN_SCENE_OPEN');
    this.emit('CHECK_ACTIVITY_AUTO_OPEN');
    this.emit('CHECK_ONFFLINE_REWARD');
  }
}
