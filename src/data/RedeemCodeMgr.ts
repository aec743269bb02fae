// Gift codes, checked by the game server. A player can redeem one code of each type.
import { Define } from '../core/Define';
import type { EncryptArray } from '../core/EncryptArray';
import { ItemType } from '../core/GameEnum';
import type { ItemRecord } from '../core/helpers/lists';
import { NormalString } from '../core/NormalString';
import { Utils } from '../core/Utils';
import { type Answer, NetworkUtils } from './NetworkUtils';
import { NewDataModule } from './NewDataModule';

/**
 * Called without items if the code was refused or the server not reached. After a success it gets
 * a list, which may be empty.
 */
type Granted = (items?: ItemRecord[]) => void;

/**
 * Messages by the `result` number of the server. A number not listed here is refused without a
 * message.
 */
const REFUSALS: Record<number, string> = {
  101: '兑换码已过期！',
  102: '还没到兑换时间！',
  103: '请在对应渠道游戏进行兑换！',
  104: '无效兑换码',
};

interface RedeemRecord {
  rewarded_list: string[];
  rewarded_type_list: string[];
  rewarded_count: number;
}

export class RedeemCodeMgr extends NewDataModule<RedeemRecord> {
  override moduleEncodeKey = 29;

  override initDataKey(): void {
    // The common fields come first, then these in a fixed order that is part of the save format.
    super.initDataKey();
    this.addArrayDataKey('rewarded_list', NormalString);
    this.addArrayDataKey('rewarded_type_list', NormalString);
    this.addIntDataKey('rewarded_count');
  }

  override initData(): void {
    super.initData();
    this.initDataByKey('rewarded_list');
    this.initDataByKey('rewarded_type_list');
    this.initDataByKey('rewarded_count', 0);
  }

  private get codes(): EncryptArray<NormalString> {
    return this.getDataObj('rewarded_list')!;
  }

  private get types(): EncryptArray<NormalString> {
    return this.getDataObj('rewarded_type_list')!;
  }

  isCodeRewarded(code: string): number {
    return this.codes.getIndexByValue(code) >= 0 ? 1 : 0;
  }

  isTypeRewarded(type: string): number {
    return this.types.getIndexByValue(type) >= 0 ? 1 : 0;
  }

  addRewardedCode(code: string): void {
    this.codes.push(code);
    this.setDataByKey('rewarded_count', this.getDataByKey('rewarded_count', 1) + 1, true);
  }

  addRewardedType(type: string): void {
    this.types.push(type);
    this.save();
  }

  getRedeemCodeUrl(platform: string, openId: string, code: string): string {
    const time = this.PlatformUtils.getServerTime();
    // The code is escaped so that characters such as & or = in it can't break up the query.
    const query = `platform=${platform}&openId=${openId}&codeId=${encodeURIComponent(code)}&time=${time}`;
    return `${this.PlatformUtils.getRedeemCodeUrl()}?${query}`;
  }

  checkRedeemCode(code: string, callback: Granted): void {
    // Shared by failed requests and unreadable answers. It still calls `callback`, so the caller
    // learns that the attempt is over.
    const fail = () => {
      Utils.showTip('连接服务器失败，请检查网络后重试!');
      callback();
    };
    const onAnswer = (text: string) => {
      const answer = NetworkUtils.readAnswer(text);
      // Compared with undefined because a `result` of 0 means success and must not count as a
      // failed connection.
      if (answer.result === undefined) fail();
      else callback(this.redeem(answer));
    };
    const url = this.getRedeemCodeUrl(this.DataMgr.platform, this.DataMgr.account || 'guest', code);
    NetworkUtils.sendXhrGet(url, Define.SERVER_RESPONSE_TIME_OUT, onAnswer, fail, fail);
  }

  private redeem(answer: Answer): ItemRecord[] | undefined {
    const refusal = this.findRefusal(answer);
    // An empty text is a refusal too, just a silent one. Testing for truthiness here would let
    // unknown result numbers pass as valid codes.
    if (refusal !== undefined) {
      if (refusal) Utils.showTip(refusal);
      return undefined;
    }
    // Parse the rewards first: an unreadable reward must not use up the code.
    const rewards = this.readRewards(answer.rewardList);
    if (!rewards) {
      Utils.showTip('兑换错误(-1004)，请稍后重试!');
      return undefined;
    }
    // Both are recorded before the items are added. The values are stored as text, and
    // `findRefusal` converts the type the same way, so 7 and '7' count as one type.
    this.addRewardedCode(String(answer.codeId));
    this.addRewardedType(String(answer.codeType));
    // Falls back to an empty list because undefined would tell the caller that the code was
    // refused.
    return Utils.getRootModel('ItemMgr')?.addItems(rewards, Define.ITEM_OBTAIN_WAY.REDEEM_CODE) ?? [];
  }

  /** Returns the message for a refused code (empty: show none), or undefined for a valid one. */
  private findRefusal(answer: Answer): string | undefined {
    const { openId, time, result, codeType } = answer;
    // Only 0 goes on to the checks below. 104 gives its text from the table, while a number
    // without an entry gives the empty text.
    if (Number(result) !== 0) return REFUSALS[Number(result)] ?? '';
    // The answer must be for the account now in use. An empty id is refused even if the account is
    // empty as well.
    if (!openId || openId !== this.DataMgr.account) return '兑换错误(-1001)，请稍后重试!';
    // Ties the answer to the present, so one from another time isn't accepted later.
    if (!this.PlatformUtils.isAboutNow(time)) return '兑换错误(-1002)，请稍后重试!';
    // Names the fields that this class relies on. If `redeem` comes to use another field of the
    // answer, it belongs in this list too.
    if (!NetworkUtils.isSigned(answer, 'openId', 'codeId', 'time', 'result', 'codeType', 'rewardList')) {
      return '兑换错误(-1003)，请稍后重试!';
    }
    // Checked last, so the list of types is only compared with an answer that passed everything
    // above.
    return this.isTypeRewarded(String(codeType)) ? '已兑换过同类型奖励' : undefined;
  }

  /**
   * Accepts the reward as a whole or not at all: one bad entry gives undefined, and `redeem` then
   * stops before it records the code.
   */
  private readRewards(text: unknown): ItemRecord[] | undefined {
    // Drop the parameters of event items from the server: they could trigger any event of the game.
    const isEvent = (id: string) => this.ConfigMgr.getItemConfig(id)?.type === ItemType.EVENT_ITEM;
    // Covers more than broken JSON: a value that isn't an array has no `map`, and a null entry
    // can't be destructured. Both throw and end in undefined.
    try {
      // Builds new entries from three known fields, so anything else the server sends is left out.
      // A quantity sent as text, such as '5', becomes the number 5.
      const rewards = (JSON.parse(String(text)) as ItemRecord[]).map(({ id, quantity, params }) => ({
        id,
        quantity: Number(quantity),
        params: isEvent(id) ? undefined : params,
      }));
      // Also refuses text that isn't a number: it became NaN, and NaN > 0 is false.
      return rewards.every(({ quantity }) => quantity > 0) ? rewards : undefined;
    } catch {
      return undefined;
    }
  }
}
