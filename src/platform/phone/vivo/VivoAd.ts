// Base class for one kind of ad of the phone's ad service. Showing an ad returns its id; its state is then polled every
// 500 ms, if a callback needs it.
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
  /** Name of this kind in the ad service. */
  ID = '';
  adId = '';

  /** Method of the ad service that shows this kind. */
  protected abstract readonly showMethod: string;
  /** Whether the player can close the ad early. Otherwise "cancel" is ignored. */
  protected readonly canBeCancelled: boolean = true;
  /** Log prefix; an empty one turns off the state log. */
  protected readonly logName: string = '';

  protected setTag(tag: string): this {
    this.ID = tag;
    return this;
  }

  protected showAd(onclose?: Callback, onCancel?: Callback, onfail?: Callback): void {
    this.adId = JavaParams.callStaticMethod(this.showMethod, JavaParams.buildParams('', JavaParams.STRING));
    if (onclose || onCancel || onfail) this.startAdStateCheck({ id: this.adId, onclose, onCancel, onfail });
  }

  /** Polls each ad separately, because the next may start before it ends. */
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
