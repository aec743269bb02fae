import { later } from './later';

export const QV_Util = {
  /** Whether version `a` is at least `b`. Compares only the parts of `a`: 1.2 counts as at least 1.2.1. */
  checkVersion(a: string, b: string): boolean {
    const others = b.split('.').map((part) => Number.parseInt(part, 10));
    for (const [i, part] of a.split('.').entries()) {
      const mine = Number.parseInt(part, 10);
      if (mine > others[i]!) return true;
      if (mine < others[i]!) return false;
    }
    return true;
  },

  /** Checks the condition every `ms` real milliseconds, the first time after one interval. */
  waitForCondition(condition: () => boolean, ms = 100): [promise: Promise<void>, cancel: () => void] {
    let stop: () => void;
    let refuse: (reason: Error) => void;
    const promise = new Promise<void>((resolve, reject) => {
      refuse = reject;
      const ask = () => {
        if (condition()) resolve();
        else stop = later(ms, ask);
      };
      stop = later(ms, ask);
    });
    return [
      promise,
      () => {
        stop();
        refuse(new Error('Condition wait canceled'));
      },
    ];
  },

  padStart(value: string | number, length: number, fill = '0'): string {
    return String(value).padStart(length, fill);
  },
};
