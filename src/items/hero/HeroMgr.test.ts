import { expect, test } from 'vitest';
import { startTestGame } from '../../data/testGame';
import { classesOfItems } from '../items.names';

test('the hero goes into a fight with his level and with all that he wears', async () => {
  const { HeroMgr, EquipmentMgr } = classesOfItems;
  const game = await startTestGame({}, { HeroMgr, EquipmentMgr });
  const [heroes, equipment] = [game.get('HeroMgr'), game.get('EquipmentMgr')];
  const strength = () => {
    const { attack, defence, maxHp, weapon, ultSkill } = heroes.getCurrHeroProperties();
    return { attack, defence, maxHp, weapon, ultSkill };
  };
  const ultSkill = 'hero_ultskill_a2';
  expect(strength()).toEqual({ attack: 50, defence: 10, maxHp: 400, weapon: undefined, ultSkill });

  equipment.setDataByKey('equipment_list', { e_1: { equipmentId: 'swoRD_IROn_1', level: 3, exp: 0 } });
  const { properties } = equipment.getPropertyByEquipmentId('swoRD_IROn_1', 3);
  expect(properties.attack).toBeGreaterThan(0);
  // The shield is gone, and the figure of the second degree was never drawn.
  Object.assign(heroes.getHeroData('test_hero_1')!, {
    level: 10,
    degreeLevel: 2,
    equipments: { weapon: 'e_1', shild: 'e_9' },
  });
  expect(strength()).toEqual({ attack: 140 + properties.attack!, defence: 10, maxHp: 1300, weapon: 'e_1', ultSkill });
});
