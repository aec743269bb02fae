// Account panels on a platform that supports everything, with a reachable game server.
import { afterEach, beforeEach, expect, test } from 'vitest';
import { HeadlessMachine } from '../../../test/driver/headless';
import { Play } from '../../../test/driver/Play';
import { startTestGame, type TestGame } from '../../../test/help/testGame';
import { TestServer } from '../../../test/help/testServer';
import { GlobalEvent } from '../../core/GlobalEvent';
import type { ItemRecord } from '../../core/helpers/lists';
import { settings } from '../../core/settings';
import { CommonUtils } from '../../data/CommonUtils';
import { DataMgrWithServer } from '../../data/DataMgrWithServer';
import { loadBundle, registerBundle } from '../../engine/bundles';
import { Component } from '../../engine/component';
import { director } from '../../engine/director';
import { named } from '../../engine/names';
import { Node } from '../../engine/node';
import { UiMgr } from '../UiMgr';

/**
 * Months count from zero in `Date.UTC`, so the 0 stands for January.
 */
const NOW = Date.UTC(2026, 0, 5, 4);

/**
 * Turns on each feature that the account panels may offer. Binding succeeds at once by emitting
 * the success event, so the tests need no real login.
 */
class Phone extends CommonUtils {
  override isSupportLogin = () => true;
  override isSupportChangeAccount = () => true;
  override isSupportServerArchive = () => true;
  override isSupportRedeemCode = () => true;
  override getLoginCode = () => 'my login';
  override bindAccount = () => this.emit('BIND_ACCOUNT_SUCCESS', 1);
}

/**
 * Records granted items in the shared `granted` array, so that a test can compare them with the
 * reward of a code.
 */
class ItemMgr extends Component {
  addItems = (items: ItemRecord[]) => {
    granted.push(...items);
    return items;
  };

  /**
   * Offers just what an icon cell needs, a node and `removeSelf`. The icon is detached and not
   * pooled.
   */
  generateItemIcon({ id }: ItemRecord) {
    const node = new Node(id, { width: 120, height: 120 });
    return { node, removeSelf: () => node.detach() };
  }
}

class AdventureMgr extends Component {
  /**
   * At stage 2 the gift codes are still locked. The gift code test raises this to 3 to unlock
   * them.
   */
  curr_stage = 2;
}

let server: TestServer;
let game: TestGame;
let play: Play;
let granted: ItemRecord[];

beforeEach(async () => {
  // `addItems` reads this variable at each call, so a new array here is enough to separate the
  // tests.
  granted = [];
  server = new TestServer();
  // The settings are shared by the whole module, so `afterEach` has to empty the host and the salt
  // again.
  settings.serverHost = server.url;
  settings.signatureSalt = server.salt;
  // The server counts in seconds and the host in milliseconds. Following the host's clock makes
  // `play.later(61)` pass on the server too. `NOW` serves while the first game doesn't exist yet.
  server.clock = () => Math.floor((game?.host.now() ?? NOW) / 1000);
  registerBundle('start', () => import('../../content/start'));
  registerBundle('ui', () => import('../../content/ui'));
  // Two classes need explicit keys, because panels look them up as `PlatformUtils` and `DataMgr`,
  // not by their class names.
  const managers = { PlatformUtils: Phone, DataMgr: DataMgrWithServer, ...named({ ItemMgr, AdventureMgr }) };
  game = await startTestGame({ now: NOW, http: server.http }, managers);
  play = new Play(new HeadlessMachine(game.host));
  // Counts down from 2 as each bundle reports back. No test may open a panel before both have
  // arrived.
  let left = 2;
  for (const name of ['start', 'ui']) loadBundle(name, () => left--);
  await play.until(() => left === 0);
});

afterEach(() => {
  settings.serverHost = '';
  settings.signatureSalt = '';
  // Applies to each test: an error recorded during play fails it even if its own expectations
  // hold.
  expect(play.errors()).toEqual([]);
});

/**
 * Opens a panel and lets 0.4 seconds of play pass before looking for its node. The `!` checks
 * nothing at run time, so a panel that failed to open shows up only when the result is used.
 */
async function open(name: string, params = {}): Promise<Node> {
  UiMgr.openPanel(name, params);
  await play.seconds(0.4);
  return director.root.find(name)!;
}

/** Taps and waits until this text appears. */
async function tapAndRead(what: string | Node, answer: string): Promise<void> {
  await play.tap(what);
  await play.until(() => play.sees(answer), 10, `says ${answer}`);
}

test('a guest binds an account, and can then save to the cloud once a minute', async () => {
  game.get('PlayerMgr').addCacheExp(1);
  await open('PlayerInfoPanel');
  // Derived from the model, so the test doesn't depend on the experience tables. A share of 0.129,
  // for example, reads as 12.
  const percent = Math.floor(game.get('PlayerMgr').getExpPercent() * 100);
  expect(play.texts()).toEqual(expect.arrayContaining(['游客', '1', `${percent}`, '已到达第2章', '切换账号']));
  expect(play.sees('加入群聊')).toBe(false);

  // The order matters: saving is refused to a guest, works right after binding, and is refused
  // again because the first save has just started the one-minute wait.
  await tapAndRead('云存档', '绑定帐号以后才能使用云存档功能');
  await tapAndRead('绑定账号', '绑定成功');
  expect([play.sees('玩家'), play.sees('绑定账号')]).toEqual([true, false]);
  await tapAndRead('云存档', '数据云存档成功');
  await tapAndRead('云存档', '手动存档需间隔1分钟，请稍后重试');
  // One second more than the interval, so the next save is due.
  await play.later(61);
  // Compares with the count so far, so earlier requests to this route don't matter.
  const uploads = server.countOf('/103');
  await play.tap('云存档');
  expect(server.countOf('/103')).toBe(uploads + 1);

  await play.tap('userId');
  // The host logs clipboard copies as requests. Comparing the whole list also proves that nothing
  // else was requested.
  expect(game.host.requests).toEqual([`copy ${game.get('DataMgr').getUserId()}`]);
});

test('a typed gift code gives its reward and closes the panel', async () => {
  const rewardList = JSON.stringify([{ id: 'gem', quantity: 5 }]);
  // The server knows one valid code and one that answers with result 101, which the panel must
  // report as expired.
  Object.assign(server.codes, { moss: { result: 0, codeType: '1', rewardList }, late: { result: 101 } });
  await open('PlayerInfoPanel');
  await tapAndRead('兑换码', '通关第二章后解锁兑换码功能');
  await play.tap('确定');
  await play.seconds(0.4);
  // Changes the live component, so the next tap on the button has to read the new stage.
  director.root.find('AdventureMgr')!.need(AdventureMgr).curr_stage = 3;
  await play.tap('兑换码');
  await play.seconds(0.4);
  const enter = async (code: string, answer: string) => {
    await play.tap('editBox');
    await play.type(code);
    await tapAndRead('确定', answer);
  };
  // Nothing has been typed yet, so this covers the empty input.
  await tapAndRead('确定', '请输入兑换码！');
  await enter('late', '兑换码已过期！');
  // Follows the previous attempt directly and is refused although the code is valid. It must not
  // use up the code, which succeeds after five seconds.
  await enter('moss', '操作过于频繁');
  await play.later(5);
  // The spaces around the code must not matter.
  await enter(' moss ', '兑换成功！');
  await play.until(() => UiMgr.isUiOpened('CommonRewardPanel'));
  await play.seconds(0.4);
  expect(granted).toEqual([{ id: 'gem', quantity: 5 }]);
  await play.tap('CommonRewardPanel/frame/BtnClose');
  await play.until(() => !UiMgr.isUiOpened('ExchangeGameGiftPanel'));

  // The server is still the same one, so it remembers that the code was redeemed.
  await open('ExchangeGameGiftPanel');
  await enter('moss', '已兑换过该奖励！');
  // Taps a point of the screen and not a named node. This has to close the panel as well.
  await play.tap({ x: 360, y: 100 });
  await play.until(() => !UiMgr.isUiOpened('ExchangeGameGiftPanel'));
});

test('personalised ads follow the privacy switch at once, and each page opens above the previous panel', async () => {
  settings.sdkListUrl = 'https://game.test/sdk';
  game.get('PlayerSetting').personalizedAds = 0;
  await open('PrivacySettingPanel');
  await play.tap('personalizedAds');
  // Checked without any wait after the tap: the setting and its stored copy change together, the
  // first as a number, the second as a string.
  expect([game.get('PlayerSetting').personalizedAds, game.storage.personalizedAds]).toEqual([1, '1']);
  await play.tap('个人信息查询');
  await play.seconds(0.4);
  expect(play.texts()).toEqual(expect.arrayContaining([game.get('DataMgr').account, '未实名', '0.0.1']));
  await play.tap('复制');
  await play.tap('UserInfoPanel/frame/BtnClose');
  await play.seconds(0.4);
  await play.tap('SDK列表');
  await play.seconds(0.4);
  expect(play.sees('第三方SDK列表')).toBe(true);
  await play.tap('BrowserPanel/frame/BtnClose');
  await play.seconds(0.4);
  const { sdkListUrl } = settings;
  // The full list in order: the copied account, then the page being shown and hidden again.
  expect(game.host.requests).toEqual([
    `copy ${game.get('DataMgr').account}`,
    `show ${sdkListUrl}`,
    `hide ${sdkListUrl}`,
  ]);
});

test("a minor whose playing time is over can't continue in another scene", async () => {
  GlobalEvent.emit('ANTI_ADDICTIONFOECE_LOGOUT');
  await play.seconds(0.4);
  expect(play.sees('防沉迷提示')).toBe(true);
  // The new scene brings no nodes of its own, so the notice tapped below must have survived the
  // change of scene.
  registerBundle('away', async () => ({ default: { modules: { './scenes/away.ts': () => [] } } }));
  loadBundle('away', () => director.loadScene('away'));
  await play.until(() => director.scene === 'away');
  // A panel with a high z-index must not keep the player from confirming the notice, which ends
  // the game.
  UiMgr.openPanel('SettingPanel', { zIndex: 2000 });
  await play.seconds(0.4);
  await play.tap('BtnConfirm');
  expect(game.host.ended).toBe(true);
});
