// Managers of guide, goals, daily activities, shop and chests, registered by class name.
import { type Instances, named } from '../engine/names';
import { ManualCollectionMgr } from './blessing/ManualCollectionMgr';
import { TreasureBoxMgr } from './chests/TreasureBoxMgr';
import { GameConditionMgr } from './conditions/GameConditionMgr';
import { UiUnlockMgr } from './conditions/UiUnlockMgr';
import { DailySigninMgr } from './daily/DailySigninMgr';
import { DailyTaskMgr } from './daily/DailyTaskMgr';
import { GrowAimMgr } from './goals/GrowAimMgr';
import { GotoMgr } from './guide/GotoMgr';
import { GuideMgr } from './guide/GuideMgr';
import { ExtraRewardMgr } from './rewards/ExtraRewardMgr';
import { ShopMgr } from './shop/ShopMgr';
import { StoryMgr } from './stories/StoryMgr';

/**
 * The shorthand makes each class's identifier its key, and other code asks for managers by that
 * string, as BtnManualCollection does with 'ManualCollectionMgr'. Renaming a class here therefore
 * changes the name it is found by.
 */
export const classesOfActivities = named({
  GameConditionMgr,
  UiUnlockMgr,
  GuideMgr,
  GotoMgr,
  GrowAimMgr,
  DailySigninMgr,
  DailyTaskMgr,
  ManualCollectionMgr,
  ShopMgr,
  TreasureBoxMgr,
  StoryMgr,
  ExtraRewardMgr,
});

/**
 * Adds these names to the shared type by declaration merging. It is derived from the object above,
 * so a new class needs no second entry, and it does nothing at run time.
 */
declare module '../engine/names' {
  interface Classes extends Instances<typeof classesOfActivities> {}
}
