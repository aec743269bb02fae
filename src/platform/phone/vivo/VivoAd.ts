// One kind of advert of the phone's ad service. Showing one gives its id; how it ends is asked for every half second,
// if anybody wants to know.
import { attempt, log } from '../../../engine/log';
import type { Callback } from '../common/AdInterfaces';
import { AdState, JavaParams } from '../common/JavaClassDefine';
import { later } from '../tools/later';

const POLL = 500;

interface Shown {
  id: string;
  onclose: Callback;
  onCancel: Callback;
  onfail: Callback;
}

export abstract class VivoAd {
  /** The kind, as the ad service calls it. */
  ID = '';
  /** The advert shown last. */
  adId = '';

  /** Of the ad service. */
  protected abstract readonly showMethod: string;
  /** A kind that can be left early. For the others "cancel" means nothing. */
  protected readonly canBeCancelled: boolean = true;
  /** Under which each answer is written to the log. */
  protected readonly logName: string = '';

  protected setTag(tag: string): this {
    this.ID = tag;
    return this;
  }

  protected showAd(onclose?: Callback, onCancel?: Callback, onfail?: Callback): void {
    this.adId = JavaParams.callStaticMethod(this.showMethod, JavaParams.buildParams('', JavaParams.STRING));
    if (onclose || onCancel || onfail) this.startAdStateCheck({ id: this.adId, onclose, onCancel, onfail });
  }

  /** Each advert by itself: another one may be asked for before it has ended. */
  private startAdStateCheck(shown: Shown): void {
    const { id, onclose, onCancel, onfail } = shown;
    const state = JavaParams.getAdState(this.ID, id);
    if (this.logName) log.info(`${this.logName}.adState ${state}`);
    if (state === AdState.NONE) {
      log.warn(`查询标签错误：${this.ID}`);
      call(onfail);
    } else if (state === AdState.FINISH) call(onclose);
    else if (state === AdState.ERROR) call(onfail);
    else if (state === AdState.CANCEL && this.canBeCancelled) call(onCancel);
    else later(POLL, () => this.startAdStateCheck(shown));
  }
}

function call(callback: Callback): void {
  if (callback) attempt(callback);
}
