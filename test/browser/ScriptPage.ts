// One of `test/scripts` in a browser, as often as wanted.
import type { Page } from 'playwright-core';
import { openBrowser, type ScreenSize } from '../../tools/browser.ts';
import { better, type FrameCost, MARKS } from '../frameCost.ts';
import { built } from './builds.ts';

/** What `page.ts` puts on its window. */
interface ScriptWindow {
  result: Promise<unknown>;
  again(): Promise<unknown>;
  live(seconds: number): Promise<number>;
}

/** Of a phone's shape. Few pixels, since the processor draws them. */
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

  /** What the script returned; fails for an error on the page. */
  result<Result>(): Promise<Result> {
    return this.checked(this.page.evaluate(() => (window as unknown as ScriptWindow).result));
  }

  again<Result>(): Promise<Result> {
    return this.checked(this.page.evaluate(() => (window as unknown as ScriptWindow).again()));
  }

  /** Frames a second from now on, in real time; the last thing that the page does. */
  live(seconds: number): Promise<number> {
    return this.checked(this.page.evaluate((time) => (window as unknown as ScriptWindow).live(time), seconds));
  }

  /** As on a device whose processor needs so many times longer. */
  async slowDown(times: number): Promise<void> {
    const browser = await this.page.context().newCDPSession(this.page);
    await browser.send('Emulation.setCPUThrottlingRate', { rate: times });
  }

  /** What each frame of the script costs at its best in several rounds. Ends as soon as it is good enough. */
  async costs(rounds: number, isEnough: (costs: FrameCost[]) => boolean = () => false): Promise<FrameCost[]> {
    let best = await this.measure();
    for (let round = 1; round < rounds && !isEnough(best); round++) {
      best = better(best, await this.measure());
    }
    return best;
  }

  /** Its times are those for which the page's own thread worked. */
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
  /** Microseconds since the beginning, and those for which its thread had worked. */
  ts: number;
  tts: number;
}

/** Milliseconds, for each frame whose cost was asked for. */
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
