/*
 * Goes from the village straight into room 3 of stage 1 on a pretend phone, lets `Fighter` play it
 * and returns his result. The game must show some text before `enter` can take over.
 */
import { startGame } from '../../src/boot/startGame';
import { GlobalEvent } from '../../src/core/GlobalEvent';
import { Utils } from '../../src/core/Utils';
import { director } from '../../src/engine/director';
import { usePretendPhone } from '../../src/platform/pretend/usePretendPhone';
import { Fighter, type FightLine } from '../players/Fighter';
import { enter } from '../start';
import type { Script } from './Script';

export default {
  begin() {
    // Has to come before `startGame`, so that the game finds this phone when it starts.
    usePretendPhone({ splash: 'finish', rewardVideo: 'finish' });
    startGame();
  },
  async play(play) {
    await play.until(() => play.texts().length > 0);
    await enter(play, 'main');
    Utils.loadSceneWithTransform('battle', 'battle', () => GlobalEvent.emit('START_BATTLE', 1, 'main', 3));
    await play.until(() => director.scene === 'battle', 20);
    return new Fighter(play).fight();
  },
} satisfies Script<FightLine>;
