// Minigames of a second room.
import type { RoomSpecialEventRow } from './room_1_special_event_config';

export const room_2_special_event_config: Record<string, RoomSpecialEventRow> = {};
