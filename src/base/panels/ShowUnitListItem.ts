// One class of buildings in the overview. Several buildings unfold below it; a single one opens directly.
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { quadOut, stopTweens, tween } from '../../engine/tween';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import { showIcon } from '../../ui/itemPicture';
import type { TextButton } from '../../ui/kit';
import type { Building } from '../types';
import { classRow } from './classRow';
import { perMinute, ShowUnitListChildItem } from './ShowUnitListChildItem';

/**
 * Builds a row for each usable building of a class and stacks the rows in a layout that stays
 * hidden until unfolded. The number of usable buildings decides which control shows: none gives
 * the lock tip and mask, one the direct button, several the unfold button. Opening and closing
 * animate the layout's height together with the rows, which play their own staggered animations.
 * Call init once, before anything reads the income, because it creates the rows and adds to the
 * height.
 */
const ICON = 68;
/** Seconds between the animations of two rows. */
const APART = { open: 0.06, close: 0.01 };
const CLOSE_SECONDS = 0.15;

export class ShowUnitListItem extends Component {
  title!: Need<Label>;
  iconSprite!: Need<Sprite>;
  time!: Need<Label>;
  btnOpen!: Need<TextButton>;
  btnOff!: Need<TextButton>;
  btnGoto!: Need<TextButton>;
  unlockTip!: Need<Node>;
  maskNode!: Need<Node>;
  /** Anchored at the top, so that growing moves the following items down. */
  unitLayout!: Need<Node>;
  unitChildItem!: Need<() => Node>;
  gap = 0;
  private units: readonly Building[] = [];
  private lockTip = '';
  private rows: ShowUnitListChildItem[] = [];
  private height = 0;

  init(unitClass: string): void {
    const row = classRow(unitClass);
    this.title.text = row?.name ?? '';
    showIcon(this.iconSprite, ICON, row?.icon);
    const all = Utils.getRootModel('NewUnitMgr')!.getUnitsByClass(unitClass);
    // An unlocked place counts even if nothing is built on it, so it can be opened from here.
    this.units = all.filter((unit) => unit.getLevel() > 0 || unit.getUnitUnlock());
    this.rows = this.units.map((unit) => {
      const node = this.unitLayout.attach(this.unitChildItem());
      // Rows hang below the top edge, placed by their centres. With rows 40 high and a gap of 10,
      // the centres are at -20 and -70 and the height ends at 100.
      node.y = -this.height - node.height / 2;
      this.height += node.height + this.gap;
      const item = node.need(ShowUnitListChildItem);
      item.init(unit, (chosen) => this.go(chosen));
      return item;
    });
    this.time.text = perMinute(this.getWorkTime());
    const { length } = this.units;
    this.lockTip = all[0]?.getLockTip() ?? '';
    this.unlockTip.active = length === 0;
    this.maskNode.active = length === 0;
    this.btnGoto.node.active = length === 1;
    this.btnOpen.node.active = length > 1;
    this.btnOff.node.active = false;
    this.unitLayout.active = false;
  }

  getWorkTime(): number {
    return this.rows.reduce((sum, row) => sum + row.getWorkTime(), 0);
  }

  onOpenPanel(): void {
    this.btnOpen.node.active = false;
    this.btnOff.node.active = true;
    this.unitLayout.active = true;
    // Growth lasts as long as the whole stagger: three rows take 0.18 seconds and start at 0, 0.06
    // and 0.12.
    this.growTo(this.height, APART.open * this.rows.length);
    for (const [i, row] of this.rows.entries()) row.playStartAnimation(i * APART.open);
  }

  onOffPanel(): void {
    this.btnOpen.node.active = true;
    this.btnOff.node.active = false;
    // Reversed, so the bottom row fades first, as the layout shrinks upwards.
    for (const [i, row] of [...this.rows].reverse().entries()) row.playEndAnimation(i * APART.close);
    this.growTo(0, CLOSE_SECONDS, () => {
      this.unitLayout.active = false;
    });
  }

  private growTo(height: number, seconds: number, done = () => {}): void {
    // Reopening during a close must also cancel the pending callback, or it would hide the layout
    // that was just unfolded.
    stopTweens(this.unitLayout);
    tween(this.unitLayout).to(seconds, { height }, quadOut).call(done).start();
  }

  onGoto(): void {
    if (this.units[0]) this.go(this.units[0]);
  }

  onPressedLocked(): void {
    Utils.showTip(this.lockTip);
  }

  private go(unit: Building): void {
    GlobalEvent.emit('ON_CLICK_UNIT', unit.getIndex());
    this.node.dispatch('CLOSE_PANEL', undefined);
  }
}
