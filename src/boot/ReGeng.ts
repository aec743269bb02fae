// Hot update of the game's files before it starts, if the app shell supports it. Ends with `HOT_UPDATE_CHECK_OVER` or a
// restart; the save and the loading bar wait for that event.
import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { BaseModule } from '../core/BaseModule';
import { Define } from '../core/Define';
import { GlobalEvent } from '../core/GlobalEvent';
import { store } from '../core/store';
import { Utils } from '../core/Utils';
import { ui } from '../core/ui';
import type { PlatformUtils } from '../data/PlatformUtils';
import type { Need } from '../engine/component';
import { director } from '../engine/director';
import { log } from '../engine/log';
import type { Label } from '../engine/visuals/Label';
import type { ProgressBar } from '../engine/widgets/ProgressBar';
import { appShell, type ManifestEntry, type NativeUpdater, type UpdateEvent } from './NativeUpdater';

const LOCAL_MANIFEST = 'assets/project.manifest';
/** Read by the app shell before the game starts. */
const SEARCH_PATHS_KEY = 'HotUpdateSearchPaths';

const TEXTS = {
  checking: '正在检查资源...',
  updating: '开始更新资源',
  updated: '资源更新完成',
  over: '正在载入游戏...',
  store: '当前版本过低，\n请到应用商店下载最新版本',
  notice: '发现新版本，\n请到相应渠道下载最新版本',
};

/** Positive when `local` is newer, negative when `remote` is. Versions are integers separated by dots. */
export function versionCompareHanle(local: string, remote: string): number {
  const ours = parts(local);
  const theirs = parts(remote);
  // Finds the first differing number among those that both versions have. "1.2.3" against "1.2.10"
  // differs at index 2 and gives 3 - 10 = -7; a comparison as text would get this wrong.
  const at = ours.findIndex((part, i) => i < theirs.length && part !== theirs[i]);
  if (at >= 0) return ours[at]! - theirs[at]!;
  // All shared numbers are equal here. A longer remote version counts as newer ("1.2" against
  // "1.2.0" gives -1), while a longer local one counts as equal.
  return theirs.length > ours.length ? -1 : 0;
}

const parts = (version: string) => version.split('.').map((part) => Number.parseInt(part, 10));

const UNITS = ['B', 'KB', 'MB', 'GB'];

/** Changes to the next unit at a tenth of it: 200 bytes are "0.20KB". */
export function getSizeStr(bytes: number): string {
  let size = bytes;
  let unit = 0;
  // 5242880 bytes pass through 5120 KB to 5 MB and are shown as "5MB", because ".00" is cut off.
  // The last unit has no next one, so larger sizes stay in GB.
  while (size >= 102.4 && unit < UNITS.length - 1) {
    size /= 1024;
    unit++;
  }
  return size.toFixed(2).replace('.00', '') + UNITS[unit];
}

/**
 * Runs from `start` through `prepare` to the events of the updater, which `onEvent` turns into one
 * of two endings: `finish` lets the game load with the files it has, and `restart` begins again
 * with the new ones. A version that needs a new app leads to a dialog first.
 */
export class ReGeng extends BaseModule {
  progressBar!: Need<ProgressBar>;
  totalSize!: Need<Label>;
  private updater: NativeUpdater | undefined;
  private isUpdating = false;

  private get platform(): PlatformUtils | undefined {
    return Utils.getRootModel('PlatformUtils');
  }

  override start(): void {
    if (!this.platform) this.finish();
    else this.platform.checkCanReGeng((can) => (can ? this.prepare() : this.finish()));
  }

  private prepare(): void {
    this.emit('SET_LOGIN_TIP', TEXTS.checking);
    const storage = this.platform?.getHotUpdateStoragePath();
    this.updater = appShell()?.createUpdater(LOCAL_MANIFEST, storage ?? '', versionCompareHanle);
    if (!this.updater) {
      log.error('The app shell has no updater');
      this.finish();
      return;
    }
    // Both callbacks are set before the manifest is loaded, because loading and checking report
    // their results only through `onEvent`.
    this.updater.verify = verify;
    this.updater.onEvent = (event, share) => this.onEvent(event, share);
    if (!this.updater.localManifest) this.updater.loadLocalManifest();
    this.emit('SET_RESCOURCE_VERSION', this.updater.localManifest?.version ?? '');
    this.updater.checkUpdate();
  }

  /**
   * NaN stands for an event without a share; `showProgress` then leaves the bar where it is and
   * updates only the sizes.
   */
  private onEvent(event: UpdateEvent, share = Number.NaN): void {
    switch (event) {
      case 'noLocalManifest':
      case 'manifestDownloadError':
      case 'manifestParseError':
      case 'alreadyUpToDate':
        // Having no usable manifest doesn't keep anyone from playing: these failures end like an
        // up-to-date game.
        this.finish();
        break;
      case 'newVersionFound':
        // Once the update runs, a repeated report must not ask or start again.
        if (!this.isUpdating) this.onFoundNewVersion();
        break;
      case 'progress':
        this.showProgress(share);
        break;
      case 'updateFailed':
        // Only the files that failed are fetched again, and the updater then reports its result
        // here once more.
        this.updater?.downloadFailedAssets();
        break;
      case 'updateFinished':
        this.restart();
        break;
    }
  }

  /** A new major, minor or patch version needs a new app. Only the numbers after these are updated here. */
  private onFoundNewVersion(): void {
    const { localManifest, remoteManifest } = this.updater!;
    if (!localManifest || !remoteManifest) {
      this.finish();
      return;
    }
    const [major = 0, minor = 0, patch = 0] = parts(localManifest.version);
    const [newMajor = 0, newMinor = 0, newPatch = 0] = parts(remoteManifest.version);
    if (newMajor > major || newMinor > minor) {
      // `finish` isn't called on this branch, so loading doesn't start behind the dialog; closing
      // it leaves the game.
      this.tell(TEXTS.store, () => {
        this.platform?.jumpToAppStore();
        this.platform?.exitGame();
      });
    } else if (newPatch > patch) this.tell(TEXTS.notice, () => this.finish());
    else {
      this.isUpdating = true;
      this.emit('SET_LOGIN_TIP', TEXTS.updating);
      this.updater!.update();
    }
  }

  private tell(content: string, closeCallback: () => void): void {
    ui.openDialogTip({ content, closeCallback, zIndex: Define.UI_MAX_ZINDEX + 10 });
  }

  private showProgress(share: number): void {
    // Progress reported before the update itself has begun doesn't move the bar.
    if (!this.isUpdating) return;
    const { downloadedBytes, totalBytes } = this.updater!;
    if (!Number.isNaN(share)) this.progressBar.progress = share;
    this.totalSize.text = getSizeStr(totalBytes);
    this.emit('SET_LOGIN_TIP', `正在更新资源(${getSizeStr(downloadedBytes)}/${this.totalSize.text})`);
  }

  private restart(): void {
    const shell = appShell()!;
    this.emit('SET_LOGIN_TIP', TEXTS.updated);
    // Detached first, so that no late event can act on a game that is being torn down.
    this.updater!.onEvent = undefined;
    // The folders of the updated manifest come first, so a new file is found before the one of the
    // same name that came with the app.
    const paths = [...(this.updater!.localManifest?.searchPaths ?? []), ...shell.searchPaths];
    store.write(SEARCH_PATHS_KEY, JSON.stringify(paths));
    // The stored list serves later starts of the app; this one makes the restart below use the new
    // folders too.
    shell.searchPaths = paths;
    ui.stopAllAudio();
    // Listeners of the old game would otherwise also receive the events of the restarted one.
    GlobalEvent.clear();
    ui.clearUI();
    director.restart();
  }

  private finish(): void {
    // Cuts off the updater, so a later event can't end the check a second time.
    if (this.updater) this.updater.onEvent = undefined;
    this.emit('SET_LOGIN_TIP', TEXTS.over);
    this.emit('HOT_UPDATE_CHECK_OVER');
  }
}

/** A packed file without `packedMd5` in the manifest counts as intact. */
function verify(path: string, { compressed, md5: digest, packedMd5 }: ManifestEntry): boolean {
  // The digest has to match the file as it was downloaded, so a packed file is compared with
  // `packedMd5` and not with the digest of its unpacked content.
  const wanted = compressed ? packedMd5 : digest;
  if (compressed && !wanted) return true;
  return bytesToHex(md5(appShell()!.readFile(path))) === wanted;
}
