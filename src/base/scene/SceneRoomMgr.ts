// The village on the screen: places its buildings, and updates them after each event that may change what they show.
import { BaseModule } from '../../core/BaseModule';
import { BundleName } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import { load } from '../../engine/bundles';
import type { Need } from '../../engine/component';
import { log } from '../../engine/log';
import type { Node, Point } from '../../engine/node';
import type { Sprite } from '../../engine/visuals/Sprite';
import type { RoomUnitRow } from '../../tables/base/RoomUnitRow';
import { UiMgr } from '../../ui/UiMgr';
import type { UnitRoomAddtionalMgr } from './events/UnitRoomAddtionalMgr';
import type { UnitRoomEventMgr } from './events/UnitRoomEventMgr';
import { offerOfflineReward } from './offerOfflineReward';
import { Unit } from './view/Unit';

/** Events that may change what a building shows. */
const CHANGES = [
  'UNIT_BUILD_START',
  'UNIT_BUILD_OVER',
  'UNIT_UPGRADE_START',
  'UNIT_UPGRADE_OVER',
  'UNIT_REPAIR_START',
  'UNIT_REPAIR_OVER',
  'GROW_AIM_REWARD_CLAIMED',
  'WORK_SHOP_START_MAKE',
  'WORK_SHOP_OVER_MAKE',
  'UNIT_MINING_START_WORK',
  'UNIT_MINING_CLAIM_WORK',
  'UPDATE_ECONOMIC_VALUE',
  'ON_GUIDE_FINISHED',
  'GUIDE_LETS_GO',
] as const;

export class SceneRoomMgr extends BaseModule {
  /** Large background pictures, drawn when the room loads, by their names in the room's folder. */
  layers!: Need<Readonly<Record<string, Sprite>>>;
  unitsNode!: Need<Node>;
  /** Above all buildings, so that none hides another's bubble. */
  tipsNode!: Need<Node>;
  events!: Need<UnitRoomEventMgr>;
  addtional!: Need<UnitRoomAddtionalMgr>;
  /** Contains a node for each place, named as in the tables. */
  seats!: Need<Node>;
  /** By building index. */
  readonly units = new Map<string, Unit>();
  private roomId = '';
  private loading = 0;
  private isChanged = false;
  /** The player has returned to the page, and the offline reward hasn't been offered yet. */
  private isBack = false;

  init(id: string): void {
    this.roomId = id;
    this.initRoom();
    this.events.init(id);
    this.addtional.init(id);
    for (const event of CHANGES) this.on(event, this.checkAllUnitState);
    this.on('UPGRADE_TECHNOLOGY_OVER', (id, unitClass) =>
      this.forEachUnit((unit) => unit.checkTechUpgrade(id, unitClass)),
    );
    this.on('ON_CLICK_UNIT', (index) => this.forEachUnit((unit) => unit.onListerClickUnit(index)));
    this.on('UPDATE_BUILD_LEVEL', (index) => this.forEachUnit((unit) => unit.onLevelUp(index)));
    this.on('CHECK_ONFFLINE_REWARD', this.checkOfflineReward);
  }

  private forEachUnit(tell: (unit: Unit) => void): void {
    for (const unit of this.units.values()) tell(unit);
  }

  /** Buildings update once at the end of the frame, however many events there were. */
  private checkAllUnitState(): void {
    this.isChanged = true;
  }

  override lateUpdate(): void {
    if (this.isBack && UiMgr.currOpenedUiList.size === 0) {
      this.isBack = false;
      offerOfflineReward();
    }
    if (!this.isChanged) return;
    this.isChanged = false;
    this.forEachUnit((unit) => unit.checkAllState());
    const next = Utils.getRootModel('NewUnitMgr')?.getNextUpgrade()?.getIndex();
    for (const [index, { tips }] of this.units) tips.isNext = index === next;
  }

  /** Called once the village is open. Offers the reward after the calendar, and then after each return to the game. */
  private checkOfflineReward(): void {
    this.on('ON_GAME_SHOW', this.onBack);
    if (!UiMgr.isUiOpened('DailySignInPanel')) offerOfflineReward();
    else this.once('UI_PANEL_CLOSED_DailySignInPanel', offerOfflineReward);
  }

  private onBack(): void {
    this.isBack = true;
  }

  private initRoom(): void {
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
      Object.assign(node, { x, y, name: `unit_${index}` });
      const unit = this.unitsNode.attach(node).need(Unit);
      unit.init(index);
      this.units.set(index, unit);
      this.checkAllUnitState();
      const tips = this.tipsNode.attach(unit.tips.node);
      Object.assign(tips, { x, y, zIndex: -y, name: `tips_${index}` });
      this.checkAllUnitInit();
    });
  }

  /** If a prefab fails to load, the scene still opens one second after its start. */
  private checkAllUnitInit(): void {
    if (--this.loading > 0) return;
    this.seats.active = false;
    this.emit('MAIN_SCENE_READY');
    this.emit('UPDATE_ECONOMIC_VALUE');
    this.emit('CHEKC_UNLOCK_UNIT');
  }
}
