/*
 * Opens the bag panel in a running test game and checks which tile is marked and whose details are
 * on screen. Items go in through ItemMgr first, then the tests tap, change pages or scroll, and
 * read the result from the `selectNode` of the tiles and the visible text. The first test follows
 * a selection across pages and a reopening, the second one through a list too long to have a tile
 * for each item.
 */
import { expect, test } from 'vitest';
import { startPanels } from '../../../test/help/testPanels';
import { Component } from '../../engine/component';
import { CommonBagItemIcon } from '../../ui/icons/CommonBagItemIcon';
import { PlayerBagPanel } from './PlayerBagPanel';

test('the bag shows the details of the last tapped item, also after the page was changed', async () => {
  const sounds: string[] = [];
  class AudioMgr extends Component {
    /**
     * Keeps the keys in order, so that `turns` can count the sounds of page changes.
     */
    playEffect = (key: string) => sounds.push(key);
  }
  const { play, get, open, close } = await startPanels({ AudioMgr });
  get('ItemMgr').addItems([
    { id: 'equipment', quantity: 1, params: 'swoRD_IROn_1' },
    { id: 'equipment', quantity: 1, params: 'SWORd_stEEl_1' },
    { id: 'm_iron_1', quantity: 12 },
  ]);
  const panel = await open('PlayerBagPanel');
  const list = panel.findDeep('page')!;
  const tiles = () => list.getAllBelow(CommonBagItemIcon);
  // Returns indexes, so no mark gives an empty list and two marks would give two entries.
  const chosen = () => tiles().flatMap(({ selectNode }, i) => (selectNode.active ? [i] : []));
  const turns = () => sounds.filter((key) => key === 'ui_tag_change').length;
  expect([tiles().length, chosen(), play.sees('铁剑'), turns()]).toEqual([2, [0], true, 0]);
  await play.tap(tiles()[1]!.node);
  expect([chosen(), play.sees('铁剑'), play.sees('钢剑')]).toEqual([[1], false, true]);

  // The twelve irons are one stack, hence one tile, and it isn't marked because the chosen sword
  // is on the other page.
  await play.tap('材 料');
  expect([tiles().length, chosen(), play.sees('钢剑'), turns()]).toEqual([1, [], true, 1]);
  await play.tap('12');
  expect([chosen(), play.sees('钢剑'), play.sees('铁屑')]).toEqual([[0], false, true]);
  // This page is already open, so the tap adds no sound: the count goes from 1 to 2 by the next
  // tap alone.
  await play.tap('材 料');
  await play.tap('装 备');
  expect([tiles().length, play.sees('铁屑'), turns()]).toEqual([2, true, 2]);

  await close();
  // Added while the panel is closed: 12 + 1 must show as 13 after reopening.
  get('ItemMgr').addItem('m_iron_1', 1);
  await open('PlayerBagPanel');
  await play.tap('材 料');
  expect(play.sees('13')).toBe(true);
  expect(play.errors()).toEqual([]);
});

test('a full bag only creates the visible tiles, and a selected item stays selected', async () => {
  const { play, get, open } = await startPanels();
  for (let i = 0; i < 299; i++) get('ItemMgr').addItem('equipment', 1, 'swoRD_IROn_1');
  get('ItemMgr').addItem('equipment', 1, 'SWORd_stEEl_1');
  const panel = await open('PlayerBagPanel');
  const { scroll, content } = panel.need(PlayerBagPanel).list;
  const tiles = () => content.getAllBelow(CommonBagItemIcon);
  const chosen = () => tiles().flatMap(({ selectNode, data }) => (selectNode.active ? [data!.equipId] : []));
  expect([tiles().length < 50, chosen()]).toEqual([true, ['e_1']]);
  scroll.scrollToBottom();
  await play.frames(3);
  await play.tap(tiles().find(({ data }) => data!.equipId === 'e_300')!.node);
  expect([tiles().length < 50, chosen(), play.sees('钢剑')]).toEqual([true, ['e_300'], true]);
  scroll.scrollToTop();
  await play.frames(3);
  // The chosen piece has no tile up here. A reused tile that kept its mark would appear as another
  // id.
  expect(chosen()).toEqual([]);
  scroll.scrollToBottom();
  await play.frames(3);
  expect(chosen()).toEqual(['e_300']);
  expect(play.errors()).toEqual([]);
});
