// Plays stories, and counts how often each was started; known ones can be skipped.
import { Define } from '../../core/Define';
import { BundleName } from '../../core/GameEnum';
import { ui } from '../../core/ui';
import { DataModule } from '../../data/DataModule';
import { director } from '../../engine/director';
import type { StoryRow } from '../../tables/activities/StoryConfig';
import { AssetMgr } from '../../ui/AssetMgr';
import { CartoonStory } from './CartoonStory';

/**
 * Looks up a story by id and plays it as a cartoon prefab or in the dialogue panel, depending on
 * the row's `type`. Starts are counted per id in the saved `times_list`, and one earlier start
 * makes a cartoon skippable. `playStory` decides and counts, while `playCartoonStory` loads and
 * shows; called directly, it counts nothing.
 */
export class StoryMgr extends DataModule<{ times_list: Record<string, number> }> {
  override moduleEncodeKey = 73;

  override initDataKey(): void {
    super.initDataKey();
    this.addDataKey('times_list');
  }

  override initData(): void {
    super.initData();
    this.setDataByKey('times_list', {});
  }

  getStoryConfig(id: string): StoryRow | undefined {
    return this.ConfigMgr.getStoryConfigById(id);
  }

  getPlayTimes(id: string): number {
    return this.getDataByKey('times_list', {})[id] ?? 0;
  }

  addPlayTimes(id: string): void {
    this.getDataByKey('times_list', {})[id] = this.getPlayTimes(id) + 1;
    this.save();
  }

  checkCanSkipStory(id: string): number {
    return this.getPlayTimes(id) > 0 ? 1 : 0;
  }

  playStory(id: string, onEnd?: () => void, onMissing?: () => void): void {
    const row = this.getStoryConfig(id);
    // An unknown id calls only `onMissing`, never `onEnd`.
    if (!row) onMissing?.();
    else if (row.type === 'anim') {
      // Asked before the count goes up, or even the first showing could be skipped.
      const canSkip = this.checkCanSkipStory(id) > 0;
      // Counted at the start, so that an interrupted story can be skipped next time.
      this.addPlayTimes(id);
      this.playCartoonStory(row.animPrefab ?? '', canSkip, undefined, onEnd);
    } else if (row.type === 'dialog') {
      const zIndex = Define.UI_TIP_ZINDEX;
      // The same callback serves both outcomes, so the caller goes on even if the panel reports a
      // failure. Dialogues aren't counted here.
      const answer = onEnd && { closeCallback: onEnd, failCallback: onEnd };
      ui.openPanel('ChapterDialogPanel', { dialogId: row.dialogId, zIndex, ...answer });
    } else onEnd?.();
  }

  /** `onClose` is also called if the prefab doesn't exist. */
  playCartoonStory(prefab: string, canSkip: boolean, onLoaded?: () => void, onClose?: () => void): void {
    this.emit('SHOW_MASK_ALL');
    AssetMgr.loadPrefab(BundleName.UI, `prefabs/story/${prefab}`, (_, make) => {
      // The mask comes down first, before it is known whether the prefab exists, so a failed load
      // can't leave it up.
      this.emit('HIDE_MASK_ALL');
      const story = make && director.root.attach(make()).get(CartoonStory);
      onLoaded?.();
      // Also true for a prefab without a `CartoonStory` on it. `onLoaded` has been called by then
      // in either case.
      if (!story) {
        onClose?.();
        return;
      }
      story.node.zIndex = Define.UI_TIP_ZINDEX;
      story.init({ canSkip, closeCallback: onClose });
    });
  }
}
