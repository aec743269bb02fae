// Triggers that wait in a room for the hero. Most are invisible until a cat appears; some have pictures of their own.
import type { BaseModule } from '../../../core/BaseModule';
import { load, type Prefab, prefab } from '../../../engine/bundles';
import type { Clip } from '../../../engine/clip';
import type { Props } from '../../../engine/component';
import { Node } from '../../../engine/node';
import { Figure } from '../../../engine/visuals/Figure';
import type { Trigger } from '../../../fight/script/Trigger';
import { TriggerAnimationEvents } from '../../../fight/script/TriggerAnimationEvents';
import { actor } from './actor';
import type { Parts } from './parts';

interface TriggerLook<T extends Trigger> {
  type: new () => T;
  /** Components with further verbs for its script, and the timeline of a timed trigger. */
  modules?: readonly (new () => BaseModule)[];
}

interface CatLook extends TriggerLook<Trigger> {
  /** Motion of a cat that is visible from the start. */
  cat?: string;
  /** Distance of the cat behind the trigger, so that the hero is in range when she reaches the cat. */
  behind?: number;
}

export function trigger({ type, modules = [], cat, behind = 0 }: CatLook): Prefab {
  return prefab(() => {
    const root = new Node('trigger');
    const body = root.attach(new Node('body', { active: cat !== undefined, y: behind }));
    const figure = catFigure(body, cat);
    for (const module of modules) root.add<BaseModule>(module, {});
    root.add<Trigger>(type, { DBanimation: figure });
    return root;
  });
}

/** The cat appears as soon as her figure has loaded. */
export function catFigure(body: Node, motion?: string): Figure {
  const figure = body.add(Figure);
  load(figure, 'character', 'figures/cat', 'figure', (_, data) => {
    figure.data = data;
  });
  if (motion) figure.play(motion);
  return figure;
}

interface BodyLook<T extends Trigger> extends TriggerLook<T> {
  parts: Parts;
  /** The first one plays until the script or the row starts another. */
  clips: Readonly<Record<string, Clip>>;
  /** Further fields of the trigger, taken from its body. */
  props?: (body: Node) => Partial<Props<T>>;
}

export function triggerWithBody<T extends Trigger>(look: BodyLook<T>): Prefab {
  return prefab(() => {
    const { root, spriteNode, animation } = actor('trigger', look.parts, look.clips);
    animation.playOnLoad = true;
    for (const module of look.modules ?? []) root.add<BaseModule>(module, {});
    const verbs = root.get(TriggerAnimationEvents);
    if (verbs) verbs.animation = animation;
    Object.assign(root.add<Trigger>(look.type, { animation }), look.props?.(spriteNode));
    return root;
  });
}
