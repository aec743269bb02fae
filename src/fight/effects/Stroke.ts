// The trace of a blow on whom it struck, turned the way the blow went. Only the newest is seen on each, and few in a crowd,
// so that those behind the traces stay in sight.
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Particles } from '../../engine/visuals/Particles';
import type { EffectRequest } from '../types';
import { BattleEffect } from './BattleEffect';

/** So many within this distance; the others only light up. */
const MAX = 3;
const NEAR = 170;

export class Stroke extends BattleEffect {
  private static readonly all = new Set<Stroke>();
  /** A cut, drawn on its way down. */
  turned!: Need<Node>;
  /** What a critical blow and the last one show in place of the other one. */
  plain!: Need<Node>;
  heavy: Node | undefined;
  /** Fly where it lands. */
  glints!: Need<Node>;
  /** Fly off with the last blow. */
  splinters!: Need<Particles>;
  /** One that is not a cut has only one side up. */
  isCut = false;

  override onEnable(): void {
    Stroke.all.add(this);
  }

  override onDisable(): void {
    Stroke.all.delete(this);
  }

  /** Whether a trace of the same kind is still seen there: it begins anew for this blow. */
  static renew(request: EffectRequest): boolean {
    for (const stroke of Stroke.all) {
      if (stroke.launcher !== request.launcher || stroke.templateId !== request.templateId) continue;
      stroke.beginAnew(request);
      return true;
    }
    return false;
  }

  private beginAnew(request: EffectRequest): void {
    const { dir, zIndex, position } = request;
    Object.assign(this.node, this.launcher!.node.toWorld(position));
    if (dir) this.dir = dir;
    if (zIndex) this.node.zIndex = zIndex;
    this.turn(request);
    this.playAnimation();
  }

  protected override onInit(request: EffectRequest): void {
    for (const other of Stroke.all) if (other !== this && other.launcher === this.launcher) other.removeSelf();
    this.turn(request);
  }

  private turn({ angle = 0, isCrit = false, color }: EffectRequest): void {
    const isLast = color !== undefined;
    this.turned.active = false;
    this.turned.active = isLast || this.countNear() < MAX;
    this.glints.active = this.turned.active;
    if (this.heavy) {
      this.heavy.active = isCrit || isLast;
      this.plain.active = !this.heavy.active;
    }
    this.splinters.node.parent!.active = isLast;
    if (isLast) Object.assign(this.splinters, { startColor: color, endColor: color });
    this.node.angle = 0;
    if (!this.isCut) return;
    const way = Math.abs(angle) % 180;
    this.turned.scaleY = way > 90 ? -1 : 1;
    this.turned.angle = (way % 90) - 45;
  }

  private countNear(): number {
    const { x, y } = this.node;
    let count = 0;
    for (const { turned, node } of Stroke.all) {
      if (turned.active && Math.hypot(node.x - x, node.y - y) < NEAR) count++;
    }
    return count;
  }
}
