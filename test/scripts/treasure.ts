// Opens a single treasure chest, then ten at once, for `npm run film`.
import { Utils } from '../../src/core/Utils';
import { Customer } from '../players/Customer';
import { enter } from '../start';
import firstFight from './firstFight';
import type { Script } from './Script';

export default {
  begin: firstFight.begin,
  async play(play) {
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
