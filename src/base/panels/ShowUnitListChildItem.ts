// One building in the overview: its level, its automatic income, and a button that opens it.
import { Utils } from '../../core/Utils';
import { Component, type Need } from '../../engine/component';
import { backOut, stopTweens, tween } from '../../engine/tween';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import { showIcon } from '../../ui/itemPicture';
import type { TextButton } from '../../ui/kit';
import type { Building } from '../types';
import { classRow } from './classRow';

/**
 * Shows one building as a row and works out its income per minute once, in init, so that the
 * parent item can add up the rows through getWorkTime. A row starts transparent and appears only
 * when the parent plays its start animation. Tapping the button hands the building back to the
 * parent, which does the opening.
 */
const ICON = 56;
const SECONDS = 0.2;

export class ShowUnitListChildItem extends Component {
  title!: Need<Label>;
  iconSprite!: Need<Sprite>;
  time!: Need<Label>;
  btnGoto!: Need<TextButton>;
  /** Coins per minute. */
  private workTime = 0;

  init(unit: Building, go: (unit: Building) => void): void {
    const level = unit.getLevel();
    this.workTime = getYield(unit);
    this.title.text = level > 0 ? `${level}级` : '未建造';
    showIcon(this.iconSprite, ICON, classRow(unit.getUnitClass())?.icon);
    this.time.text = perMinute(this.workTime);
    // Highlights buildings that aren't built yet.
    this.btnGoto.glaze = level > 0 ? 'sky' : 'honey';
    this.btnGoto.press = () => go(unit);
    this.node.opacity = 0;
  }

  getWorkTime(): number {
    return this.workTime;
  }

  playStartAnimation(delay: number): void {
    // Stops a fade-out that may still be running, which would otherwise compete with this
    // animation for the opacity.
    stopTweens(this.node);
    Object.assign(this.node, { scale: 0.8, opacity: 0 });
    tween(this.node).delay(delay).to(SECONDS, { scale: 1, opacity: 255 }, backOut).start();
  }

  playEndAnimation(delay: number): void {
    stopTweens(this.node);
    tween(this.node)
      .delay(delay)
      .to(SECONDS / 2, { opacity: 0 })
      .start();
  }
}

/** Coins per minute; 0 without auto-collect. */
function getYield(unit: Building): number {
  const collecting = Utils.getRootModel('UnitCollectMgr')!;
  const index = unit.getIndex();
  // Unbuilt, locked or manually collected buildings count as 0, so perMinute leaves their text
  // empty.
  if (unit.getLevel() <= 0 || !unit.getUnitUnlock() || !collecting.getAutoMode(index)) return 0;
  const [first] = collecting.getCollectVelocity(index, true);
  // The amount per cycle divided by the cycle's seconds, times 60: 5 coins every 8 seconds give
  // 37.5, rounded to 38.
  return Math.round(((first?.quantity ?? 0) / unit.getCollectTotalTime()) * 60);
}

export const perMinute = (coins: number): string => (coins > 0 ? `${coins}/分` : '');
