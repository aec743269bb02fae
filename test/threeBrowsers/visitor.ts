// A new player in the page. He decides there, while `run.ts` moves a real mouse for him through the browser's driver.
import { director } from '../../src/engine/director';
import type { TouchPhase } from '../../src/engine/input';
import type { Point } from '../../src/engine/node';
import { screen } from '../../src/engine/screen';
import { type Machine, Play } from '../driver/Play';
import { Fighter } from '../players/Fighter';
import { AGREE, enter } from '../start';

/** Request to `run.ts`: a touch in page pixels, a screenshot, or the end of the test. */
export type BrowserTask =
  | ({ do: 'touch'; phase: TouchPhase } & Point)
  | { do: 'picture'; name: string }
  | { do: 'end'; story: string; errors: string[] };

declare global {
  interface Window {
    /** Resolves with the next task. Each call confirms that the previous task is done. */
    nextTask?: () => Promise<BrowserTask>;
  }
}

/** Milliseconds. */
const LONGEST_FRAME = 60_000;
const LONGEST_START = 60;

class LiveMachine implements Machine {
  private readonly tasks: BrowserTask[] = [];
  private isAwaited = false;
  private heard: (() => void) | undefined;

  constructor() {
    window.nextTask = async () => {
      if (this.isAwaited) this.tasks.shift();
      while (this.tasks.length === 0) await new Promise<void>((heard) => (this.heard = heard));
      this.isAwaited = true;
      return this.tasks[0]!;
    };
  }

  task(task: BrowserTask): void {
    this.tasks.push(task);
    this.heard?.();
  }

  /** Waits for the game's next frame after all tasks are done. */
  async frame(): Promise<void> {
    const before = director.frames;
    for (const end = Date.now() + LONGEST_FRAME; director.frames === before || this.tasks.length > 0; ) {
      const offer = document.querySelector('.offer')?.textContent;
      if (offer) throw new Error(`The game says: ${offer}`);
      if (Date.now() > end) throw new Error(`The game stands still in scene ${director.scene}`);
      await new Promise((look) => setTimeout(look, 4));
    }
  }

  touch(phase: TouchPhase, { x, y }: Point): void {
    const { left, top, width, height } = document.querySelector('canvas')!.getBoundingClientRect();
    const place = { x: left + (x / screen.width) * width, y: top + (1 - y / screen.height) * height };
    this.task({ do: 'touch', phase, x: Math.round(place.x), y: Math.round(place.y) });
  }

  key(): never {
    throw new Error('A phone has no keys');
  }

  type(): never {
    throw new Error('Typing is not supported');
  }

  now(): number {
    return Date.now();
  }

  setNow(): never {
    throw new Error('The clock cannot be set');
  }
}

const machine = new LiveMachine();
const play = new Play(machine);

async function look(name: string): Promise<void> {
  machine.task({ do: 'picture', name });
  await play.frames(1);
}

async function visit(): Promise<string> {
  await play.until(() => play.sees(AGREE), LONGEST_START, 'the question for consent');
  await play.seconds(1);
  await look('consent');
  await enter(play, 'battle');
  const begin = Date.now();
  let hasLooked = false;
  const distraction = async () => {
    // Takes the picture during a fight: between rooms the screen is black, and the first room has no enemies.
    if (hasLooked || fighter.damages.length === 0) return false;
    hasLooked = true;
    await look('fight');
    return true;
  };
  const fighter = new Fighter(play, { distraction });
  const { result } = await fighter.fight();
  const seconds = (Date.now() - begin) / 1000;
  await play.until(() => director.scene === 'main' && !director.root.find('TransformScene'), LONGEST_START, 'home');
  await play.seconds(2);
  await look('home');
  return `${result} after ${Math.round(seconds)} s`;
}

visit()
  .catch((error: Error) => error.message)
  .then((story) => machine.task({ do: 'end', story, errors: play.errors() }));
