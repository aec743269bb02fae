// Additional decorations of the first room. None yet.

export interface RoomAddtionalRow {
  prefab: string;
}

export const room_1_addtional_config: RoomAddtionalRow[] = [];
