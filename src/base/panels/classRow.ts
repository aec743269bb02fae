import { Utils } from '../../core/Utils';
import type { RoomUnitUiRow } from '../../tables/base/room_1_unit_ui_config';

/** Name and icon of a building class in the current room. */
export function classRow(unitClass: string): RoomUnitUiRow | undefined {
  const room = String(Utils.getRootModel('NewUnitMgr')!.getRoomIndex());
  return Utils.getRootModel('ConfigMgr')!.getUnitRoomUiConfig(room)?.[unitClass];
}
