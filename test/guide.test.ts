// What the guide points at lies in its hole and hears the tap, on squat and long screens, with and without a notch; where
// there is nothing to tap yet, or tapping does not help, the player is free at once or a little later.
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { GuideMaskPanel } from '../src/activities/guide/GuideMaskPanel';
import { findTarget } from '../src/activities/guide/target';
import { GlobalEvent } from '../src/core/GlobalEvent';
import { Utils } from '../src/core/Utils';
import { director } from '../src/engine/director';
import { nodeAt } from '../src/engine/input';
import { screen } from '../src/engine/screen';
import { UiMgr } from '../src/ui/UiMgr';
import type { Play } from './driver/Play';
import { enter, start } from './start';

const NOTCH = { top: 44, bottom: 34, left: 0, right: 0 };
const SCREENS = [
  ['9:16', 360, 640, undefined],
  ['9:16 with a notch', 360, 640, NOTCH],
  ['9:20', 390, 866, undefined],
  ['9:20 with a notch', 390, 866, NOTCH],
  ['3:4', 768, 1024, undefined],
  ['3:4 with a notch', 768, 1024, NOTCH],
] as const;

/** Steps at home, and the panel in which each of them points at something. */
const STEPS: Record<string, string | undefined> = {
  new_guide_start_battle_4_pre_1: undefined,
  new_guide_start_battle_4_pre_2: 'AdventurePanel',
  new_guide_repair_tree_1: undefined,
  new_guide_build_wood_1: undefined,
  new_guide_build_tech_1: undefined,
  new_guide_claim_reward_1: undefined,
  new_guide_tech_6: undefined,
  new_guide_build_hero_2: undefined,
  new_guide_hero_2: 'HeroInfoPanel',
  new_guide_hero_3: 'HeroUpgradePanel',
};

let play: Play;

beforeAll(async () => {
  play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  GlobalEvent.emit('UI_MODULE_UNLOCK', 'growAim');
  GlobalEvent.emit('MANUAL_COLLECTION_BTN_UNLOCK');
});

beforeEach(async () => {
  GlobalEvent.emit('HIDE_ALL_UI_PANEL');
  await play.seconds(1);
});

const guide = () => Utils.getRootModel('GuideMgr')!;
const overlay = () => director.root.getAllBelow(GuideMaskPanel).find(({ node }) => node.running);

/** Its trigger and conditions aside. */
function begin(step: string): void {
  const row = guide().getGuideConfig(step)!;
  const { startConditions, triggerConditions, triggerEvents } = row;
  Object.assign(row, { startConditions: undefined, triggerConditions: undefined, triggerEvents: undefined });
  guide().currGuideId = undefined;
  guide().main_step = step;
  Object.assign(row, { startConditions, triggerConditions, triggerEvents });
}

test.each(SCREENS)('on a %s screen only what is pointed at can be tapped', async (_, width, height, safe) => {
  screen.fit(width, height, safe);
  const missed: string[] = [];
  for (const [step, panel] of Object.entries(STEPS)) {
    if (panel) UiMgr.openPanel(panel);
    await play.seconds(0.6);
    begin(step);
    await play.seconds(0.6);
    const mask = overlay()?.mask;
    const target = findTarget(guide().getGuideConfig(step)!.target!);
    const hit = mask?.running ? nodeAt(mask.toScreen()) : undefined;
    const isHit = target && hit && (hit.isBelow(target) || target.isBelow(hit));
    const beside = nodeAt({ x: 3, y: screen.height / 2 });
    if (!isHit) missed.push(`${step} ${mask?.running} ${target?.path} ${hit?.path}`);
    else if (!mask || !beside?.isBelow(mask)) missed.push(`${step} lets touches through at its side`);
    GlobalEvent.emit('HIDE_ALL_UI_PANEL');
    await play.seconds(0.4);
  }
  expect(missed).toEqual([]);
});

test('whoever finds nothing to tap, or taps in vain, is set free', async () => {
  const isHeldUp = () => overlay()?.mask.running ?? false;
  // Nothing is there.
  begin('new_guide_tech_5');
  await play.seconds(0.2);
  expect(isHeldUp()).toBe(false);
  // Something is, but it is locked; the finger stays.
  begin('new_guide_build_tech_1');
  await play.seconds(0.3);
  expect(isHeldUp()).toBe(true);
  await play.tap(overlay()!.mask.toScreen());
  await play.seconds(3.5);
  expect([isHeldUp(), overlay()?.fingerNode.running]).toEqual([false, true]);
  // He waits for what does not come.
  begin('new_guide_start_work_1');
  await play.seconds(5);
  expect(isHeldUp()).toBe(true);
  await play.seconds(4);
  expect(overlay()).toBeUndefined();
});

test('the first tap lets the cat finish, the second goes on', async () => {
  begin('new_guide_battle_again_1');
  await play.seconds(0.3);
  await play.tap({ x: 100, y: 100 });
  expect([guide().currGuideId, play.sees('去救他们回来吧！')]).toEqual(['new_guide_battle_again_1', true]);
  await play.tap({ x: 100, y: 100 });
  expect(guide().getFlag('can_battle')).toBe(1);
  await play.seconds(0.5);
  expect(overlay()?.guideId).toBe('new_guide_battle_again_2');
});
