// One of `test/scripts` in a browser, as often as wanted.
import type { Page } from 'playwright-core';
import { openBrowser, type ScreenSize } from '../../tools/browser.ts';
import { better, type FrameCost } from '../frameCost.ts';

/** What `page.ts` puts on its window. */
interface ScriptWindow {
  result: Promise<unknown>;
  again(): Promise<unknown>;
  live(seconds: number): Promise<number>;
}

const PHONE: ScreenSize = { width: 195, height: 422, sharpness: 1 };

export class ScriptPage {
  private readonly errors: string[] = [];

  private constructor(
    private readonly page: Page,
    readonly close: () => Promise<void>,
  ) {
    page.on('pageerror', (error) => this.errors.push(error.message));
  }

  static async open(script: string, size = PHONE): Promise<ScriptPage> {
    const { page, url, close } = await openBrowser(size);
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
    let best = await this.again<FrameCost[]>();
    for (let round = 1; round < rounds && !isEnough(best); round++) {
      best = better(best, await this.again<FrameCost[]>());
    }
    return best;
  }

  private async checked<Result>(answer: Promise<unknown>): Promise<Result> {
    const result = await answer;
    if (this.errors.length > 0) throw new Error(this.errors.join('\n'));
    return result as Result;
  }
}
