// Simulated phone app, for browsers and tests. Its classes have the names of the real ones.
import type { NativeValue, Phone } from '../phone/common/phone';
import type { PhoneAnswers } from './PhoneAnswers';
import { PretendAccount } from './PretendAccount';
import { PretendAds } from './PretendAds';

type Method = (...values: readonly NativeValue[]) => string | undefined;

export class PretendPhone implements Phone {
  private readonly classes: Record<string, object>;

  constructor(answers: PhoneAnswers) {
    // One object serves both class paths, so they share the login and payment state.
    const account = new PretendAccount(answers);
    this.classes = {
      'com/qv/vivoadsdk/VivoAdMgr': new PretendAds(answers),
      'com/qv/vivopaysdk/Config': account,
      'com/qv/vivopaysdk/VivoLoginPayMgr': account,
    };
  }

  /**
   * Methods are found by name alone; the signature plays no part in the choice.
   */
  call(classPath: string, method: string, _signature: string, values: readonly NativeValue[]): string | undefined {
    const target = this.classes[classPath] as Record<string, Method> | undefined;
    // An unknown class and an unknown method both end here.
    if (!target?.[method]) throw new Error('there is no such method');
    // Called on `target` so that the method keeps its `this`, which holds the state.
    return target[method](...values);
  }
}
