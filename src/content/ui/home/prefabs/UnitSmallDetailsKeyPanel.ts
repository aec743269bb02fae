/*
 * Builds the workshop popup: the forge with its resting and working scenes, a queue of slots, a
 * reward strip, and a desk where a drawing is chosen and made. UnitWorkshopItem holds nearly all
 * the widgets and answers the buttons. UnitSmallDetailsKeyPanel on the root gets that item and the
 * level label. Rows for drawings, materials and rewards are created empty.
 */
import { UnitSmallDetailsKeyPanel } from '../../../../base/panels/UnitSmallDetailsKeyPanel';
import { UnitWorkshopItem, type WorkshopSlot } from '../../../../base/panels/UnitWorkshopItem';
import { picture, prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { RectMask } from '../../../../engine/visuals/RectMask';
import { Fill } from '../../../../engine/visuals/Shape';
import {
  bar,
  card,
  glazes,
  icon,
  kitPicture,
  Paper,
  page,
  popup,
  put,
  row,
  smallButton,
  sprite,
  text,
  textButton,
} from '../../../../ui/kit';
import { piece } from '../../families/scenePanel';
import { stateTag } from '../../families/unitSheet';
import { villager } from '../../families/villager';

const WIDTH = 616;
const SLOTS = 7;
const MARGIN = 10;
/**
 * The slots share what the margins leave: (616 - 20) / 7, about 85.1 units each.
 */
const SLOT = (WIDTH - 2 * MARGIN) / SLOTS;
/** Background of locked slots. */
const WELL = 0xe9cf9f;

/**
 * Passed uncalled as frameEffect, so that the component can create the glow on a parent it
 * chooses.
 */
const chosen = (parent: Node) => sprite(parent, picture('ui', 'glow/choice')).node;

/** A slot of the production queue. Its frame covers the lock once the slot is available. */
function slot(parent: Node, place: number): WorkshopSlot {
  // Slots stand edge to edge from the left margin: place 0 starts at 10, place 6 at about 520.9
  // and ends at 606, which leaves the same margin on the right.
  const node = put(parent, new Node('slot', { width: SLOT, height: 120 }), { left: MARGIN + place * SLOT });
  const well = put(node, new Node('well', { width: 74, height: 74 }), { y: 16 });
  well.color = WELL;
  well.add(Fill, { radius: 18 });
  icon(well, picture('ui', 'mark/lock'), 40).node.opacity = 150;
  // The parts are added in the order well, frame, holder, so that the frame lies over the lock and
  // the holder's content over the frame.
  const frame = put(node, new Node('frame'), { y: 16 });
  sprite(frame, kitPicture('slot/grey')).node.scale = 0.7;
  const holder = put(node, new Node('holder'), { y: 16 });
  // The first place is captioned as the one being made, the others as waiting. The text is fixed
  // by position, so items have to move up through the slots for it to stay right.
  const caption = text(node, 'note', place === 0 ? '打造中' : '队列中', { bottom: 0 }).node;
  return { frame, holder, caption };
}

export default prefab(() => {
  const { root, body } = popup({ title: '工 房', width: 704, gap: 10 });
  const forge = put(body, new Node('forge', { width: 600, height: 258 }));
  // Cuts the room and its figures off at the edges of the forge.
  forge.add(RectMask);
  sprite(forge, picture('ui', 'work/forge-room'));
  piece(forge, 'work/anvil-big', { x: -10, y: -78, scale: 1.1 });
  const { label: level } = stateTag(forge, { left: 10, top: 6 });
  // The sleeper stands at the same spot and scale as the smith in the working node. They are
  // alternatives, and the component receives restingNode and workingNode to switch between them.
  const restingNode = villager(forge, 'folk-sleep', { x: -140, y: -84, scale: 1.5 });

  const workingNode = put(forge, new Node('working', { width: 600, height: 258 }));
  villager(workingNode, 'folk-smith', { x: -140, y: -84, scale: 1.5 });
  const makingIcon = icon(workingNode, undefined, 96, { x: -8, y: 46 });
  const { bar: progressBar, label: makingTime } = bar(workingNode, { fill: 'honey', width: 330, left: 14, bottom: 6 });
  // Two buttons carry the same words but call different handlers. This one shows no price; the
  // green one below has a gem and a label for the amount.
  smallButton(workingNode, '立即完成', {
    glaze: 'violet',
    width: 214,
    right: 8,
    top: 24,
    isGuarded: true,
    press: () => item.onPressedAddSpeedBtn(),
  });
  const gemBtn = smallButton(workingNode, '立即完成', {
    glaze: 'leaf',
    width: 214,
    right: 8,
    top: 118,
    isGuarded: true,
    press: () => item.onPressedAddSpeedGemBtn(),
  });
  icon(gemBtn.content, 'gem', 34);
  const addSpeedGemLabel = text(gemBtn.content, 'smallButton', '', { outline: glazes.leaf, size: 26 });

  const queue = put(body, new Node('queue', { width: WIDTH, height: 122 }));
  queue.color = Paper.page;
  queue.add(Fill, { radius: 24 });
  // The index in this list is the place in the queue, counted from the left.
  const blockNodeList = Array.from({ length: SLOTS }, (_, place) => slot(queue, place));

  const rewardNode = card(body, { width: WIDTH, height: 108 });
  const rewardConten = row(rewardNode, { left: 14 });
  smallButton(rewardNode, '领 取', { right: 12, y: 4, press: () => item.onPressedRewardBtn() });

  const desk = page(body, { width: WIDTH, height: 436 });
  text(desk, 'body', '图纸仓库', { left: 22, top: 14 });
  const drawingList = row(put(desk, new Node('drawings', { width: WIDTH, height: 96 }), { top: 54 }), {
    left: 20,
    gap: 22,
  });

  const details = card(desk, { width: WIDTH - 32, height: 136, top: 164 });
  // The icon sits in a holder of its own, so its place stays fixed whatever picture is set later.
  const drawInfoIcon = icon(put(details, new Node('picture'), { x: -240 }), undefined, 96);
  const drawDesc = text(details, 'body', '', { left: 124, top: 10, width: 444, height: 38 });
  const drawFuncDesc = text(details, 'note', '', { left: 124, top: 50 });
  const drawMakeTime = text(details, 'note', '', { left: 124, top: 86 });

  const make = put(desk, new Node('make', { width: WIDTH - 32, height: 108 }), { bottom: 14 });
  const drawMakeLayout = row(make, { left: 8 });
  textButton(make, '打 造', { sprout: true, width: 320, right: 4, press: () => item.onPressedMakeBtn() });

  // Added to the body while the panel's own component goes on the root. It must come first,
  // because that component takes the item as a field.
  const item: UnitWorkshopItem = body.add(UnitWorkshopItem, {
    blockNodeList,
    drawingList,
    frameEffect: chosen,
    drawDesc,
    drawFuncDesc,
    drawMakeTime,
    drawMakeLayout,
    drawInfoIcon,
    makingIcon,
    workingNode,
    restingNode,
    progressBar,
    makingTime,
    addSpeedGemLabel,
    rewardNode,
    rewardConten,
  });
  root.add(UnitSmallDetailsKeyPanel, { workShopItem: item, level });
  return root;
});
