// Stories: cartoons, and dialogs with lines in `NpcDialogConfig`.
import { keyed } from '../table';

export interface StoryRow {
  id: string;
  type: 'anim' | 'dialog';
  animPrefab?: string;
  dialogId?: string;
}

export const StoryConfig = keyed<StoryRow>(['id', 'type', 'animPrefab', 'dialogId'], () => [
  ['story_1', 'anim', 'CartoonStory_1_end', null],
  ['guide_attack', 'dialog', null, 'dl_new_stage_1_5'],
]);
