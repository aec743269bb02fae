/*
 * Enters stage 1 at room 1 from the village, takes a card if there is one, and then lets the fight
 * go on for 15 seconds without any input.
 */
import { startGame } from '../../src/boot/startGame';
import { GlobalEvent } from '../../src/core/GlobalEvent';
import { Utils } from '../../src/core/Utils';
import { director } from '../../src/engine/director';
import { usePretendPhone } from '../../src/platform/pretend/usePretendPhone';
import { enter } from '../start';
import type { Script } from './Script';
export default {
  begin() {
    usePretendPhone({ splash: 'finish', rewardVideo: 'finish' });
    startGame();
  },
  async play(play) {
    await play.until(() => play.texts().length > 0);
    await enter(play, 'main');
    Utils.loadSceneWithTransform('battle', 'battle', () => GlobalEvent.emit('START_BATTLE', 1, 'main', 1));
    await play.until(() => director.scene === 'battle', 20);
    await play.seconds(3);
    const card = play.find('BattleTcoItem');
    // Goes on without a card if none is shown after the three seconds.
    if (card) await play.tap(card);
    await play.seconds(15);
    return 1 as any;
  },
} satisfies Script<any>;
