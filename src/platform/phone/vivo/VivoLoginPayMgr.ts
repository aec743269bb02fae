// Account and payment service of the phone: login, payments and unfinished orders.
import { attempt, log } from '../../../engine/log';
import { eachRun } from '../../../engine/run';
import { QV_GlobalConfig } from '../../opening/QV_GlobalConfig';
import { AdState, JavaParams } from '../common/JavaClassDefine';
import { later } from '../tools/later';
import type { JsonMissOrder, LoginUserData, OrderBean, RoleInfoBean } from './VivoPayBean';

/**
 * Milliseconds between two questions while the answer is "wait".
 */
const POLL = 100;
const BACK_KEY = 'BrowserBack';

export interface KeyPress {
  readonly keyCode: string;
  stopPropagation(): void;
}

const { STRING } = JavaParams;

/**
 * Requests and results are separate. Methods such as login and pay only start something on the
 * phone and return nothing; waitLogin and waitPayFinish then poll for the outcome. Call the
 * matching wait method after each request.
 */
export const VivoLoginPayMgr = {
  VIVO_PACKAGE_NAME: 'com/qv/vivopaysdk/VivoLoginPayMgr',
  VIVO_CONFIG_NAME: 'com/qv/vivopaysdk/Config',
  uid: '',

  init(): void {
    const { APP_ID, APP_KEY, CP_ID } = QV_GlobalConfig;
    const signature = JavaParams.buildParams(STRING + STRING + STRING);
    const { VIVO_CONFIG_NAME } = VivoLoginPayMgr;
    // The configuration goes to a class of its own and is set before `init` is called.
    JavaParams.callStaticMethodForClass(VIVO_CONFIG_NAME, 'setConfig', signature, APP_ID, APP_KEY, CP_ID);
    tell('init');
  },

  login(): void {
    tell('loginVivoAccount');
  },

  /** Calls `cancel` for a failed login too. */
  waitLogin(success?: () => void, cancel?: () => void): void {
    // Anything but "cancel", "error" or an empty text is taken as the uid of a successful login.
    waitFor('getUid', (uid) => {
      VivoLoginPayMgr.uid = uid;
      if (uid === AdState.CANCEL) {
        if (cancel) attempt(cancel);
        log.info('vivo账号登录取消');
      } else if (uid === '' || uid === AdState.ERROR) {
        if (cancel) attempt(cancel);
        log.warn('vivo账号登录失败');
      } else {
        if (success) attempt(success);
        log.info(`vivo账号登录成功：${uid}`);
      }
    });
  },

  getLoginUid(): string {
    return VivoLoginPayMgr.uid;
  },

  setUserInfo(user: LoginUserData): void {
    tell('setUserInfo', JSON.stringify(user));
  },

  /** The callback gets undefined if there are none or the answer can't be parsed. */
  onGetMissOrder(callback: (orders?: JsonMissOrder) => void): void {
    waitFor('getMissOrder', (answer) => {
      // "None" is a normal answer and is sorted out before parsing, so it doesn't cause a warning.
      const orders = answer === AdState.NONE ? undefined : readOrders(answer);
      attempt(() => callback(orders));
    });
  },

  completeOrderForMissOrder(orders?: JsonMissOrder): void {
    // Missing orders, a missing list and an empty list all send nothing, so the result of
    // onGetMissOrder can be passed on unchecked.
    if (orders?.missOrderList?.length) tell('completeOrderForJson', JSON.stringify(orders));
  },

  pay(order: OrderBean, role: RoleInfoBean, extra = ''): void {
    // `extra` is sent even when empty, because the signature must always name three texts.
    tell('pay', JSON.stringify(order), JSON.stringify(role), extra);
  },

  waitPayFinish(success?: (answer: string) => void, cancel?: () => void, fail?: (reason: string) => void): void {
    // Whatever isn't a cancel, an error or unknown counts as paid, and that answer is handed to
    // `success`.
    waitFor('isPaySuccess', (answer) => {
      if (answer === AdState.CANCEL) {
        if (cancel) attempt(cancel);
        log.info('vivo支付取消');
      } else if (answer === AdState.ERROR || answer === AdState.UNKNOWN) {
        // Both outcomes share one callback. The answer goes with it, so the caller can tell a
        // failed payment from an unknown one, whose order should be looked up.
        if (fail) attempt(() => fail(answer));
        log.info(answer === AdState.ERROR ? 'vivo支付失败' : 'vivo支付未知错误,建议查询订单');
      } else {
        if (success) attempt(() => success(answer));
        log.info('vivo支付成功');
      }
    });
  },

  /** `orderNumber` is the game's own number. */
  completeOrder(orderNumber: string): void {
    tell('completeOrderForCpOrder', orderNumber);
  },

  /** Exits through the phone's own method when the back key is pressed. */
  onClickBack(event: KeyPress): void {
    log.info('按键按下', event.keyCode, BACK_KEY);
    // Other keys pass through untouched, so the game's own handlers still get them.
    if (event.keyCode !== BACK_KEY) return;
    event.stopPropagation();
    tell('onExitGame');
    log.info('调取vivo退出游戏方法');
  },
};

// The uid belongs to one run, so a restarted game begins without one.
eachRun(() => {
  VivoLoginPayMgr.uid = '';
});

function tell(method: string, ...texts: string[]): void {
  // One STRING for each text: `pay` passes three and gets three, `init` passes none and gets an
  // empty list.
  const signature = JavaParams.buildParams(STRING.repeat(texts.length));
  JavaParams.callStaticMethodForClass(VivoLoginPayMgr.VIVO_PACKAGE_NAME, method, signature, ...texts);
}

/**
 * Unlike `tell`, it names STRING as the result type and returns the answer at once, which may be
 * "wait".
 */
function ask(method: string): string {
  const signature = JavaParams.buildParams('', STRING);
  return JavaParams.callStaticMethodForClass(VivoLoginPayMgr.VIVO_PACKAGE_NAME, method, signature);
}

/** Polls until the answer is no longer "wait". */
function waitFor(method: string, done: (answer: string) => void): void {
  // The first question is asked immediately, so `done` can run before waitFor returns.
  const answer = ask(method);
  if (answer === AdState.WAIT) later(POLL, () => waitFor(method, done));
  else done(answer);
}

/**
 * Tests only that the answer is valid JSON. The cast checks no fields, which is why
 * completeOrderForMissOrder looks for the list itself.
 */
function readOrders(answer: string): JsonMissOrder | undefined {
  try {
    return JSON.parse(answer) as JsonMissOrder;
  } catch {
    log.warn('缺失订单信息无法读取：', answer);
    return undefined;
  }
}
