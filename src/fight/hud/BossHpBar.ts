// A boss has several bars on top of each other, each in its own colour; a number says how many are left.
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import { HpBar } from './HpBar';

const USUAL_COUNT = 10;
const BLACK = 0x000000;

export class BossHpBar extends HpBar {
  countLabel!: Need<Label>;
  /** Holds the count; it goes with the last layer. */
  countNode!: Need<Node>;
  bgBarNode!: Need<Node>;
  frontBarNode!: Need<Node>;
  /** From the last layer up; after them the first comes again. */
  hpColorList: readonly number[] = [];
  private hpBarTotalCount = USUAL_COUNT;
  private currHpCount = 0;

  setHpBarTotalCount(count: number | undefined): void {
    this.hpBarTotalCount = count || USUAL_COUNT;
  }

  override updateHpBar(percent: number): void {
    const layers = Math.max(0, percent) * this.hpBarTotalCount;
    const layer = Math.ceil(layers);
    this.setHpBarCount(layer);
    this.setHpBarPercent(layer > 1 ? layers - (layer - 1) : layers);
  }

  private setHpBarCount(layer: number): void {
    if (layer === this.currHpCount || layer <= 0) return;
    this.currHpCount = layer;
    this.setHpBgBar(1);
    this.frontBarNode.color = this.getColor(layer - 1);
    this.bgBarNode.color = layer > 1 ? this.getColor(layer - 2) : BLACK;
    this.countNode.active = layer > 1;
    this.countLabel.text = `x${layer}`;
  }

  private getColor(index: number): number {
    return this.hpColorList[index % this.hpColorList.length]!;
  }
}
