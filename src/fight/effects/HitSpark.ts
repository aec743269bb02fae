// Spark where a hit lands, turned along the hit's direction. Each fighter shows only the newest one, and a crowd only a
// few, so that they don't hide the fighters.
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { eachRun } from '../../engine/run';
import type { Particles } from '../../engine/visuals/Particles';
import type { EffectRequest } from '../types';
import { BattleEffect } from './BattleEffect';

/** Maximum number within this distance; other fighters only flash. */
const MAX = 3;
const NEAR = 170;

export class HitSpark extends BattleEffect {
  private static readonly all = new Set<HitSpark>();

  static {
    eachRun(() => HitSpark.all.clear());
  }

  /** Drawn as a downward cut. */
  turned!: Need<Node>;
  /** Shown for normal hits; critical and deadly ones show `heavy`. */
  plain!: Need<Node>;
  heavy: Node | undefined;
  glints!: Need<Node>;
  /** Only for deadly hits. */
  splinters!: Need<Particles>;
  /** Only cuts are turned. */
  isCut = false;

  override onEnable(): void {
    HitSpark.all.add(this);
  }

  override onDisable(): void {
    HitSpark.all.delete(this);
  }

  /** Restarts the spark of the same kind on the same fighter. Returns false if there is none. */
  static renew(request: EffectRequest): boolean {
    for (const spark of HitSpark.all) {
      if (spark.launcher !== request.launcher || spark.templateId !== request.templateId) continue;
      spark.restart(request);
      return true;
    }
    return false;
  }

  private restart(request: EffectRequest): void {
    const { dir, zIndex, position } = request;
    Object.assign(this.node, this.launcher!.node.toWorld(position));
    if (dir) this.dir = dir;
    if (zIndex) this.node.zIndex = zIndex;
    this.turn(request);
    this.playAnimation();
  }

  protected override onInit(request: EffectRequest): void {
    for (const other of HitSpark.all) if (other !== this && other.launcher === this.launcher) other.removeSelf();
    this.splinters.node.parent!.active = false;
    this.turn(request);
  }

  private turn({ angle = 0, isCrit = false, color }: EffectRequest): void {
    const isLast = color !== undefined;
    this.turned.active = false;
    this.turned.active = this.countNear() < MAX;
    this.glints.active = this.turned.active;
    if (this.heavy) {
      this.heavy.active = isCrit || isLast;
      this.plain.active = !this.heavy.active;
    }
    // Those of an earlier hit keep flying.
    if (isLast) {
      this.splinters.node.parent!.active = true;
      Object.assign(this.splinters, { startColor: color, endColor: color });
    }
    this.node.angle = 0;
    if (!this.isCut) return;
    const way = Math.abs(angle) % 180;
    this.turned.scaleY = way > 90 ? -1 : 1;
    this.turned.angle = (way % 90) - 45;
  }

  private countNear(): number {
    const { x, y } = this.node;
    let count = 0;
    for (const { turned, node } of HitSpark.all) {
      if (turned.active && Math.hypot(node.x - x, node.y - y) < NEAR) count++;
    }
    return count;
  }
}
