// Short entry of a technology for selection: name, level, and whether it can be upgraded.
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { TechnologyEntry } from './technologyInfoItem';

/**
 * init fills the labels from the models and keeps the id, which onClick then sends both as a
 * global event and from its own node, so init has to come first. Nothing here listens for changes;
 * a new level shows only after another init.
 */
declare module '../../engine/node' {
  interface NodeEvents {
    /** Id of the technology. */
    selectTechnologyItem: string;
  }
}

export class technologyItem extends Component {
  title!: Need<Label>;
  level!: Need<Label>;
  lockTip!: Need<Label>;
  upgradeTip!: Need<Node>;
  private id = '';

  init({ unitClass, id }: TechnologyEntry): void {
    const technologies = Utils.getRootModel('NewTechnologyMgr')!;
    const level = technologies.getTechnologyLv(unitClass, id);
    // Asks for the condition of level 1 whatever the current level is. "lv;5" gives the tip "建筑等级
    // 5 级", and another kind leaves it blank.
    const [kind, needed] = technologies.getTechnologyUpgradeCondition(id, 1).split(';');
    this.id = id;
    this.title.text = Utils.getRootModel('ConfigMgr')!.getUnitTechnologyConfig()[id]?.name ?? '';
    this.level.text = `等级: ${level || '待激活'}`;
    this.lockTip.text = kind === 'lv' ? `建筑等级 ${needed} 级` : '';
    this.upgradeTip.active = technologies.canTechnologyUpgrade(unitClass, id);
  }

  onClick(): void {
    GlobalEvent.emit('SELECT_TECH', this.id);
    this.node.dispatch('selectTechnologyItem', this.id);
  }
}
