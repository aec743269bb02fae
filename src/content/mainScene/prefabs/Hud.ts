// The village's HUD: currencies and shops at the top, everything else at the bottom within reach of the thumb.
import { boxListen } from '../../../base/scene/hud/boxListen';
import { EconomicPanel } from '../../../base/scene/hud/EconomicPanel';
import { EnergyPanel } from '../../../base/scene/hud/EnergyPanel';
import { EnergyTime } from '../../../base/scene/hud/EnergyTime';
import { HUD_Control } from '../../../base/scene/hud/HUD_Control';
import { MainUi } from '../../../base/scene/hud/MainUi';
import { mainSideBar } from '../../../base/scene/hud/mainSideBar';
import { shopListen } from '../../../base/scene/hud/shopListen';
import { UIBtnMgr } from '../../../base/scene/hud/UIBtnMgr';
import { Utils } from '../../../core/Utils';
import { prefab } from '../../../engine/bundles';
import { BlockTouches } from '../../../engine/input';
import { Node } from '../../../engine/node';
import { pin, screenBox } from '../../../engine/screen';
import { Fill } from '../../../engine/visuals/Shape';
import { Layout } from '../../../engine/widgets/Layout';
import { BtnRecommendGame } from '../../../platform/promotion/BtnRecommendGame';
import { MsdkAdIcon } from '../../../platform/promotion/MsdkAdIcon';
import { badge, cover, Ink, icon, kitPicture, pressable, put, row, sprite, text } from '../../../ui/kit';
import { UiMgr } from '../../../ui/UiMgr';
import { TimerLabel } from '../../../ui/widgets/TimerLabel';
import { gameIcon } from '../../ui/families/gameIcon';
import { hudPicture, pill, roundButton, toolButton, toolIcon } from '../families/hudParts';
import btnAdventure from './BtnAdventure';
import btnGrowAim from './BtnGrowAim';
import btnManualCollection from './BtnManualCollection';

/** Much wider than the screen, because a stretched picture fades out at its edges. */
const SHADE = { width: 2600, height: 210 };
/**
 * Wider than the 720 of the shelf's node, so the picture sticks out by 20 on each side.
 */
const SHELF_WIDTH = 760;
/** Has room for five buttons. */
const SIDE_BAR = { width: 540, height: 136 };

export default prefab(() => {
  const root = screenBox('HUD');
  // Added first, so that the rest of the HUD is drawn over the shade.
  pin(sprite(root, hudPicture('shade'), SHADE).node, { top: 0 });

  const top = pin(put(root, new Node('top', { width: 720, height: 260 })), { top: 0 });
  // The handlers use ui only when pressed, so they may name it before it is set. MainUi itself
  // needs both nodes, which is why it comes after them.
  const { node: btnHotGame } = roundButton(top, 'BtnHotGame', 'gamepad', 568, 244, () => ui.openHotGame());
  const { node: btnExcitationAd } = roundButton(top, 'BtnFreeGem', 'gift', 666, 244, () => ui.openExcitationPanel());
  const ui = root.add(MainUi, { btnHotGame, btnExcitationAd });
  const face = new Node('BtnHeroInfo', { width: 124, height: 124 });
  sprite(face, hudPicture('portrait'));
  pressable(face, () => UiMgr.openPanel('HeroInfoPanel'));
  // Places in this box are given from its upper left corner and turned into offsets from the
  // centre by the halves 360 and 130. Here 74 and 78 become x -286 and y 52.
  put(top, face, { x: 74 - 360, y: 130 - 78 });
  const coins = pill(top, 'coin', 138, 204, 52, () => {
    // With an amount of zero, or without a ShopMgr model, the press shows a tip instead of opening
    // the panel.
    if (Utils.getRootModel('ShopMgr')?.getExchangeCoinAmount()) UiMgr.openPanel('ExchangeCoinPanel');
    else Utils.showTip('小屋产出更多金币后，这里可以免费领取');
  });
  coins.amount.isTransKMG = true;
  const gems = pill(top, 'gem', 348, 146, 52);
  const folk = pill(top, 'moss', 500, 138, 52);
  text(folk.node, 'wallet', '已安家', { x: 18, y: -31, size: 21 });
  top.add(EconomicPanel, {
    coinNumLabel: coins.amount,
    gemNumLabel: gems.amount,
    populNumLabel: folk.amount,
  });
  const stamina = pill(top, 'energy', 138, 168, 116);
  top.add(EnergyPanel, { valueLabel: stamina.amount });
  const energyTimer = sprite(top, kitPicture('mini-bar/track'), { x: 356 - 360, y: 14, width: 96, height: 36 }).node;
  const time = text(energyTimer, 'wallet', '', { size: 23 });
  // The countdown component sits on the label's own node and writes to that label, while
  // EnergyTime also gets the node around it.
  top.add(EnergyTime, { energyTimer, timerLabel: time.node.add(TimerLabel, { timerLabel: time }) });

  const setting = new Node('setting', { width: 88, height: 88 });
  icon(setting, kitPicture('round'), 80);
  icon(setting, hudPicture('cog'), 48, { y: 3 });
  pressable(setting, () => ui.openSettingPanel());
  put(top, setting, { x: 676 - 360, y: 130 - 54 });
  const shop = roundButton(top, 'BtnShop', 'stall', 568, 144, () => ui.onPressedShopBtn());
  shop.node.add(shopListen, { redPoint: shop.redPoint });
  const chest = roundButton(top, 'BtnChest', 'chest-mini', 666, 144, () => ui.openBoxPanel());
  chest.node.add(boxListen, { redPoint: chest.redPoint });
  const master = roundButton(top, 'BtnGM', 'cog', 54, 430, () => UiMgr.openPanel('GMPanel'));
  // The button is built in any case and removed again unless isGM() is true. A missing DataMgr
  // model removes it too, because the negated undefined is true.
  if (!Utils.getRootModel('DataMgr')?.isGM()) master.node.destroy();

  // Shows another game every 30 seconds.
  const game = new Node('BtnRecommendGame');
  // gameIcon runs first and puts the MsdkAdIcon component on the node; need would find nothing
  // before that.
  game.add(BtnRecommendGame, { adItem: gameIcon(game).need(MsdkAdIcon) });
  // The y of -200 lies below the box, whose lower edge is at -130, so the icon hangs under the top
  // bar but still moves with it.
  put(top, game, { x: 78 - 360, y: 130 - 330 });

  const shelf = pin(put(root, new Node('down', { width: 720, height: 116 })), { bottom: 0 });
  sprite(shelf, hudPicture('bar-shelf'), { width: SHELF_WIDTH });
  // Stops taps that land between the buttons from reaching the village behind the shelf.
  shelf.add(BlockTouches);
  const bar = put(shelf, new Node('bar', { width: 720, height: 112 }), { y: 4 });
  bar.add(Layout, { kind: 'row', gapX: 22 });
  // Returns a handler instead of opening the panel, so that nothing opens while the bar is being
  // built.
  const opens = (panel: string) => () => UiMgr.openPanel(panel);
  const hero = toolButton('BtnHero', toolIcon('sword'), '英雄', opens('HeroInfoPanel'));
  const bird = toolButton('BtnBoid', toolIcon(hudPicture('bird')), '合成', opens('ItemSynthesisPanel'));
  const tech = toolButton('BtnTech', toolIcon('potion'), '研究', opens('TechnologyUpgradePanel'));
  const bag = toolButton('BtnBag', toolIcon('bag'), '背包', opens('PlayerBagPanel'));
  const list = toolButton('BtnShowUnitList', toolIcon(hudPicture('hut')), '总览', opens('ShowUnitListPanel'));
  bar.attachAll([hero, bird, tech, bag, list]);
  // Pairs each button with the tag it listens to; the chest and the shop also name a module. The
  // list comes after both bars because it needs their finished nodes.
  root.add(UIBtnMgr, {
    btnListenList: [
      { btnNode: chest.node, btnListenTag: 'treasureBox', moduleName: 'TreasureBoxMgr' },
      { btnNode: list, btnListenTag: 'unitNumScratch' },
      { btnNode: bag, btnListenTag: 'bagCondition' },
      { btnNode: shop.node, btnListenTag: 'shop', moduleName: 'ShopMgr' },
      { btnNode: hero, btnListenTag: 'heroAfterRepair' },
      { btnNode: bird, btnListenTag: 'brodRepair' },
      { btnNode: tech, btnListenTag: 'techRepair' },
    ],
  });
  // Groups what stands at the left, so that HUD_Control can treat it as one node; the right side
  // works the same way. The blessing button is put on the root and belongs to neither group.
  const left = put(root, new Node('left'));
  pin(put(left, btnGrowAim()), { left: 18, bottom: 116 });
  // The guide finds the button at this position.
  pin(put(root, btnManualCollection()), { bottom: 100 });
  const right = put(root, new Node('right'));
  pin(put(right, btnAdventure()), { right: 24, bottom: 124 });
  root.add(HUD_Control, { top, down: shelf, left, right });
  // Comes last, so that the dark mask and the bar lie over everything built above.
  sideBar(root, ui);
  return root;
});

/** Side bar, hidden beyond the left edge except for its tab. */
function sideBar(root: Node, ui: MainUi): void {
  // Dims the whole screen and holds back touches behind the open bar; a touch on it also goes to
  // the side bar's logic.
  const mask = cover(root, new Node('mask'));
  mask.color = Ink.dim;
  mask.add(Fill);
  mask.add(BlockTouches);
  const side = pin(put(root, new Node('side', { height: SIDE_BAR.height })), { left: 0, top: 136 });
  // The right anchor puts the bar's right edge at the left edge of the screen, so it spans x -540
  // to 0 and is out of view at rest. Its picture is centred at -270 for the same reason.
  const bar = put(side, new Node('bar', { ...SIDE_BAR, anchorX: 1 }));
  sprite(bar, hudPicture('side'), { x: -SIDE_BAR.width / 2 });
  const tab = new Node('btn', { width: 64, height: 104 });
  sprite(tab, hudPicture('side-tab'));
  const { node: arrow } = sprite(tab, hudPicture('side-arrow'), { x: -5, y: 4 });
  const redPoint = badge(tab);
  // With a width of 64 the tab covers x 0 to 64, just inside the screen. As a child of the bar it
  // moves along when the bar slides.
  put(bar, tab, { x: 32 });
  const buttons = row(bar, { gap: 8, right: 12, y: 4 });
  buttons.scale = 0.84;
  const signed = toolButton('signed', toolIcon(hudPicture('gift')), '签到', () => ui.onPressedSignInBtn());
  const task = toolButton('task', toolIcon(hudPicture('scroll')), '任务', () => UiMgr.openPanel('DailyTaskPanel'));
  const joinGroup = toolButton('joinQQ', toolIcon('moss'), '玩家群', () => ui.joinGroup());
  const gift = toolButton('gameGift', toolIcon('bag'), '礼包', () => UiMgr.openPanel('ExchangeGameGiftPanel'));
  const privacy = toolButton('privacy', toolIcon('key'), '隐私', () => UiMgr.openPanel('PrivacySettingPanel'));
  buttons.attachAll([signed, task, joinGroup, gift, privacy]);
  // Only the bar is handed over as a sliding node, since tab, arrow, red point and buttons are all
  // inside it. The sign-in and task buttons get their own badges here.
  const logic = bar.add(mainSideBar, {
    sideNodes: [bar],
    bgEvent: mask,
    buttons,
    arrow,
    redPoint,
    signinRedPoint: badge(signed),
    dailyRedPoint: badge(task),
    btnJoinGroup: joinGroup,
    btnPrivacy: privacy,
    btnRedeemCode: gift,
  });
  pressable(tab, () => logic.onClickSideBtn());
  // The method is passed without a call, so logic is given again as the object to run it on.
  mask.on('TOUCH_END', logic.onClickSideMask, logic);
}
