// Row of boss health bars at the top of the screen. The place of a dead boss stays empty, so that the other bars don't
// move. On low screens the row would cover bosses at the rear of the field, so it moves up and replaces the hero's
// upgrades.
import { BaseModule } from '../../core/BaseModule';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Node, Point } from '../../engine/node';
import { pin, screen } from '../../engine/screen';
import { type BarSize, BossHpBar } from './BossHpBar';

interface Row extends BarSize {
  /** x of the first medal, and the distance between medals. */
  x: number;
  step: number;
}

const ONE: Row = { x: 110, step: 0, width: 520, height: 36, medal: 1, name: 1 };
const TWO: Row = { x: 54, step: 330, width: 272, height: 28, medal: 0.84, name: 0.82 };
/** For three bosses or more. */
const MANY = { x: 48, height: 28, medal: 0.8, name: 0.82 };
const WIDTH = 672;
const GAP = 54;

/** Distance from the top of the screen, normally and on low screens. */
const TOP = 208;
const TOP_OF_LOW = 132;
/** Distance from there to the lower edge of a medal. */
const MEDAL_BOTTOM = 48;
/** Height above the bottom of the screen that the tallest boss reaches at the rear of the field. */
const TALLEST_BOSS = 1100;

function rowOf(count: number): Row {
  if (count <= 2) return count === 2 ? TWO : ONE;
  const step = WIDTH / count;
  return { ...MANY, step, width: step - GAP };
}

export class BoosHpBarMgr extends BaseModule {
  listPanel!: Need<Node>;
  /** By position in the row. */
  private readonly bars: BossHpBar[] = [];
  /** Seconds until the head of an announced boss lands. */
  private headIn = 0;
  private headPlace = 0;

  override onLoad(): void {
    this.on('ADD_BOSS_HP_BAR', this.addBar);
    this.on('ON_BOSS_HP_BAR_REMOVED', this.checkShown);
    screen.events.on('RESIZED', this.checkShown, this);
    this.checkShown();
  }

  override onDestroy(): void {
    super.onDestroy();
    screen.events.offOwner(this);
  }

  /**
   * Announces a boss whose head lands here after `seconds`. Its health bar waits for the head, and then grows out of
   * the medal.
   */
  awaitHead(seconds: number): void {
    this.headIn = seconds;
    this.headPlace = this.freePlace;
  }

  /** Where the head lands: centre of the medal on the screen, and its scale. */
  get landing(): Point & { scale: number } {
    const place = this.headPlace;
    const { x, step, medal } = rowOf(Math.max(this.bars.length, place + 1));
    return { ...this.listPanel.toScreen({ x: x + place * step, y: 0 }), scale: medal };
  }

  private get freePlace(): number {
    const left = this.bars.findIndex(({ valid }) => !valid);
    return left < 0 ? this.bars.length : left;
  }

  private addBar(node: Node): void {
    this.listPanel.attach(node);
    this.checkShown();
    const bar = node.need(BossHpBar);
    if (this.bars.includes(bar)) return;
    const place = this.freePlace;
    const isFirst = this.bars.length === 0;
    for (const other of this.bars) if (other.valid) other.shrink();
    this.bars[place] = bar;
    bar.appear(place, this.headIn, isFirst);
    this.headIn = 0;
    const row = rowOf(this.bars.length);
    this.bars.forEach((bar, at) => {
      if (bar.valid) bar.moveTo(row.x + at * row.step, row);
    });
  }

  private checkShown(): void {
    this.listPanel.active = this.listPanel.children.length > 0;
    if (!this.listPanel.active) this.bars.length = 0;
    const isLow = screen.height - screen.safe.top - TOP - MEDAL_BOTTOM < TALLEST_BOSS;
    pin(this.node, { top: isLow ? TOP_OF_LOW : TOP });
    Utils.getRootModel('BattleTcoList')?.setReplaced(this, isLow && this.listPanel.active);
  }

  override update(dt: number): void {
    this.headIn = Math.max(0, this.headIn - dt);
  }
}
