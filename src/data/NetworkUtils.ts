// Web requests with a time-out. What is under way when the game starts anew answers nobody.
import { LogicTimer } from '../core/LogicTimer';
import { Utils } from '../core/Utils';
import { type HttpRequest, host } from '../engine/host/host';
import { eachRun } from '../engine/run';

/** Any field may be missing, or be of another kind than was agreed. */
export type Answer = Record<string, unknown>;

interface Answers {
  onSuccess: (text: string) => void;
  onTimeout?: (() => void) | undefined;
  onError?: ((status: number) => void) | undefined;
}

const running = new Set<TimedRequest>();

class TimedRequest {
  private readonly giveUp: () => void;

  constructor(
    request: HttpRequest,
    seconds: number,
    private readonly answers: Answers,
  ) {
    running.add(this);
    LogicTimer.startTimer(this.onTimeout, this, seconds);
    this.giveUp = host().http(request, (error, status, text) => {
      // Without any answer it is the time-out that ends it.
      if (error || !this.end()) return;
      if (status >= 200 && status < 400) answers.onSuccess(text);
      else answers.onError?.(status);
    });
  }

  onTimeout(): void {
    if (!this.end()) return;
    this.giveUp();
    this.answers.onTimeout?.();
  }

  forget(): void {
    if (this.end()) this.giveUp();
  }

  private end(): boolean {
    LogicTimer.cancelTimer(this.onTimeout, this);
    return running.delete(this);
  }
}

eachRun(() => {
  for (const request of running) request.forget();
});

export const NetworkUtils = {
  sendXhrGet(
    url: string,
    seconds: number,
    onSuccess: (text: string) => void,
    onTimeout?: () => void,
    onError?: () => void,
  ): void {
    new TimedRequest({ url }, seconds, { onSuccess, onTimeout, onError });
  },

  sendXhrPost(
    url: string,
    seconds: number,
    body: object,
    onSuccess: (text: string) => void,
    onTimeout?: () => void,
    onError?: (status: number) => void,
  ): void {
    const headers = { 'Content-Type': 'application/json;charset=UTF-8' };
    new TimedRequest({ url, method: 'POST', headers, body: JSON.stringify(body) }, seconds, {
      onSuccess,
      onTimeout,
      onError,
    });
  },

  /** An answer that is no record, as a page of some hotel's network, has no fields. */
  readAnswer(text: string): Answer {
    try {
      const answer: unknown = JSON.parse(text);
      return typeof answer === 'object' && answer !== null ? (answer as Answer) : {};
    } catch {
      return {};
    }
  },

  /** Whether the game server has signed these fields, in this order. */
  isSigned(answer: Answer, ...fields: string[]): boolean {
    return Utils.checkSig(fields.map((field) => answer[field] ?? '').join(''), String(answer.sig));
  },
};
