// Shows visual effects: hit sparks, auras, damage numbers, banners. The table row says on which layer.
import { Utils } from '../../core/Utils';
import { director } from '../../engine/director';
import type { Node, Point } from '../../engine/node';
import type { BattleEffectRow } from '../../tables/battle/BattleEffectConfig';
import { ObjPool } from '../pools/ObjPool';
import type { EffectRequest } from '../types';
import type { BattleEffect } from './BattleEffect';
import { HitSpark } from './HitSpark';

/** Limit of pooled effects (hit sparks and damage numbers) per frame; the others appear in later frames. */
const MAX_AT_ONCE = 12;

export class BattleEffectMgr extends ObjPool {
  protected override readonly kind = 'effect';
  private late: EffectRequest[] = [];
  /** Number of pooled effects in this frame. */
  private shown = 0;

  override onLoad(): void {
    this.on('NEW_BATTLE_EFFECT', this.addBattleEffect);
    this.on('BATTLE_EFFECT_OVER', this.onEffectOver);
  }

  override update(): void {
    this.shown = 0;
    const { late } = this;
    this.late = [];
    for (const request of late) this.addBattleEffect(request);
  }

  private addBattleEffect(request: EffectRequest): void {
    if (HitSpark.renew(request)) return;
    if (request.useCache && this.shown++ >= MAX_AT_ONCE) {
      this.late.push(request);
      return;
    }
    const row = Utils.getRootModel('ConfigMgr')?.getBattleEffectConfig(request.templateId);
    // The caller may wait for the effect's end, even if it can't be shown.
    const failed = () => request.removeCallback?.();
    if (!row || !(row.isUi || request.launcher?.valid)) {
      failed();
      return;
    }
    request.prefab = row.prefab;
    this.getObj(row.prefab, (node) => this.show(node, request, row), failed);
  }

  private show(node: Node, request: EffectRequest, row: BattleEffectRow): void {
    const effect = node.get('BattleEffect');
    // The launcher may have been removed during loading.
    if (!effect || !(row.isUi || request.launcher?.valid)) {
      node.destroy();
      request.removeCallback?.();
      return;
    }
    if (effect.mergeIntoShown(request)) {
      this.removeObj(row.prefab, node, request.useCache);
      request.removeCallback?.();
      return;
    }
    this.place(effect, request, row);
    effect.init(request, row);
  }

  private place(effect: BattleEffect, request: EffectRequest, row: BattleEffectRow): void {
    const { parent, launcher, dir = Utils.getRightDir(), position = { x: 0, y: 0 } } = request;
    const turned = { x: position.x * dir.x, y: position.y };
    const inRoom = (at: Point) => {
      request.position = launcher!.node.toWorld(at);
    };
    if (row.isUi) {
      request.group = 'ui';
      director.root.attach(effect.node);
      effect.onAddToRoom();
    } else if (parent) {
      parent.attach(effect.node);
      effect.onAddToRoom();
    } else if (row.isGround) {
      inRoom(turned);
      this.emit('ADD_GROUND_EFFECT_TO_ROOM', effect);
    } else if (row.isTopLayer) {
      // Not mirrored with the launcher, so that a number stays above its head.
      inRoom(position);
      this.emit('ADD_TOP_EFFECT_TO_ROOM', effect);
    } else if (row.isOnBody) {
      launcher!.addBodyEffect(effect);
      effect.onAddToRoom();
    } else if (row.isOnHpBar) {
      launcher!.addHpBarEffect(effect);
      effect.onAddToRoom();
    } else {
      inRoom(turned);
      this.emit('ADD_ROLE_TO_ROOM', effect);
    }
  }

  private onEffectOver({ prefab, node, useCache }: BattleEffect): void {
    this.removeObj(prefab, node, useCache);
  }
}
