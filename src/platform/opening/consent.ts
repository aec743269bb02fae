// Whether the player has agreed to the privacy policy, on this device. Nothing of the phone is touched before.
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
