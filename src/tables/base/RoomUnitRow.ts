// Building site of a room: type of building, unlock conditions and price.

export interface RoomUnitRow {
  id: string;
  unitId: string;
  name: string;
  /** Node of the site in the room's prefab. `x` and `y` only apply without it. */
  toolUnitName?: string;
  x: number;
  y: number;
  /** 1: exists from the start at `level`, but damaged and in need of repair. */
  isRepair: number;
  level?: number;
  isUnlock: number;
  sortWeight: number;
  unlockCondition?: string;
  unlockTime: number;
  unlockResoure: string;
  unlockPopul: number;
}

export const placeColumns = ['id', 'unitId', 'name', 'toolUnitName', 'x', 'y', 'isRepair', 'level', 'isUnlock', 'sortWeight', 'unlockCondition', 'unlockTime', 'unlockResoure', 'unlockPopul'] as const;
