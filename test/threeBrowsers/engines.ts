// The three browser engines of phones: how to start each with an empty profile, and which programs it needs.
import { type ChildProcess, spawn } from 'node:child_process';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { findChromium, findProgram } from '../../tools/chromium.ts';
import { type Driver, HttpDriver } from './Driver.ts';
import { FirefoxDriver } from './FirefoxDriver.ts';

export interface Engine {
  name: string;
  /** Debian packages. */
  packages: string;
  /** Paths of the required programs, undefined if missing. */
  programs(): (string | undefined)[];
  /** Returns the command that starts the browser, and a function that connects to it. */
  open(programs: string[], port: number, folder: string): { command: string[]; connect(): Promise<Driver> };
}

/** Arguments of xvfb-run, for browsers that don't render WebGL without a screen. */
const SCREEN = ['-a', '-s', '-screen 0 1280x1024x24'];

export const ENGINES: readonly Engine[] = [
  {
    name: 'Chromium',
    packages: 'chromium chromium-driver',
    programs: () => [findProgram('chromedriver'), findChromium()],
    open: ([driver, binary], port, folder) => ({
      command: [driver!, `--port=${port}`],
      connect: () =>
        HttpDriver.open(`http://127.0.0.1:${port}`, {
          'goog:chromeOptions': {
            binary,
            args: [
              '--headless',
              '--no-sandbox',
              '--use-angle=swiftshader',
              '--enable-unsafe-swiftshader',
              '--ignore-gpu-blocklist',
              `--user-data-dir=${folder}`,
            ],
          },
        }),
    }),
  },
  {
    name: 'Firefox',
    packages: 'firefox-esr xvfb xauth',
    programs: () => [findProgram('xvfb-run'), findProgram('firefox-esr', 'firefox'), findProgram('xauth')],
    open: ([screen, firefox], port, folder) => {
      writeFileSync(join(folder, 'user.js'), `user_pref('marionette.port', ${port});\n`);
      return {
        command: [screen!, ...SCREEN, firefox!, '--marionette', '--no-remote', '--profile', folder],
        connect: () => FirefoxDriver.open(port),
      };
    },
  },
  {
    name: 'WebKit',
    packages: 'webkit2gtk-driver xvfb xauth',
    programs: () => [findProgram('xvfb-run'), findProgram('WebKitWebDriver'), findProgram('xauth')],
    open: ([screen, driver], port) => ({
      command: [screen!, ...SCREEN, driver!, `--port=${port}`],
      connect: () => HttpDriver.open(`http://127.0.0.1:${port}`, {}),
    }),
  },
];

/** Seconds. */
const LONGEST_START = 60;

/** Returns undefined if a required program is missing. */
export async function withEngine<T>(engine: Engine, use: (driver: Driver) => Promise<T>): Promise<T | undefined> {
  const programs = engine.programs().filter((program) => program !== undefined);
  if (programs.length < engine.programs().length) return undefined;
  const folder = mkdtempSync(join(tmpdir(), 'phone-'));
  const { command, connect } = engine.open(programs, await freePort(), folder);
  // Detached, so that the whole process group can be killed.
  const started = spawn(command[0]!, command.slice(1), { detached: true, stdio: 'ignore' });
  const gone = new Promise((exit) => started.once('exit', exit));
  const end = () => {
    try {
      process.kill(-started.pid!);
    } catch {
      // The process has already ended.
    }
  };
  process.once('exit', end);
  let driver: Driver | undefined;
  try {
    driver = await patiently(connect, started);
    return await use(driver);
  } finally {
    await driver?.close().catch(() => {});
    end();
    await gone;
    process.off('exit', end);
    rmSync(folder, { recursive: true, force: true });
  }
}

/** Retries until the browser accepts the connection. */
async function patiently(connect: () => Promise<Driver>, started: ChildProcess): Promise<Driver> {
  for (const end = Date.now() + LONGEST_START * 1000; ; ) {
    try {
      return await connect();
    } catch (error) {
      if (Date.now() > end || started.exitCode !== null) throw error;
      await new Promise((go) => setTimeout(go, 500));
    }
  }
}

function freePort(): Promise<number> {
  return new Promise((found) => {
    const server = createServer().listen(0, '127.0.0.1', () => {
      const address = server.address();
      server.close(() => found((address as { port: number }).port));
    });
  });
}
