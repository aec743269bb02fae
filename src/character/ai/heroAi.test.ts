// The hero's mind in a real fight: what a press does, and how he fights by himself.
import { expect, test } from 'vitest';
import { startTestBattle } from '../../battle/testBattle';
import { GlobalEvent } from '../../core/GlobalEvent';
import type { Character } from '../role/Character';

/**
 * Starts a fight with the hero standing at (700, 1300) and notes the skills he casts, without
 * their common prefix: 'attack_1'.
 */
async function start() {
  const battle = await startTestBattle({ room: 1 });
  const { hero, manager, place } = battle;
  hero.stopMove();
  hero.setLogicPosition(700, 1300);
  const skills: string[] = [];
  hero.onMessage('ON_CAST_SKILL', (id) => skills.push(id.replace('test_hero_1_', '')), skills);
  const foeAt = async (x: number, y = 1300): Promise<Character> => {
    // So much life that the foe survives every blow of a test. It is placed first and then handed
    // to the enemy manager as well.
    const foe = await place('enemy_beast_boar', { x, y }, { maxHp: 1e6 });
    manager.node.get('EnemyMgr')!.addExistEnemy(foe);
    return foe;
  };
  const press = () => GlobalEvent.emit('ON_PRESSED_ATTACK');
  return { ...battle, skills, foeAt, press };
}

test('a press strikes the air at once, and the chain goes on when the next follows soon', async () => {
  const { skills, press, seconds } = await start();
  // Two seconds of presses, one every 0.05 s, far quicker than the strokes follow each other.
  for (let i = 0; i < 40; i++) {
    press();
    await seconds(0.05);
  }
  expect(skills.slice(0, 6)).toEqual([1, 2, 1, 2, 3, 1].map((n) => `attack_${n}`));
  await seconds(2);
  // Emptied in place, since the listener keeps pushing into this same array. After a pause, the
  // chain begins again with the first stroke.
  skills.length = 0;
  press();
  await seconds(1);
  press();
  expect(skills).toEqual(['attack_1', 'attack_1']);
});

test('a press takes whom he can reach: before him, a dash away, then behind', async () => {
  const { hero, foeAt, press, seconds } = await start();
  const struck: Character[] = [];
  const foe = async (x: number) => {
    const one = await foeAt(x);
    one.onMessage('ON_RECEIVE_DAMAGE', () => struck.push(one), one);
    return one;
  };
  const behind = await foe(600);
  press();
  await seconds(1);
  expect([hero.dir.x, struck]).toEqual([-1, [behind]]);
  // He faces right again. The new foe stands 150 before him and the old one still 100 behind, and
  // only the new one may be struck.
  hero.turnBack();
  struck.length = 0;
  const before = await foe(850);
  press();
  // Checked before any time passes: the press itself starts the dash.
  expect(hero.state).toBe('pursue');
  await seconds(1);
  expect(struck).toEqual([before]);
});
