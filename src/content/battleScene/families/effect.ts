// A battle effect: something to see for a moment, or for as long as whatever it belongs to lasts.
import { type Prefab, prefab } from '../../../engine/bundles';
import type { Clip } from '../../../engine/clip';
import type { Node } from '../../../engine/node';
import { Label } from '../../../engine/visuals/Label';
import { BattleEffect } from '../../../fight/effects/BattleEffect';
import { BattleEffectLabel } from '../../../fight/effects/BattleEffectLabel';
import { SpriteFramsAnimation } from '../../../fight/fighters/body/SpriteFramsAnimation';
import { type Actor, actor } from './actor';
import type { Parts } from './parts';

export interface EffectLook {
  /** Seconds of one round. */
  length: number;
  /** Goes on until it is taken away. */
  loops?: boolean;
  events?: Clip['events'];
  parts: Parts;
}

export function effect({ length, loops, events, parts }: EffectLook): Prefab {
  return prefab(() => shown(actor('effect', parts, { play: { length, plays: loops ? 0 : 1, events: events ?? [] } })));
}

/** Lets the game place, play and end it. A label that it has shows the word of its row. */
export function shown({ root, rootNode, spriteNode, animation }: Actor): Node {
  const label = spriteNode.findDeep('label')?.get(Label);
  if (label) root.add(BattleEffectLabel, { rootNode, spriteNode, label });
  else root.add(BattleEffect, { rootNode, spriteNode });
  root.add(SpriteFramsAnimation, { animation });
  return root;
}
