// The nodes of all managers, in the order in which they come to life: the phone's side before the saved game, the saved
// game before every manager that is saved. A new manager gets its line here.
import { BundleName } from '../core/GameEnum';
import type { Component, Props } from '../engine/component';
import { type Classes, classOf } from '../engine/names';
import { Node } from '../engine/node';
import { itemHandlers } from '../items/handlers';
import { PlatformModule } from '../platform/game/PlatformModule';

export const managers = (): Node[] => [
  manager('GameMgr'),
  manager('AssetMgr', {
    nessaseryBundleList: [BundleName.UI, BundleName.MAIN_SCENE],
    delayLoadBundleList: [BundleName.CHARACTER, BundleName.BATTLE_SCENE],
    soundBundleList: [BundleName.SOUND, BundleName.BGM],
  }),
  manager('Login'),
  manager('ConfigMgr'),
  manager('LanguageMgr'),
  manager('AudioMgr'),

  ofPlatform('GameAnalytics'),
  ofPlatform('Share'),
  ofPlatform('Ads'),
  ofPlatform('PlatformUtils'),
  ofPlatform('DataMgr'),

  withItemHandlers(manager('ItemMgr')),

  // Saved managers restore themselves in this order: the wallet, the guide and the goals before the village, and the village
  // before those that read its buildings.
  manager('TimeMgr'),
  manager('RandomMgr'),
  manager('RedeemCodeMgr'),
  manager('ExtraRewardMgr'),
  manager('TreasureBoxMgr'),
  manager('HeroMgr'),
  manager('Economic'),
  manager('PlayerMgr'),
  manager('AdventureMgr'),
  manager('StageMgr'),
  manager('TCOMgr'),
  manager('Energy'),
  manager('GuideMgr'),
  manager('DailySigninMgr'),
  manager('PlayerSetting'),
  manager('IconHelper'),
  manager('ManualCollectionMgr'),
  manager('EquipmentGemMgr'),
  manager('EquipmentMgr'),
  manager('StoryMgr'),
  manager('GameConditionMgr'),
  manager('UiUnlockMgr'),
  manager('ULTSkillMgr'),
  manager('ShopMgr'),
  manager('GotoMgr'),
  manager('DailyTaskMgr'),
  manager('WarehouseMgr'),
  manager('ItemSynthesisMgr'),
  manager('GrowAimMgr'),
  manager('NewUnitMgr'),
  manager('UnitCollectMgr'),
  manager('NewTechnologyMgr'),
  manager('NewWorkShopBuildMgr'),
  manager('MiningBuildMgr'),
];

type ManagerName = { [K in keyof Classes]: Classes[K] extends Component ? K : never }[keyof Classes];

/** A node with the component of its name, by which everybody finds it. */
function manager<K extends ManagerName>(name: K, props?: Partial<Props<Classes[K]>>): Node {
  const node = new Node(name);
  node.add(classOf(name) as new () => Component, props ?? {});
  return node;
}

function withItemHandlers(node: Node): Node {
  for (const handler of itemHandlers) node.add(handler);
  return node;
}

/** The platform decides which class it gets. */
function ofPlatform(name: string): Node {
  const node = new Node(name);
  node.add(PlatformModule);
  return node;
}
