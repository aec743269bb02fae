// Progress to the next level, with a paler preview of the selected crystals. Both grow slowly and shrink at once.
import { Component, type Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';

interface Growth {
  target: number;
  shown: number;
}

export class EquipXpProgressBar extends Component {
  barSprite!: Need<Node>;
  cacheSprite!: Need<Node>;
  maxBarValue = 430;
  /** Share of the whole bar per second. */
  changeSpeed = 0.5;
  /** Minimum width, so that the round ends fit. */
  least = 0;
  private value: Growth | undefined;
  private cache: Growth | undefined;

  get progressValue(): number {
    return this.value?.target ?? 0;
  }

  set progressValue(target: number) {
    this.value = grow(this.value, target);
    this.draw();
  }

  get progressCacheValue(): number {
    return this.cache?.target ?? 0;
  }

  set progressCacheValue(target: number) {
    this.cache = grow(this.cache, target);
    this.draw();
  }

  override update(dt: number): void {
    const parts = [this.value, this.cache];
    if (parts.every((part) => !part || part.shown === part.target)) return;
    for (const part of parts) if (part) part.shown = Math.min(part.target, part.shown + dt * this.changeSpeed);
    this.draw();
  }

  private draw(): void {
    this.drawPart(this.barSprite, this.value);
    this.drawPart(this.cacheSprite, this.cache);
  }

  private drawPart(node: Node, part: Growth | undefined): void {
    const share = Math.min(1, part?.shown ?? 0);
    node.active = share > 0;
    node.width = Math.max(this.least, this.maxBarValue * share);
  }
}

/** The first value is shown without animation. */
function grow(part: Growth | undefined, target: number): Growth {
  return { target, shown: part?.shown ?? target };
}
