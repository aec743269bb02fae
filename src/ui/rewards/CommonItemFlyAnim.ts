// Icon that scatters from its start and flies to a counter. Its node destroys itself at the end.
import { Define } from '../../core/Define';
import { BundleName } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import { load } from '../../engine/bundles';
import { Component, type Need } from '../../engine/component';
import type { Point } from '../../engine/node';
import { screen } from '../../engine/screen';
import { quadOut, sineOut, tween } from '../../engine/tween';
import type { Sprite } from '../../engine/visuals/Sprite';

export interface Flight {
  /** In the parent's space. Default: from the centre of the screen to the middle of its upper edge. */
  startPosition?: Point;
  endPosition?: Point;
  /** Path in the bundle "ui". Without it there is no animation. */
  iconPath?: string;
  closeCallback?: () => void;
}

export class CommonItemFlyAnim extends Component {
  icon!: Need<Sprite>;
  minRange = 20;
  maxRange = 50;
  diffusionTime = 0.3;
  flyTime = 1;
  delayTime = 0.2;

  init({ startPosition, endPosition, iconPath, closeCallback }: Flight): void {
    const { node } = this;
    const start = startPosition ?? this.onScreen(0.5);
    const end = endPosition ?? this.onScreen(1);
    Object.assign(node, { x: start.x, y: start.y, zIndex: Define.UI_TOP_ZINDEX });
    if (!iconPath) return;
    load(this, BundleName.UI, iconPath, 'picture', (_, picture) => {
      this.icon.picture = picture;
    });
    const radius = Utils.random(this.minRange, this.maxRange);
    const away = () => (Utils.random(0, 20) / 10 - 1) * radius;
    tween(node)
      .delay(this.delayTime)
      .to(this.diffusionTime, { x: start.x + away(), y: start.y + away() }, sineOut)
      .to(this.flyTime, { x: end.x, y: end.y }, quadOut)
      .call(() => {
        closeCallback?.();
        node.destroy();
      })
      .start();
  }

  private onScreen(height: number): Point {
    const point = { x: screen.width / 2, y: screen.height * height };
    return this.node.parent?.fromWorld(point) ?? point;
  }
}
