// Classes of this folder that are looked up by name: by other folders, tables and the guide.
import { type Instances, named } from '../engine/names';
import { BrowserPanel } from './account/BrowserPanel';
import { ExchangeGameGiftPanel } from './account/ExchangeGameGiftPanel';
import { ForceLogoutDialog } from './account/ForceLogoutDialog';
import { PlayerInfoPanel } from './account/PlayerInfoPanel';
import { PlayerPanel } from './account/PlayerPanel';
import { PrivacySettingPanel } from './account/PrivacySettingPanel';
import { UserInfoPanel } from './account/UserInfoPanel';
import { CommonDialog } from './dialogs/CommonDialog';
import { CommonDialogTip } from './dialogs/CommonDialogTip';
import { CommonTip } from './dialogs/CommonTip';
import { CommonBagItemIcon } from './icons/CommonBagItemIcon';
import { CommonItemIcon } from './icons/CommonItemIcon';
import { CommonUseItemIcon } from './icons/CommonUseItemIcon';
import { CommonUseItemWidth } from './icons/CommonUseItemWidth';
import { CostItemIcon } from './icons/CostItemIcon';
import { IconBase } from './icons/IconBase';
import { IconHelper } from './icons/IconHelper';
import { ListAdapter } from './ListAdapter';
import { ListItem } from './ListItem';
import { ListView } from './ListView';
import { CommonItemFloatAnim } from './rewards/CommonItemFloatAnim';
import { CommonItemFlyAnim } from './rewards/CommonItemFlyAnim';
import { CommonRewardPanel } from './rewards/CommonRewardPanel';
import { DoubleRewardPanel } from './rewards/DoubleRewardPanel';
import { ItemInfoPanel } from './rewards/ItemInfoPanel';
import { GameFrameSetting } from './settings/GameFrameSetting';
import { SettingPanel } from './settings/SettingPanel';
import { TopMask } from './TopMask';
import { UiComponent } from './UiComponent';
import { UiPanel } from './UiPanel';
import { BeginTip } from './visual/BeginTip';
import { ClickEffect } from './visual/ClickEffect';
import { DragonboneAnimation } from './visual/DragonboneAnimation';
import { ParticleController } from './visual/ParticleController';
import { ShowTouch } from './visual/ShowTouch';
import { SwitchMaterial } from './visual/SwitchMaterial';
import { Btn } from './widgets/Btn';
import { BtnBag } from './widgets/BtnBag';
import { BtnClose } from './widgets/BtnClose';
import { ChangeNumLabel } from './widgets/ChangeNumLabel';
import { LabelLayout } from './widgets/LabelLayout';
import { LabelNode } from './widgets/LabelNode';
import { SmoothTargetProgress } from './widgets/SmoothTargetProgress';
import { TimerLabel } from './widgets/TimerLabel';
import { UnlockInfoItem } from './widgets/UnlockInfoItem';
import { UpgradeUseItem } from './widgets/UpgradeUseItem';

/**
 * Gathers classes under their own names and passes them to `named`, then derives the types for the
 * same names from the result, so values and types come from one list. The shorthand properties
 * make each key equal to the class's identifier: renaming a class here also changes the name it is
 * looked up by, and texts that contain the old name do not follow by themselves. The imports above
 * must stay value imports, because the table holds the classes themselves; `import type` would
 * leave nothing to put in it.
 */
const table = named({
  CommonBagItemIcon,
  CommonItemIcon,
  CommonUseItemIcon,
  CommonUseItemWidth,
  CostItemIcon,
  IconBase,
  IconHelper,
  CommonItemFloatAnim,
  CommonItemFlyAnim,
  CommonRewardPanel,
  DoubleRewardPanel,
  ItemInfoPanel,
  UiPanel,
  UiComponent,
  TopMask,
  ListView,
  ListAdapter,
  ListItem,
  CommonDialog,
  CommonDialogTip,
  CommonTip,
  SettingPanel,
  GameFrameSetting,
  BrowserPanel,
  ExchangeGameGiftPanel,
  ForceLogoutDialog,
  PlayerInfoPanel,
  PlayerPanel,
  PrivacySettingPanel,
  UserInfoPanel,
  ShowTouch,
  ClickEffect,
  DragonboneAnimation,
  ParticleController,
  SwitchMaterial,
  BeginTip,
  Btn,
  BtnBag,
  BtnClose,
  ChangeNumLabel,
  SmoothTargetProgress,
  TimerLabel,
  LabelLayout,
  LabelNode,
  UnlockInfoItem,
  UpgradeUseItem,
});

/**
 * Adds to the `Classes` interface of the names module instead of declaring a new one. TypeScript
 * merges interfaces of the same name, so other files can contribute their own tables in the same
 * way. The path must lead to the same module as the import of `named` above, or the additions
 * would miss it.
 */
declare module '../engine/names' {
  // The body can stay empty: the members come from `typeof table`, so a class added to the table
  // gets its type here without a second entry.
  interface Classes extends Instances<typeof table> {}
}
