// Arrows in a building's panel that lead to the next and the previous building of its kind.
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { UiComponent } from '../../ui/UiComponent';
import type { Building } from '../types';
import type { UnitParams } from './UnitPanel';

export class UnitSteps extends UiComponent {
  arrows!: Need<Node>;
  private unitIndex = '';
  private target: Building | undefined;

  override onInit({ unitIndex = '' }: UnitParams): void {
    this.unitIndex = unitIndex;
    this.target = undefined;
    const isUnlocked = Utils.getRootModel('NewUnitMgr')!.getLogicUnit(unitIndex)?.getUnitUnlock();
    // None on a locked place, because they wouldn't lead back to it.
    this.arrows.active = isUnlocked === true && this.find(1) !== undefined;
  }

  /** The next unlocked building of the same kind in this direction; wraps around at the end. */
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

  /** The other building often uses the same panel, so it opens after this one has closed. */
  override onClosed(): void {
    if (this.target) GlobalEvent.emit('ON_CLICK_UNIT', this.target.getIndex());
  }
}
