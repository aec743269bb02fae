// Row of the hero's upgrades above the fight. It stays visible over the upgrade choice and the pause panel, where a
// tap opens a larger view.
import { BaseModule } from '../../core/BaseModule';
import { Define } from '../../core/Define';
import { Utils } from '../../core/Utils';
import { ui } from '../../core/ui';
import type { Prefab } from '../../engine/bundles';
import type { Need } from '../../engine/component';
import type { Node, Point } from '../../engine/node';
import { fitRow } from './fitRow';
import { TcoChosenItem } from './TcoChosenItem';

const SHOWN_OVER = ['BattlePausePanel', 'BattleTcoPanel'];
/** Tutorial panels don't hide the row, because they only point at things. */
const OF_THE_GUIDE = ['GuideMaskPanel', 'GuideMaskPanelOld'];
const WIDTH = 54;
const GAP = 8;
const MAX_WIDTH = 496;

export class BattleTcoList extends BaseModule {
  chosenListPanel!: Need<Node>;
  chosenItemPrefab!: Need<Prefab>;
  /** Magnifier. While it is shown, the whole row is a button. */
  showListBtn!: Need<Node>;
  chosenListItems: Node[] = [];
  /** Open panels that hide the row. */
  private readonly covers = new Set<string>();
  /** Open panels above which the row stays visible. */
  private readonly panelsBelow = new Set<string>();
  /** HUD parts that currently take the row's place. */
  private readonly replacements = new Set<object>();

  override onLoad(): void {
    this.node.zIndex = Define.UI_MAX_ZINDEX - 1;
    this.setPressable(false);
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

  /** Screen position of an upgrade's icon, even before it is held. */
  getPlace(id: string): Point {
    const { held } = this;
    const place = held.includes(id) ? held.indexOf(id) : held.length;
    const last = Math.max(held.length - 1, place);
    const step = Math.min(WIDTH + GAP, (MAX_WIDTH - WIDTH) / (last || 1));
    return this.chosenListPanel.parent!.toScreen({ x: (place - last / 2) * step, y: 0 });
  }

  /** Hides the row while `taker` is in its place, as on low screens. */
  setReplaced(taker: object, isThere: boolean): void {
    if (isThere) this.replacements.add(taker);
    else this.replacements.delete(taker);
    this.checkSeen();
  }

  private setPressable(isPressable: boolean): void {
    this.showListBtn.active = isPressable;
    this.showListBtn.parent!.touchable = isPressable;
  }

  private checkSeen(): void {
    this.node.opacity = this.replacements.size === 0 || this.panelsBelow.size > 0 ? 255 : 0;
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
    fitRow(this.chosenListPanel, GAP, MAX_WIDTH);
  }

  private onPanel(name: string, isOpen: boolean): void {
    if (SHOWN_OVER.includes(name)) {
      this.setPressable(isOpen && this.held.length > 0);
      if (isOpen) this.panelsBelow.add(name);
      else this.panelsBelow.delete(name);
      this.checkSeen();
    }
    if (isOpen && ![...SHOWN_OVER, ...OF_THE_GUIDE].includes(name)) this.covers.add(name);
    else this.covers.delete(name);
    this.chosenListPanel.active = this.covers.size === 0;
  }
}
