// Fifteen foes who never fall, against a hero who never falls either: whatever their blows leave behind goes away again.
import { expect, test } from 'vitest';
import { startTestBattle } from '../src/battle/testBattle';
import { GlobalEvent } from '../src/core/GlobalEvent';
import { Utils } from '../src/core/Utils';
import { Component } from '../src/engine/component';
import { director } from '../src/engine/director';

const KINDS = ['enemy_beast_boar', 'enemy_mask_boxing', 'enemy_mask_poison', 'enemy_mask_spear', 'enemy_mask_stone'];
const FOES = 15;
const MUCH = 1e9;

test('a long fight in one room piles nothing up', async () => {
  const { manager, hero, seconds } = await startTestBattle({ stage: 9, room: 1 });
  const foes = manager.node.get('EnemyMgr')!;
  for (let i = 0; i < FOES; i++) {
    const record = Utils.getRootModel('RoleDataHelper')!.getEnemyData(KINDS[i % 5]!, 200 + 60 * i, 1100 + 30 * i)!;
    foes.addEnemy({ ...record, maxHp: MUCH });
  }
  hero.setBaseProperty('maxHp', MUCH);
  manager.autoAttack = 1;
  /** The most of both in two minutes. */
  const most = async () => {
    const seen = { components: 0, listeners: 0 };
    for (let i = 0; i < 24; i++) {
      hero.hp = MUCH;
      await seconds(5);
      seen.components = Math.max(seen.components, director.root.getAllBelow(Component).length);
      seen.listeners = Math.max(seen.listeners, GlobalEvent.count);
    }
    return seen;
  };
  const before = await most();
  const after = await most();
  expect(foes.enemyCount).toBe(FOES);
  expect(after.components).toBeLessThan(before.components * 1.2);
  expect(after.listeners).toBeLessThan(before.listeners * 1.2);
}, 180_000);
