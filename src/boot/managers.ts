// Creates the nodes of all managers, in loading order: platform, save, saved managers. Add new managers here.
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

  // Saved managers load in this order: wallet, guide and goals, then the village, then managers that read its
  // buildings.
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

/** Node with the component of the same name, so that both are found by that name. */
function manager<K extends ManagerName>(name: K, props?: Partial<Props<Classes[K]>>): Node {
  const node = new Node(name);
  node.add(classOf(name) as new () => Component, props ?? {});
  return node;
}

function withItemHandlers(node: Node): Node {
  for (const handler of itemHandlers) node.add(handler);
  return node;
}

/** `PlatformModule` adds the class of the current platform. */
function ofPlatform(name: string): Node {
  const node = new Node(name);
  node.add(PlatformModule);
  return node;
}
