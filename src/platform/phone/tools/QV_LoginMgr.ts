// Whether the player has logged in to the platform layer; payments ask for it.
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
