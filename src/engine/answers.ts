// Whatever is loaded answers in a step of a later frame, in the order of asking: code finds the same order whether it had to
// travel or not.
import { attempt } from './log';
import type { Node } from './node';
import { isGone, lifeOf, nodeOf } from './owner';
import { eachRun } from './run';

interface Answer {
  owner: object;
  life: number;
  settled: (() => void) | undefined;
}

let answers: Answer[] = [];
const pending = new Set<Promise<unknown>>();

eachRun(() => {
  answers = [];
});

/** Stays silent when its owner has ended or gone back to a pool by then. */
export function answerLater<T>(
  owner: object,
  promise: Promise<T>,
  done: (error: Error | undefined, value?: T) => void,
): void {
  const answer: Answer = { owner, life: lifeOf(owner), settled: undefined };
  answers.push(answer);
  const settled = promise.then(
    (value) => {
      answer.settled = () => done(undefined, value);
    },
    (error: unknown) => {
      answer.settled = () => done(error instanceof Error ? error : new Error(String(error)));
    },
  );
  pending.add(settled);
  void settled.then(() => pending.delete(settled));
}

/**
 * One step of the frame. What is asked for during this pass waits for the next. A bundle that still travels holds up
 * nobody else.
 */
export function answerLoads(): void {
  const ready = answers.filter(({ settled }) => settled);
  if (ready.length === 0) return;
  answers = answers.filter(({ settled }) => !settled);
  for (const { owner, life, settled } of ready) if (!isGone(owner) && life === lifeOf(owner)) attempt(settled!);
}

/** Whether something that belongs to a node, or to one below it, has yet to come. */
export function isLoading(node: Node): boolean {
  return answers.some(({ owner }) => !isGone(owner) && nodeOf(owner)?.isBelow(node));
}

/** Headless time waits for these, so that a run is the same on every machine. */
export function pendingLoads(): ReadonlySet<Promise<unknown>> {
  return pending;
}
