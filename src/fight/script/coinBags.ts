// The wheel's bags hold as many coins as they count, which are paid with what the stage drops.
import { Define } from '../../core/Define';

const { COINBAG_2, COINBAG_3, COINBAG_4 } = Define.ITEM_ID;

export const isCoinBag = (itemId: string): boolean => [COINBAG_2, COINBAG_3, COINBAG_4].some((bag) => bag === itemId);
