// Gems for trying promoted games.
import { expect, test } from 'vitest';
import { startHeadless } from '../../../test/driver/headless';
import { enter } from '../../../test/start';
import { startGame } from '../../boot/startGame';
import { Utils } from '../../core/Utils';
import { useChatApp } from '../pretend/useChatApp';

// Plays the whole game without a screen and measures how long the player stays in a promoted game.
// A visit of 14 seconds gives only a hint, and one of 15 seconds gives 50 gems.
test('playing a promoted game for 15 seconds gives gems once; returning earlier shows a hint', async () => {
  useChatApp();
  const play = startHeadless(startGame, { storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  const gems = () => Utils.getRootModel('Economic')!.getResource('gem');
  const before = gems();
  const { host } = play.machine;
  // Taps a game, lets the time pass, and then has the host report the return. The last second
  // gives the game time to react.
  const visit = async (seconds: number) => {
    await play.tap('试玩');
    await play.later(seconds);
    host.show();
    await play.seconds(1);
  };
  await play.tap('BtnFreeGem');
  await play.seconds(1);
  await visit(14);
  expect(play.sees('多体验一下游戏就能获取奖励了哦')).toBe(true);
  // Returns again without another tap on a game.
  await play.later(60);
  // The short visit ended with its own return, so the 60 seconds since then must not count as a
  // visit.
  host.show();
  expect(gems()).toBe(before);
  await visit(15);
  expect(gems()).toBe(before + 50);
  await play.tap('确定');
  await play.seconds(1);
  // A claimed reward opens no game.
  const { length } = host.requests;
  await play.tap('已领取');
  expect(host.requests).toHaveLength(length);
});
