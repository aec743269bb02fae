// Simulates trouble on a real phone: the game is closed at any moment, the clock is wrong, videos fail or are
// cancelled, and taps come twice.
import type { PhoneAnswers } from '../../src/platform/pretend/PhoneAnswers';
import type { Play } from '../driver/Play';

/** Average seconds until the game is closed. */
const LIFE = 150;
const TAPS_TWICE = 0.2;
const HOUR = 3600_000;
/** Possible errors of the clock in hours. */
const CLOCKS = [0, 0, 0, -5, 3, 60];
const VIDEOS = ['finish', 'cancel', 'error', 'finish'];

export class Closed extends Error {}

export class Accidents {
  private seed = 7;

  private random(): number {
    this.seed = (this.seed * 16807) % 2147483647;
    return this.seed / 2147483647;
  }

  private pick<T>(list: readonly T[]): T {
    return list[Math.floor(this.random() * list.length)]!;
  }

  clock(now: number): number {
    return now + this.pick(CLOCKS) * HOUR;
  }

  answers(): Partial<PhoneAnswers> {
    return { rewardVideo: this.pick(VIDEOS) };
  }

  /** Starts the accidents; before, the game loads undisturbed. */
  begin(play: Play): void {
    const { machine } = play;
    const frame = machine.frame.bind(machine);
    let isClosed = false;
    machine.frame = async (seconds) => {
      isClosed ||= this.random() < 1 / (60 * LIFE);
      // On every later frame too, because a script may have caught the first error.
      if (isClosed) throw new Closed();
      await frame(seconds);
    };
    const tap = play.tap.bind(play);
    play.tap = async (what) => {
      await tap(what);
      if (this.random() < TAPS_TWICE) await tap(what).catch(() => {});
    };
  }
}
