// Runs a script of `test/scripts` in a browser, repeatedly if needed.
import type { Page } from 'playwright-core';
import { openBrowser, type ScreenSize } from '../../tools/browser.ts';
import { type FrameCost, MARKS, mergeRounds } from '../frameCost.ts';
import { built } from './builds.ts';

/** Set by `page.ts`. */
interface ScriptWindow {
  result: Promise<unknown>;
  again(): Promise<unknown>;
  live(seconds: number): Promise<number>;
}

/** In a phone's proportions, but small, because the processor draws the pixels. */
const TINY: ScreenSize = { width: 45, height: 98, sharpness: 1 };

export class ScriptPage {
  private readonly errors: string[] = [];

  private constructor(
    private readonly page: Page,
    readonly close: () => Promise<void>,
  ) {
    page.on('pageerror', (error) => this.errors.push(error.message));
  }

  static async open(script: string, size = TINY): Promise<ScriptPage> {
    const { page, url, close } = await openBrowser(size, await built('pages'));
    const opened = new ScriptPage(page, close);
    await page.goto(`${url}test/browser/?script=${script}`);
    await page.waitForFunction(() => 'result' in window);
    return opened;
  }

  /** Returns the script's result; rejects if the page reports an error. */
  result<Result>(): Promise<Result> {
    return this.checked(this.page.evaluate(() => (window as unknown as ScriptWindow).result));
  }

  again<Result>(): Promise<Result> {
    return this.checked(this.page.evaluate(() => (window as unknown as ScriptWindow).again()));
  }

  /** Frame rate in real time from now on. The page can't do anything else afterwards. */
  live(seconds: number): Promise<number> {
    return this.checked(this.page.evaluate((time) => (window as unknown as ScriptWindow).live(time), seconds));
  }

  async slowDown(times: number): Promise<void> {
    const browser = await this.page.context().newCDPSession(this.page);
    await browser.send('Emulation.setCPUThrottlingRate', { rate: times });
  }

  /** Cost of each frame, as the minimum of several rounds. Stops early when `isEnough` accepts it. */
  async costs(rounds: number, isEnough: (costs: FrameCost[]) => boolean = () => false): Promise<FrameCost[]> {
    let best = await this.measure();
    for (let round = 1; round < rounds && !isEnough(best); round++) {
      best = mergeRounds(best, await this.measure());
    }
    return best;
  }

  /** Takes processor time from the trace instead of wall time, so that other programs don't count. */
  private async measure(): Promise<FrameCost[]> {
    const browser = this.page.context().browser()!;
    await browser.startTracing(this.page, { categories: ['blink.user_timing'] });
    let costs: FrameCost[];
    let trace: Buffer;
    try {
      costs = await this.again<FrameCost[]>();
    } finally {
      trace = await browser.stopTracing();
    }
    const worked = workedBetweenMarks(trace.toString());
    if (worked.length !== costs.length) throw new Error(`${costs.length} frames, but ${worked.length} in the trace`);
    return costs.map((cost, i) => ({ ...cost, ...worked[i] }));
  }

  private async checked<Result>(answer: Promise<unknown>): Promise<Result> {
    const result = await answer;
    if (this.errors.length > 0) throw new Error(this.errors.join('\n'));
    return result as Result;
  }
}

interface TraceEvent {
  name: string;
  ph: string;
  /** Wall time and processor time of the thread, in microseconds. */
  ts: number;
  tts: number;
}

/** Milliseconds of processor time for each measured frame. */
function workedBetweenMarks(trace: string): Pick<FrameCost, 'script' | 'yardstick'>[] {
  const { traceEvents } = JSON.parse(trace) as { traceEvents: TraceEvent[] };
  const last: Record<string, number> = {};
  const worked: Pick<FrameCost, 'script' | 'yardstick'>[] = [];
  for (const { name, tts } of traceEvents.filter(({ ph }) => ph === 'I').sort((a, b) => a.ts - b.ts)) {
    last[name] = tts / 1000;
    if (name !== MARKS.measured) continue;
    const between = (from: string, to: string) => last[to]! - last[from]!;
    worked.push({
      script: between(MARKS.frame, MARKS.drawn),
      yardstick: between(MARKS.yardstick, MARKS.measured),
    });
  }
  return worked;
}
