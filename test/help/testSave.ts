// Game for tests of saving, with two saved managers, one of each kind, that have data.
import { afterEach, expect, vi } from 'vitest';
import { Define } from '../../src/core/Define';
import { NormalInt } from '../../src/core/NormalInt';
import { ui } from '../../src/core/ui';
import { DataModule } from '../../src/data/DataModule';
import { NewDataModule } from '../../src/data/NewDataModule';
import { director } from '../../src/engine/director';
import { log } from '../../src/engine/log';
import { startTestGame } from './testGame';

/**
 * Saved manager built on DataModule, with a number and a nested object as data.
 */
export class Wallet extends DataModule<{ coin: number; bag: Record<string, unknown> }> {
  override moduleEncodeKey = 29;
  override initDataKey(): void {
    super.initDataKey();
    for (const name of ['coin', 'bag'] as const) this.addDataKey(name);
  }
  override initData(): void {
    super.initData();
    // Starting value. `playedGame` saves 777, so a test can tell loaded coins from those of a new
    // game.
    this.initIntData('coin', 200);
  }
  get coin(): number {
    return this.getIntData('coin');
  }
  set coin(coin: number) {
    this.setIntData('coin', coin, true);
  }
}

/**
 * Saved manager built on NewDataModule, where each key is registered with its type.
 */
export class Tree extends NewDataModule<{ age: number; leaves: number[] }> {
  override moduleEncodeKey = 3;
  override initDataKey(): void {
    super.initDataKey();
    this.addIntDataKey('age');
    this.addArrayDataKey('leaves', NormalInt);
  }
}

/**
 * The keys become the names of the nodes, by which `wallet` and `tree` find them.
 */
export const MANAGERS = { Wallet, Tree };
/**
 * Read once on import, so it keeps the current layout while `playedGame` changes the one in
 * Define.
 */
export const LAYOUT = Define.PLAYER_DATA_VERSION;
/**
 * Without a time, or with 0, the option is left out and the host decides.
 */
export const start = (storage: Record<string, string> = {}, now?: number) =>
  startTestGame({ storage, ...(now && { now }) }, MANAGERS);
export const wallet = () => director.root.find('Wallet')!.get(Wallet)!;
export const tree = () => director.root.find('Tree')!.get(Tree)!;
/**
 * Covers the current game only, as each start clears the log.
 */
export const errors = () => log.lines.filter(({ level }) => level === 'error').map(({ text }) => text);

/** Texts of the dialogs shown to the player. */
export const notices = () => vi.mocked(ui.openDialogTip).mock.calls.map(([{ content }]) => content);
// The spy only records; the real function still runs.
vi.spyOn(ui, 'openDialogTip');
// Calls are forgotten after each test, so `notices` doesn't return dialogs of an earlier one.
afterEach(() => vi.mocked(ui.openDialogTip).mockClear());

/** Storage of a game with progress, saved by a version of the game with the given layout. */
export async function playedGame(layout = LAYOUT): Promise<{ storage: Record<string, string>; id: string }> {
  // Has to be set before the start and stay until the frames below have run, so that the whole
  // game works with this layout. It is restored before returning.
  Define.PLAYER_DATA_VERSION = layout;
  const game = await start();
  wallet().coin = 777;
  wallet().setDataByKey('bag', { moss: 3000, stones: [1200, 3400] });
  tree().setDataByKey('age', 12);
  tree().setDataByKey('leaves', [5, 6, 7], true);
  game.get('RandomMgr').random('bTco', 9);
  game.get('PlayerMgr').addCacheExp(50);
  await game.frames(2);
  Define.PLAYER_DATA_VERSION = LAYOUT;
  // A game that failed to save would make later tests fail for the wrong reason.
  expect(errors()).toEqual([]);
  return { storage: { ...game.storage }, id: game.storage.miniAccount! };
}

/** Reads the saved coins like the next start. */
export async function readCoin(storage: Record<string, string>): Promise<{ coin: number }> {
  // Starts on a copy, so the caller's storage stays as it was. From then on `wallet` finds the
  // manager of the new game.
  await start({ ...storage });
  return { coin: wallet().coin };
}
