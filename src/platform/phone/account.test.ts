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

/**
 * Starts a fresh run with a phone that answers from `answers`, keyed by method name. Methods
 * without an entry answer undefined, but their calls are still recorded.
 */
function begin(answers: Record<string, string[]> = {}): HeadlessHost {
  const host = new HeadlessHost();
  setHost(host);
  log.clear();
  director.run(() => {});
  calls = [];
  setPhone({
    call(_classPath: string, method: string, signature: string, values: readonly NativeValue[]) {
      const short = signature.replaceAll('Ljava/lang/String;', 'S');
      // The template joins the values with commas, so "x" and true read "x,true".
      calls.push(`${method}${short} ${values}`);
      const list = answers[method];
      // The last answer stays in the list and repeats for as long as the code polls. Earlier ones
      // are removed from the caller's array.
      return list && (list.length > 1 ? list.shift() : list[0]);
    },
  });
  return host;
}

test("all ids are set before the phone's services start", () => {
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
  // Emptied so that the login calls are compared on their own: configuration, then start, then
  // login.
  calls = [];
  VivoLoginPayMgr.init();
  VivoLoginPayMgr.login();
  expect(calls).toEqual(['setConfig(SSS)V ,,', 'init()V ', 'loginVivoAccount()V ']);
});

test.each([
  [['wait', 'wait', 'u-1'], 'logged in'],
  [['wait', 'cancel'], 'failed'],
  [['error'], 'failed'],
  [[''], 'failed'],
])('a login answered %j is %s', async (uid, outcome) => {
  // A copy, because the scripted phone removes answers from its list while the loop below still
  // needs the original length.
  const host = begin({ getUid: [...uid] });
  const results: string[] = [];
  VivoLoginPayMgr.waitLogin(
    () => results.push(`logged in ${VivoLoginPayMgr.getLoginUid()}`),
    () => results.push('failed'),
  );
  // Starts at 1 because `waitLogin` reads the first answer at once. Each further answer takes one
  // frame, so "wait", "wait", "u-1" needs two frames, and no result may show up before the last.
  for (let i = 1; i < uid.length; i++) {
    expect(results).toEqual([]);
    await host.frame(0.1);
  }
  expect(results).toEqual([outcome === 'failed' ? 'failed' : `logged in ${uid.at(-1)}`]);
});

test('the list of paid but incomplete orders is read, and invalid answers are ignored', () => {
  const orders = '{"missOrderList":[{"orderNumber":"7"}]}';
  begin({ getMissOrder: ['none', orders, 'no JSON'] });
  const events = vi.fn();
  // Each call reads one answer, so the three events match the three scripted answers in order.
  for (let i = 0; i < 3; i++) VivoLoginPayMgr.onGetMissOrder(events);
  expect(events.mock.calls).toEqual([[undefined], [JSON.parse(orders)], [undefined]]);
  calls = [];
  for (const none of [undefined, {}, { missOrderList: [] }]) VivoLoginPayMgr.completeOrderForMissOrder(none);
  expect(calls).toEqual([]);
  VivoLoginPayMgr.completeOrderForMissOrder(JSON.parse(orders));
  // The order list is handed over as an object and reaches the phone as text. The comparison holds
  // because `orders` is written without spaces, as JSON.stringify would write it.
  expect(calls).toEqual([`completeOrderForJson(S)V ${orders}`]);
});

// Any text other than the three failure words counts as the order number and is passed to the
// success callback.
test.each([
  ['cancel', 'cancelled'],
  ['error', 'failed error'],
  ['unknown', 'failed unknown'],
  ['order 7', 'paid order 7'],
])('a payment answered "%s" is %s', (answer, outcome) => {
  begin({ isPaySuccess: [answer] });
  const results: string[] = [];
  VivoLoginPayMgr.pay({ orderAmount: '100' }, { roleId: '1' });
  VivoLoginPayMgr.waitPayFinish(
    (order) => results.push(`paid ${order}`),
    () => results.push('cancelled'),
    (reason) => results.push(`failed ${reason}`),
  );
  // No frame has passed, so the first answer must be handled within `waitPayFinish` itself.
  expect(results).toEqual([outcome]);
  expect(calls[0]).toBe('pay(SSS)V {"orderAmount":"100"},{"roleId":"1"},');
});

test('only the back key leaves the game', () => {
  begin();
  const stopPropagation = vi.fn();
  VivoLoginPayMgr.onClickBack({ keyCode: 'KeyA', stopPropagation });
  // Other keys must neither reach the phone nor be stopped, so that other listeners still get
  // them.
  expect([calls, stopPropagation.mock.calls]).toEqual([[], []]);
  VivoLoginPayMgr.onClickBack({ keyCode: 'BrowserBack', stopPropagation });
  expect(calls).toEqual(['onExitGame()V ']);
  expect(stopPropagation).toHaveBeenCalledOnce();
});

test('payments need a login', () => {
  begin();
  const pay = vi.fn();
  class Payments {
    init(): void {}
    /**
     * The registry creates the instance itself, so the spy is shared through this field to stay
     * visible to the test.
     */
    pay = pay;
  }
  // The registry ignores a second manager for a platform, so this works only while none is
  // registered for it.
  QV_PayMgr.addPayMgr(QV_PayMgr.platform, Payments);
  QV_PayMgr.pay(1, 2, 3, 4);
  expect(pay).not.toHaveBeenCalled();
  QV_LoginMgr.login();
  QV_PayMgr.pay(1, 2, 3, 4);
  expect(pay).toHaveBeenCalledWith(1, 2, 3, 4);
});
