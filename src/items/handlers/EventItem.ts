// Item that emits an event when granted. Its parameters are the event and the arguments, e.g. "ON_PARDON|once".
import { ItemType } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import type { ItemRecord } from '../../core/helpers/lists';
import { log } from '../../engine/log';
import { GameItem } from '../GameItem';

export class EventItem extends GameItem {
  readonly type = ItemType.EVENT_ITEM;

  /** Emits it once, whatever the quantity. */
  override onAdd(id: string, quantity: number, params?: string): ItemRecord[] {
    if (!params) {
      log.error('event item no params:', id);
      return [];
    }
    const [event = '', ...args] = params.split('|');
    GlobalEvent.emitText(event, ...args);
    return [{ id, quantity, params }];
  }
}
