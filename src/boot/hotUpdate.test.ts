/*
 * Runs the update step of the login against a fake updater, without a network or real files.
 * `meet` builds the app shell, the game and the `ReGeng` component for a pair of versions, then
 * reports that a new version was found. From there the tests send further updater events by hand
 * and read the results from the recorded calls, the login tips, the storage and the search paths.
 */
import { expect, test } from 'vitest';
import { startTestGame } from '../../test/help/testGame';
import { GlobalEvent } from '../core/GlobalEvent';
import { type DialogParams, provideUi } from '../core/ui';
import { CommonUtils } from '../data/CommonUtils';
import { director } from '../engine/director';
import { Node } from '../engine/node';
import { Label } from '../engine/visuals/Label';
import { ProgressBar } from '../engine/widgets/ProgressBar';
import './boot.names';
import { type ManifestEntry, type NativeUpdater, provideAppShell, type UpdateEvent } from './NativeUpdater';
import { getSizeStr, ReGeng, versionCompareHanle } from './ReGeng';

/**
 * Answers that this device may update. The plain `CommonUtils`, used by the first test, leads past
 * the update altogether.
 */
class UpdatingPhone extends CommonUtils {
  override checkCanReGeng(callback: (can: boolean) => void): void {
    callback(true);
  }
}

class FakeUpdater implements NativeUpdater {
  localManifest = { version: '', searchPaths: ['new/'] };
  remoteManifest = { version: '', searchPaths: [] };
  /**
   * These two sizes produce the text `1.50KB/2KB` in the progress tip.
   */
  totalBytes = 2048;
  downloadedBytes = 1536;
  calls: string[] = [];
  /**
   * Remains undefined as long as nobody listens, which the first test takes as proof that no
   * update was begun.
   */
  onEvent: ((event: UpdateEvent, share?: number) => void) | undefined;
  verify: ((path: string, entry: ManifestEntry) => boolean) | undefined;
  /**
   * Does nothing, like `checkUpdate`: the tests decide themselves when an event arrives.
   */
  loadLocalManifest = () => {};
  checkUpdate = () => {};
  update = () => this.calls.push('update');
  downloadFailedAssets = () => this.calls.push('again');
}

/** Starts an app with files of version `local` that finds version `remote`. */
async function meet(local: string, remote: string, PlatformUtils = UpdatingPhone) {
  const updater = new FakeUpdater();
  updater.localManifest.version = local;
  updater.remoteManifest.version = remote;
  const shell = {
    createUpdater: () => updater,
    searchPaths: ['old/'] as readonly string[],
    readFile: () => new TextEncoder().encode('abc'),
  };
  // The shell and the dialog function must be in place before the component runs in its first
  // frame.
  provideAppShell(shell);
  let notice: DialogParams | undefined;
  // Keeps the parameters instead of showing a dialog, so that a test can close it through
  // `closeCallback`.
  provideUi({ openDialogTip: (params) => (notice = params) });
  const game = await startTestGame({}, { PlatformUtils });
  const events: string[] = [];
  GlobalEvent.on('SET_LOGIN_TIP', (text) => events.push(text), {});
  GlobalEvent.on('HOT_UPDATE_CHECK_OVER', () => events.push('over'), {});
  const node = new Node('LoginUI');
  const progressBar = node.add(ProgressBar, { bar: new Node('bar', { width: 100 }) });
  node.add(ReGeng, { progressBar, totalSize: node.add(Label) });
  director.root.attach(node);
  await game.frames(1);
  updater.onEvent?.('newVersionFound');
  return { game, updater, shell, events, progressBar, notice };
}

test('a phone without updates starts the game in the first frame', async () => {
  const { events, updater } = await meet('1.0.0', '1.0.0.1', CommonUtils);
  expect([events, updater.onEvent]).toEqual([['正在载入游戏...', 'over'], undefined]);
});

// The first part that differs decides. A change in the fourth is downloaded, one in the third only
// brings a notice, and one in the first or second sends the player to the store. A missing fourth
// part counts as older: 1.0.0 comes before 1.0.0.1.
test.each([
  ['1.0.0.5', '1.0.0.6', 'update'],
  ['1.0.0', '1.0.0.1', 'update'],
  ['1.0.0.5', '1.0.1.0', 'notice'],
  ['1.2.0', '1.3.0', 'store'],
  ['1.9.0', '2.0.0', 'store'],
])('from version %s to %s: %s', async (local, remote, expected) => {
  expect(versionCompareHanle(local, remote)).toBeLessThan(0);
  const { game, updater, events, notice } = await meet(local, remote);
  expect(updater.calls).toEqual(expected === 'update' ? ['update'] : []);
  expect(events).not.toContain('over');
  // After a mere notice the login goes on; in the store case closing the dialog ends the app.
  notice?.closeCallback?.();
  expect(events.includes('over')).toBe(expected === 'notice');
  expect(game.host.ended).toBe(expected === 'store');
});

test('files are downloaded until all are valid, and then the game restarts with them', async () => {
  const { game, updater, shell, events, progressBar } = await meet('1.0.0.5', '1.0.0.6');
  updater.onEvent!('progress', 0.75);
  expect([events.at(-1), progressBar.progress]).toEqual(['正在更新资源(1.50KB/2KB)', 0.75]);
  updater.onEvent!('updateFailed');
  expect(updater.calls).toEqual(['update', 'again']);
  // Belongs to the bytes `abc`, which `readFile` returns for every path, so an entry with any
  // other `md5` has to fail.
  const digest = '900150983cd24fb0d6963f7d28e17f72';
  const passes = (entry: ManifestEntry) => updater.verify!('file', entry);
  // The third entry passes although its `md5` differs: for a compressed file that value isn't
  // compared. A `packedMd5` is, as the expectation below shows.
  expect([passes({ md5: digest }), passes({ md5: 'other' }), passes({ compressed: true, md5: 'other' })]).toEqual([
    true,
    false,
    true,
  ]);
  expect(passes({ compressed: true, packedMd5: 'other' })).toBe(false);
  updater.onEvent!('updateFinished');
  // The new path goes in front of the old one, so updated files are found first. It is stored as
  // JSON for later starts and also set in the shell at once.
  expect([game.storage.HotUpdateSearchPaths, shell.searchPaths]).toEqual(['["new/","old/"]', ['new/', 'old/']]);
  await game.frames(1);
  // `meet` has already run one frame, so without a restart the count would now be 2.
  expect(director.frames).toBe(1);
});

// Whole results are written without decimals, others with two: 200 / 1024 = 0.195 becomes 0.20KB.
// Anything between zero and one kilobyte is still given in KB.
test.each([
  [0, '0B'],
  [200, '0.20KB'],
  [1536, '1.50KB'],
  [12288, '12KB'],
  [1048576, '1MB'],
  [2 ** 31, '2GB'],
])('%i bytes are shown as %s', (bytes, text) => expect(getSizeStr(bytes)).toBe(text));
