// Strength of a hero outside a fight, for panels. Creates her as for a fight, but adds her to no scene.
import { BaseModule } from '../../../core/BaseModule';
import { Node } from '../../../engine/node';
import type { SpawnRecord } from '../../types';
import { Hero } from './Hero';

/** Values with all buffs, not rounded. */
export interface Strength {
  fightPoint: number;
  /** Damage of normal attacks. */
  attack: number;
  defence: number;
  maxHp: number;
}

export function strengthOf(record: SpawnRecord): Strength {
  const node = new Node('hero');
  const hero = node.add(Hero, { rootNode: node, spriteNode: node });
  hero.init({ ...record, isInBattle: false });
  const strength = {
    fightPoint: hero.calcFightPoint(),
    attack: hero.getProperty('attack') * (1 + hero.getProperty('normalDamageMulti') / 100),
    defence: hero.getProperty('defence'),
    maxHp: hero.getProperty('maxHp'),
  };
  // Components outside a scene get no `onDestroy`, so their listeners are removed here.
  for (const component of node.getAll(BaseModule)) component.offAll();
  node.destroy();
  return strength;
}
