/*
 * Tests the hero's strength, levelling and best rating in a started game with real item handlers
 * and tables. Each test gets a fresh game, then changes saved data directly to reach a state
 * quickly and reads the outcome through `HeroMgr`.
 */
import { beforeEach, expect, onTestFinished, test } from 'vitest';
import { startTestGame, type TestGame } from '../../../test/help/testGame';
import { GlobalEvent } from '../../core/GlobalEvent';
import { provideUi, ui } from '../../core/ui';
import { itemHandlers } from '../handlers';
import { classesOfItems } from '../items.names';
import type { HeroMgr } from './HeroMgr';

const HERO = 'test_hero_1';
const SWORD = 'swoRD_IROn_1';

let game: TestGame;
let heroes: HeroMgr;

beforeEach(async () => {
  // `ItemMgr` is taken out so that it can share its node with the handlers, ahead of them.
  const { ItemMgr, ...keepers } = classesOfItems;
  game = await startTestGame({}, { ItemMgr: [ItemMgr, ...itemHandlers], ...keepers });
  heroes = game.get('HeroMgr');
});

test('the hero enters a fight with her level, her equipment and her ultimate skill', () => {
  const equipment = game.get('EquipmentMgr');
  const strength = () => {
    const { attack, defence, maxHp, weapon, ultSkill } = heroes.getCurrHeroProperties();
    return { attack, defence, maxHp, weapon, ultSkill };
  };
  const ultSkill = 'hero_ultskill_a2';
  expect(strength()).toEqual({ attack: 50, defence: 10, maxHp: 400, weapon: undefined, ultSkill });

  equipment.addEquipment(SWORD);
  // The first piece created gets the id "e_1".
  equipment.getEquipmentData('e_1')!.level = 3;
  const { properties } = equipment.getPropertyByEquipmentId(SWORD, 3);
  // With an attack of 0, the sums below would pass even if the sword weren't counted.
  expect(properties.attack).toBeGreaterThan(0);
  // The shield no longer exists, and the second degree has no figure.
  Object.assign(heroes.getHeroData(HERO)!, { level: 10, degreeLevel: 2, equipments: { shild: 'e_9' } });
  heroes.setHeroEquipment(HERO, 'weapon', 'e_1');
  // At level 10 the hero alone has 140 attack and 1300 health, against 50 and 400 at level 1. The
  // sword is added on top.
  const armed = { attack: 140 + properties.attack!, defence: 10, maxHp: 1300, weapon: 'e_1', ultSkill };
  expect(strength()).toEqual(armed);

  equipment.removeEquipment('e_1');
  // Removing the piece must also empty the slot, without a call to `HeroMgr`.
  expect(strength()).toEqual({ ...armed, attack: 140, weapon: undefined });
  expect(heroes.getUnEquipEquipment('weapon')).toBe(1);
});

test('levelling up takes the full price and can unlock an ultimate skill; without enough coins, the player is told where to get them', () => {
  const shown: unknown[] = [];
  const { showTip, openPanel } = ui;
  onTestFinished(() => provideUi({ showTip, openPanel }));
  // Records a tip as its text, and a panel as its name with the item id.
  const note = (what: string, params?: { id?: unknown }) => void shown.push(params?.id ? `${what} ${params.id}` : what);
  provideUi({ showTip: note, openPanel: note });

  const raiseFrom = (level: number, coins: number) => {
    heroes.getHeroData(HERO)!.level = level;
    game.get('Economic').setResource('coin', coins);
    heroes.upgradeHero(HERO);
    return [heroes.getCurrHeroLevel(), game.get('Economic').getResource('coin')];
  };
  // Level 2 costs no coins, so an empty purse is enough.
  expect(raiseFrom(1, 0)).toEqual([2, 0]);
  expect(heroes.getHeroULTSkillUnlock(HERO, 'hero_ultskill_a1')).toBe(false);
  // Level 30 costs 39000 coins, which leaves 1 of 39001. Its reward is the skill checked next.
  expect(raiseFrom(29, 39001)).toEqual([30, 1]);
  expect(heroes.getHeroULTSkillUnlock(HERO, 'hero_ultskill_a1')).toBe(true);
  expect(heroes.getHeroULTSkill(HERO, 'hero_ultskill_a1')).toBe(30);
  expect(shown).toEqual([]);
  // One failure for lack of coins and one at the level cap: both leave level and coins alone, and
  // each shows one message.
  expect(raiseFrom(2, 99)).toEqual([2, 99]);
  expect(raiseFrom(240, 1e9)).toEqual([240, 1e9]);
  expect(shown).toEqual(['ItemAccessPanel coin', '英雄等级已满级']);
});

test('the highest strength rating is remembered', () => {
  // Rounded down, these are 905, 1455, 1455 and 1000, so the last two don't beat the record.
  for (const fightPoint of [905.7, 1455.2, 1455.9, 1000]) GlobalEvent.emit('UPDATE_FIGHT_POINT', fightPoint);
  expect(heroes.getMaxFightPoint()).toBe(1455);
});
