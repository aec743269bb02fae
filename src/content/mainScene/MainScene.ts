// Starts the music of the base. Everything stands in its place from the start, so the loading screen may go at once.
import { AudioMgr } from '../../boot/AudioMgr';
import { BaseModule } from '../../core/BaseModule';

export class MainScene extends BaseModule {
  override start(): void {
    AudioMgr.getInstance()?.playBGM('main_bgm');
    this.emit('MAIN_SCENE_READY');
  }
}
