// Leads from a building's panel to the next building of its kind, or to the one before.
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { UiComponent } from '../../ui/UiComponent';
import type { Building } from '../types';
import type { UnitParams } from './UnitPanel';

export class UnitSteps extends UiComponent {
  /** Both arrows; hidden where there is nowhere to go. */
  arrows!: Need<Node>;
  private unitIndex = '';
  private target: Building | undefined;

  override onInit({ unitIndex = '' }: UnitParams): void {
    this.unitIndex = unitIndex;
    this.target = undefined;
    this.arrows.active = this.find(1) !== undefined;
  }

  /** The first of its kind in this direction that is unlocked, in a ring. */
  private find(step: 1 | -1): Building | undefined {
    const village = Utils.getRootModel('NewUnitMgr')!;
    const unitClass = village.getLogicUnit(this.unitIndex)?.getUnitClass() ?? '';
    const all = village.getUnitsByClass(unitClass);
    const own = all.findIndex((unit) => unit.getIndex() === this.unitIndex);
    const others = [...all.slice(own + 1), ...all.slice(0, own)];
    if (step === -1) others.reverse();
    return others.find((unit) => unit.getUnitUnlock());
  }

  onClickPreUnit(): void {
    this.changeUnit(this.find(-1));
  }

  onClickNextUnit(): void {
    this.changeUnit(this.find(1));
  }

  private changeUnit(target: Building | undefined): void {
    if (!target) return;
    this.target = target;
    this.closePanel();
  }

  /** The other building opens its own panel, often this same one. */
  override onClosed(): void {
    if (this.target) GlobalEvent.emit('ON_CLICK_UNIT', this.target.getIndex());
  }
}
