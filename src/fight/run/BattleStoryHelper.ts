// Stories of a fight: the one after a stage, and dialogs during the fight.
import { BaseModule } from '../../core/BaseModule';
import { BattleResult } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import { ui } from '../../core/ui';
import type { RoomMgr } from './RoomMgr';

/**
 * Decides whether a story is played, and lets the game go on in either case. After a stage, the
 * callbacks go to the story player, or run at once if there is nothing to play. A dialog during
 * the fight pauses the battle over the bus until it closes.
 */
export class BattleStoryHelper extends BaseModule {
  private RoomMgr: RoomMgr | undefined;

  override onLoad(): void {
    this.on('START_BATTLE_DIALOG', this.startDialog);
  }

  init(run: RoomMgr): void {
    this.RoomMgr = run;
  }

  checkStageOverStory(result: BattleResult, loaded?: () => void, closed?: () => void): void {
    const { stageIndex = 0, stageType } = this.RoomMgr ?? {};
    const row = Utils.getRootModel('ConfigMgr')?.getStageConfig(stageIndex, stageType);
    // A lost stage passes no story, so both callbacks run immediately, loaded before closed.
    this.checkPlayStory(result === BattleResult.SUCCESS ? row?.passStory : undefined, loaded, closed);
  }

  /** Plays no story if the stage was won before. */
  checkPlayStory(story: string | undefined, loaded?: () => void, closed?: () => void): void {
    const teller = story && !this.RoomMgr?.isCurrStagePassed() ? Utils.getRootModel('StoryMgr') : undefined;
    if (story && teller) teller.playCartoonStory(story, Boolean(this.RoomMgr?.isCurrRoomPassed()), loaded, closed);
    else {
      loaded?.();
      closed?.();
    }
  }

  startDialog(dialogId: string): void {
    this.emit('PAUSE_BATTLE');
    // Serves closing and failure alike; otherwise a panel that fails to open would leave the
    // battle paused.
    const goOn = () => this.emit('RESUME_BATTLE');
    ui.openPanel('ChapterDialogPanel', { dialogId, closeCallback: goOn, failCallback: goOn });
  }
}
