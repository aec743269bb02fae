// The phone app around the game, if there is one. The game calls static methods of its classes by name; every call
// answers at once, and what takes time is asked about again and again.
import { log } from '../../../engine/log';

export type NativeValue = string | boolean;

export interface Phone {
  /** Throws when there is no such class or method. */
  call(classPath: string, method: string, signature: string, values: readonly NativeValue[]): string | undefined;
}

let phone: Phone | undefined;

/** Before the game starts; without one it runs as on a desk, without adverts and login. */
export function setPhone(next: Phone | undefined): void {
  phone = next;
}

export function isOnPhone(): boolean {
  return phone !== undefined;
}

/** What cannot be called answers "error", which ends whatever waits for it. */
export function callPhone(
  classPath: string,
  method: string,
  signature: string,
  values: readonly NativeValue[],
): string {
  try {
    if (!phone) throw new Error('there is no phone app');
    return phone.call(classPath, method, signature, values) ?? '';
  } catch (error) {
    log.warn(`Native method ${method} of ${classPath} failed:`, (error as Error).message);
    return 'error';
  }
}
