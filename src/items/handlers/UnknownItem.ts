// Placeholder for a secret reward.
import { ItemType } from '../../core/GameEnum';
import { GameItem } from '../GameItem';

export class UnknownItem extends GameItem {
  readonly type = ItemType.UNKNOWN;
}
