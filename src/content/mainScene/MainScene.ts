// Starts the village's music, and opens the scene after 1 s even if something is still loading. Then further panels and
// pictures load in the background.
import { BaseModule } from '../../core/BaseModule';
import { BundleName } from '../../core/GameEnum';
import { LogicTimer } from '../../core/LogicTimer';
import { loadLater } from '../../engine/bundles';
import { AudioMgr } from '../../ui/AudioMgr';

const LONGEST_WAIT = 1;
const LATER = [BundleName.UI, BundleName.MAIN_SCENE, BundleName.BATTLE_SCENE];

export class MainScene extends BaseModule {
  override start(): void {
    AudioMgr.getInstance()?.playBGM('main_bgm');
    LogicTimer.startTimer(this.onTime, this, LONGEST_WAIT);
  }

  override onDestroy(): void {
    super.onDestroy();
    LogicTimer.cancelTimer(this.onTime, this);
  }

  private onTime(): void {
    for (const name of LATER) loadLater(name);
    this.emit('MAIN_SCENE_READY');
  }
}
