// Tables of what there is to do beside the battle: stories, goals, tasks, shop, chests.
import { BoxPoolConfig } from './BoxPoolConfig';
import { ClimbTowerShopConfig } from './ClimbTowerShopConfig';
import { DailySignInConfig } from './DailySignInConfig';
import { DailyTaskConfig } from './DailyTaskConfig';
import { GrowAimConfig } from './GrowAimConfig';
import { GuideConfig } from './GuideConfig';
import { ManualCollectionConfig } from './ManualCollectionConfig';
import { NpcDialogConfig } from './NpcDialogConfig';
import { ShopBoxConfig } from './ShopBoxConfig';
import { ShopConfig } from './ShopConfig';
import { ShopItemConfig } from './ShopItemConfig';
import { StoryConfig } from './StoryConfig';
import { TreasureBoxConfig } from './TreasureBoxConfig';
import { UiUnlockConfig } from './UiUnlockConfig';

export const activitiesTables = {
  GuideConfig,
  StoryConfig,
  NpcDialogConfig,
  GrowAimConfig,
  DailyTaskConfig,
  DailySignInConfig,
  ManualCollectionConfig,
  ShopConfig,
  ShopItemConfig,
  ShopBoxConfig,
  ClimbTowerShopConfig,
  TreasureBoxConfig,
  BoxPoolConfig,
  UiUnlockConfig,
};
