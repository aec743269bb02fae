// Decorations of a second room.
import type { RoomAddtionalRow } from './room_1_addtional_config';

export const room_2_addtional_config: RoomAddtionalRow[] = [];
