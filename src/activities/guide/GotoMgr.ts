// Follows links in tables: opens a panel, or leads the player to a building or a button.
import { BaseModule } from '../../core/BaseModule';
import { Define } from '../../core/Define';
import { Utils } from '../../core/Utils';
import { ui } from '../../core/ui';
import { director } from '../../engine/director';
import { log } from '../../engine/log';

export class GotoMgr extends BaseModule {
  override onLoad(): void {
    director.persist(this.node);
    this.on('OPEN_PANEL_ADVENTURE', this.openAdventureMap);
    this.on('OPEN_PANEL_TECH', this.gotoTechnologyPanel);
    this.on('ACHIEVEMENT_OPEN_PANEL', this.gotoTargetPanel);
    this.on('OPEN_PANEL_UNIT', this.gotoUnit);
    this.on('FOCUS_UI', this.FocusUi);
  }

  /** Ignores links of unknown kinds. */
  goto(link?: string): void {
    // "openPanel|GrowAimPanel" gives the kind "openPanel" and the target "GrowAimPanel". A missing
    // link gives an empty kind, which matches no branch.
    const [kind, target = ''] = (link ?? '').split('|');
    if (kind === 'closePanel') this.hidePanels();
    else if (kind === 'openPanel') {
      // Must come before opening, or the new panel would be told to close as well.
      this.hidePanels();
      this.gotoTargetPanel(target);
    } else if (kind === 'openUnitPanel') this.gotoUnit(target);
    else if (kind === 'FocusUI') this.FocusUi(target);
  }

  /**
   * Leaves other panels open; only `goto` hides them first. ACHIEVEMENT_OPEN_PANEL comes straight
   * here.
   */
  gotoTargetPanel(name: string): void {
    if (name) ui.openPanel(name);
    else log.error('错误的面板事件');
  }

  openAdventureMap(): void {
    this.hidePanels();
    ui.openPanel('AdventurePanel', { zIndex: Define.UI_POP_PANEL_ZINDEX });
  }

  /** "kindWood:auto_cut" */
  gotoTechnologyPanel(link: string): void {
    // "kindWood" alone is enough: `techId` is then undefined and is passed on like that. Only an
    // empty first field is an error.
    const [techClass, techId] = (link ?? '').split(':');
    if (techClass) ui.openPanel('TechnologyUpgradePanel', { techClass, techId });
    else log.error('错误的跳转参数[OPEN_PANEL_TECH]:', link);
  }

  gotoUnit(selector: string): void {
    this.hidePanels();
    Utils.getRootModel('NewUnitMgr')?.onClikUnit(selector);
  }

  /** "bottom:360:170:1": a last field of 1 closes all panels first. */
  FocusUi(spot: string): void {
    // "bottom:360:170" has no fourth field, so the panels stay open. The whole text is passed on,
    // as FcocusUiPanel reads just the first three fields.
    if ((spot ?? '').split(':')[3] === '1') this.hidePanels();
    ui.openPanel('FcocusUiPanel', { param: spot, zIndex: Define.UI_TIP_ZINDEX });
  }

  private hidePanels(): void {
    this.emit('HIDE_ALL_UI_PANEL');
  }
}
