// One kind of advert of the phone's ad service. Showing one gives its id; how it ends is asked for every half second,
// if anybody wants to know.
import { attempt, log } from '../../../engine/log';
import type { Callback } from '../common/AdInterfaces';
import { AdState, JavaParams } from '../common/JavaClassDefine';
import { later } from '../tools/later';

const POLL = 500;

export abstract class VivoAd {
  /** The kind, as the ad service calls it. */
  ID = '';
  /** The advert shown last. */
  adId = '';
  /** Cancels the next question. */
  stateId: (() => void) | undefined;
  onclose: Callback;
  onCancel: Callback;
  onfail: Callback;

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
    this.onclose = onclose;
    this.onCancel = onCancel;
    this.onfail = onfail;
    this.adId = JavaParams.callStaticMethod(this.showMethod, JavaParams.buildParams('', JavaParams.STRING));
    if (!onclose && !onCancel && !onfail) return;
    this.stateId?.();
    this.stateId = undefined;
    this.startAdStateCheck();
  }

  startAdStateCheck(): void {
    const state = JavaParams.getAdState(this.ID, this.adId);
    if (this.logName) log.info(`${this.logName}.adState ${state}`);
    if (state === AdState.NONE) {
      log.warn(`查询标签错误：${this.ID}`);
      call(this.onfail);
    } else if (state === AdState.FINISH) call(this.onclose);
    else if (state === AdState.ERROR) call(this.onfail);
    else if (state === AdState.CANCEL && this.canBeCancelled) call(this.onCancel);
    else this.stateId = later(POLL, () => this.startAdStateCheck());
  }
}

function call(callback: Callback): void {
  if (callback) attempt(callback);
}
