// While its node is on the screen, the folk of the village work without a sound.
import { AUDIO_EFFECT_TAG } from '../../core/GameEnum';
import { Component } from '../../engine/component';
import { audioMgr } from '../neighbours';

export class QuietWorkers extends Component {
  override onEnable(): void {
    audioMgr()?.pauseEffectByTag(AUDIO_EFFECT_TAG.Worker);
  }

  override onDisable(): void {
    audioMgr()?.resumeEffectByTag(AUDIO_EFFECT_TAG.Worker);
  }
}
