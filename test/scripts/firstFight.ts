// Plays the first stage by touches, from the map to the settlement and back.
import { startGame } from '../../src/boot/startGame';
import { usePretendPhone } from '../../src/platform/pretend/usePretendPhone';
import { enterStage } from '../players/enterStage';
import { Fighter, type FightLine } from '../players/Fighter';
import { enter } from '../start';
import type { Script } from './Script';

export default {
  begin() {
    usePretendPhone({ splash: 'finish', rewardVideo: 'finish' });
    startGame();
  },
  async play(play) {
    await enter(play, 'main');
    await enterStage(play, 1);
    return new Fighter(play).fight();
  },
} satisfies Script<FightLine>;
