// Verbs for the story of the tutorial: a crying girl, and the enemies around her.
import { Utils } from '../../core/Utils';
import type { ClipPlayer } from '../../engine/widgets/ClipPlayer';
import type { StoryNpc } from '../objects/StoryNpc';
import { TriggerEventsExecutor } from './TriggerEventsExecutor';

export class TriggerGuideStoryEvents extends TriggerEventsExecutor {
  npcGirl: StoryNpc | undefined;
  enemyList: readonly StoryNpc[] = [];
  moveGuide: ClipPlayer | undefined;

  /**
   * Gives the scene its opening poses; a missing girl or guide is skipped, and an empty enemy list
   * changes nothing.
   */
  override start(): void {
    this.girlPlayAnim('npc_girl_cry');
    if (this.npcGirl) this.npcGirl.dir = Utils.getRightDir();
    for (const enemy of this.enemyList) enemy.dir = Utils.getLeftDir();
    this.enemyPlayAnim('idle');
    this.moveGuide?.play('trigger_guide_1_idle');
  }

  /**
   * `Trigger` finds a verb by its method name, so after a rename a script that still uses the old
   * one only logs an error.
   */
  girlChangeTurnLeft(): void {
    if (this.npcGirl) this.npcGirl.dir = Utils.getLeftDir();
  }

  girlPlayAnim(name: string): void {
    this.npcGirl?.playAnimation(name);
  }

  enemyPlayAnim(name: string): void {
    for (const enemy of this.enemyList) enemy.playAnimation(name);
  }

  /**
   * Requests no animation, unlike the verb of this name in `TriggerGuideAttackEvents`; a script
   * that wants one also calls `enemyPlayAnim`.
   */
  enemyTurnBack(): void {
    for (const enemy of this.enemyList) enemy.turnBack();
  }
}
