// Finds Chromium: the environment variable CHROMIUM, or a program on the PATH.
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'chrome'];

function isProgram(path: string): boolean {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

/** Returns the path of the first of these programs that is on the PATH. */
export function findProgram(...names: readonly string[]): string | undefined {
  const folders = (process.env.PATH ?? '').split(delimiter);
  return folders.flatMap((folder) => names.map((name) => join(folder, name))).find(isProgram);
}

export const findChromium = (): string | undefined => process.env.CHROMIUM || findProgram(...NAMES);

export const NO_CHROMIUM =
  'No Chromium found: install it (Debian: apt-get install chromium) or name it in the setting CHROMIUM.';
