/*
 * Defines how one room's technologies are stored: the room's id with a list, whose entries are
 * each held as a `TechnologyData`. The constructor registers both keys.
 */
import type { KeyOwner } from '../../core/EncryptData';
import { EncryptObject } from '../../core/EncryptObject';
import { TechnologyData, type TechnologyRecord } from './TechnologyData';

export interface RoomTechnologyRecord {
  room_id: string;
  tech_arr: TechnologyRecord[];
}

export class RoomTechnologyData extends EncryptObject<RoomTechnologyRecord> {
  constructor(name: string, owner: KeyOwner) {
    super(name, owner);
    this.addStringDataKey('room_id');
    this.addArrayDataKey('tech_arr', TechnologyData);
  }
}
