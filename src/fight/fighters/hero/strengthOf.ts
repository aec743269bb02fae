// How strong the hero of a record is, before any fight: for panels. She is made, dressed and asked, as in a fight, but stands in
// no scene.
import { BaseModule } from '../../../core/BaseModule';
import { Node } from '../../../engine/node';
import type { SpawnRecord } from '../../types';
import { Hero } from './Hero';

/** With all her buffs; none of them is a whole number. */
export interface Strength {
  fightPoint: number;
  /** Of a plain blow. */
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
  // She never came to life, so nothing ends by itself.
  for (const component of node.getAll(BaseModule)) component.offAll();
  node.destroy();
  return strength;
}
