/*
 * Builds the adventure screen: a scrolling map of stages with the hero on it, and above it a bar
 * with the settled folk, the energy and its timer. The builder only lays out nodes and passes them
 * to the components, which do the work from then on. Buttons reach the main component through
 * `logic`, which is assigned last, so their handlers may only run after building. Nodes attached
 * later lie in front: ground, map, shade, top bar, reward button and finally the layer for flying
 * items.
 */
import { AdventurePanel } from '../../../../adventure/ui/AdventurePanel';
import { BtnStageReward } from '../../../../adventure/ui/BtnStageReward';
import { NextStage } from '../../../../adventure/ui/NextStage';
import { placeOfStage } from '../../../../adventure/ui/places';
import { EnergyPanel } from '../../../../base/scene/hud/EnergyPanel';
import { EnergyTime } from '../../../../base/scene/hud/EnergyTime';
import { Define } from '../../../../core/Define';
import { prefab } from '../../../../engine/bundles';
import { BlockTouches } from '../../../../engine/input';
import { Node } from '../../../../engine/node';
import { DESIGN_WIDTH, pin, screenBox } from '../../../../engine/screen';
import { RectMask } from '../../../../engine/visuals/RectMask';
import { Fill } from '../../../../engine/visuals/Shape';
import { ScrollView } from '../../../../engine/widgets/ScrollView';
import {
  closeButton,
  cover,
  icon,
  kitPicture,
  pressable,
  put,
  rollingNumber,
  sprite,
  text,
  walletPill,
} from '../../../../ui/kit';
import { PanelAnim, UiPanel } from '../../../../ui/UiPanel';
import { DragonboneAnimation } from '../../../../ui/visual/DragonboneAnimation';
import { TimerLabel } from '../../../../ui/widgets/TimerLabel';
import { confetti } from '../../families/confetti';
import { MapLand } from '../../families/MapLand';
import { actor, latePiece, piece, rays, shade } from '../../families/scenePanel';
import infoPanelPrefab from '../../prefabs/adventure/StageInfoPanel';
import floatPrefab from '../../prefabs/CommonItemFloatAnim';
import flyPrefab from '../../prefabs/CommonItemFlyAnim';

const GRASS = 0x8fc96d;
/** Upper left corner of the meadow, where the road to the first stage begins. */
const MEADOW = { x: -DESIGN_WIDTH / 2, y: placeOfStage(0).y - 105 };

export default prefab(() => {
  const root = screenBox('panel');
  root.add(UiPanel, { openAnim: PanelAnim.Fade, closeAnim: PanelAnim.Fade });
  // Fills the whole screen behind the map and stops touches from reaching whatever lies below the
  // panel.
  const ground = cover(root, new Node('ground'));
  ground.color = GRASS;
  ground.add(Fill);
  ground.add(BlockTouches);

  const map = cover(root, new Node('map'));
  // Anchored at its lower edge, so the content grows upwards as its height increases.
  const stageContent = map.attach(new Node('stages', { anchorY: 0 }));
  // Keeps the content as wide as the map. It is called once by hand as well, because the event
  // reports only later changes.
  const widen = () => {
    stageContent.width = map.width;
  };
  map.on('SIZE_CHANGED', widen, stageContent);
  widen();
  // Land, meadow and next-stage mark all have `zIndex` -1, which keeps them behind the hero and
  // other content of the default level. Among themselves they keep the order in which they are
  // attached.
  stageContent.attach(new Node('land', { zIndex: -1 })).add(MapLand);
  latePiece(stageContent, 'map/meadow', MEADOW).node.zIndex = -1;
  // Inactive at first; `NextStage` gets the halo and the ring as separate nodes.
  const nextNode = stageContent.attach(new Node('next', { zIndex: -1, active: false }));
  const glow = piece(nextNode, 'glow/halo', { y: 20 }).node;
  glow.color = 0xfff3b0;
  const next = nextNode.add(NextStage, { glow, ring: piece(nextNode, 'map/node-light').node });
  // Cuts the content off at the map's edges while it scrolls.
  map.add(RectMask);
  const scrollView = map.add(ScrollView, { content: stageContent });
  const hero = actor(stageContent, 'test_hero_1', { plays: 'idle', scale: 0.84, weapon: 'weapon1' });
  // Wraps the same hero figure that is shown on the map, so the component given to the panel as
  // `selectEffect` plays on the hero itself.
  const selectEffect = hero.node.add(DragonboneAnimation, { armatureDisplay: hero });

  const papers = confetti(stageContent);
  // Stays inactive until needed, and its high `zIndex` puts it in front of the other map content.
  Object.assign(papers.node, { active: false, zIndex: Define.UI_MAX_ZINDEX });

  shade(root, 'top', 150);
  const topBar = pin(put(root, new Node('topBar', { width: 720, height: 120 })), { top: 0 });
  // This node does two jobs: it holds the count of settled folk, and as `polletNode` it is also
  // handed to the panel's component.
  const folk = sprite(topBar, kitPicture('purse'), { left: 28, top: 24, width: 136, height: 56 }).node;
  icon(folk, 'moss', 56, { x: -46 });
  text(folk, 'wallet', '已安家', { x: 18, y: -31, size: 21 });
  const polletCount = rollingNumber(folk, 'wallet', { x: 18 });
  const stamina = walletPill(topBar, {
    icon: 'energy',
    left: 188,
    top: 20,
    // `logic` is declared further down; the arrow reads it only when pressed.
    press: () => logic.onExchangeEnergyPanel(),
  });
  topBar.add(EnergyPanel, { valueLabel: stamina });
  const energyTimer = sprite(topBar, kitPicture('mini-bar/track'), { left: 406, top: 34, width: 104, height: 36 }).node;
  const time = text(energyTimer, 'wallet', '', { size: 23 });
  // The `TimerLabel` sits on the text's own node and writes to that text, while `EnergyTime` also
  // gets the surrounding box.
  topBar.add(EnergyTime, { energyTimer, timerLabel: time.node.add(TimerLabel, { timerLabel: time }) });
  closeButton(topBar, { right: 8, top: 8 });
  pin(put(root, rewardButton()), { top: 122, right: 8 });

  // `animNode` is created here, after everything else on the root, which places it on top.
  const logic = root.add(AdventurePanel, {
    stageContent,
    scrollView,
    infoPanelPrefab,
    flyPrefab,
    floatPrefab,
    polletNode: folk,
    polletCount,
    animNode: root.attach(new Node('flying')),
    selectEffect,
    next,
    confetti: papers,
  });
  return root;
});

/**
 * Chest button with turning rays and a badge. Its own component gets the rays, the badge and the
 * number, and opens the reward panel when pressed.
 */
function rewardButton(): Node {
  const root = new Node('BtnStageReward', { width: 96, height: 96 });
  const lightNode = rays(root, { size: 1.35 });
  piece(root, 'map/chest-button', { scale: 0.9 });
  const countNode = sprite(root, kitPicture('badge'), { name: 'badge', x: 30, y: 34 }).node;
  const countLabel = text(countNode, 'count', '', { size: 24, y: 1 });
  const logic = root.add(BtnStageReward, { lightNode, countNode, countLabel });
  pressable(root, () => logic.openStageRewardPanel());
  return root;
}
