// What waits in a room for the hero: most triggers are unseen, some are a cat.

import type { Trigger } from '../../../character/triggers/Trigger';
import type { BaseModule } from '../../../core/BaseModule';
import { load, type Prefab, prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { Figure } from '../../../engine/visuals/Figure';

export interface TriggerLook {
  type: new () => Trigger;
  /** The verbs that its script knows besides those of every room, and the timeline of a timed one. */
  with?: readonly (new () => BaseModule)[];
  /** The cat is there at once, with this motion; else the trigger's row calls her. */
  cat?: string;
}

export function trigger({ type, with: others = [], cat }: TriggerLook): Prefab {
  return prefab(() => {
    const root = new Node('trigger');
    const body = root.attach(new Node('body', { active: cat !== undefined }));
    const figure = body.add(Figure);
    load(figure, 'character', 'figures/cat', 'figure', (_, data) => {
      figure.data = data;
    });
    if (cat) figure.play(cat);
    for (const other of others) root.add<BaseModule>(other, {});
    root.add<Trigger>(type, { DBanimation: figure });
    return root;
  });
}
