// Whether the player is logged in to the platform layer; required for payments.
import { eachRun } from '../../../engine/run';

let isLoggedIn = false;

eachRun(() => {
  isLoggedIn = false;
});

export const QV_LoginMgr = {
  get isLogin(): boolean {
    return isLoggedIn;
  },

  login(): void {
    isLoggedIn = true;
  },
};
