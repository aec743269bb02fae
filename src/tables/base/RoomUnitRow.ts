// A building place of a room: which kind stands there, when it opens and what building it costs.

export interface RoomUnitRow {
  id: string;
  unitId: string;
  name: string;
  /** Seat in the room's picture; x and y count only where there is none. */
  toolUnitName?: string;
  x: number;
  y: number;
  /** 1: stands from the start, worn, at `level`, and wants a repair. */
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
