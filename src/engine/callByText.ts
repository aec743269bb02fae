// Calls methods named by text, as in frame events: "method|argument|argument".
import { attempt } from './log';

interface MethodCall {
  name: string;
  args: readonly string[];
}

/** Parsed texts. There are few, because they all come from content. */
const calls = new Map<string, MethodCall>();

function parse(text: string): MethodCall {
  let call = calls.get(text);
  if (!call) {
    const [name = '', ...args] = text.split('|');
    call = { name, args };
    calls.set(text, call);
  }
  return call;
}

/** Calls the method of the first receiver that has it; returns false when none has. */
export function callByText(text: string, ...receivers: (object | undefined)[]): boolean {
  const { name, args } = parse(text);
  for (const receiver of receivers) {
    const method = receiver && (receiver as Record<string, unknown>)[name];
    if (typeof method !== 'function') continue;
    attempt(() => method.apply(receiver, args));
    return true;
  }
  return false;
}
