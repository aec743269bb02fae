// Coin bags of the wheel of fortune. Their quantity is a number of coins, which are paid with the loot of the stage.
import { Define } from '../../core/Define';

const { COINBAG_2, COINBAG_3, COINBAG_4 } = Define.ITEM_ID;

export const isCoinBag = (itemId: string): boolean => [COINBAG_2, COINBAG_3, COINBAG_4].some((bag) => bag === itemId);
