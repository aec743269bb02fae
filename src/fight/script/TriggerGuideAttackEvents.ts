// Verbs for the first attack in the tutorial, from which the enemy runs away.
import { Utils } from '../../core/Utils';
import type { StoryNpc } from '../objects/StoryNpc';
import { TriggerEventsExecutor } from './TriggerEventsExecutor';

export class TriggerGuideAttackEvents extends TriggerEventsExecutor {
  enemy: StoryNpc | undefined;

  override start(): void {
    if (this.enemy) this.enemy.dir = Utils.getLeftDir();
  }

  enemyTurnBack(): void {
    this.enemy?.turnBack();
    this.enemy?.playAnimation('run');
  }
}
