/*
 * Builds the developer menu, a scrolling grid in which each button calls one method of the panel
 * component. A table pairs the words on a button with its call, and the factory turns the entries
 * into buttons in the same order. The component is added after the buttons because it takes two of
 * them, so each press looks it up only when it happens.
 */
import { GMPanel } from '../../../../boot/developer/GMPanel';
import { prefab } from '../../../../engine/bundles';
import { Layout } from '../../../../engine/widgets/Layout';
import { popup, scrollArea, smallButton } from '../../../../ui/kit';

/**
 * To add a command, add an entry here. The words are also the node's name and the key by which
 * `buttonOf` finds a button, so they must stay unique: a search returns the first match. The calls
 * take the panel as a parameter because this table is created when the module loads, before any
 * panel exists.
 */
const BUTTONS: readonly [words: string, press: (panel: GMPanel) => void][] = [
  ['测试关卡', (panel) => panel.stage01()],
  ['引导关卡', (panel) => panel.guideStage()],
  ['各种猫咪', (panel) => panel.meetCats()],
  ['下一章', (panel) => panel.passStage()],
  ['增加金币', (panel) => panel.addCoin()],
  ['战斗调试', (panel) => panel.onPressedBattleDebug()],
  ['战斗数据', (panel) => panel.onPressedBattleHelper()],
  ['清除存档', (panel) => panel.clearData()],
  ['完成事件', (panel) => panel.onEmitEventSuccess()],
  ['触摸区域', (panel) => panel.showInputArea()],
  ['增加道具', (panel) => panel.addItems()],
  ['清除资源', (panel) => panel.removeAllItems()],
  ['播放动画', (panel) => panel.playStory()],
  ['增加符石', (panel) => panel.AddAllGem()],
  ['增加装备', (panel) => panel.AddAllEquipment()],
  ['增加物品', (panel) => panel.AddAllItem()],
  ['清除装备', (panel) => panel.RemoveAllEquipment()],
  ['增加大招', (panel) => panel.AddUltSkill()],
  ['重置宝箱', (panel) => panel.ClearStageChest()],
  ['打开日常', (panel) => panel.openTask()],
  ['重置体力', (panel) => panel.onRestEnergy()],
  ['上方HUD', (panel) => panel.sendHudState('top')],
  ['下方HUD', (panel) => panel.sendHudState('down')],
  ['左方HUD', (panel) => panel.sendHudState('left')],
  ['右方HUD', (panel) => panel.sendHudState('right')],
  ['繁荣飞入', (panel) => panel.sendHudState('frEffect')],
  ['每日重置', (panel) => panel.dailyReset()],
  ['打开矿场', (panel) => panel.openMinePanel()],
  ['打开合成', (panel) => panel.openSynthesisPanel()],
  ['打开回收', (panel) => panel.openRecyclePanel()],
  ['打开测试', (panel) => panel.openTestPanel()],
  ['玩家信息', (panel) => panel.openPlayerInfoPanel()],
  ['增益说明', (panel) => panel.openBuffShowPanel()],
  ['增加1人口', (panel) => panel.addPopulNum('1')],
  ['增加5人口', (panel) => panel.addPopulNum('5')],
  ['增加10人口', (panel) => panel.addPopulNum('10')],
  ['所有配方', (panel) => panel.unlockAllFomula()],
  ['关闭引导', (panel) => panel.offGuide()],
  ['解锁全部', (panel) => panel.emitAllUnitUnlock()],
  ['关闭', (panel) => panel.closePanel()],
];

/** Font size at which six characters fit on a button. */
const LETTER = 25;

export default prefab(() => {
  const { root, body } = popup({ title: '开发工具', width: 672, height: 1100 });
  const { content } = scrollArea(body);
  // The closure reads `panel` at the time of the press. Passing `press(panel)` directly would run
  // the command during building, when `panel` has no value yet.
  const buttons = BUTTONS.map(([words, press]) => {
    const button = smallButton(content, words, { name: words, glaze: 'sky', width: 180, press: () => press(panel) });
    button.label.size = LETTER;
    return button;
  });
  content.add(Layout, { kind: 'grid', gapX: 12, gapY: 12 });
  // Works because `buttons` has the same order and length as the table. The exclamation mark
  // checks nothing at run time: for words that aren't in the table the index is -1 and the result
  // undefined, so new words for these two entries must be changed here too.
  const buttonOf = (name: string) => buttons[BUTTONS.findIndex(([words]) => words === name)]!;
  const panel = root.add(GMPanel, { debugButton: buttonOf('战斗调试'), helperButton: buttonOf('战斗数据') });
  return root;
});
