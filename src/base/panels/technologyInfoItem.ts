// One technology of a building class: its effect now and at the next level, and the action available now.

import { IconType } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import { log } from '../../engine/log';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import type { ProgressBar } from '../../engine/widgets/ProgressBar';
import { showIcon } from '../../ui/itemPicture';
import type { TextButton } from '../../ui/kit';
import { Ink } from '../../ui/kit/look';
import { ListItem } from '../../ui/ListItem';
import { openItemAccess } from '../../ui/openItemAccess';
import { getGemPrice } from '../model/getGemPrice';
import { classRow } from './classRow';
import { Tiles } from './Tiles';
import { technologyEffects } from './technologyEffects';

/**
 * The list hands a row its class and technology id through setData, which draws the fixed parts
 * and then calls refresh for what depends on the level. There initBtn turns on one of the full,
 * condition, research and upgrade nodes, and initStyle reads those nodes to colour the medal, so
 * it has to run after initBtn. Item events rerun only initStyle, while the end of an upgrade
 * reruns the whole refresh. As long as the research node is on, update redraws the countdown.
 */
export interface TechnologyEntry {
  unitClass: string;
  id: string;
}

declare module '../../engine/node' {
  interface NodeEvents {
    /** Asks the panel to scroll to the technology that unlocks the others. */
    GOTO_CONDITION_TECHNOLOGY: undefined;
  }
}

const ICON = 64;
const TAG_ICON = 40;
const TILE_SCALE = 0.74;
const LEVEL = { none: Ink.short, some: Ink.text };
/** Background colour of the icon, by state. */
const MEDAL = { can: 0xc3ee8f, running: 0xa9e4e2, cannot: 0xeadfce, full: 0xffd75e };

export class technologyInfoItem extends ListItem<TechnologyEntry> {
  medal!: Need<Node>;
  iconSprite!: Need<Sprite>;
  tagSprite!: Need<Sprite>;
  title!: Need<Label>;
  level!: Need<Label>;
  power!: Need<Label>;
  fullNode!: Need<Node>;
  conditionNode!: Need<Node>;
  researchNode!: Need<Node>;
  upgradeNode!: Need<Node>;
  conditionLabel!: Need<Label>;
  progressBar!: Need<ProgressBar>;
  timeLabel!: Need<Label>;
  gemLabel!: Need<Label>;
  itemLayout!: Need<Node>;
  btnUpgrade!: Need<TextButton>;
  /**
   * Undefined until setData runs. Until then refresh and initStyle return at once, so enabling the
   * row or an item event draws nothing.
   */
  private entry: TechnologyEntry | undefined;
  private readonly costs = new Tiles();

  override onEnable(): void {
    GlobalEvent.on('ITEM_ADD', this.initStyle, this);
    GlobalEvent.on('ITEM_DEDUCT', this.initStyle, this);
    GlobalEvent.on('UPGRADE_TECHNOLOGY_OVER', this.refresh, this);
    // Catches up on events missed while disabled.
    this.refresh();
  }

  override onDisable(): void {
    GlobalEvent.offOwner(this);
  }

  private get technologies() {
    return Utils.getRootModel('NewTechnologyMgr')!;
  }

  override setData(entry: TechnologyEntry): void {
    this.entry = entry;
    const row = Utils.getRootModel('ConfigMgr')!.getUnitTechnologyConfig()[entry.id];
    showIcon(this.iconSprite, ICON, row?.icon);
    showIcon(this.tagSprite, TAG_ICON, classRow(entry.unitClass)?.icon);
    this.title.text = row?.name ?? '';
    this.refresh();
  }

  private refresh(): void {
    if (!this.entry) return;
    const { unitClass, id } = this.entry;
    const level = this.technologies.getTechnologyLv(unitClass, id);
    this.level.text = level ? `等级${level}` : '未激活';
    this.level.node.color = level ? LEVEL.some : LEVEL.none;
    this.initPowerInfo(id, level);
    this.initBtn(unitClass, id, level);
    this.initStyle();
  }

  /** "…提升5%(6%)": from level 1 on, the value of the next level follows in brackets. */
  private initPowerInfo(id: string, level: number): void {
    // A technology at level 0 has no effect yet, so the effect of level 1 is shown instead.
    const [key = '', value = ''] = this.getPower(id, Math.max(level, 1));
    let text = technologyEffects[key];
    if (text === undefined) {
      log.error('找不到插件信息', key);
      return;
    }
    let shown = value;
    // A list of 5 levels has a next one at level 3 but none at level 5. Level 0 is left out
    // because the value shown is already that of level 1.
    const hasNext = level > 0 && this.technologies.getTechnologyLvList(id).length > level;
    if (hasNext) {
      // Moves the percent sign from the template to behind both numbers. With "提升{0}%", value 5
      // and next value 6, the template becomes "提升{0}" and the inserted text reads 5%(6%). If the
      // sign stayed in the template, it would appear once more after the bracket.
      const unit = text.includes('%') ? '%' : '';
      text = text.replace('%', '');
      shown = `${value}${unit}<color=#0f6f73>(${this.getPower(id, level + 1)[1]}${unit})</color>`;
    }
    this.power.text = text.replaceAll('{0}', shown);
  }

  /**
   * Splits the first power entry of a level, so "k;5" gives "k" and "5". Without an entry the
   * array is empty, and the destructuring in initPowerInfo falls back on its defaults.
   */
  private getPower(id: string, level: number): string[] {
    return this.technologies.getTechnologyPowerList(id, level)[0]?.split(';') ?? [];
  }

  /**
   * Full is tested before locked and locked before running, and each later test excludes the
   * earlier ones. Exactly one of the four nodes is therefore active afterwards, even if several
   * conditions hold at once.
   */
  private initBtn(unitClass: string, id: string, level: number): void {
    const { technologies } = this;
    const condition = technologies.getTechnologyUpgradeCondition(id, level + 1);
    const isFull = !technologies.isHasNextTechnology(unitClass, id);
    // Only the result 0 locks the technology. Without a GameConditionMgr the chain gives
    // undefined, which isn't 0, so the technology counts as unlocked.
    const isLocked = !isFull && Utils.getRootModel('GameConditionMgr')?.checkConditions(condition) === 0;
    const isRunning = !isFull && !isLocked && technologies.getTechnologyUpgradeState(unitClass, id) > 0;
    this.fullNode.active = isFull;
    this.conditionNode.active = isLocked;
    this.researchNode.active = isRunning;
    this.upgradeNode.active = !isFull && !isLocked && !isRunning;
    if (isLocked) this.conditionLabel.text = `研究等级 等级 ${technologies.getNeededResearchLevel(id, level + 1)}`;
    if (isRunning) this.showTime();
    // The other three states pass an empty list, so a full technology never asks for the costs of
    // a level that doesn't exist.
    const costs = this.upgradeNode.active ? technologies.getTechnologyUpgradeItem(id, level + 1) : [];
    this.costs.show(this.itemLayout, costs, { scale: TILE_SCALE, type: IconType.COMMON_USE_ITEM });
  }

  private initStyle(): void {
    if (!this.entry) return;
    const canUpgrade = this.technologies.canTechnologyUpgrade(this.entry.unitClass, this.entry.id);
    this.btnUpgrade.disabled = !canUpgrade;
    this.medal.color = this.getMedalColor(canUpgrade);
  }

  /**
   * Full and running take precedence over `canUpgrade`. Both are read from the nodes as initBtn
   * last left them.
   */
  private getMedalColor(canUpgrade: boolean): number {
    if (this.fullNode.active) return MEDAL.full;
    if (this.researchNode.active) return MEDAL.running;
    return canUpgrade ? MEDAL.can : MEDAL.cannot;
  }

  override update(): void {
    if (this.researchNode.active) this.showTime();
  }

  private showTime(): void {
    const { unitClass, id } = this.entry!;
    const left = this.technologies.getTechnologyLeftTime(unitClass, id) ?? 0;
    const total = this.technologies.getTechnologyUpgradeTime(id, this.technologies.getTechnologyLv(unitClass, id) + 1);
    // With 30 left of 120, the bar stands at 1 - 30 / 120 = 0.75. A total of 0 gives a full bar
    // instead of a division by zero.
    this.progressBar.progress = total > 0 ? 1 - left / total : 1;
    // Adding one before rounding down keeps the text above zero while time remains: 0.3 shows as
    // 1, and 4.2 as 5.
    this.timeLabel.text = left > 0 ? Utils.getTimerStr(Math.floor(left + 1)) : '00:00';
    this.gemLabel.text = String(getGemPrice(left));
    // The row doesn't change state itself. It repeats this check on each update until a refresh,
    // such as the one on UPGRADE_TECHNOLOGY_OVER, finds another state.
    if (left <= 0) this.technologies.checkTechnologyUpgradeProgress(unitClass, id);
  }

  onClickUpgrade(): void {
    const { unitClass, id } = this.entry!;
    this.technologies.onTechnologyUpgrade(unitClass, id, {
      // Reads the entry when the callback runs, so a row that has been given other data meanwhile
      // redraws that data.
      success: () => this.refresh(),
      fail: (reason) => Utils.showTip(reason),
      failGoto: openItemAccess,
    });
  }

  onClickAddSpeedGem(): void {
    this.technologies.ontechnologyUpgradeAddSpeedGem(this.entry!.unitClass, this.entry!.id);
  }

  gotoConditionTech(): void {
    this.node.dispatch('GOTO_CONDITION_TECHNOLOGY', undefined);
  }
}
