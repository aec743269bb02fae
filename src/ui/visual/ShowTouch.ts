// Shows a star effect at every touch, above all screens. Its node must be a direct child of the root.
import { GlobalEvent } from '../../core/GlobalEvent';
import { Component, type Need } from '../../engine/component';
import { director } from '../../engine/director';
import type { Touch } from '../../engine/input';
import type { Node } from '../../engine/node';
import { Pool } from '../../engine/pool';
import { TOP_ZINDEX } from '../layers';
import { ClickEffect } from './ClickEffect';

/**
 * Attaches one effect node for each touch in the global event, taken from the pool or, if that has
 * none, built from the prefab. `ClickEffect` reports the end of its clip through the callback,
 * which puts the node back for a later touch. Destroying the component removes the listener and
 * clears the pool.
 */
export class ShowTouch extends Component {
  effectPrefab!: Need<() => Node>;
  private effects = new Pool();

  override onLoad(): void {
    director.persist(this.node);
    this.node.zIndex = TOP_ZINDEX;
    GlobalEvent.on('ON_SCREEN_TOUCH_BEGIN', this.onTouch, this);
  }

  override onDestroy(): void {
    GlobalEvent.offOwner(this);
    this.effects.clear();
  }

  onTouch(touches: Touch[]): void {
    for (const { startX, startY } of touches) {
      const effect = this.node.attach(this.effects.take() ?? this.effectPrefab());
      effect.need(ClickEffect).init({
        position: this.node.fromScreen({ x: startX, y: startY }),
        callback: ({ node }) => this.effects.put(node),
      });
    }
  }
}
