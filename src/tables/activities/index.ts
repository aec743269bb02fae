// Tables of what there is to do beside the battle: stories, goals, tasks, shop, chests.
export { BoxPoolConfig } from './BoxPoolConfig';
export { ClimbTowerShopConfig } from './ClimbTowerShopConfig';
export { DailySignInConfig } from './DailySignInConfig';
export { DailyTaskConfig } from './DailyTaskConfig';
export { GrowAimConfig } from './GrowAimConfig';
export { GuideConfig } from './GuideConfig';
export { ManualCollectionConfig } from './ManualCollectionConfig';
export { NpcDialogConfig } from './NpcDialogConfig';
export { ShopBoxConfig } from './ShopBoxConfig';
export { ShopConfig } from './ShopConfig';
export { ShopItemConfig } from './ShopItemConfig';
export { StoryConfig } from './StoryConfig';
export { TreasureBoxConfig } from './TreasureBoxConfig';
export { UiUnlockConfig } from './UiUnlockConfig';
