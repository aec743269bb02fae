// Runs several games in parallel, each in a process of its own, for commands that take minutes.
import { type ChildProcess, fork } from 'node:child_process';
import { buildForNode } from './buildForNode.ts';

const MAX_AT_ONCE = 3;

/** Each worker answers a task with one message. `tell` gets the answers in the order of the tasks. */
export async function inWorkers<Task, Answer>(
  worker: string,
  tasks: readonly Task[],
  tell: (answer: Answer, task: Task) => void,
): Promise<void> {
  const file = await buildForNode(worker);
  const answers = new Map<number, Answer>();
  let told = 0;
  let next = 0;

  async function work(child: ChildProcess): Promise<void> {
    for (let at = next++; at < tasks.length; at = next++) {
      answers.set(at, await ask<Answer>(child, tasks[at] as object));
      for (; answers.has(told); told++) tell(answers.get(told)!, tasks[told]!);
    }
  }

  const start = () => fork(file, { execArgv: ['--enable-source-maps'] });
  const children = Array.from({ length: Math.min(MAX_AT_ONCE, tasks.length) }, start);
  try {
    await Promise.all(children.map(work));
  } finally {
    for (const child of children) child.kill();
  }
}

/** Rejects if the process ends without an answer. Its own output shows the reason. */
function ask<Answer>(child: ChildProcess, task: object): Promise<Answer> {
  return new Promise((done, fail) => {
    const onExit = () => fail(new Error(`No answer to ${JSON.stringify(task)}`));
    child.once('exit', onExit);
    child.once('message', (answer) => {
      child.off('exit', onExit);
      done(answer as Answer);
    });
    child.send(task);
  });
}
