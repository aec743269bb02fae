// Calls methods named by text, as in frame events: "method|argument|argument".
import { attempt } from './log';

/** Calls the method of the first receiver that has it; returns false when none has. */
export function callByText(text: string, ...receivers: (object | undefined)[]): boolean {
  const [name = '', ...args] = text.split('|');
  for (const receiver of receivers) {
    const method = receiver && (receiver as Record<string, unknown>)[name];
    if (typeof method !== 'function') continue;
    attempt(() => method.apply(receiver, args));
    return true;
  }
  return false;
}
