// A person with time and money who makes the village as large as it gets: he drags the land to a place, taps what stands
// there, and presses the one button of its panel for as long as it answers.
import { SceneRoomMgr } from '../../src/base/scene/SceneRoomMgr';
import type { Building } from '../../src/base/types';
import { UnitState } from '../../src/core/GameEnum';
import { director } from '../../src/engine/director';
import { nodeAt } from '../../src/engine/input';
import type { Node, Point } from '../../src/engine/node';
import { screen } from '../../src/engine/screen';
import { UiPanel } from '../../src/ui/UiPanel';
import type { Play } from '../driver/Play';
import { buttonOf } from './Hands';

/** How far from the middle nothing of the display lies over the land, as shares of the screen. */
const FREE = { x: 0.35, y: 0.18 };
const WORDS: Partial<Record<UnitState, string>> = {
  [UnitState.worn]: '修 复',
  [UnitState.none]: '建 造',
  [UnitState.idle]: '升 级',
};
/** What the tree shows at each of its levels. */
const FEAST = 'UpMainUnlockTipPanel';

export class Villager {
  constructor(private readonly play: Play) {}

  /** Does all that can be done there now. */
  async work(building: Building): Promise<void> {
    while (canWork(building)) {
      const panel = await this.visit(building);
      const state = building.getState();
      while (building.getState() === state && canWork(building)) await this.play.tap(button(panel, WORDS[state]!));
      await this.play.later(building.getLeftTime() ?? 0);
      // Some panels close by themselves.
      await this.play.seconds(1);
      await this.leave(panel);
    }
  }

  /** The first tap may take the coins that wait there. */
  async visit(building: Building): Promise<Node> {
    await this.tapAt(building);
    if (!this.openPanel) await this.tapAt(building);
    const panel = this.openPanel;
    if (panel) return panel;
    const { x, y } = this.findHouse(building);
    const hit = nodeAt({ x, y })?.path;
    throw new Error(`No panel of ${building.getUnitName()} ${building.getIndex()}: at ${x}, ${y} lies ${hit}`);
  }

  async tapAt(building: Building): Promise<void> {
    await this.look(building);
    await this.play.tap(this.findHouse(building));
    await this.play.seconds(0.7);
  }

  async leave(panel: Node): Promise<void> {
    const feast = this.play.find(FEAST);
    if (feast) {
      await this.play.tap('确 定');
      await this.play.until(() => !feast.running, 3);
    }
    if (panel.running && !panel.need(UiPanel).isClosing) await this.play.tap(panel.findDeep('BtnClose')!);
    await this.play.until(() => !this.openPanel, 3, 'all panels are closed');
    // The view goes back to where it stood.
    await this.play.seconds(0.5);
  }

  /** The middle of what stands there, on the screen. */
  private findHouse(building: Building): Point {
    const { node } = director.root.getAllBelow(SceneRoomMgr)[0]!.units.get(building.getIndex())!;
    const area = node.find('InputArea')!;
    return area.toScreen({ x: 0, y: area.height / 2 });
  }

  /** As near to the middle as the land lets itself be dragged. */
  private async look(building: Building): Promise<void> {
    const middle = { x: screen.width / 2, y: screen.height / 2 };
    const most = screen.width / 3;
    const within = (way: number) => Math.max(-most, Math.min(most, way));
    // At an edge of the land it only follows one way, and runs on a little each time.
    const isDone = (at: number, before: number, center: number, free: number) =>
      Math.abs(at - center) < free || Math.abs(at - before) < 1;
    for (let before = { x: 0, y: 0 }; ; ) {
      const { x, y } = this.findHouse(building);
      const isAcross = isDone(x, before.x, middle.x, FREE.x * screen.width);
      if (isAcross && isDone(y, before.y, middle.y, FREE.y * screen.height)) return;
      before = { x, y };
      await this.play.drag(middle, { x: within(middle.x - x), y: within(middle.y - y) });
      await this.play.seconds(0.8);
    }
  }

  private get openPanel(): Node | undefined {
    return director.root.children.findLast((node) => node.running && node.get(UiPanel));
  }
}

export const canWork = (building: Building): boolean =>
  building.canRepair() || building.canBuild() || building.canUpgrade();

function button(panel: Node, words: string): Node {
  const found = buttonOf(panel, words);
  if (!found) throw new Error(`${panel.name} has no button ${words}`);
  return found;
}
