// Shows the hero's skill points and the progress to the next one. Pulses while they are full.
import { BaseModule } from '../../core/BaseModule';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { stopTweens, tween } from '../../engine/tween';
import type { Label } from '../../engine/visuals/Label';
import type { ProgressBar } from '../../engine/widgets/ProgressBar';

/**
 * Turns the events of the skill point system into a number, an energy bar and a pulsing light.
 * Changes of the points and of their maximum both lead to checkFull, since either can make the
 * points full or not full. The last result is kept in isFull, which starts as false to match the
 * nodes that onLoad hides.
 */
export class ActiveSkillPoint extends BaseModule {
  lightNode!: Need<Node>;
  fullNode!: Need<Node>;
  pointLabel!: Need<Label>;
  energyProgress!: Need<ProgressBar>;
  private isFull = false;

  override onLoad(): void {
    this.on('ACTIVE_SKILL_POINT_CHANGED', (points) => {
      this.pointLabel.text = String(points);
      this.checkFull();
    });
    this.on('ACTIVE_SKILL_POINT_MAX_CHANGED', this.checkFull);
    this.on('ACTIVE_SKILL_ENERGY_CHANGED', () => {
      this.energyProgress.progress = Utils.getRootModel('ActiveSkillMgr')?.getEnergyProgress() ?? 0;
    });
    this.lightNode.active = false;
    this.fullNode.active = false;
    this.energyProgress.progress = 0;
  }

  private checkFull(): void {
    const isFull = Utils.getRootModel('ActiveSkillMgr')?.isSkillPointFull() ?? false;
    // Without this return, a points event that arrives while the points are still full would
    // restart the pulse.
    if (isFull === this.isFull) return;
    this.isFull = isFull;
    this.fullNode.active = isFull;
    const { lightNode } = this;
    lightNode.active = isFull;
    // The pulse repeats forever, so it has to be stopped before the light is hidden or a new pulse
    // starts.
    stopTweens(lightNode);
    if (!isFull) return;
    lightNode.opacity = 0;
    tween(lightNode).to(1, { opacity: 255 }).to(1, { opacity: 0 }).forever().start();
  }
}
