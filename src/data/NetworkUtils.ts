// HTTP requests with a timeout. A restart of the game cancels them.
import { LogicTimer } from '../core/LogicTimer';
import { Utils } from '../core/Utils';
import { type HttpRequest, host } from '../engine/host/host';
import { eachRun } from '../engine/run';

/** Parsed server answer. Any field may be missing or of the wrong type. */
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
      // Network errors end with the timeout.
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

  /** Anything but a JSON object, such as the login page of a public Wi-Fi, gives an empty answer. */
  readAnswer(text: string): Answer {
    try {
      const answer: unknown = JSON.parse(text);
      return typeof answer === 'object' && answer !== null ? (answer as Answer) : {};
    } catch {
      return {};
    }
  },

  /** Whether the game server signed these fields, in this order. */
  isSigned(answer: Answer, ...fields: string[]): boolean {
    return Utils.checkSig(fields.map((field) => answer[field] ?? '').join(''), String(answer.sig));
  },
};
