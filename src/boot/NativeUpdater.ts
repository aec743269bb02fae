// Interface of app shells that can update the game's files without a new app. Browsers always load the newest files.

export interface Manifest {
  readonly version: string;
  /** Search folders, newest first. */
  readonly searchPaths: readonly string[];
}

export interface ManifestEntry {
  /** Of the unpacked file. */
  readonly md5?: string;
  readonly compressed?: boolean;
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
  /** `share`: progress of the update, 0 to 1. */
  onEvent: ((event: UpdateEvent, share?: number) => void) | undefined;
  /** Returns whether a downloaded file is intact. */
  verify: ((path: string, entry: ManifestEntry) => boolean) | undefined;
  loadLocalManifest(): void;
  checkUpdate(): void;
  update(): void;
  downloadFailedAssets(): void;
}

export interface AppShell {
  /** `compare` returns a negative number when the remote version is newer. */
  createUpdater(manifest: string, storage: string, compare: (local: string, remote: string) => number): NativeUpdater;
  searchPaths: readonly string[];
  readFile(path: string): Uint8Array;
}

let shell: AppShell | undefined;

export const appShell = () => shell;

export function provideAppShell(provided: AppShell): void {
  shell = provided;
}
