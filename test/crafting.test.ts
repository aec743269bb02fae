// Plays the crafting bench through taps: loot becomes a sword, and the sword makes the hero stronger.
import { expect, test, vi } from 'vitest';
import { setPlayer } from '../gallery/samples/parts/samplePlayer';
import { GlobalEvent } from '../src/core/GlobalEvent';
import { Utils } from '../src/core/Utils';
import { EquipmentNewItem } from '../src/items/equipment/panels/EquipmentNewItem';
import { craft } from './players/craft';
import { enter, start } from './start';

test('loot is crafted into a sword, and the hero is stronger with it', async () => {
  const play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  // The bird and the hero's house are built, so that their buttons are there.
  setPlayer({
    items: { coin: 180, m_iron_1: 2, m_stone_red: 1, m_skin_1: 1 },
    village: { 23: { level: 1 }, 1: { level: 1 } },
  });
  GlobalEvent.emit('ADD_BUILD_UNIT', 'birdBuilding1');
  await play.frames(2);
  // Read anew at each call, so the same function gives the attack before crafting and after the
  // sword is put on.
  const strength = () => Utils.getRootModel('HeroMgr')!.getCurrHeroProperties().attack;
  const before = strength();

  // Checks that the bag shows the two pieces of iron, then closes it, since the bench is used
  // next.
  await play.tap('BtnBag');
  await play.seconds(0.5);
  await play.tap('材 料');
  expect(play.sees('2')).toBe(true);
  await play.tap('PlayerBagPanel/frame/BtnClose');
  await play.seconds(0.5);

  expect(await craft(play)).toEqual(['swoRD_IROn_1_1']);

  await play.tap('BtnHeroInfo');
  await play.seconds(0.5);
  // The weapon slot and the item in the next panel are tapped as nodes, because they are found by
  // place or class and not by words.
  await play.tap(play.find('HeroInfoPanel')!.findDeep('weapon')!);
  await play.seconds(0.5);
  await play.tap(play.find('EquipmentChangePanel')!.getAllBelow(EquipmentNewItem)[0]!.node);
  await play.tap('装 备');
  await play.seconds(0.5);
  // Crafting alone isn't enough for this: the sword has to be put on through the panels above.
  expect(strength()).toBeGreaterThan(before);
  expect(play.errors()).toEqual([]);
});

test('at the crafting bench, a long list of items scrolls to each needed one and back', async () => {
  const play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  // The iron comes first in the list and the sword last.
  const carries = [...Array<string>(40).fill('oRNamENt_tIejiezHi_1'), 'swoRD_IROn_1'].map((kind) => [kind, 1] as const);
  setPlayer({ items: { m_iron_1: 2 }, carries, village: { 23: { level: 1 } } });
  GlobalEvent.emit('ADD_BUILD_UNIT', 'birdBuilding1');
  await play.frames(2);
  // The spy still performs each drag and only records the calls. It has to be in place before
  // `craft` begins.
  const drag = vi.spyOn(play, 'drag');
  expect(await craft(play, 'SWORd_stEEl_1_8')).toEqual(['SWORd_stEEl_1_8']);
  // At least three drags are expected, so the list can't have shown everything at once.
  expect(drag.mock.calls.length).toBeGreaterThan(2);
  expect(play.errors()).toEqual([]);
});
