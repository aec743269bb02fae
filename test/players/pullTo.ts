// Scrolls a list until an item is visible: first to the end, then from the beginning, because lists only create visible
// items.
import type { Node } from '../../src/engine/node';
import type { ScrollArea } from '../../src/ui/kit';
import type { Play } from '../driver/Play';

/** Distance of a drag, as a share of the list's height. */
const PULL = 0.5;
/** Seconds until the list has stopped. */
const MOMENT = 0.8;
const WAYS = { on: 1, back: -1 };

export async function pullTo(
  play: Play,
  { node: list, scroll }: ScrollArea,
  find: () => Node | undefined,
): Promise<Node> {
  const findInSight = () => {
    const found = find();
    return found && list.mask?.shows(list.fromScreen(found.toScreen())) ? found : undefined;
  };
  for (const way of [WAYS.on, WAYS.back]) {
    for (let before = Number.NaN; before !== scroll.offset.y; ) {
      const found = findInSight();
      if (found) return found;
      before = scroll.offset.y;
      await play.drag(list, { x: 0, y: way * PULL * list.height }, 0.5);
      await play.seconds(MOMENT);
    }
  }
  throw new Error(`${list.path} doesn't have it from its beginning to its end`);
}
