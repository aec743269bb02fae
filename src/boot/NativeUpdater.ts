// What an app's own shell offers to bring the game's files up to date without a new app. A browser has none of it: it
// always gets the newest files anyway.

export interface Manifest {
  readonly version: string;
  /** Folders in which files are looked for, first the newest. */
  readonly searchPaths: readonly string[];
}

export interface ManifestEntry {
  /** Of the file as it is used. */
  readonly md5?: string;
  /** It travels packed. */
  readonly compressed?: boolean;
  /** Of the file as it travels. */
  readonly packedMd5?: string;
}

export type UpdateEvent =
  | 'noLocalManifest'
  | 'manifestDownloadError'
  | 'manifestParseError'
  | 'alreadyUpToDate'
  | 'newVersionFound'
  | 'progress'
  | 'updateFinished'
  | 'updateFailed'
  | 'fileError'
  | 'decompressError';

export interface NativeUpdater {
  readonly localManifest: Manifest | undefined;
  readonly remoteManifest: Manifest | undefined;
  readonly totalBytes: number;
  readonly downloadedBytes: number;
  /** `share` is how much of the update is done, 0 to 1. */
  onEvent: ((event: UpdateEvent, share?: number) => void) | undefined;
  /** Whether a file that has come may be used. */
  verify: ((path: string, entry: ManifestEntry) => boolean) | undefined;
  loadLocalManifest(): void;
  checkUpdate(): void;
  update(): void;
  downloadFailedAssets(): void;
}

export interface AppShell {
  /** The comparator gets the local version first; below 0 means that the other one is newer. */
  createUpdater(manifest: string, storage: string, compare: (local: string, remote: string) => number): NativeUpdater;
  searchPaths: readonly string[];
  readFile(path: string): Uint8Array;
}

let shell: AppShell | undefined;

export const appShell = () => shell;

export function provideAppShell(provided: AppShell): void {
  shell = provided;
}
