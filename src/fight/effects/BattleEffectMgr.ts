// Shows what lasts for a moment: sparks of a blow, auras, numbers over heads, banners across the screen. The row says where.
import { Utils } from '../../core/Utils';
import { director } from '../../engine/director';
import type { Node, Point } from '../../engine/node';
import type { BattleEffectRow } from '../../tables/battle/BattleEffectConfig';
import { ObjPool } from '../pools/ObjPool';
import type { EffectRequest } from '../types';
import type { BattleEffect } from './BattleEffect';
import { Stroke } from './Stroke';

/** Sparks and numbers of blows that appear in one frame: where a stroke goes through a crowd, the others are a frame late. */
const MOST_AT_ONCE = 12;

export class BattleEffectMgr extends ObjPool {
  protected override readonly kind = 'effect';
  private late: EffectRequest[] = [];
  /** In this frame. */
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
    if (Stroke.renew(request)) return;
    if (request.useCache && this.shown++ >= MOST_AT_ONCE) {
      this.late.push(request);
      return;
    }
    const row = Utils.getRootModel('ConfigMgr')?.getBattleEffectConfig(request.templateId);
    // Somebody may wait for its end, also when it cannot be shown.
    const failed = () => request.removeCallback?.();
    if (!row || !(row.isUi || request.launcher?.valid)) {
      failed();
      return;
    }
    this.getObj(row.prefab, (node) => this.show(node, { ...request, prefab: row.prefab }, row), failed);
  }

  private show(node: Node, request: EffectRequest, row: BattleEffectRow): void {
    const effect = node.get('BattleEffect');
    // While it was loading its launcher may have gone.
    if (!effect || !(row.isUi || request.launcher?.valid)) {
      node.destroy();
      request.removeCallback?.();
      return;
    }
    if (effect.joinsOther(request)) {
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
      // Not turned with its launcher: a number over the head stays where it is.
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
