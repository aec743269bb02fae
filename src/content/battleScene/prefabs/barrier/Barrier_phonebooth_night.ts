/*
 * Breakable shrine that has a second picture for its broken state; unlike the barrel it names no
 * `hit`.
 */
import { breakable } from '../../families/barrier';

export default breakable({
  picture: 'barrier/shrine',
  rest: 'barrier/shrine-broken',
  width: 100,
  night: true,
  chips: [0xc9c2d4, 0x7f7894],
  init: 'Barrier_phonebooth_init',
  broken: 'Barrier_phonebooth_broken',
});
