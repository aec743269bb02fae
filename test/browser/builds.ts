// What several tests need built is built once: by the first who asks, while the others wait.
import { existsSync, mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import type { TestProject } from 'vitest/node';
import { type BuildOptions, buildGame } from './builtGame.ts';

/** Set by the process that all others come from. */
const SETTING = 'TEST_BUILDS';
/** Milliseconds. */
const LOOK_AGAIN = 100;

const BUILDS = {
  /** As players get it. */
  game: {},
  /** With `window.visit`. */
  visited: { forVisits: true },
  /** The scripts of `test/scripts` and the scenes of `bench/scenes`, each at the address that it has while developing. */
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

/** Before all tests. */
export function setup(project: TestProject): void {
  const builds = folder();
  // Something has changed.
  project.onTestsRerun(() => {
    rmSync(builds, { recursive: true, force: true });
    mkdirSync(builds);
  });
}

/** Returns where its files lie. Nobody may change them. */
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
