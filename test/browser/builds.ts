// Builds shared by several tests: the first test that needs one makes it, and the others wait.
import { existsSync, mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import type { TestProject } from 'vitest/node';
import { type BuildOptions, buildGame } from './builtGame.ts';

/** Environment variable with the folder, set in the parent process of all tests. */
const SETTING = 'TEST_BUILDS';
/** Milliseconds. */
const LOOK_AGAIN = 100;

const BUILDS = {
  /** As published. */
  game: {},
  /** With `window.visit`. */
  visited: { forVisits: true },
  /** `test/scripts` and `bench/scenes`, at the same addresses as on the development server. */
  pages: { pages: ['test/browser/index.html', 'bench/index.html'] },
} satisfies Record<string, BuildOptions>;

function folder(): string {
  const known = process.env[SETTING];
  if (known) return known;
  const made = mkdtempSync(join(tmpdir(), 'builds-'));
  process.env[SETTING] = made;
  process.on('exit', () => rmSync(made, { recursive: true, force: true }));
  return made;
}

export function setup(project: TestProject): void {
  const builds = folder();
  project.onTestsRerun(() => {
    rmSync(builds, { recursive: true, force: true });
    mkdirSync(builds);
  });
}

/** Returns the folder of a build. Its files must not be changed. */
export async function built(name: keyof typeof BUILDS): Promise<string> {
  const place = join(folder(), name);
  const [done, failed] = [`${place}.done`, `${place}.failed`];
  if (isFirst(`${place}.begun`)) {
    try {
      await buildGame(place, BUILDS[name]);
      writeFileSync(done, '');
    } catch (error) {
      writeFileSync(failed, '');
      throw error;
    }
  }
  while (!existsSync(done)) {
    if (existsSync(failed)) throw new Error(`The build "${name}" has failed: another test says why`);
    await setTimeout(LOOK_AGAIN);
  }
  return place;
}

function isFirst(sign: string): boolean {
  try {
    writeFileSync(sign, '', { flag: 'wx' });
    return true;
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code === 'EEXIST') return false;
    throw error;
  }
}
