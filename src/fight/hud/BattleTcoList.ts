// The upgrades that the hero holds, in a row above the fight. They stay bright over the choice of another one and over the
// pause, with a button that shows them large.
import { BaseModule } from '../../core/BaseModule';
import { Define } from '../../core/Define';
import { Utils } from '../../core/Utils';
import { ui } from '../../core/ui';
import type { Prefab } from '../../engine/bundles';
import type { Need } from '../../engine/component';
import type { Node, Point } from '../../engine/node';
import { squeeze } from './squeeze';
import { TcoChosenItem } from './TcoChosenItem';

const SHOWN_OVER = ['BattlePausePanel', 'BattleTcoPanel'];
/** Covers nothing: it points at what there is. */
const OF_THE_GUIDE = ['GuideMaskPanel', 'GuideMaskPanelOld'];
const WIDTH = 54;
const GAP = 8;
const MOST_WIDTH = 496;

export class BattleTcoList extends BaseModule {
  chosenListPanel!: Need<Node>;
  chosenItemPrefab!: Need<Prefab>;
  showListBtn!: Need<Node>;
  chosenListItems: Node[] = [];
  /** Open panels under which the row is not seen. */
  private readonly covers = new Set<string>();
  /** Open panels over which it is seen. */
  private readonly stages = new Set<string>();
  /** What has taken its place over the fight. */
  private readonly takers = new Set<object>();

  override onLoad(): void {
    this.node.zIndex = Define.UI_MAX_ZINDEX - 1;
    this.showListBtn.active = false;
    this.on('TCO_CHOSEN_LIST_CHANGED', this.updateChosenList);
    this.on('UI_PANEL_OPENED', (name = '') => this.onPanel(name, true));
    this.on('UI_PANEL_CLOSED', (name = '') => this.onPanel(name, false));
    this.on('EXIT_BATTLE', () => {
      this.node.active = false;
    });
  }

  private get held(): readonly string[] {
    return Utils.getRootModel('TCOMgr')?.tcoChosenList ?? [];
  }

  openBattleTcoHavePanel(): void {
    const tcoList = this.held;
    const show = () => {
      if (this.valid) this.node.active = true;
    };
    this.node.active = false;
    ui.openPanel('BattleTcoListPanel', { tcoList, closeCallback: show, failCallback: show });
  }

  /** On the screen, where one that is held has its place or will have it, once nothing lies over the fight. */
  getPlace(id: string): Point {
    const { held } = this;
    const place = held.includes(id) ? held.indexOf(id) : held.length;
    const last = Math.max(held.length - 1, place);
    const step = Math.min(WIDTH + GAP, (MOST_WIDTH - WIDTH) / (last || 1));
    return this.chosenListPanel.parent!.toScreen({ x: (place - last / 2) * step, y: 0 });
  }

  /** On a low screen there is no room for all that hangs from the top. */
  giveWay(taker: object, isThere: boolean): void {
    if (isThere) this.takers.add(taker);
    else this.takers.delete(taker);
    this.checkSeen();
  }

  private checkSeen(): void {
    this.node.opacity = this.takers.size === 0 || this.stages.size > 0 ? 255 : 0;
  }

  private updateChosenList(): void {
    const chosen = this.held;
    while (this.chosenListItems.length < chosen.length) {
      this.chosenListItems.push(this.chosenListPanel.attach(this.chosenItemPrefab()));
    }
    this.chosenListItems.forEach((item, i) => {
      const id = chosen[i];
      item.active = id !== undefined;
      if (id) item.need(TcoChosenItem).init(id, Utils.getRootModel('TCOMgr')!.getTcoLevel(id));
    });
    squeeze(this.chosenListPanel, GAP, MOST_WIDTH);
  }

  private onPanel(name: string, isOpen: boolean): void {
    if (SHOWN_OVER.includes(name)) {
      this.showListBtn.active = isOpen && this.held.length > 0;
      if (isOpen) this.stages.add(name);
      else this.stages.delete(name);
      this.checkSeen();
    }
    if (isOpen && ![...SHOWN_OVER, ...OF_THE_GUIDE].includes(name)) this.covers.add(name);
    else this.covers.delete(name);
    this.chosenListPanel.active = this.covers.size === 0;
  }
}
