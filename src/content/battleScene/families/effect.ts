// Builds visual effects of a battle, shown once or in a loop.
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
  /** Seconds of one loop. */
  length: number;
  loops?: boolean;
  events?: Clip['events'];
  parts: Parts;
}

export function effect({ length, loops, events, parts }: EffectLook): Prefab {
  return prefab(() => shown(actor('effect', parts, { play: { length, plays: loops ? 0 : 1, events: events ?? [] } })));
}

/**
 * Adds the component through which the game places, plays and ends it. If it has a label, it shows the text of its
 * table row.
 */
export function shown({ root, rootNode, spriteNode, animation }: Actor): Node {
  const label = spriteNode.findDeep('label')?.get(Label);
  if (label) root.add(BattleEffectLabel, { rootNode, spriteNode, label });
  else root.add(BattleEffect, { rootNode, spriteNode });
  root.add(SpriteFramsAnimation, { animation });
  return root;
}
