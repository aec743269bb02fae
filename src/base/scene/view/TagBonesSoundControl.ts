// Sounds of working villagers: only while they are on screen, and at most twice a second in total.
import { AUDIO_EFFECT_TAG } from '../../../core/GameEnum';
import { Utils } from '../../../core/Utils';
import { Component, type Need } from '../../../engine/component';
import { host } from '../../../engine/host/host';
import { eachRun } from '../../../engine/run';
import { screen } from '../../../engine/screen';
import type { Figure } from '../../../engine/visuals/Figure';

/**
 * Milliseconds between two sounds.
 */
const APART = 500;

/**
 * Shared by all villagers, which is what makes the limit hold for their total.
 */
let last = 0;

eachRun(() => {
  last = 0;
});

export class TagBonesSoundControl extends Component {
  myBones!: Need<Figure>;

  override onLoad(): void {
    this.myBones.events.on('EVENT', this.onEventSound, this);
  }

  private onEventSound(text: string): void {
    // Events look like `playSound|key`; others are ignored.
    const [name, key] = text.split('|');
    const now = host().now();
    // `Math.abs` keeps the sound going if the clock is set back: otherwise villagers would be
    // silent until it passed `last` again. A villager off screen leaves `last` alone and so
    // doesn't use up another's turn.
    if (name !== 'playSound' || !key || Math.abs(now - last) < APART || !this.isSeen()) return;
    last = now;
    Utils.getRootModel('AudioMgr')?.playEffectByTag(key, AUDIO_EFFECT_TAG.Worker);
  }

  /**
   * Tests only the node's origin, not the size of the figure.
   */
  private isSeen(): boolean {
    const { x, y } = this.node.toScreen();
    return x > 0 && x < screen.width && y > 0 && y < screen.height;
  }
}
