/*
 * Builds the mine popup: a cave scene above and, below it, one of three views for choosing a tool,
 * digging, and collecting the yield. The views are built on top of one another, and unitMiningItem
 * gets them grouped by state, each with the matching villager in the cave. Its handlers answer the
 * three buttons, and UnitSmallDetailsOrePanel on the root just receives the item.
 */
import { UnitSmallDetailsOrePanel } from '../../../../base/panels/UnitSmallDetailsOrePanel';
import { unitMiningItem } from '../../../../base/panels/unitMiningItem';
import { picture, prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { RectMask } from '../../../../engine/visuals/RectMask';
import { bar, card, glazes, Ink, icon, popup, put, row, sprite, text, textButton } from '../../../../ui/kit';
import { onlooker } from '../../families/onlooker';
import { piece } from '../../families/scenePanel';
import { villager } from '../../families/villager';

const CAVE = { width: 588, height: 456 };
/**
 * Shared by the three villagers, so a change of state looks like one figure changing its pose in
 * the same spot.
 */
const FOLK = { x: -112, y: -172, scale: 2 };

/**
 * A factory for the glow around a chosen tool; it makes a new sprite under the given parent at
 * each call.
 */
const chosen = (parent: Node) => sprite(parent, picture('ui', 'glow/choice')).node;

export default prefab(() => {
  const panel = popup({ title: '矿场', width: 680, height: 1020 });
  const { root, body } = panel;
  onlooker(panel, 'folk/smith', { x: -240, up: -14 });
  const cave = put(body, new Node('cave', CAVE), { top: 0 });
  cave.add(RectMask);
  sprite(cave, picture('ui', 'work/cave'));
  piece(cave, 'work/vein', { x: 90, y: -130, scale: 1.5 });
  const cracks = piece(cave, 'work/cracks', { x: 90, y: -110 }).node;
  const sleeper = villager(cave, 'folk-sleep', FOLK);
  const digger = villager(cave, 'folk-mine', FOLK);
  const winner = villager(cave, 'folk-glad', FOLK);

  // Makes a new node at each call, filling what the cave leaves of the body: its height minus 456,
  // kept at the lower edge. The popup's height is fixed, so measuring once is enough.
  const below = () =>
    put(body, new Node('below', { width: body.width, height: body.height - CAVE.height }), { bottom: 0 });
  const normal = below();
  text(normal, 'heading', '工具选择', { left: 12, top: 16, size: 30 });
  const tools = card(normal, { width: 588, height: 128, top: 60 });
  // Starts empty; unitMiningItem receives it as the row for the tools.
  const pickaxeContent = row(tools, { left: 20, gap: 22 });
  const facts = row(normal, { y: -26, gap: 40 });
  const time = row(facts, { gap: 8 });
  icon(time, picture('ui', 'sheet/clock'), 44);
  const totalTimeLabel = text(time, 'body');
  const extraCountLabel = text(facts, 'body', '可能有额外收获', { color: Ink.hint });
  textButton(normal, '采 矿', {
    name: 'mainButton',
    sprout: true,
    bottom: 10,
    width: 320,
    press: () => miningItem.onPressedStartBtn(),
  });

  const mining = below();
  text(mining, 'heading', '采矿中...', { top: 24 });
  // The label that bar also returns is not taken, because the remaining time has its own line
  // below.
  const { bar: progressBar } = bar(mining, { fill: 'sky', width: 560, top: 80 });
  const timeTip = row(mining, { bottom: 70 });
  text(timeTip, 'body', '完工剩余时间：');
  const timerLabel = text(timeTip, 'heading');
  // Above the place of "采 矿", because a second tap there would spend gems.
  const gemBtn = textButton(mining, '立即完成', {
    glaze: 'leaf',
    width: 380,
    bottom: 150,
    isGuarded: true,
    press: () => miningItem.onPressedVideoBtn(),
  });
  icon(gemBtn.content, 'gem', 48);
  const gemLabel = text(gemBtn.content, 'button', '', { outline: glazes.leaf });

  const over = below();
  text(over, 'heading', '采矿完成', { top: 30 });
  // Drawn full from the start with progress 1 and not handed to the component, since this view
  // stands for finished work.
  bar(over, { fill: 'honey', width: 560, top: 96, progress: 1 });
  text(over, 'body', '苔苔已完工', { y: 10 });
  textButton(over, '收 获', {
    name: 'claim',
    sprout: true,
    width: 320,
    bottom: 40,
    press: () => miningItem.onPressedClaimBtn(),
  });

  // The keys of views name the states, and each array lists the nodes that belong to one. The
  // cracks appear there under mining and again as a field, so the component can show them with the
  // state and also work on them directly.
  const miningItem: unitMiningItem = body.add(unitMiningItem, {
    views: { normal: [normal, sleeper], mining: [mining, digger, cracks], over: [over, winner] },
    pickaxeContent,
    frameEffect: chosen,
    totalTimeLabel,
    extraCountLabel,
    cracks,
    progressBar,
    timerLabel,
    gemLabel,
  });
  root.add(UnitSmallDetailsOrePanel, { miningItem });
  return root;
});
