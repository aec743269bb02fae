// Story of the tutorial: waits from the start of the battle, plays once when the hero comes, and ends with its clip.
import type { ClipPlayer } from '../../engine/widgets/ClipPlayer';
import { Trigger } from './Trigger';

const DELAY = 0.1;
/** Camera position that shows the whole scene. */
const VIEW = { x: 500, time: 0.1 };

export class GuideStoryTrigger extends Trigger {
  moveGuide: ClipPlayer | undefined;

  override onLoad(): void {
    super.onLoad();
    this.on('ON_BATTLE_READY', this.onBattleReady);
  }

  private onBattleReady(): void {
    this.animation?.play('guide_story_idle');
    this.scheduleOnce(this.hideGoTip, DELAY);
  }

  private hideGoTip(): void {
    this.emit('HIDE_GO_TIP');
  }

  override onTriggered(): void {
    if (this.isTriggered) return;
    this.isTriggered = true;
    this.moveGuide?.play('trigger_guide_1_open');
    this.emit('GUIDE_MOVE_COMPLETE');
    this.hideGoTip();
    this.emit('HERO_STOP_MOVE');
    this.emit('DISABLE_CTRL');
    this.emit('CAMERA_STOP_FOLLOW');
    this.emit('MOVE_CAMERA_TO', { ...VIEW });
    this.scheduleOnce(this.playStory, DELAY);
  }

  /** Does nothing, so that the story plays only once. */
  override onNotTrigger(): void {}

  private playStory(): void {
    this.animation?.play('guide_story');
  }

  override onAnimationFinished(name: string): void {
    if (name === 'guide_story') this.onGuideOver();
  }

  private onGuideOver(): void {
    this.emit('ON_TRIGGER_FINISHED');
    this.isTriggerOver = true;
  }
}
