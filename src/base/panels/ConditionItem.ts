// One condition for upgrading the tree of life: a number of buildings of a class and level. A tap opens one of them.

import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import { showIcon } from '../../ui/itemPicture';
import { Ink } from '../../ui/kit/look';
import type { Building } from '../types';
import { classRow } from './classRow';

const ICON = 60;
const OWNED = { enough: Ink.text, short: Ink.short };

export class ConditionItem extends Component {
  iconSprite!: Need<Sprite>;
  levelLabel!: Need<Label>;
  ownedLabel!: Need<Label>;
  neededLabel!: Need<Label>;
  checkNode!: Need<Node>;
  gotoNode!: Need<Node>;
  private place: Building | undefined;

  /** E.g. "buildLevel:kindWood-3:2". */
  init(condition: string): void {
    const [, building = '', needed = ''] = condition.split(':');
    const [unitClass = '', level = ''] = building.split('-');
    const owned = Utils.getRootModel('NewUnitMgr')!.getUnitNum(unitClass, Number(level));
    const isMet = owned >= Number(needed);
    showIcon(this.iconSprite, ICON, classRow(unitClass)?.icon);
    this.levelLabel.text = `lv. ${level}`;
    this.ownedLabel.text = String(owned);
    this.ownedLabel.node.color = isMet ? OWNED.enough : OWNED.short;
    this.neededLabel.text = `/${needed}`;
    this.checkNode.active = isMet;
    this.gotoNode.active = !isMet;
    this.place = findPlace(unitClass, Number(level), isMet);
  }

  onGoto(): void {
    if (!this.place) return;
    GlobalEvent.emit('ON_CLICK_UNIT', this.place.getIndex());
    this.node.dispatch('CLOSE_PANEL', undefined);
  }
}

/**
 * If the condition is met, a building that counts for it. Otherwise an unlocked one below `level`, or else a locked one,
 * whose panel says how to unlock it.
 */
function findPlace(unitClass: string, level: number, isMet: boolean): Building | undefined {
  const all = Utils.getRootModel('NewUnitMgr')!.getUnitsByClass(unitClass);
  const isLow = (unit: Building) => unit.getLevel() < level;
  if (isMet) return all.find((unit) => !isLow(unit));
  return all.find((unit) => unit.getUnitUnlock() && isLow(unit)) ?? all.find(isLow);
}
