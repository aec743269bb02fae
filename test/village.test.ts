// Plays the first evening in the village through taps: the tree is repaired, and the folk get a hut and a research
// building.
import { expect, test } from 'vitest';
import { SceneRoomMgr } from '../src/base/scene/SceneRoomMgr';
import { Utils } from '../src/core/Utils';
import { director } from '../src/engine/director';
import { UiMgr } from '../src/ui/UiMgr';
import type { Play } from './driver/Play';
import { enter, start } from './start';

/**
 * Indexes of the buildings, as strings because they are the keys of both the scene's units and the
 * logic units.
 */
const TREE = '0';
const HUT = '2';
const RESEARCH = '24';

const levelOf = (index: string) => Utils.getRootModel('NewUnitMgr')!.getLogicUnit(index)!.getLevel();
/**
 * A panel that doesn't exist gives undefined, which the comparison turns into false.
 */
const isOpen = (panel: string) => UiMgr.getUIPanel(panel)?.running === true;

/** Taps the building, or the bubble above it. */
async function visit(play: Play, index: string, panel: string): Promise<void> {
  const { node } = director.root.getAllBelow(SceneRoomMgr)[0]!.units.get(index)!;
  await play.tap(node.find('InputArea')!.toScreen({ x: 0, y: 40 }));
  await play.until(() => isOpen(panel), 3, panel);
  // The panel counts as open as soon as it runs. The extra time lets it settle before the next
  // tap.
  await play.seconds(0.4);
}

/**
 * The panel must be open, because its close button is looked up without a check.
 */
async function leave(play: Play, panel: string): Promise<void> {
  await play.tap(UiMgr.getUIPanel(panel)!.findDeep('BtnClose')!);
  await play.until(() => !isOpen(panel), 3);
  await play.seconds(0.3);
}

test('the tree is repaired, a hut built and upgraded, and research started', async () => {
  const play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  Utils.getRootModel('ItemMgr')!.addItem('coin', 1000);
  await play.seconds(1);

  await visit(play, TREE, 'UnitSmallRepairPanel');
  await play.tap('修 复');
  // This panel opens without a tap once the repair is done. It has to be confirmed before the next
  // building is visited.
  await play.until(() => isOpen('UpMainUnlockTipPanel'), 10);
  await play.seconds(1);
  expect(play.sees('生命之树重新获得了生机')).toBe(true);
  await play.tap('确 定');
  await play.until(() => !isOpen('UpMainUnlockTipPanel'), 3);

  await visit(play, HUT, 'UnitSmallBuildPanel');
  await play.tap('建 造');
  // Waits for the closed panel as well as the level, because the next tap goes to the same
  // building. That visit then opens the details panel instead of the one for building.
  await play.until(() => levelOf(HUT) === 1 && !isOpen('UnitSmallBuildPanel'), 5);
  await visit(play, HUT, 'UnitSmallDetailsPanel');
  await play.tap('升 级');
  await play.tap('升 级');
  // Level 1 from building plus two upgrades. There is no wait before the check, so the hut's
  // upgrades must take effect at once.
  expect(levelOf(HUT)).toBe(3);
  await leave(play, 'UnitSmallDetailsPanel');

  // The goal for it is claimed during a lesson.
  Utils.getRootModel('NewUnitMgr')!.getLogicUnit(RESEARCH)!.unlock();
  await visit(play, RESEARCH, 'UnitSmallBuildPanel');
  await play.tap('建 造');
  // As with the hut, the building answers the next visit with another panel once it has its first
  // level.
  await play.until(() => levelOf(RESEARCH) === 1 && !isOpen('UnitSmallBuildPanel'), 5);
  await visit(play, RESEARCH, 'TechnologyUpgradePanel');
  expect(play.sees('祈祷')).toBe(true);
  await leave(play, 'TechnologyUpgradePanel');

  await visit(play, TREE, 'UnitSmallDetails2Panel');
  await play.tap('升 级');
  // Unlike the hut's, the tree's upgrade takes time: first this text shows, and level 2 is checked
  // after the tip panel has opened.
  expect(play.sees('升级中...')).toBe(true);
  await play.until(() => isOpen('UpMainUnlockTipPanel'), 10);
  expect(levelOf(TREE)).toBe(2);
  expect(play.errors()).toEqual([]);
});
