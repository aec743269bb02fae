// How strong the hero of a record is, before any fight: for panels. He is made, dressed and asked, as in a fight, but stands in
// no scene.
import type { SpawnRecord } from '../../battle/types';
import { BaseModule } from '../../core/BaseModule';
import { Node } from '../../engine/node';
import { Hero } from './Hero';

export function fightPointOf(record: SpawnRecord): number {
  const node = new Node('hero');
  const hero = node.add(Hero, { rootNode: node, spriteNode: node });
  hero.init({ ...record, isInBattle: false });
  const fightPoint = hero.calcFightPoint();
  // He never came to life, so nothing ends by itself.
  for (const component of node.getAll(BaseModule)) component.offAll();
  node.destroy();
  return fightPoint;
}
