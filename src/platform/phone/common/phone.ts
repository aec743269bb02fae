// Bridge to the phone app around the game, if there is one. The game calls static Java methods by name. Calls return at
// once; long tasks must be polled.
import { log } from '../../../engine/log';

export type NativeValue = string | boolean;

export interface Phone {
  /** Throws if the class or method doesn't exist. */
  call(classPath: string, method: string, signature: string, values: readonly NativeValue[]): string | undefined;
}

let phone: Phone | undefined;

/** Call it before the game starts. Without a phone there are no ads and no login. */
export function setPhone(next: Phone | undefined): void {
  phone = next;
}

export function isOnPhone(): boolean {
  return phone !== undefined;
}

/** Returns "error" if the call fails, which ends any polling. */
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
