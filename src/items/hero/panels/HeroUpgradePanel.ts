// Upgrades the hero's level; shows the gain and the costs. If an item is missing, a panel says where to get it.
import { IconType } from '../../../core/GameEnum';
import { GlobalEvent } from '../../../core/GlobalEvent';
import type { ItemRecord } from '../../../core/helpers/lists';
import { Utils } from '../../../core/Utils';
import type { Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import type { Label } from '../../../engine/visuals/Label';
import type { ClipPlayer } from '../../../engine/widgets/ClipPlayer';
import { SoundDefine } from '../../../tables/common/SoundDefine';
import { openAbove } from '../../../ui/openAbove';
import { playEffect } from '../../../ui/playEffect';
import { UiComponent } from '../../../ui/UiComponent';
import type { Btn } from '../../../ui/widgets/Btn';
import type { ItemIcon } from '../../types';

/**
 * Shows the hero's level and figures, what the next level adds and what it costs, and lets the
 * player buy it. On opening and after a level-up, refresh redraws everything, while a change of
 * money only sets the button again. The icons and the check whether the player can pay both take
 * their costs from getCosts, so they agree.
 */
export class HeroUpgradePanel extends UiComponent {
  level!: Need<Label>;
  attack!: Need<Label>;
  maxHp!: Need<Label>;
  addAttack!: Need<Label>;
  addMaxHp!: Need<Label>;
  upgradeBlock!: Need<Node>;
  maxTip!: Need<Node>;
  costs!: Need<Node>;
  button!: Need<Btn>;
  animation!: Need<ClipPlayer>;
  private icons: ItemIcon[] = [];

  override onLoad(): void {
    GlobalEvent.on('HERO_LEVEL_UP', this.onLevelUp, this);
    GlobalEvent.on('UPDATE_ECONOMIC_VALUE', this.onMoneyChanged, this);
  }

  override onDestroy(): void {
    GlobalEvent.offOwner(this);
  }

  override onInit(): void {
    // The panel opens without the level-up clip playing.
    this.animation.stop();
    this.refresh();
  }

  override onClosed(): void {
    this.clearCosts();
  }

  private onLevelUp(): void {
    // The event is global and can arrive while the panel isn't running. Then neither clip nor
    // sound may start; onInit refreshes the figures at the next opening.
    if (!this.node.running) return;
    this.refresh();
    this.animation.play();
    playEffect(SoundDefine.ROLE_LEVEL_UP);
  }

  /** The upgrade may have become affordable. */
  private onMoneyChanged(): void {
    if (this.node.running) this.updateButton();
  }

  private refresh(): void {
    const heroes = Utils.getRootModel('HeroMgr')!;
    const config = Utils.getRootModel('ConfigMgr')!;
    const hero = heroes.curr_hero;
    const { level, attack, maxHp } = heroes.getHeroProperties(hero);
    const now = config.getHeroLevelConfig(hero, level);
    // No row for the next level means that the hero is at the top: the gains stay blank and the
    // tip replaces the upgrade block.
    const next = config.getHeroLevelConfig(hero, level + 1);
    this.level.text = `等级 ${level}`;
    this.attack.text = String(attack);
    this.maxHp.text = String(maxHp);
    // The gain is the difference between two table rows: 120 now and 135 next gives "+15".
    this.addAttack.text = now && next ? `+${next.attack - now.attack}` : '';
    this.addMaxHp.text = now && next ? `+${next.maxHp - now.maxHp}` : '';
    this.upgradeBlock.active = !!next;
    this.maxTip.active = !next;
    this.showCosts();
    this.updateButton();
  }

  /**
   * Costs are looked up by the level to be reached, so a hero of level 4 pays what is listed for
   * 5. Resources come before materials, and a column without costs adds nothing to the list.
   */
  private getCosts(): ItemRecord[] {
    const heroes = Utils.getRootModel('HeroMgr')!;
    const hero = heroes.curr_hero;
    const next = heroes.getHeroLevel(hero) + 1;
    const columns = ['upgradeUseResource', 'upgradeUseMaterial'] as const;
    return columns.flatMap((column) => heroes.getUpgradeItem(hero, next, column) ?? []);
  }

  private showCosts(): void {
    this.clearCosts();
    const tell = ({ id }: ItemRecord) => openAbove(this.node, 'ItemInfoPanel', { iconData: { id } });
    for (const cost of this.getCosts()) {
      const icon = Utils.getRootModel('ItemMgr')!.generateItemIcon(cost, tell, IconType.COMMON_USE_ITEM_WIDTH);
      // A cost without an icon is skipped here, but it still counts in updateButton.
      if (!icon) continue;
      this.icons.push(icon);
      this.costs.attach(icon.node);
    }
  }

  private updateButton(): void {
    const heroes = Utils.getRootModel('HeroMgr')!;
    this.button.node.emit('initBtn', {
      text: '升 级',
      notEnable: !Utils.getRootModel('ItemMgr')!.canDeductItems(this.getCosts()),
      // The hero is read when the button is pressed, not when it is set up.
      pressCallback: () => heroes.upgradeHero(heroes.curr_hero),
    });
  }

  private clearCosts(): void {
    for (const icon of this.icons) icon.removeSelf();
    // The list must be emptied along with the icons, or the next redraw would remove the same ones
    // again.
    this.icons = [];
  }
}
