// Simulated player who upgrades the village as far as possible: drags the map to a building, taps it, and presses the
// main button of its panel while it works.
import { SceneRoomMgr } from '../../src/base/scene/SceneRoomMgr';
import type { Building } from '../../src/base/types';
import { UnitState } from '../../src/core/GameEnum';
import { director } from '../../src/engine/director';
import { nodeAt } from '../../src/engine/input';
import type { Node, Point } from '../../src/engine/node';
import { screen } from '../../src/engine/screen';
import { UiPanel } from '../../src/ui/UiPanel';
import type { Play } from '../driver/Play';
import { buttonOf } from './PanelHelper';

/** Distance from the middle within which the HUD covers nothing, as shares of the screen. */
const FREE = { x: 0.35, y: 0.18 };
const WORDS: Partial<Record<UnitState, string>> = {
  [UnitState.worn]: '修 复',
  [UnitState.none]: '建 造',
  [UnitState.idle]: '升 级',
};
/** Panel that opens after each upgrade of the tree. */
const UPGRADE_NOTICE = 'UpMainUnlockTipPanel';

export class Villager {
  constructor(private readonly play: Play) {}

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

  /** Opens a building's panel. Taps twice if the first tap only collected coins. */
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
    const notice = this.play.find(UPGRADE_NOTICE);
    if (notice) {
      await this.play.tap('确 定');
      await this.play.until(() => !notice.running, 3);
    }
    if (panel.running && !panel.need(UiPanel).isClosing) await this.play.tap(panel.findDeep('BtnClose')!);
    await this.play.until(() => !this.openPanel, 3, 'all panels are closed');
    // Waits until the camera has moved back.
    await this.play.seconds(0.5);
  }

  private findHouse(building: Building): Point {
    const { node } = director.root.getAllBelow(SceneRoomMgr)[0]!.units.get(building.getIndex())!;
    const area = node.find('InputArea')!;
    return area.toScreen({ x: 0, y: area.height / 2 });
  }

  /** Drags the map until the building is near the middle, or the map's edge is reached. */
  private async look(building: Building): Promise<void> {
    const middle = { x: screen.width / 2, y: screen.height / 2 };
    const most = screen.width / 3;
    const within = (way: number) => Math.max(-most, Math.min(most, way));
    // The position no longer changes at the map's edge, apart from a little inertia.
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
