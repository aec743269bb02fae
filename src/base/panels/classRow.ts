import { Utils } from '../../core/Utils';
import type { RoomUnitUiRow } from '../../tables/base/room_1_unit_ui_config';

/** Name and icon by which the player knows a class of buildings, in the room where he is. */
export function classRow(unitClass: string): RoomUnitUiRow | undefined {
  const room = String(Utils.getRootModel('NewUnitMgr')!.getRoomIndex());
  return Utils.getRootModel('ConfigMgr')!.getUnitRoomUiConfig(room)?.[unitClass];
}
