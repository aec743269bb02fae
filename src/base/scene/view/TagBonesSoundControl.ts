// Lets the folk of a building be heard while they can be seen, unless somebody has asked them to be quiet.
import { AUDIO_EFFECT_TAG } from '../../../core/GameEnum';
import { Component, type Need } from '../../../engine/component';
import { screen } from '../../../engine/screen';
import type { Figure } from '../../../engine/visuals/Figure';
import { audioMgr } from '../../../ui/neighbours';

export class TagBonesSoundControl extends Component {
  myBones!: Need<Figure>;

  override onLoad(): void {
    this.myBones.events.on('EVENT', this.onEventSound, this);
  }

  private onEventSound(text: string): void {
    const [name, key] = text.split('|');
    if (name === 'playSound' && key && this.isSeen()) audioMgr()?.playEffectByTag(key, AUDIO_EFFECT_TAG.Worker);
  }

  private isSeen(): boolean {
    const { x, y } = this.node.toScreen();
    return x > 0 && x < screen.width && y > 0 && y < screen.height;
  }
}
