// Marionette protocol of Firefox: JSON over TCP, each message with its length in front.
import { connect, type Socket } from 'node:net';
import type { Driver } from './Driver.ts';

/** Marionette's names of the commands. */
const NAMES: Record<string, string> = {
  actions: 'PerformActions',
  element: 'FindElement',
  'execute/async': 'ExecuteAsyncScript',
  screenshot: 'TakeScreenshot',
  timeouts: 'SetTimeouts',
  url: 'Navigate',
  'window/rect': 'SetWindowRect',
};

type Answer = [kind: number, id: number, error: { message: string } | null, result: { value?: unknown } | null];

/**
 * Translates the command paths of `Driver` into Marionette commands. `call` numbers each message
 * and waits, and `hear` cuts the incoming bytes into messages and wakes the caller with the same
 * number.
 */
export class FirefoxDriver implements Driver {
  /**
   * Bytes received but not yet handled, possibly ending in the middle of a message.
   */
  private buffer = Buffer.alloc(0);
  private readonly waiting = new Map<number, (answer: Answer) => void>();
  private sent = 0;
  /** Rejects when the connection closes, because pending commands are never answered then. */
  private readonly gone: Promise<never>;

  private constructor(private readonly socket: Socket) {
    socket.on('data', (data) => this.hear(data));
    this.gone = new Promise((_, failed) => socket.once('close', () => failed(new Error('Firefox has gone'))));
    // Avoids an unhandled rejection while no command is pending.
    this.gone.catch(() => {});
  }

  static async open(port: number): Promise<FirefoxDriver> {
    const socket = connect(port, '127.0.0.1');
    // A refused connection rejects here, which lets `withEngine` try again while the browser is
    // starting.
    await new Promise((connected, failed) => socket.once('connect', connected).once('error', failed));
    const driver = new FirefoxDriver(socket);
    await driver.call('WebDriver:NewSession', {});
    return driver;
  }

  async send(command: string, parameters: object = {}): Promise<unknown> {
    // Splits the element out of the path: "element/7/screenshot" becomes TakeScreenshot with the
    // id "7". Plain "element" doesn't match and is looked up whole.
    const [, id, what] = /^element\/(.+)\/(.+)$/.exec(command) ?? [];
    return this.call(`WebDriver:${NAMES[what ?? command]}`, { ...parameters, ...(id && { id }) });
  }

  async close(): Promise<void> {
    await this.call('Marionette:Quit', { flags: ['eForceQuit'] });
  }

  private async call(name: string, parameters: object): Promise<unknown> {
    const id = this.sent++;
    const text = JSON.stringify([0, id, name, parameters]);
    const answer = new Promise<Answer>((done) => this.waiting.set(id, done));
    // The length counts bytes, not characters, which differ for text outside ASCII.
    this.socket.write(`${Buffer.byteLength(text)}:${text}`);
    const [, , error, result] = await Promise.race([answer, this.gone]);
    if (error) throw new Error(error.message);
    return result?.value;
  }

  private hear(data: Buffer): void {
    this.buffer = Buffer.concat([this.buffer, data]);
    // One chunk can bring several messages or only a part of one, so this loops until no complete
    // message is left.
    for (;;) {
      const colon = this.buffer.indexOf(':');
      // For "12:" and its text, the colon is at 2 and the message ends at 2 + 1 + 12 = 15. Without
      // a colon the result is meaningless, and the next line returns.
      const end = colon + 1 + Number(this.buffer.subarray(0, colon));
      if (colon < 0 || this.buffer.length < end) return;
      const message = JSON.parse(this.buffer.toString('utf8', colon + 1, end)) as Answer | object;
      this.buffer = this.buffer.subarray(end);
      // The first message is a greeting.
      if (Array.isArray(message)) this.waiting.get(message[1])?.(message as Answer);
    }
  }
}
