// Plays through all growth goals in order. Each goal must be reachable, show its progress, and lead to the place where
// it is done.
import { expect, test, vi } from 'vitest';
import { BtnGrowAim } from '../src/activities/goals/BtnGrowAim';
import type { GrowAimRecord } from '../src/activities/goals/GrowAimData';
import { GrowAimItem } from '../src/activities/goals/GrowAimItem';
import { FcocusUiPanel } from '../src/activities/guide/FcocusUiPanel';
import { findTarget } from '../src/activities/guide/target';
import { UnitPanel } from '../src/base/panels/UnitPanel';
import { Define } from '../src/core/Define';
import { GlobalEvent } from '../src/core/GlobalEvent';
import { Utils } from '../src/core/Utils';
import { director } from '../src/engine/director';
import { nodeAt } from '../src/engine/input';
import { tables } from '../src/tables';
import type { RewardCallbacks } from '../src/ui/rewards/RewardCallbacks';
import { UiMgr } from '../src/ui/UiMgr';
import type { Play } from './driver/Play';
import { ConditionPlayer } from './players/ConditionPlayer';
import { enter, start } from './start';

/** Goals to complete before or during another one. Most of them only remain in old saves. */
const OTHER_GOALS: Record<string, string[]> = {
  bless_20: ['build_tech'],
  // A hut needs folk to live in it, whom a win frees.
  upgrade_5_kindWood_6: ['stage_clear_5'],
  upgrade_6_kindWood_8: ['stage_clear_6'],
  stage_clear_2: [
    'stage_clear_1',
    'build_hero',
    'upgrade_hero_2',
    'upgrade_hero_3',
    'build_bird',
    'upgrade_bless',
    'upgrade_bless_5',
  ],
};
/**
 * Called without `Utils` in front, so this works only as long as `getRootModel` doesn't use
 * `this`.
 */
const manager = Utils.getRootModel;

let play: Play;
let conditionPlayer: ConditionPlayer;
/**
 * Collected instead of thrown, so that one run reports the problems of all goals.
 */
const problems: string[] = [];

const goals = () => manager('GrowAimMgr')!;
const isOpen = (panel: string): boolean => UiMgr.getUIPanel(panel)?.running === true;

/** Panels of buildings that do more than grow. */
const WORKPLACES: Record<string, string> = {
  key: 'UnitSmallDetailsKeyPanel',
  ore: 'UnitSmallDetailsOrePanel',
};

/** Whether the panel of a building below `level` is open. */
function isAtBuilding(unitClass: string, level = Number.POSITIVE_INFINITY): boolean {
  // Only a running panel counts, as a closed one may still be in the tree.
  const building = director.root.getAllBelow(UnitPanel).find(({ node }) => node.running)?.lgUnit;
  // Mines and the like open a panel of their own, without a unit to ask, so the level isn't
  // compared there.
  if (!building) return isOpen(WORKPLACES[unitClass] ?? '');
  // The building must still have room to grow: for a target of level 5, one at level 4 is right
  // and one at level 5 isn't.
  return building.getUnitClass() === unitClass && building.getLevel() < level;
}

function isAtStage(stage: string): boolean {
  const node = play.find(`AdventurePanel/map/stages/stage_${stage}`);
  // It isn't enough that the stage exists. Its position must also be on top, so that a tap there
  // would hit the stage or something inside it.
  return !!node && !!nodeAt(node.toScreen())?.isBelow(node);
}

function isAtBlessing(): boolean {
  // This goal opens no panel but puts a ring around a button, so the check is which node lies
  // under the ring.
  const ring = director.root.getAllBelow(FcocusUiPanel)[0]?.RingNode;
  return !!ring && !!nodeAt(ring.toScreen())?.isBelow(play.find('BtnManualCollection')!);
}

function isWhereItIsDone(aim: string): boolean {
  const { type, params, aimCount } = manager('GameConditionMgr')!.parseConditionInfo(aim);
  const [a = '', b = ''] = params.split('-');
  // Functions instead of values, so that only the check for this goal's type runs. A type without
  // an entry throws, which makes a new kind of goal fail here until it gets one.
  const isThere: Record<string, () => boolean> = {
    buildLevel: () => isAtBuilding(a, Number(b)),
    maxBuildLevel: () => isAtBuilding(a, aimCount),
    mainStagePass: () => isAtStage(a),
    heroLevel: () => isOpen('HeroUpgradePanel'),
    techLevel: () => isOpen('TechnologyUpgradePanel') && play.sees(tables.MainSceneUnitPublicConfig[b]!.name),
    collectCoin: () => isAtBuilding('kindWood'),
    blessCount: isAtBlessing,
    miningOver: () => isAtBuilding('ore'),
    makePickaxe: () => isAtBuilding('key'),
  };
  return isThere[type]!();
}

async function closeAll(): Promise<void> {
  // Repeats until no panel is left, because closing takes time and a closed panel may make room
  // for another one.
  while (UiMgr.currOpenedUiList.size > 0) {
    GlobalEvent.emit('HIDE_ALL_UI_PANEL');
    await play.seconds(0.3);
  }
}

/** Checks that the goal shows its progress in the village and in the list, leads to its place, and can be reached. */
async function follow(id: string): Promise<void> {
  const { title, aim } = tables.GrowAimConfig[id]!;
  const aimCount = goals().getGrowAimAimCount(id);
  // Notes a problem only if the condition is false, and lets the goal go on either way.
  const check = (holds: boolean, problem: string) => holds || problems.push(`${id} ${problem}`);
  const isShown = () => {
    const { titleLabel, taskNumLabel } = director.root.getAllBelow(BtnGrowAim)[0]!;
    return titleLabel.text === title && taskNumLabel.text === `${goals().getCurrGrowAimProgress()}/${aimCount}`;
  };
  // An open panel would cover the goal's button in the village.
  await closeAll();
  check(isShown(), "isn't shown");

  await play.tap('BtnGrowAim');
  const go = await play.until(() => findTarget('GrowAimPanel/go'), 3, `${id} has a link`);
  // The link lies two levels below its list item, which holds the progress label.
  check(
    go.parent!.parent!.need(GrowAimItem).progressLabel.text === `${goals().getCurrGrowAimProgress()}/${aimCount}`,
    "isn't in the list",
  );
  await play.seconds(0.3);
  await play.tap(go);
  await play.seconds(0.8);
  check(isWhereItIsDone(aim), `leads to ${[...UiMgr.currOpenedUiList]}`);

  // Stops about halfway to see the label in between: with a target of 5 it stops at 3 or more. A
  // target of 1 is already complete after one step, which is why the check below also accepts a
  // completed goal.
  while (goals().getCurrGrowAimProgress() < aimCount / 2) await conditionPlayer.makeProgress(aim);
  // Gives the label a frame to take over the new progress.
  await play.frames(1);
  check(goals().isCurrGrowAimComplete() === 1 || isShown(), "doesn't show its progress");
  while (!goals().isCurrGrowAimComplete()) await conditionPlayer.makeProgress(aim);
}

/**
 * Replaces the saved list and lets the manager read it as if it had just been loaded. The last
 * entry becomes the current goal.
 */
function hold(list: GrowAimRecord[]): void {
  goals().setDataByKey('aim_list', list);
  goals().onDataLoaded();
  GlobalEvent.emit('NEW_GROW_AIM_ADDED', '');
}

test('each growth goal shows its progress, leads to the place where it is done, and can be reached', async () => {
  play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  // Marks all guides as finished, since a running guide would get in the way of the taps.
  for (const { finishFlag } of Object.values(tables.GuideConfig)) {
    if (finishFlag) manager('GuideMgr')!.setFlag(finishFlag, 1);
  }
  GlobalEvent.emit('ON_GUIDE_FINISHED', '');
  conditionPlayer = new ConditionPlayer(play);
  await conditionPlayer.reach('unitLevel:0-1');
  const followed: string[] = [];
  // Claiming a reward moves on to the next goal. After the last one there is no next, so the
  // current goal stays rewarded and the loop ends.
  while (!goals().isCurrGrowAimRewarded()) {
    const id = goals().getCurrGrowAimId();
    for (const other of OTHER_GOALS[id] ?? []) {
      const list = goals().getAllGrowAimList();
      // Puts the other goal at the end to make it the current one. Afterwards the old list
      // returns, so that the regular order continues where it was.
      hold([...list, { id: other, progress: 0, reward_state: 0, is_tipped: 0 }]);
      await follow(other);
      hold(list);
      followed.push(other);
    }
    // A goal already followed as another one isn't played twice, but its reward is still claimed
    // below, or the loop couldn't move on.
    if (!followed.includes(id)) {
      await follow(id);
      followed.push(id);
    }
    expect(goals().claimGrowAimReward(id), id).toBeDefined();
  }
  expect(problems).toEqual([]);
  // Compares sorted lists, so both a goal left out and one followed twice make this fail.
  expect(followed.sort()).toEqual(Object.keys(tables.GrowAimConfig).sort());
  expect(play.errors()).toEqual([]);
});

test('the banner of a reached goal waits for the panel above it, and goes even if the list of goals fails to load', async () => {
  play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  GlobalEvent.emit('UI_MODULE_UNLOCK', 'growAim');
  manager('GuideMgr')!.setFlag('new_guide_build_room', 1);
  // Lies 10 above the layer for tips and so covers the banner's place.
  UiMgr.openPanel('ItemInfoPanel', { iconData: { id: 'coin' }, zIndex: Define.UI_TIP_ZINDEX + 10 });
  GlobalEvent.emit('COLLECT_RESOURCE_SUCCESS');
  await play.seconds(1);
  // The goal must not count as announced while the banner is held back, or the player would never
  // see it.
  expect([isOpen('GrowAimOverTip'), goals().isCurrTipped()]).toEqual([false, 0]);
  GlobalEvent.emit('HIDE_ALL_UI_PANEL');
  await play.seconds(1);
  expect([isOpen('GrowAimOverTip'), goals().isCurrTipped()]).toEqual([true, 1]);
  // Only the next load fails. This is set once the banner is open, as loading the banner itself
  // could use it up.
  vi.spyOn(UiMgr, 'loadPrefab').mockImplementationOnce((_, done) => done(new Error('no network')));
  await play.tap('GrowAimOverTip/place/banner');
  await play.seconds(1);
  expect([...UiMgr.currOpenedUiList]).toEqual([]);
});

test("a goal's extra reward takes one video, and is paid even if the list was closed meanwhile", async () => {
  play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  const videos: RewardCallbacks[] = [];
  // Keeps the callbacks instead of playing a video, so the test decides when the video ends.
  manager('Ads')!.showVideoAd = (video) => videos.push(video);
  // The first goal is reached and its normal reward claimed, which leaves the extra one. The
  // second is the current goal.
  hold([
    { id: 'stage_clear_4', progress: 1, reward_state: 1, is_tipped: 1 },
    { id: 'build_1_key', progress: 0, reward_state: 0, is_tipped: 0 },
  ]);
  const gems = () => manager('ItemMgr')!.getItemQuantity('gem');
  const before = gems();
  UiMgr.openPanel('GrowAimPanel');
  await play.until(() => play.find('额外领取'), 3);
  await play.seconds(0.5);
  await play.tap('额外领取');
  // The second tap is stopped by `VideoWait`, so only one video is requested.
  await expect(play.tap('额外领取')).rejects.toThrow('VideoWait');
  await closeAll();
  expect(videos).toHaveLength(1);
  // The video ends after its panel is gone, so paying must not depend on the list still being
  // open.
  videos[0]!.success!();
  await play.until(() => play.sees('获得奖励'), 3);
  expect(gems() - before).toBe(30);
});
