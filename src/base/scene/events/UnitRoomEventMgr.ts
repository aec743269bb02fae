// Random events of a room: a villager appears and asks for help, for a reward.
import { BaseModule } from '../../../core/BaseModule';
import { Define } from '../../../core/Define';
import { BundleName } from '../../../core/GameEnum';
import { GlobalEvent } from '../../../core/GlobalEvent';
import { Utils } from '../../../core/Utils';
import { parseItems } from '../../../data/cells';
import { load } from '../../../engine/bundles';
import type { RoomSpecialEventRow } from '../../../tables/base/room_1_special_event_config';
import { UiMgr } from '../../../ui/UiMgr';
import { RoomGame } from './RoomGame';

/**
 * Live state of one table row; `checkUpdate` and `checkAll` both work on these entries.
 */
interface Entry {
  row: RoomSpecialEventRow;
  /** Earliest time of the next appearance, in seconds since the room was loaded. */
  from: number;
  /**
   * Set before the prefab starts loading and cleared by `reward`, so one row never has two
   * villagers at once.
   */
  isShown: boolean;
}

export class UnitRoomEventMgr extends BaseModule {
  private entries: Entry[] = [];
  private time = 0;

  init(room: string): void {
    const rows = Object.values(Utils.getRootModel('ConfigMgr')?.getMainSceneRoomEventConfig(room) ?? {});
    // The interval also delays the first appearance: with an interval of 60, the timer skips the
    // row until second 60.
    this.entries = rows.map((row) => ({ row, from: row.interval ?? 0, isShown: false }));
    this.time = 0;
    // Rows may share an event name. One listener per name is enough, because `checkAll` goes
    // through all entries.
    for (const name of new Set(rows.map(({ eventName }) => eventName))) {
      if (name) GlobalEvent.onText(name, this.checkAll, this);
    }
    if (rows.length > 0) this.schedule(this.checkUpdate, 1);
  }

  private checkUpdate(): void {
    this.time++;
    for (const entry of this.entries) {
      const { checkTime, probability = 100 } = entry.row;
      // With `checkTime` 30 and `from` 50, second 30 is too early and the first try comes at 60. A
      // row without `checkTime` is never tried by the timer, only by events.
      if (!checkTime || this.time < entry.from || this.time % checkTime !== 0) continue;
      if (Utils.random(0, 100) <= probability) this.check(entry);
    }
  }

  /**
   * An event skips the time and probability tests; only `isShown` and the row's condition can
   * still stop an entry.
   */
  private checkAll(): void {
    for (const entry of this.entries) this.check(entry);
  }

  private check(entry: Entry): void {
    const { row } = entry;
    if (entry.isShown || !Utils.getRootModel('GameConditionMgr')?.checkConditions(row.condition)) return;
    entry.isShown = true;
    load(this, BundleName.MAIN_SCENE, row.prefab, 'prefab', (_, prefab) => {
      if (!prefab) return;
      const [x = 0, y = 0] = row.position.split('|').map(Number);
      const node = prefab();
      Object.assign(node, { x, y });
      // The callback is set before the villager joins the scene, so the game can't be won without
      // it.
      node.get(RoomGame)?.init({ confirmCallback: () => this.reward(entry) });
      this.node.attach(node);
    });
  }

  private reward(entry: Entry): void {
    entry.isShown = false;
    // The pause counts from the win, not from the appearance: won at second 200 with an interval
    // of 60, the row is tried by the timer from 260 on.
    entry.from = this.time + (entry.row.interval ?? 0);
    const itemList = Utils.getRootModel('ItemMgr')?.addItems(parseItems(entry.row.reward)) ?? [];
    UiMgr.openPanel('CommonRewardPanel', { isUnasked: true, itemList, zIndex: Define.UI_MAX_ZINDEX });
  }
}
