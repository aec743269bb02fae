// Delivers loaded assets in a later frame, in request order, so that cached and downloaded ones behave the same.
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

/** Doesn't call `done` when the owner has been destroyed or returned to its pool. */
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

/** Called once a frame. Requests made during this pass wait for the next one. A slow load doesn't delay others. */
export function answerLoads(): void {
  const ready = answers.filter(({ settled }) => settled);
  if (ready.length === 0) return;
  answers = answers.filter(({ settled }) => !settled);
  for (const { owner, life, settled } of ready) if (!isGone(owner) && life === lifeOf(owner)) attempt(settled!);
}

/** Whether this node or one below it still waits for a load. */
export function isLoading(node: Node): boolean {
  return answers.some(({ owner }) => !isGone(owner) && nodeOf(owner)?.isBelow(node));
}

/** The headless host waits for these, so that a run is the same on every machine. */
export function pendingLoads(): ReadonlySet<Promise<unknown>> {
  return pending;
}
