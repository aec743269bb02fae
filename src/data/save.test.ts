// Saving and loading in ordinary play.
import { expect, test, vi } from 'vitest';
import { startTestGame } from '../../test/help/testGame';
import { endRun } from '../../test/help/testRun';
import { errors, notices, playedGame, start, Tree, tree, Wallet, wallet } from '../../test/help/testSave';
import { timesAsLong } from '../../test/timesAsLong';
import { GlobalEvent } from '../core/GlobalEvent';
import { director } from '../engine/director';
import { log } from '../engine/log';
import { page } from '../engine/page';
import { DataModule } from './DataModule';

test('a new player gets an account, and every module gets an entry', async () => {
  const { storage, id } = await playedGame();
  expect(id).toMatch(/^[a-zA-Z0-9]{16}$/);
  expect(Object.keys(JSON.parse(storage[`${id}_PlayerMgr`]!))).toEqual(['0', '1', '2', '3', '4', '6', '7']);
  expect(storage).toMatchObject({ gameFrameRate: '60', personalizedAds: '1' });
  expect(Number(storage[`${id}-dataVersion`])).toBeGreaterThan(1.7e9);
  expect(notices()).toEqual([]);
});

test('changes are there after a restart, even those made just before it', async () => {
  const game = await start((await playedGame()).storage);
  // 777 comes from the played save. A new player would have 200.
  expect(wallet().coin).toBe(777);
  wallet().coin = 778;
  // Emitted in the same task as the change, before the frame that would normally write it. The
  // restart itself therefore has to save what is waiting, or the coin would be 777 again.
  GlobalEvent.emit('RESTART_GAME');
  await game.frames(3);
  expect(wallet().coin).toBe(778);
  expect(tree().getDataByKey('age')).toBe(12);
  expect(tree().getDataByKey('leaves')).toEqual([5, 6, 7]);
  expect(errors()).toEqual([]);
});

test("a module without an encoding key is reported in the log, and misspelt fields don't compile", async () => {
  // @ts-expect-error
  class NoKeyMgr extends DataModule {}
  await startTestGame({}, { NoKeyMgr });
  expect(errors()).toEqual([expect.stringContaining('NoKeyMgr has no moduleEncodeKey')]);
  log.clear();
  await start();
  // @ts-expect-error
  wallet().getIntData('coins');
  // @ts-expect-error
  tree().getDataByKey('leafs');
  log.clear();
});

test('many changes in a frame are saved once, in the next frame', async () => {
  const game = await start((await playedGame()).storage);
  // Spied on only after the start, so that the writes of the start are not counted.
  const set = vi.spyOn(game.host.store, 'set');
  for (let i = 0; i < 50; i++) wallet().coin++;
  expect(set).not.toHaveBeenCalled();
  await game.frames(1);
  // Cuts off the account id of 16 characters. The entry of the module is written before the
  // version of the save.
  expect(set.mock.calls.map(([key]) => key.replace(/^.{16}/, ''))).toEqual(['_Wallet', '-dataVersion']);
  await game.frames(5);
  // Still the two writes from above: frames without a change write nothing.
  expect(set).toHaveBeenCalledTimes(2);
});

test('the browser is asked to keep the save after the first run, not at the first start', async () => {
  const game = await start();
  const keep = vi.fn();
  Object.assign(game.host.store, { keep });
  await game.frames(60);
  expect(keep).not.toHaveBeenCalled();
  endRun(1);
  expect(keep).toHaveBeenCalled();
});

test('clearing the save and restarting starts a new player, even if a change was waiting to be saved', async () => {
  const { storage, id } = await playedGame();
  const game = await start(storage);
  wallet().coin = 1;
  game.get('PlayerSetting').gameFrameRate = 30;
  // The new coin value is still waiting for its frame here. If it were written after the clearing,
  // an entry with the old account id would appear again, and the filter below would find it.
  GlobalEvent.emit('CLEAR_SAVE_DATA');
  GlobalEvent.emit('RESTART_GAME');
  await game.frames(3);
  expect(wallet().coin).toBe(200);
  expect(Object.keys(game.storage).filter((key) => key.startsWith(id))).toEqual([]);
  // Stored per device.
  expect(game.storage.gameFrameRate).toBe('30');
});

test('saving a large account takes less than five times as long as JSON.stringify', async () => {
  // 30 modules with a list of 100 and a map of 50 entries each: about 40 kB.
  const many = Array.from(
    { length: 15 },
    (_, i) =>
      [
        [`Wallet${i}`, Wallet],
        [`Tree${i}`, Tree],
      ] as const,
  ).flat();
  const game = await startTestGame({}, Object.fromEntries(many));
  for (const [name, type] of many) {
    const module = director.root.find(name)!.get<Wallet | Tree>(type)!;
    if (module instanceof Tree)
      module.setDataByKey(
        'leaves',
        Array.from({ length: 100 }, (_, i) => i * 1000),
      );
    else module.setDataByKey('bag', Object.fromEntries(Array.from({ length: 50 }, (_, i) => [`item${i}`, i])));
  }
  const data = game.get('DataMgr');
  // Collected before the measurement, so that the comparison covers `JSON.stringify` alone and not
  // the gathering of the records.
  const records = data.moduleNameList.map((name) => data.getModuleSaveData(name));
  const toTexts = () => {
    for (const record of records) JSON.stringify(record);
  };
  // Compares two durations on the same data instead of setting a limit in milliseconds, so the
  // speed of the machine matters little.
  expect(timesAsLong(() => data.saveAllModuleData(), toTexts, 5)).toBeLessThan(5);
});

// The limit is 600 seconds, inclusive: 599 keep the running game and 600 restart it. In the login
// scene even an hour changes nothing.
test.each([
  ['main', 599, false],
  ['main', 600, true],
  ['login', 3600, false],
])('a restart after absence from the scene %s for %d seconds: %s', async (scene, seconds, isRestarted) => {
  const game = await start();
  director.scene = scene;
  // This instance is the marker for a restart: it stays valid as long as the same game goes on.
  const before = tree();
  page.emit('hide');
  // The clock counts in milliseconds.
  game.host.setNow(game.host.now() + seconds * 1000);
  page.emit('show');
  await game.frames(3);
  expect(before.valid).toBe(!isRestarted);
});

test("a DataModule still has to announce its unlocking to the player, a NewDataModule doesn't", async () => {
  const game = await start();
  const events: string[] = [];
  GlobalEvent.onText('Wallet_UNLOCK', () => events.push('own'), game);
  GlobalEvent.on('MODULE_UNLOCK', (name) => events.push(name), game);
  for (const module of [wallet(), tree()]) {
    // `unlock` is called once before the module is locked and once after it. The expected list has
    // a single MODULE_UNLOCK for each module, so the two calls must not both announce something.
    module.unlock();
    module.is_locked = 1;
    expect(module.isUnlock()).toBe(false);
    module.unlock();
    expect(module.isUnlock()).toBe(true);
  }
  // The general event comes first, then the wallet's own one. The tree has only the general event.
  expect(events).toEqual(['Wallet', 'own', 'Tree']);
  expect([wallet().needShowUnlockTip(), tree().needShowUnlockTip()]).toEqual([true, false]);
  // Opening the panel counts as having seen the news, so the tip is not needed any more.
  wallet().onModulePanelOpened();
  expect(wallet().needShowUnlockTip()).toBe(false);
});
