// Formula that shows its materials, but not its result.
import { Utils } from '../../../core/Utils';
import { parseKind } from '../../../data/cells';
import { Component, type Need } from '../../../engine/component';
import type { AccurateFormulaEquipmentItem } from './AccurateFormulaEquipmentItem';

export class AccurateFormulaItem extends Component {
  /** By table column; empty ones leave no gap. */
  materials!: Need<readonly AccurateFormulaEquipmentItem[]>;

  init(fomulaId: string): void {
    const row = Utils.getRootModel('ConfigMgr')!.getSynthesisFomulaConfig(fomulaId);
    const items = [row?.material1, row?.material2, row?.material3].flatMap((cell) => parseKind(cell, '|') ?? []);
    this.materials.forEach((material, i) => {
      const item = items[i];
      material.node.active = item !== undefined;
      if (item) material.init(item, i < items.length - 1 ? '+' : '=');
    });
  }
}
