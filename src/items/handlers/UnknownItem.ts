// Stands for a reward that is still a secret.
import { ItemType } from '../../core/GameEnum';
import { GameItem } from '../GameItem';

export class UnknownItem extends GameItem {
  readonly type = ItemType.UNKNOWN;
}
