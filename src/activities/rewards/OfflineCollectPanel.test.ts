// The offline reward, from its panel to the wallet.
import { expect, it } from 'vitest';
import { enter, start } from '../../../test/start';
import { Define } from '../../core/Define';
import { UnitState } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import { UiMgr } from '../../ui/UiMgr';

const HUT = '2';
/** 100 rounds of 5 coins, at the offline rate of 0.303. */
const EARNED = 151;

/** `hasCalendar`: the sign-in calendar is unlocked and may open too. */
async function comeHome({ hasCalendar = false, lesson = '' } = {}) {
  const play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  await play.frames(1);
  const village = Utils.getRootModel('NewUnitMgr')!;
  const hut = village.getLogicUnit(HUT)!;
  hut.unlock();
  village.updateUnit(HUT, { unit_id: hut.getUnitId(), level: 1, state: UnitState.idle });
  const collecting = Utils.getRootModel('UnitCollectMgr')!;
  collecting.checkAddCollectItem(hut);
  // Overrides the method on this one instance, so the setup need not bring the game into auto mode
  // by play.
  collecting.getAutoMode = () => true;
  // Must be set before the scene change below, which is what brings up the offer.
  village.getRoomData(1)!.setDataValue('offline_time', 3 * 3600);
  const coins = () => Utils.getRootModel('Economic')!.getResource('coin');
  if (hasCalendar) Utils.getRootModel('GuideMgr')!.setFlag(Define.SIGN_START_CONDITION, 1);
  if (lesson) Utils.getRootModel('GuideMgr')!.main_step = lesson;
  // The same scene change as after a fight.
  Utils.loadSceneWithTransform('main', 'main');
  await play.until(() => {
    // A building pays while the panel is still opening.
    if (UiMgr.isUiOpened('OfflineCollectPanel')) GlobalEvent.emit('COLLECT_RESOURCE_SUCCESS');
    // With the calendar unlocked, the calendar has to come first, so the setup stops there and the
    // reward panel is still to come.
    return play.sees(hasCalendar ? '签 到' : '离线奖励');
  }, 10);
  await play.seconds(1);
  // Read only after the panel has been up for a second, so `gained()` starts at 0. Had the event
  // emitted above already paid the reward, the coins would be part of this balance and the
  // expected 151 would be missing.
  const before = coins();
  return { play, gained: () => coins() - before, village };
}

it('the offline reward is paid once when its panel closes in any way', async () => {
  const { play, gained, village } = await comeHome();
  // Bypasses the buttons, so the payment has to come from `onClosed`. The offline time must be 0
  // afterwards, or the same hours could be offered again.
  UiMgr.hideAllUI();
  await play.until(() => !play.sees('离线奖励'));
  expect(gained()).toBe(EARNED);
  expect(village.getOfflineTime()).toBe(0);
});

/** Five minutes in another app. After ten, the game would restart. */
function beAway({ machine: { host } }: Awaited<ReturnType<typeof start>>): void {
  host.hide();
  // The clock jumps by 300,000 ms while the game is hidden, so the game meets the new time on its
  // return.
  host.setNow(host.now() + 300_000);
  host.show();
}

it('the offline reward is offered as soon as the player returns from another app', async () => {
  const { play, gained } = await comeHome();
  await play.tap('BtnClose');
  await play.until(() => !play.sees('离线奖励'));
  // The first reward has been paid by now. A fresh baseline is needed to notice the second
  // payment.
  const before = gained();
  beAway(play);
  await play.until(() => play.sees('离线奖励'), 3);
  await play.seconds(0.5);
  await play.tap('BtnClose');
  await play.until(() => gained() > before, 3);
});

it('the offline reward is offered only once if the player was away while the village loaded', async () => {
  const { play } = await comeHome();
  Utils.loadSceneWithTransform('main', 'main');
  await play.seconds(1);
  // Leaves one second into the scene change, so that both the loading and the return have a reason
  // to offer the reward.
  beAway(play);
  await play.until(() => play.sees('离线奖励'), 10);
  // Leaves time for a second offer to line up. After everything is hidden, a waiting panel has two
  // more seconds to show itself.
  await play.seconds(3);
  UiMgr.hideAllUI();
  await play.seconds(2);
  expect(play.sees('离线奖励')).toBe(false);
});

it('the offline reward is tripled for a video', async () => {
  const { play, gained } = await comeHome();
  // The video pays with `pay(3)`, then closing the panel calls `pay(1)`, which must add nothing: 3
  // * 151 = 453, not 604.
  await play.tap('三 倍');
  await play.until(() => !play.sees('离线奖励'));
  expect(gained()).toBe(3 * EARNED);
});

it('the offline reward is offered before a lesson', async () => {
  const { play } = await comeHome({ lesson: 'new_guide_popul_1' });
  const guide = Utils.getRootModel('GuideMgr')!;
  // The lesson is already set as the main step, yet it may not start while the panel is open.
  expect(guide.currGuideId).toBeUndefined();
  await play.tap('BtnClose');
  await play.until(() => guide.currGuideId, 2);
});

it('the offline reward waits until the calendar has been closed', async () => {
  const { play } = await comeHome({ hasCalendar: true });
  expect(play.sees('离线奖励')).toBe(false);
  // The calendar is the open panel here, so this tap closes it and not the reward.
  await play.tap('BtnClose');
  await play.until(() => play.sees('离线奖励'), 2);
  expect(play.sees('签 到')).toBe(false);
});
