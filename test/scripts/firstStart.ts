// A new player's way from the first screen to the village; returns the log.
import { startGame } from '../../src/boot/startGame';
import { log } from '../../src/engine/log';
import { usePretendPhone } from '../../src/platform/pretend/usePretendPhone';
import { enter } from '../start';
import type { Script } from './Script';

export default {
  begin() {
    log.clear();
    usePretendPhone({ splash: 'finish' });
    startGame();
  },
  async play(play) {
    await play.tap('同意并继续使用');
    await enter(play, 'main');
    return log.lines.map(({ level, text }) => `${level} ${text}`);
  },
} satisfies Script<string[]>;
