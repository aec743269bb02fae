// Decorations that are loaded into the first room. There are none so far.

export interface RoomAddtionalRow {
  prefab: string;
}

export const room_1_addtional_config: RoomAddtionalRow[] = [];
