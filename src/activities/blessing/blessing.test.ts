/*
 * Two scenarios exercise the blessing pool. The first calls the manager directly: it empties the
 * pool, refills it by hand, then pays out with technologies learned. The second taps the button
 * and lets seconds pass, which covers the timer behind the refill and the button's opacity. Both
 * rest on a blessing taking 15 of the pool's 9000 units.
 */
import { expect, test } from 'vitest';
import { startVillage } from '../../../test/help/testVillage';
import { enter, start } from '../../../test/start';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';

test('the blessing pool pays 600 times, refills over time, and research raises its reward', async () => {
  const game = await startVillage();
  const blessings = game.get('ManualCollectionMgr');
  let events = 0;
  GlobalEvent.on('BLESS_SUCCESS', () => events++, blessings);
  const bless = () => blessings.onPressedCollectionBtn();
  // Replaces the whole list of technologies, so a later call must name the earlier levels again to
  // keep them.
  const learn = (levels: Record<string, number>) => {
    const tech_arr = Object.entries(levels).map(([id, level]) => ({ tech_id: `main-${id}`, level, start_time: 0 }));
    game.get('NewTechnologyMgr').setDataByKey('tech', [{ room_id: '1', tech_arr }]);
  };
  expect(blessings.recoveryTotalProgress()).toBe(false);
  const coins = game.get('ItemMgr').getItemQuantity('coin');
  for (let i = 0; i < 600; i++) expect(bless().state).toBe('success');
  expect([game.get('ItemMgr').getItemQuantity('coin') - coins, events]).toEqual([600, 600]);
  expect([bless(), events]).toEqual([{ state: 'failed', isCrit: 0 }, 600]);

  // Three plain ticks return 5 units each, exactly the 15 that one blessing needs. That blessing
  // empties the pool again, and the faster tick below returns 15 at once, hence 9000 - 15.
  for (let i = 0; i < 3; i++) blessings.recoveryTotalProgress();
  learn({ bless: 5 });
  expect(bless()).toEqual({ state: 'success', isCrit: 0, reward: [{ id: 'coin', quantity: 5 }] });
  learn({ bless: 5, bless_cecive: 10, bless_crit: 10 });
  blessings.recoveryTotalProgress();
  expect(blessings.getConsumeTotalCount()).toBe(9000 - 15);

  while (blessings.recoveryTotalProgress());
  // 300 blessings take 4500 units, so none fails for lack of pool. The set ignores how often each
  // outcome occurs.
  const paid = Array.from({ length: 300 }, bless).map(({ isCrit, reward }) => `${isCrit} ${reward![0]!.quantity}`);
  expect(new Set(paid)).toEqual(new Set(['0 5', '1 10']));
});

test("the blessing button appears after its lesson, fades when it isn't tapped, and only then the pool refills", async () => {
  const play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  expect(play.find('BtnManualCollection')).toBeUndefined();
  Utils.getRootModel('GuideMgr')!.setFlag('tech_upgrade', 1);
  GlobalEvent.emit('ON_GUIDE_FINISHED', '');
  const button = play.find('BtnManualCollection')!;
  const state = () => [Utils.getRootModel('ManualCollectionMgr')!.getConsumeTotalCount(), button.find('body')!.opacity];
  for (let i = 1; i <= 3; i++) {
    await play.tap(button);
    await play.seconds(3);
    expect(state()).toEqual([15 * i, 255]);
  }
  // Checked every 5 seconds since the first tap; the first check after 5 quiet seconds fades the button.
  await play.seconds(3);
  // The taps came at about 0, 3 and 6 seconds, so the check at 10 still sees a recent tap and only
  // the one at 15 fades the button.
  expect(state()).toEqual([45, 255]);
  await play.seconds(4);
  expect(state()).toEqual([45, 100]);
  await play.seconds(2);
  expect(state()).toEqual([35, 100]);
  await play.tap(button);
  await play.seconds(2);
  expect(state()).toEqual([50, 255]);
});
