// Account ids: 16 base-62 characters, random ones followed by the creation time.
import { Utils } from '../core/Utils';
import { Base62 } from './Base62';

const LENGTH = 16;
/**
 * Keeps the moment below 62^7, so it takes at most 7 digits and leaves at least 9 random ones.
 */
const MOMENTS = 100000000000;

export const AccountHelper = {
  generateAccount(): string {
    const moment = Base62.parseBase62(Math.floor(Utils.getTimestamp()) % MOMENTS);
    // The moment varies in length; the random part fills up the rest.
    return AccountHelper.getRandomCharStr(LENGTH - moment.length) + moment;
  },

  isAccount(text: string): boolean {
    // Checks the form only, not whether the account exists.
    return /^[a-zA-Z0-9]{16}$/.test(text);
  },

  getRandomCharStr(count: number): string {
    return Array.from({ length: count }, () => Base62.getValueChar(Utils.random(0, 61))).join('');
  },
};
