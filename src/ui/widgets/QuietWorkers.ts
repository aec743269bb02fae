// Mutes the workers of the village while its node is active.
import { AUDIO_EFFECT_TAG } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import { Component } from '../../engine/component';

export class QuietWorkers extends Component {
  override onEnable(): void {
    Utils.getRootModel('AudioMgr')?.pauseEffectByTag(AUDIO_EFFECT_TAG.Worker);
  }

  override onDisable(): void {
    Utils.getRootModel('AudioMgr')?.resumeEffectByTag(AUDIO_EFFECT_TAG.Worker);
  }
}
