// Login, orders and payments with a scripted phone.
import { expect, test, vi } from 'vitest';
import { director } from '../../engine/director';
import { HeadlessHost } from '../../engine/host/headless';
import { setHost } from '../../engine/host/host';
import { log } from '../../engine/log';
import { type NativeValue, setPhone } from './common/phone';
import { QV_PayMgr } from './QV_PayMgr';
import { QV_LoginMgr } from './tools/QV_LoginMgr';
import { MiniVivoSDKManager } from './vivo/MiniVivoSDKManager';
import { VivoLoginPayMgr } from './vivo/VivoLoginPayMgr';

/** Calls as "method(argument types)result type value,value". */
let calls: string[] = [];

function begin(answers: Record<string, string[]> = {}): HeadlessHost {
  const host = new HeadlessHost();
  setHost(host);
  log.clear();
  director.run(() => {});
  calls = [];
  setPhone({
    call(_classPath: string, method: string, signature: string, values: readonly NativeValue[]) {
      const short = signature.replaceAll('Ljava/lang/String;', 'S');
      calls.push(`${method}${short} ${values}`);
      const list = answers[method];
      return list && (list.length > 1 ? list.shift() : list[0]);
    },
  });
  return host;
}

test('the phone hears every id before its services start', () => {
  begin({ getInitResult: ['true'] });
  const manager = new MiniVivoSDKManager();
  manager.init();
  expect(manager.rewardVideoAd).toBeDefined();
  expect(calls).toEqual([
    'setWxAppId(S)V ',
    'setSplashAdId(SZ)V ,true',
    'setFloatIconAdId(S)V ',
    'setNativeExpressAdId(S)V ',
    'setBannerAdId(S)V ',
    'setInterstitialAdId(SS)V ,',
    'setRewardVideoAdId(S)V ',
    'init(SZ)V ,false',
    'getInitResult()S ',
  ]);
  calls = [];
  VivoLoginPayMgr.init();
  VivoLoginPayMgr.login();
  expect(calls).toEqual(['setConfig(SSS)V ,,', 'init()V ', 'loginVivoAccount()V ']);
});

test.each([
  [['wait', 'wait', 'u-1'], 'logged in'],
  [['wait', 'cancel'], 'not'],
  [['error'], 'not'],
  [[''], 'not'],
])('a login answered %j is %s', async (uid, outcome) => {
  const host = begin({ getUid: [...uid] });
  const told: string[] = [];
  VivoLoginPayMgr.waitLogin(
    () => told.push(`logged in ${VivoLoginPayMgr.getLoginUid()}`),
    () => told.push('not'),
  );
  for (let i = 1; i < uid.length; i++) {
    expect(told).toEqual([]);
    await host.frame(0.1);
  }
  expect(told).toEqual([outcome === 'not' ? 'not' : `logged in ${uid.at(-1)}`]);
});

test('orders that were paid but never completed come as a list, or not at all', () => {
  const orders = '{"missOrderList":[{"orderNumber":"7"}]}';
  begin({ getMissOrder: ['none', orders, 'no JSON'] });
  const heard = vi.fn();
  for (let i = 0; i < 3; i++) VivoLoginPayMgr.onGetMissOrder(heard);
  expect(heard.mock.calls).toEqual([[undefined], [JSON.parse(orders)], [undefined]]);
  calls = [];
  for (const none of [undefined, {}, { missOrderList: [] }]) VivoLoginPayMgr.completeOrderForMissOrder(none);
  expect(calls).toEqual([]);
  VivoLoginPayMgr.completeOrderForMissOrder(JSON.parse(orders));
  expect(calls).toEqual([`completeOrderForJson(S)V ${orders}`]);
});

test.each([
  ['cancel', 'cancelled'],
  ['error', 'failed error'],
  ['unknown', 'failed unknown'],
  ['order 7', 'paid order 7'],
])('a payment answered "%s" is %s', (answer, outcome) => {
  begin({ isPaySuccess: [answer] });
  const told: string[] = [];
  VivoLoginPayMgr.pay({ orderAmount: '100' }, { roleId: '1' });
  VivoLoginPayMgr.waitPayFinish(
    (order) => told.push(`paid ${order}`),
    () => told.push('cancelled'),
    (reason) => told.push(`failed ${reason}`),
  );
  expect(told).toEqual([outcome]);
  expect(calls[0]).toBe('pay(SSS)V {"orderAmount":"100"},{"roleId":"1"},');
});

test('only the back key leaves the game', () => {
  begin();
  const stopPropagation = vi.fn();
  VivoLoginPayMgr.onClickBack({ keyCode: 'KeyA', stopPropagation });
  expect([calls, stopPropagation.mock.calls]).toEqual([[], []]);
  VivoLoginPayMgr.onClickBack({ keyCode: 'BrowserBack', stopPropagation });
  expect(calls).toEqual(['onExitGame()V ']);
  expect(stopPropagation).toHaveBeenCalledOnce();
});

test('nobody pays before the login', () => {
  begin();
  const pay = vi.fn();
  class Payments {
    init(): void {}
    pay = pay;
  }
  QV_PayMgr.addPayMgr(QV_PayMgr.platform, Payments);
  QV_PayMgr.pay(1, 2, 3, 4);
  expect(pay).not.toHaveBeenCalled();
  QV_LoginMgr.login();
  QV_PayMgr.pay(1, 2, 3, 4);
  expect(pay).toHaveBeenCalledWith(1, 2, 3, 4);
});
