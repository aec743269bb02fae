// Somebody with keys for one chest and for ten opens them, to be looked at.
import { startGame } from '../../src/boot/startGame';
import { Utils } from '../../src/core/Utils';
import { usePretendPhone } from '../../src/platform/pretend/usePretendPhone';
import { Customer } from '../players/Customer';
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
    Utils.getRootModel('ItemMgr')!.addItem('boxKey', 11);
    const customer = new Customer(play);
    await customer.enter('BtnChest', '远古宝箱');
    for (const words of ['抽 10 次', '抽 1 次']) {
      await customer.openChest(words);
      await play.seconds(1);
    }
    return 'opened';
  },
} satisfies Script<string>;
