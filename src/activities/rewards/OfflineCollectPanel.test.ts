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

/** `knowsCalendar`: the sign-in calendar is unlocked and may open too. */
async function comeHome({ knowsCalendar = false, lesson = '' } = {}) {
  const play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  await play.frames(1);
  const village = Utils.getRootModel('NewUnitMgr')!;
  const hut = village.getLogicUnit(HUT)!;
  hut.unlock();
  village.updateUnit(HUT, { unit_id: hut.getUnitId(), level: 1, state: UnitState.idle });
  const collecting = Utils.getRootModel('UnitCollectMgr')!;
  collecting.checkAddCollectItem(hut);
  collecting.getAutoMode = () => true;
  village.getRoomData(1)!.setDataValue('offline_time', 3 * 3600);
  const coins = () => Utils.getRootModel('Economic')!.getResource('coin');
  if (knowsCalendar) Utils.getRootModel('GuideMgr')!.setFlag(Define.SIGN_START_CONDITION, 1);
  if (lesson) Utils.getRootModel('GuideMgr')!.main_step = lesson;
  // The same scene change as after a fight.
  Utils.loadSceneWithTransform('main', 'main');
  await play.until(() => {
    // A building pays while the panel is still opening.
    if (UiMgr.isUiOpened('OfflineCollectPanel')) GlobalEvent.emit('COLLECT_RESOURCE_SUCCESS');
    return play.sees(knowsCalendar ? '签 到' : '离线奖励');
  }, 10);
  await play.seconds(1);
  const before = coins();
  return { play, gained: () => coins() - before, village };
}

it('is paid once however its panel goes away, and never again', async () => {
  const { play, gained, village } = await comeHome();
  UiMgr.hideAllUI();
  await play.until(() => !play.sees('离线奖励'));
  expect(gained()).toBe(EARNED);
  expect(village.getOfflineTime()).toBe(0);
});

/** Five minutes in another app. After ten, the game would restart. */
function beAway({ machine: { host } }: Awaited<ReturnType<typeof start>>): void {
  host.hide();
  host.setNow(host.now() + 300_000);
  host.show();
}

it('is offered as soon as the player comes back from another app', async () => {
  const { play, gained } = await comeHome();
  await play.tap('BtnClose');
  await play.until(() => !play.sees('离线奖励'));
  const before = gained();
  beAway(play);
  await play.until(() => play.sees('离线奖励'), 3);
  await play.seconds(0.5);
  await play.tap('BtnClose');
  await play.until(() => gained() > before, 3);
});

it('is offered once to who was away while the village came up', async () => {
  const { play } = await comeHome();
  Utils.loadSceneWithTransform('main', 'main');
  await play.seconds(1);
  beAway(play);
  await play.until(() => play.sees('离线奖励'), 10);
  await play.seconds(3);
  UiMgr.hideAllUI();
  await play.seconds(2);
  expect(play.sees('离线奖励')).toBe(false);
});

it('comes threefold for a video', async () => {
  const { play, gained } = await comeHome();
  await play.tap('三 倍');
  await play.until(() => !play.sees('离线奖励'));
  expect(gained()).toBe(3 * EARNED);
});

it('comes before a lesson', async () => {
  const { play } = await comeHome({ lesson: 'new_guide_popul_1' });
  const guide = Utils.getRootModel('GuideMgr')!;
  expect(guide.currGuideId).toBeUndefined();
  await play.tap('BtnClose');
  await play.until(() => guide.currGuideId, 2);
});

it('waits until the calendar, which opens by itself, has been closed', async () => {
  const { play } = await comeHome({ knowsCalendar: true });
  expect(play.sees('离线奖励')).toBe(false);
  await play.tap('BtnClose');
  await play.until(() => play.sees('离线奖励'), 2);
  expect(play.sees('签 到')).toBe(false);
});
