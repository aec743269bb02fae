// For commands that play for minutes: several games at once, each in a process of its own.
import { type ChildProcess, fork } from 'node:child_process';
import { buildForNode } from './buildForNode.ts';

const MOST_AT_ONCE = 3;

/** The worker answers each task with one message. The answers are told in the order of the tasks, however long each takes. */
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
      const answer = new Promise<Answer>((done) => child.once('message', (line) => done(line as Answer)));
      child.send(tasks[at] as object);
      answers.set(at, await answer);
      for (; answers.has(told); told++) tell(answers.get(told)!, tasks[told]!);
    }
    child.kill();
  }

  const start = () => fork(file, { execArgv: ['--enable-source-maps'] });
  await Promise.all(Array.from({ length: Math.min(MOST_AT_ONCE, tasks.length) }, () => work(start())));
}
