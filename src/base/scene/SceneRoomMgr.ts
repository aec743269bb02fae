// A room of the village: puts a view on the seat of each building, and tells all of them what happens to any.
import { BaseModule } from '../../core/BaseModule';
import { BundleName } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import { load } from '../../engine/bundles';
import type { Need } from '../../engine/component';
import { log } from '../../engine/log';
import type { Node, Point } from '../../engine/node';
import type { Sprite } from '../../engine/visuals/Sprite';
import type { RoomUnitRow } from '../../tables/base/RoomUnitRow';
import { Unit } from './view/Unit';

export class SceneRoomMgr extends BaseModule {
  /** The land's large pictures, drawn when the room comes up: by their names in the room's folder. */
  layers!: Need<Readonly<Record<string, Sprite>>>;
  unitsNode!: Need<Node>;
  /** A node for each seat, named as the tables do. */
  seats!: Need<Node>;
  /** By the building's index. */
  readonly units = new Map<string, Unit>();
  private roomId = '';
  private loading = 0;

  init(id: string): void {
    this.roomId = id;
    this.initRoom();
  }

  private initRoom(): void {
    this.unitsNode.destroyChildren();
    this.units.clear();
    const ConfigMgr = Utils.getRootModel('ConfigMgr');
    const rows = Object.values(ConfigMgr?.getBuildUnitRoomUnlockConfig(this.roomId) ?? {});
    const places = rows.flatMap((row) => {
      const prefab = ConfigMgr?.getBuildUnitConfigById(row.unitId)?.prefab;
      if (!prefab) log.error('unitId not found', row.unitId);
      return prefab ? [{ index: row.id, prefab, at: this.getSeat(row) }] : [];
    });
    this.loading = places.length + 1;
    this.loadLand();
    for (const { index, prefab, at } of places) this.loadUnitPrefab(index, prefab, at);
  }

  private getSeat({ toolUnitName, x, y }: RoomUnitRow): Point {
    return (toolUnitName && this.seats.find(toolUnitName)) || { x, y };
  }

  private loadLand(): void {
    load(this, BundleName.MAIN_SCENE, this.node.name, 'layers', (_, pictures) => {
      if (!pictures) return;
      for (const [name, sprite] of Object.entries(this.layers)) sprite.picture = pictures.get(name);
      this.checkAllUnitInit();
    });
  }

  private loadUnitPrefab(index: string, path: string, { x, y }: Point): void {
    load(this, BundleName.MAIN_SCENE, path, 'prefab', (_, prefab) => {
      if (!prefab) return;
      const node = prefab();
      Object.assign(node, { x, y });
      const unit = this.unitsNode.attach(node).need(Unit);
      unit.init(index);
      this.units.set(index, unit);
      this.checkAllUnitInit();
    });
  }

  /** Without one of them the scene opens all the same, a second after its start. */
  private checkAllUnitInit(): void {
    if (--this.loading > 0) return;
    this.seats.active = false;
    this.emit('MAIN_SCENE_READY');
    this.emit('UPDATE_ECONOMIC_VALUE');
    this.emit('CHEKC_UNLOCK_UNIT');
  }
}
