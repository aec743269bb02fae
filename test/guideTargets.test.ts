// Checks every target of the guide on short and tall screens, with and without a notch: it lies in the mask's hole, can
// be tapped, isn't covered, and the tap ends the lesson. The cat's text must be legible beside it.
import { beforeAll, describe, expect, test } from 'vitest';
import { type Box, boxOf, findTarget } from '../src/activities/guide/target';
import { Unit } from '../src/base/scene/view/Unit';
import { UnitInputArea } from '../src/base/scene/view/UnitInputArea';
import { GlobalEvent } from '../src/core/GlobalEvent';
import { Utils } from '../src/core/Utils';
import { director } from '../src/engine/director';
import { nodeAt } from '../src/engine/input';
import type { Node, Point } from '../src/engine/node';
import { screen } from '../src/engine/screen';
import { widthOf } from '../src/engine/text/font';
import { Label } from '../src/engine/visuals/Label';
import { tables } from '../src/tables';
import { ListItem } from '../src/ui/ListItem';
import { UiMgr } from '../src/ui/UiMgr';
import { UiPanel } from '../src/ui/UiPanel';
import type { Play } from './driver/Play';
import { beginLesson, guideStates, overlay } from './guideStates';
import { FightView } from './players/FightView';
import { enter, start } from './start';

/**
 * Safe area insets that `screen.fit` receives; the cat's words have to stay clear of them.
 */
const NOTCH = { top: 44, bottom: 34, left: 0, right: 0 };
/**
 * Name for the test's title, width, height and insets. `undefined` stands for a screen without
 * insets.
 */
const SCREENS = [
  ['9:16', 360, 640, undefined],
  ['9:16 with a notch', 360, 640, NOTCH],
  ['9:20', 390, 866, undefined],
  ['9:20 with a notch', 390, 866, NOTCH],
  ['3:4', 768, 1024, undefined],
  ['3:4 with a notch', 768, 1024, NOTCH],
] as const;
/** Half of the smallest touch target, in CSS pixels. */
const THUMB = 22;
/** Frames until the finger points at the next target. */
const FINGER_MOVES = 10;
/**
 * Texts that the cat may cover: empty ones and the names of empty slots, because the hero's panel has no other room on
 * short screens with a notch.
 */
const UNREAD = ['', '防具', '饰品'];
/** Length of the pointing hand. */
const HAND = 180;

const SKILLS = ['act_skill_MeteoriteRain', 'act_skill_BoneNail', 'act_skill_WheelBlade'];
/**
 * A fixed choice of upgrades, so the panel has the same content on each screen.
 */
const UPGRADES = ['DefenceUp', 'FireDamageUp', 'Circulation'].map((name) => ({ id: `tco_skill_${name}` }));
const chooseUpgrade = () => UiMgr.openPanel('BattleTcoPanel', { choices: UPGRADES });

/**
 * How to bring about each step of the first fight. The test sets `main_step` before it calls the
 * function, so that the guide is already waiting when the panel or event comes.
 */
const fight: Record<string, () => void> = {
  new_guide_start_battle_skill_1: () => UiMgr.openPanel('SkillTcoPanel', { choices: SKILLS }),
  new_guide_start_battle_skill_2: chooseUpgrade,
  new_guide_start_battle_skill_3: chooseUpgrade,
  new_guide_start_battle_useskill() {
    // Resets the cast skills, as if the hero had never used one.
    new FightView().hero!.skillTimes = 0;
    GlobalEvent.emit('START_SKILL_GUIDE');
  },
};

/**
 * Each of the two groups below starts its own game and stores it here; the screens within a group
 * share it.
 */
let play: Play;

const guide = () => Utils.getRootModel('GuideMgr')!;
/**
 * Boxes are given by their centre. A box 200 wide fits into a room 720 wide if their centres are
 * at most 260 apart.
 */
const fitted = ({ x, y, width, height }: Box, room: Box): boolean =>
  Math.abs(x - room.x) <= (room.width - width) / 2 && Math.abs(y - room.y) <= (room.height - height) / 2;
/**
 * Boxes that just touch don't overlap: with widths of 100 and 60, the centres must be less than 80
 * apart.
 */
const overlap = (a: Box, b: Box): boolean =>
  Math.abs(a.x - b.x) < (a.width + b.width) / 2 && Math.abs(a.y - b.y) < (a.height + b.height) / 2;

/** The building that a node belongs to. Its bubbles count as part of it. */
const buildingOf = (node: Node): Unit | undefined =>
  director.root.getAllBelow(Unit).find((unit) => node.isBelow(unit.node) || node.isBelow(unit.tips.node));

function isPartOf(hit: Node, target: Node): boolean {
  // Some nodes belong to no building. Without the check for undefined, two of them would pass as
  // parts of the same one.
  const building = buildingOf(target);
  return hit.isBelow(target) || target.isBelow(hit) || (building !== undefined && building === buildingOf(hit));
}

/** False if the node is scrolled out of its list. */
function isInSight(node: Node): boolean {
  // Goes up from the node to the root. Each mask on the way must show the node's centre, which is
  // converted into that mask's own coordinates; nodes without a mask don't matter.
  return node.pathToRoot.every(
    ({ mask }, index, { [index]: frame }) => !mask || mask.shows(frame!.fromScreen(node.toScreen())),
  );
}

/**
 * Collects the problems instead of failing at the first one, so that one run reports them for all
 * steps. The overlay of the step must be visible.
 */
function problemsOf(step: string): string[] {
  const { mask, catNode, catTipTextLabel, fingerNode } = overlay()!;
  const row = tables.GuideConfig[step]!;
  const target = findTarget(row.target!)!;
  const { x, y } = mask.toScreen();
  // Converts CSS pixels into units of the game's screen: with a sharpness of 0.5, 22 pixels become
  // 44 units.
  const thumb = THUMB / screen.sharpness;
  // The centre and the four ends of a cross, so that a thumb that lands slightly off still hits
  // the target.
  const points: Point[] = [
    { x, y },
    { x: x - thumb, y },
    { x: x + thumb, y },
    { x, y: y - thumb },
    { x, y: y + thumb },
  ];
  // The mask itself is a node that can be hit, so a hole that is too small or in the wrong place
  // shows up here as a cover.
  const covers = points.map((point) => nodeAt(point)).filter((hit) => !hit || !isPartOf(hit, target));
  const problems = covers.map((hit) => `${hit?.path ?? 'nothing'} lies on ${target.path}`);
  // The bubbles over a building count as part of it above, so each one that is running is checked
  // separately for being reachable at its own centre.
  for (const { node } of buildingOf(target)?.tips.node.getAllBelow(UnitInputArea) ?? []) {
    const { x, y } = boxOf(node, director.root);
    if (node.running && !nodeAt({ x, y })?.isBelow(node)) problems.push(`Taps on ${node.name} don't reach it`);
  }
  // The point at the left edge stands for any place beside the target. Steps that just point are
  // exempt, because they let touches through on purpose.
  if (!row.isPointer && !nodeAt({ x: 3, y: screen.height / 2 })?.isBelow(mask))
    problems.push('Touches go through beside it');
  // The middle of the hand, 90 units from the fingertip. Converting it through the node takes the
  // hand's rotation into account. If it is on the screen, about half of the hand can be seen.
  const hand = fingerNode.toScreen({ x: 0, y: -HAND / 2 });
  if (Math.min(hand.x, hand.y, screen.width - hand.x, screen.height - hand.y) < 0)
    problems.push('The hand is hardly seen');
  if (catNode.running) {
    const { safe, width, height } = screen;
    // The screen without its insets, again given by its centre. With a height of 1280, 88 at the
    // top and 68 at the bottom, the centre is at 630 and the height 1124, which spans 68 to 1192.
    const room = {
      x: width / 2,
      y: (height + safe.bottom - safe.top) / 2,
      width,
      height: height - safe.top - safe.bottom,
    };
    const words = boxOf(catTipTextLabel.node.parent!, director.root);
    if (!fitted(words, room)) problems.push('The words leave the screen');
    if (overlap(words, boxOf(target, director.root))) problems.push('The words lie on it');
    // A target in the village has no panel above it, so the check of the labels is skipped there.
    const panel = target.pathToRoot.find((node) => node.get(UiPanel));
    for (const { node, text } of panel?.getAllBelow(Label) ?? []) {
      // In long lists there is no place beside the other cells, so the cat may cover them.
      const isAside = node.pathToRoot.some((cell) => cell.get(ListItem) && !target.isBelow(cell));
      const isRead = node.running && !UNREAD.includes(text) && !isAside && isInSight(node);
      if (isRead && overlap(words, boxOf(node, director.root))) problems.push(`The words lie on "${text}"`);
    }
  }
  return problems;
}

async function follow(step: string, taps = 1, next?: string): Promise<string[]> {
  const { target } = tables.GuideConfig[step]!;
  // The ring is awaited too, so that the checks don't run while the overlay is still on its way to
  // the target.
  await play.until(() => overlay()?.guideId === step && overlay()!.ring.running, 7, `${step} shows ${target}`);
  await play.seconds(0.4);
  // Has to come before the taps, since they end the step and take the overlay away.
  const problems = problemsOf(step);
  for (let i = 0; i < taps; i++) {
    // Read anew for each tap, because the finger may have moved to another target by then.
    await play.tap(overlay()!.mask.toScreen());
    await play.frames(FINGER_MOVES);
  }
  if (next) {
    await play.seconds(0.7);
    await play.tap(next);
  }
  // Throws if the step doesn't end, so a tap without effect stops the test instead of joining the
  // list of problems.
  await play.until(() => !guide().isCurrGuide(step), 3, `${step} ends`);
  return problems.map((problem) => `${step}: ${problem}`);
}

test('each step of the guide with a target has a game state to test it', () => {
  const pointing = Object.keys(tables.GuideConfig).filter((step) => tables.GuideConfig[step]!.target);
  // Compares both directions: a target without a state fails, and so does a state whose step has
  // no target any more.
  expect(Object.keys({ ...fight, ...guideStates }).sort()).toEqual(pointing.sort());
});

describe('in the first fight, each target of the guide can be tapped and the cat covers no text', () => {
  beforeAll(async () => {
    play = await start({ storage: { yinsi_agree: 'true' } });
    await enter(play, 'battle');
    await play.seconds(1);
  });

  test.each(SCREENS)('on a %s screen', async (_, width, height, safe) => {
    screen.fit(width, height, safe);
    const problems: string[] = [];
    for (const [step, begin] of Object.entries(fight)) {
      guide().main_step = step;
      begin();
      await play.until(() => overlay()?.guideId === step && overlay()!.mask.running);
      // Full opacity is expected as soon as the mask blocks touches.
      if (overlay()!.darkness.opacity < 255) problems.push(`${step}: buttons that don't answer are still bright`);
      problems.push(...(await follow(step)));
      // Lets the panel of this step close before the next one opens.
      await play.seconds(1);
    }
    expect(problems).toEqual([]);
  });
});

describe('in the village, each target of the guide can be tapped and the cat covers no text', () => {
  beforeAll(async () => {
    play = await start({ storage: { yinsi_agree: 'true' } });
    await enter(play, 'main');
    GlobalEvent.emit('UI_MODULE_UNLOCK', 'growAim');
    GlobalEvent.emit('MANUAL_COLLECTION_BTN_UNLOCK');
  });

  test.each(SCREENS)('on a %s screen', async (_, width, height, safe) => {
    screen.fit(width, height, safe);
    const problems: string[] = [];
    for (const [step, { taps, next }] of Object.entries(guideStates)) {
      await beginLesson(play, step);
      problems.push(...(await follow(step, taps, next)));
      // Some taps start a fight. The next lesson needs the village, so the test has to go back
      // first.
      if (director.root.find('TransformScene')) await comeHome();
    }
    expect(problems).toEqual([]);
  });

  test("the cat's texts fit into two lines", async () => {
    screen.fit(360, 640);
    const problems: string[] = [];
    for (const [guideId, { isCatTip, catTipText, guidePanel }] of Object.entries(tables.GuideConfig)) {
      if (!isCatTip) continue;
      // Shows the words without starting the step, so texts can be checked whose conditions aren't
      // met.
      guide().currGuideId = guideId;
      UiMgr.openPanel(guidePanel!, { guideId });
      await play.seconds(1.5);
      const { node, text, size } = overlay()!.catTipTextLabel;
      const lines = text.split('\n');
      // Joining the lines must give the configured text, so nothing may be missing or still
      // unwritten. `widthOf` is relative to the font size: a line of width 10 at size 30 takes 300
      // units.
      const isRead = lines.join('') === catTipText && lines.every((line) => widthOf(line) * size <= node.width);
      if (!isRead || lines.length > 2) problems.push(`${guideId}: ${text}`);
      guide().currGuideId = undefined;
      // The next text needs a new overlay; otherwise the old one could be measured again.
      await play.until(() => !overlay());
    }
    expect(problems).toEqual([]);
  });

  /** Leaves a fight right after its start. */
  async function comeHome(): Promise<void> {
    // Waits until the change to the fight is complete, so that the two changes of scene don't
    // overlap.
    await play.until(() => director.scene === 'battle' && !director.root.find('TransformScene'));
    Utils.loadSceneWithTransform('main', 'battle');
    await play.until(() => director.scene === 'main' && !director.root.find('TransformScene'));
    // Clears what the aborted fight left behind, so that later lessons don't start with it.
    Utils.getRootModel('StageMgr')!.clearStageTempData();
  }
});
