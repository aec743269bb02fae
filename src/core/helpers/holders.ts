// Factory functions for holders of saved values.
import { EncryptArray } from '../EncryptArray';
import type { EncryptData, KeyOwner } from '../EncryptData';
import { EncryptInt } from '../EncryptInt';
import { EncryptObject } from '../EncryptObject';
import { EncryptString } from '../EncryptString';
import { NormalInt } from '../NormalInt';
import { NormalString } from '../NormalString';

/**
 * These five need no item type, unlike newEncryptArray. A call builds a new holder each time, so
 * two calls with the same name and owner give two separate objects, not a shared one.
 */
export const newEncryptInt = (name: string, owner: KeyOwner) => new EncryptInt(name, owner);
export const newNormalInt = (name: string, owner: KeyOwner) => new NormalInt(name, owner);
export const newEncryptString = (name: string, owner: KeyOwner) => new EncryptString(name, owner);
export const newNormalString = (name: string, owner: KeyOwner) => new NormalString(name, owner);
export const newEncryptObject = (name: string, owner: KeyOwner) => new EncryptObject(name, owner);

/**
 * H is inferred from the class passed as `itemType`, which must be constructible from a name and
 * an owner alone.
 */
export function newEncryptArray<H extends EncryptData<any>>(
  name: string,
  owner: KeyOwner,
  itemType: new (name: string, owner: KeyOwner) => H,
): EncryptArray<H> {
  return new EncryptArray(name, owner, itemType);
}
