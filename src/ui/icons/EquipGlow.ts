// Glow effect behind rare equipment.
import { BundleName } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import { load } from '../../engine/bundles';
import { Component } from '../../engine/component';
import { log } from '../../engine/log';
import type { Node } from '../../engine/node';

export class EquipGlow extends Component {
  private light: Node | undefined;
  /**
   * Path of the glow requested last. A load that finishes later compares itself with it.
   */
  private wanted: string | undefined;

  /** Replaces the current glow; without an id, only removes it. */
  show(equipmentId: string | undefined): void {
    const row = equipmentId ? Utils.getRootModel('ConfigMgr')?.getEquipmentConfig(equipmentId) : undefined;
    if (equipmentId && !row) log.warn('weapon not found ', equipmentId);
    // Must come before `wanted` is set, because it resets that field. An unknown id gets this far
    // too, so it also removes the old glow.
    this.clear();
    const path = row?.effectPath;
    this.wanted = path;
    if (!path) return;
    load(this, BundleName.UI, path, 'prefab', (_, prefab) => {
      // Drops a prefab that arrives after another glow was requested. If A, B and A are requested
      // in turn, both loads of A match, and the check of `light` keeps the second from adding
      // another node.
      if (prefab && this.wanted === path && !this.light) this.light = this.node.attach(prefab());
    });
  }

  clear(): void {
    this.wanted = undefined;
    this.light?.destroy();
    this.light = undefined;
  }

  /**
   * Also forgets the wanted path, so a load still under way can't attach a glow to a pooled icon.
   */
  override onPooled(): void {
    this.clear();
  }
}
