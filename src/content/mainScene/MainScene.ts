// Starts the music of the base, and tells the loading screen when there is something to see.
import { AudioMgr } from '../../boot/AudioMgr';
import { BaseModule } from '../../core/BaseModule';
import { LogicTimer } from '../../core/LogicTimer';

const READY_AFTER = 1;

export class MainScene extends BaseModule {
  override start(): void {
    LogicTimer.startTimer(this.tellReady, this, READY_AFTER);
    AudioMgr.getInstance()?.playBGM('main_bgm');
  }

  override onDestroy(): void {
    super.onDestroy();
    LogicTimer.cancelTimer(this.tellReady, this);
  }

  private tellReady(): void {
    this.emit('MAIN_SCENE_READY');
  }
}
