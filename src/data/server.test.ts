/*
 * Runs the game headless against a fake server and checks accounts, the cloud save, gift codes and
 * the clock when the server answers, is down or sends altered answers. Before each test a fresh
 * server is made and the settings are pointed at it. A test then calls `play`, which starts a game
 * on a storage object, and drives it by global events, changed settings and stepped frames. Tips
 * shown to the player collect in `tips`, rewards in `granted`. A second `play` on the same storage
 * acts as a restart, one on a nearly empty storage as a new device.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { startTestGame, type TestGame } from '../../test/help/testGame';
import { TestServer } from '../../test/help/testServer';
import { GlobalEvent } from '../core/GlobalEvent';
import { settings } from '../core/settings';
import { ui } from '../core/ui';
import { Component } from '../engine/component';
import type { HeadlessHost } from '../engine/host/headless';
import { named } from '../engine/names';
import { DataMgrWithServer } from './DataMgrWithServer';
import { PlatformUtils } from './PlatformUtils';

/**
 * In seconds, as the server counts; `play` multiplies it by 1000 for the host's clock.
 */
const NOW = Date.UTC(2026, 0, 5, 4) / 1000;

class Phone extends PlatformUtils {
  override isSupportLogin = () => true;
  override isSupportServerArchive = () => true;
  override isSupportRedeemCode = () => true;
  override getChannelId = () => 'ios';
  override getLoginCode = () => 'my login';
}

class PhoneWithId extends Phone {
  override getDeviceId = () => 'device 7';
}

/**
 * Kept apart from `Phone`, so that only the clock test runs on server time.
 */
class TimedPhone extends Phone {
  override isSupportServerTime = () => true;
}

/**
 * Shared by all games of a test and emptied in place, because `ItemMgr` pushes into this very
 * array.
 */
const granted: unknown[] = [];
class ItemMgr extends Component {
  addItems(items: unknown[]): unknown[] {
    granted.push(...items);
    return items;
  }
}
named({ ItemMgr });

let server: TestServer;
let game: TestGame;

const tips: string[] = [];
const showTip = vi.spyOn(ui, 'showTip').mockImplementation((text) => tips.push(text));
/**
 * These two spies have no replacement, so the real dialogs still open; tests take the callbacks
 * from `lastCall` to press a button.
 */
const question = vi.spyOn(ui, 'openDialog');
const notice = vi.spyOn(ui, 'openDialogTip');
/**
 * Empties the list as it reads it, so each check sees only the tips since the previous one.
 */
const calls = () => tips.splice(0).join(' ');

beforeEach(() => {
  server = new TestServer();
  settings.serverHost = server.url;
  settings.signatureSalt = server.salt;
});

afterEach(() => {
  settings.serverHost = '';
  settings.signatureSalt = '';
  calls();
  granted.length = 0;
  // `mockClear` forgets the recorded calls but keeps the replacement of `showTip`, which is set
  // only once for the file.
  for (const spy of [showTip, question, notice]) spy.mockClear();
});

/** Starts the game with a reachable server and waits for its answers. */
async function play(
  storage: Record<string, string> = {},
  { now = NOW, phone = Phone as new () => PlatformUtils } = {},
): Promise<TestGame> {
  let host: HeadlessHost | undefined;
  // Until the game has started there is no host, and the server's time stands at `now`. Afterwards
  // it follows the game's clock, so that stepping frames or `setNow` moves both together and
  // answers don't look outdated.
  server.clock = () => Math.floor((host?.now() ?? now * 1000) / 1000);
  const managers = { PlatformUtils: phone, DataMgr: DataMgrWithServer, ItemMgr };
  // The game writes into the `storage` object passed in. Tests rely on this when they inspect that
  // object afterwards or start a second game with it.
  game = await startTestGame({ storage, now: now * 1000, http: server.http }, managers);
  host = game.host;
  await game.frames(5);
  return game;
}

const manager = () => game.get('DataMgr') as DataMgrWithServer;
const setting = () => game.get('PlayerSetting');

/** Save of a bound account with a cloud save; `attackAI` identifies it. */
async function boundGame(attackAI: number): Promise<Record<string, string>> {
  await play();
  GlobalEvent.emit('BIND_ACCOUNT_SUCCESS', 1);
  await game.frames(3);
  setting().attackAI = attackAI;
  await game.frames(1);
  GlobalEvent.emit('SERVER_ARCHIVE');
  await game.frames(3);
  // Also empties the tips, so that the calling test starts without this one.
  expect(calls()).toBe('绑定成功');
  // A copy, so that a later game on it doesn't share storage with this one.
  return { ...game.storage };
}

describe('accounts', () => {
  test('a new player gets an id from the server, or a local one if the server is down or its answer is invalid', async () => {
    await play();
    expect([manager().getUserId(), game.storage.localaccount]).toEqual(['ios-server0account01', 'server0account01']);
    // The functions read `server` when called, so they break the new server made in the loop, not
    // the one from `beforeEach`.
    for (const breakServer of [
      () => (server.isDown = true),
      () => (server.forge = (answer) => ({ ...answer, account: 'evil' })),
    ]) {
      server = new TestServer();
      settings.serverHost = server.url;
      breakServer();
      await play();
      expect(manager().account).toMatch(/^[a-zA-Z0-9]{16}$/);
      expect(setting().attackAI).toBe(0);
    }
  });

  test('failed binding tells the player the reason', async () => {
    await play();
    GlobalEvent.emit('BIND_ACCOUNT_SUCCESS', 0);
    // `my login` is the code `Phone` returns, so this login now belongs to a different account
    // than the player's.
    server.logins['my login'] = 'somebody else';
    GlobalEvent.emit('BIND_ACCOUNT_SUCCESS', 1);
    await game.frames(3);
    server.isDown = true;
    GlobalEvent.emit('BIND_ACCOUNT_SUCCESS', 1);
    await game.frames(3);
    expect(calls()).toBe('绑定失败，请重试 绑定失败，该微信已经绑定过其他账号 绑定失败，请检查网络后重试');
    expect(manager().isGuestAccount).toBe(1);
  });

  test('changing the account keeps the old save and copies nothing of it to the new one', async () => {
    await boundGame(1);
    const former = manager().account;
    server.logins['my login'] = 'another0account1';
    // Key 8 holds `attackAI`. The new account's save differs from the old one in this value, so
    // the checks below can tell which of them was loaded.
    server.saves.another0account1 = { version: 5, data: server.saves[former]!.data.replace('"8":1', '"8":0') };
    GlobalEvent.emit('CHANGE_ACCOUNT_SUCCESS', 1);
    await game.frames(3);
    notice.mock.lastCall![0].closeCallback!();
    // A change made after the dialog is closed but before the new account is in use; it must not
    // reach the new account, whose scale stays 1.
    setting().ult_btn_scale = 3;
    await game.frames(10, 1);
    expect(manager().account).toBe('another0account1');
    expect([setting().attackAI, setting().ult_btn_scale]).toEqual([0, 1]);
    expect(JSON.parse(game.storage[`${former}_PlayerSetting`]!)['8']).toBe(1);
  });
});

describe('the cloud save', () => {
  test.each([
    ['no save anywhere', 0, 0, false],
    ['a save only in the cloud', 0, 5, true],
    ['both of the same age', 5, 5, false],
    ['the cloud save is newer', 5, 9, true],
    ['the local save is newer', 9, 5, false],
  ])('%s (local %d, cloud %d): downloaded %s', async (_, here, there, isDownloaded) => {
    const storage = await boundGame(1);
    const { account } = manager();
    storage[`${account}-dataVersion`] = String(here);
    if (there) server.saves[account]!.version = there;
    else delete server.saves[account];
    // Forgets the requests made by `boundGame`, so that only those of the restart count.
    // `attackAI` is 1 in every row, since both saves hold it; the request `/102` is what shows a
    // download.
    server.heard.length = 0;
    await play(storage);
    expect(server.heard.includes('/102')).toBe(isDownloaded);
    expect(setting().attackAI).toBe(1);
  });

  test('on a new device, every module is saved locally before the game starts', async () => {
    await boundGame(1);
    const { account } = manager();
    const device = { miniAccount: account, isGuestAccount: '0' };
    await play(device, { phone: PhoneWithId });
    expect(setting().attackAI).toBe(1);
    // The device began with two keys and no module, so these keys can only have been written
    // during the start.
    const modules = game.get('DataMgr').moduleNameList.map((name) => `${account}_${name}`);
    expect(Object.keys(device)).toEqual(expect.arrayContaining(modules));
  });

  test('a download with a wrong server time is refused and repeated after 5 seconds', async () => {
    await boundGame(1);
    const device = { miniAccount: manager().account, isGuestAccount: '0' };
    // Only answers with a save are altered; the others pass, so the game gets as far as the
    // download.
    server.forge = (answer) => ('data' in answer ? { ...answer, time: Number(answer.time) + 61 } : answer);
    await play(device);
    expect([server.countOf('/102'), calls()]).toEqual([1, '云存档数据校验错误，正在重试！']);
    server.forge = (answer) => answer;
    // Eight steps of one second cover the wait of 5 seconds and the answer to the second request.
    await game.frames(8, 1);
    expect([server.countOf('/102'), setting().attackAI]).toEqual([2, 1]);
  });

  test("playing without the cloud doesn't replace a cloud save that couldn't be read", async () => {
    await boundGame(1);
    const device = { miniAccount: manager().account, isGuestAccount: '0' };
    server.isDown = true;
    await play(device);
    // Declines the question, so the game goes on without the cloud. The change to 0 that follows
    // is stored on the device only, and the next start must still prefer the cloud's 1.
    question.mock.lastCall![0].cancelCallback!();
    setting().attackAI = 0;
    await game.frames(3);
    server.isDown = false;
    await play(device, { now: NOW + 3600 });
    expect(setting().attackAI).toBe(1);
  });

  test('several changes are uploaded once, 5 seconds after the last, and guests never upload', async () => {
    await play(await boundGame(1));
    const before = server.countOf('/103');
    game.host.setNow(game.host.now() + 400_000);
    setting().attackAI = 0;
    await game.frames(2, 1);
    setting().attackAI = 1;
    // Now 7 seconds have passed since the first change but only 5 since the second. No upload yet
    // means that the second change restarted the wait; three more seconds bring a single upload
    // for both.
    await game.frames(5, 1);
    expect(server.countOf('/103')).toBe(before);
    await game.frames(3, 1);
    expect(server.countOf('/103')).toBe(before + 1);
    manager().setIsGuestAccount(1);
    GlobalEvent.emit('SERVER_ARCHIVE');
    expect(server.countOf('/103')).toBe(before + 1);
  });

  test('a window that has lost the save to another one uploads nothing more', async () => {
    await play(await boundGame(1));
    const before = server.countOf('/103');
    // Replaces the session mark in the shared storage, as a second window would when it takes over
    // the save.
    game.storage[`${manager().account}-session`] = 'another window';
    GlobalEvent.emit('SERVER_ARCHIVE');
    await game.frames(3);
    expect(server.countOf('/103')).toBe(before);
  });
});

describe('gift codes', () => {
  const rewardList = JSON.stringify([{ id: 'gem', quantity: 5 }]);
  const redeem = async (code: string) => {
    game.get('RedeemCodeMgr').checkRedeemCode(code, () => {});
    await game.frames(2);
    return calls();
  };

  test("only one code of each type is rewarded, and a code with an unreadable reward isn't used up", async () => {
    // `moss` and `folk` share a type, so the second is refused. `torn` is not valid JSON, while
    // `bare` parses but holds no item. These two also share a type: if the first used it up, the
    // second would get the tip about the type instead of -1004.
    Object.assign(server.codes, {
      moss: { result: 0, codeType: '1', rewardList },
      folk: { result: 0, codeType: '1', rewardList },
      torn: { result: 0, codeType: '2', rewardList: '[{"id":' },
      bare: { result: 0, codeType: '2', rewardList: '[null]' },
      late: { result: 101 },
    });
    await play();
    expect(await redeem('moss')).toBe('');
    expect(await redeem('folk')).toBe('已兑换过同类型奖励');
    expect(await redeem('late')).toBe('兑换码已过期！');
    expect(await redeem('none')).toBe('无效兑换码');
    for (const code of ['torn', 'bare']) expect(await redeem(code)).toContain('-1004');
    const codes = game.get('RedeemCodeMgr');
    expect([codes.isCodeRewarded('moss'), codes.isCodeRewarded('torn'), codes.isTypeRewarded('2')]).toEqual([1, 0, 0]);
    expect(granted).toEqual([{ id: 'gem', quantity: 5 }]);
  });

  test("a code can't send events of its choice", async () => {
    const items = [{ id: 'pardon', quantity: 1, params: 'CLEAR_SAVE_DATA' }];
    server.codes.moss = { result: 0, codeType: '1', rewardList: JSON.stringify(items) };
    await play();
    await redeem('moss');
    // The item arrives without its `params`, which named an event.
    expect(granted).toEqual([{ id: 'pardon', quantity: 1 }]);
  });

  test.each([
    ['for another player', { openId: 'somebody' }, '-1001'],
    ['with a wrong time', { time: NOW - 61 }, '-1002'],
    ['with a changed reward', { rewardList: '[{"id":"gem","quantity":5000}]' }, '-1003'],
  ])('an answer %s is refused', async (_, change, code) => {
    server.codes.moss = { result: 0, codeType: '1', rewardList };
    await play();
    // Set after the start, so that only the answer to the code is altered.
    server.forge = (answer) => ({ ...answer, ...change });
    expect(await redeem('moss')).toContain(code);
    expect(granted).toEqual([]);
  });
});

test("the game's clock continues for ten minutes without the server, then waits for it", async () => {
  await play({}, { phone: TimedPhone });
  const platform = game.get('PlatformUtils');
  const start = platform.getServerTime();
  game.host.setNow(game.host.now() + 10_000);
  expect(platform.getServerTime()).toBe(start + 10);
  server.isDown = true;
  // With the 10 seconds from before, 700 have passed since the server's last answer, so the clock
  // stops at `start + 600`. Two reads in a row make one request, because the second finds the
  // first still under way.
  game.host.setNow(game.host.now() + 690_000);
  const asked = server.countOf('/time');
  expect([platform.getServerTime(), platform.getServerTime()]).toEqual([start + 600, start + 600]);
  expect(server.countOf('/time')).toBe(asked + 1);
  for (let frame = 0; frame < 60; frame++) {
    platform.getServerTime();
    await game.frames(1);
  }
  // After two failures the clock pauses, although countdowns read it in every frame.
  expect(server.heard.length).toBeLessThan(asked + 10);
  server.isDown = false;
  // Enough seconds for a paused clock to ask again; it then jumps from the limit to the server's
  // time.
  await game.frames(25, 1);
  expect(platform.getServerTime()).toBe(server.clock());
});
