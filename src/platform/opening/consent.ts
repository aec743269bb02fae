// The player's consent to the privacy policy, stored on the device. Without it no phone service is used.
import { store } from '../../core/store';

const KEY = 'yinsi_agree';
const AGREED = 'true';

export const consent = {
  isGiven(): boolean {
    return store.read(KEY) === AGREED;
  },

  give(): void {
    store.write(KEY, AGREED);
  },
};
