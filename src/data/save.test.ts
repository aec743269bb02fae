// Saving and loading in ordinary play.
import { expect, test, vi } from 'vitest';
import { startTestGame } from '../../test/help/testGame';
import { endRun } from '../../test/help/testRun';
import { errors, notices, Purse, playedGame, purse, start, Tree, tree } from '../../test/help/testSave';
import { timesAsLong } from '../../test/timesAsLong';
import { GlobalEvent } from '../core/GlobalEvent';
import { director } from '../engine/director';
import { log } from '../engine/log';
import { page } from '../engine/page';
import { DataModule } from './DataModule';

test('a new player gets an account, and every module its entry', async () => {
  const { storage, id } = await playedGame();
  expect(id).toMatch(/^[a-zA-Z0-9]{16}$/);
  expect(Object.keys(JSON.parse(storage[`${id}_PlayerMgr`]!))).toEqual(['0', '1', '2', '3', '4', '6', '7']);
  expect(storage).toMatchObject({ gameFrameRate: '60', personalizedAds: '1' });
  expect(Number(storage[`${id}-dataVersion`])).toBeGreaterThan(1.7e9);
  expect(notices()).toEqual([]);
});

test('what was changed is there after a restart, also what was changed just before it', async () => {
  const game = await start((await playedGame()).storage);
  expect(purse().coin).toBe(777);
  purse().coin = 778;
  GlobalEvent.emit('RESTART_GAME');
  await game.frames(3);
  expect(purse().coin).toBe(778);
  expect(tree().getDataByKey('age')).toBe(12);
  expect(tree().getDataByKey('leaves')).toEqual([5, 6, 7]);
  expect(errors()).toEqual([]);
});

test('a module without a key of its own, or a misspelt field, fails loudly', async () => {
  // @ts-expect-error
  class Forgetful extends DataModule {}
  await startTestGame({}, { Forgetful });
  expect(errors()).toEqual([expect.stringContaining('Forgetful has no moduleEncodeKey')]);
  log.clear();
  await start();
  // @ts-expect-error
  purse().getIntData('coins');
  // @ts-expect-error
  tree().getDataByKey('leafs');
  log.clear();
});

test('many changes in a frame are one write, in the next frame', async () => {
  const game = await start((await playedGame()).storage);
  const set = vi.spyOn(game.host.store, 'set');
  for (let i = 0; i < 50; i++) purse().coin++;
  expect(set).not.toHaveBeenCalled();
  await game.frames(1);
  expect(set.mock.calls.map(([key]) => key.replace(/^.{16}/, ''))).toEqual(['_Purse', '-dataVersion']);
  await game.frames(5);
  expect(set).toHaveBeenCalledTimes(2);
});

test('the device is asked to keep the save once there is a run to lose, not at the first picture', async () => {
  const game = await start();
  const keep = vi.fn();
  Object.assign(game.host.store, { keep });
  await game.frames(60);
  expect(keep).not.toHaveBeenCalled();
  endRun(1);
  expect(keep).toHaveBeenCalled();
});

test('clearing and restarting brings a new player, though a change was waiting', async () => {
  const { storage, id } = await playedGame();
  const game = await start(storage);
  purse().coin = 1;
  game.get('PlayerSetting').gameFrameRate = 30;
  GlobalEvent.emit('CLEAR_SAVE_DATA');
  GlobalEvent.emit('RESTART_GAME');
  await game.frames(3);
  expect(purse().coin).toBe(200);
  expect(Object.keys(game.storage).filter((key) => key.startsWith(id))).toEqual([]);
  // Stored per device.
  expect(game.storage.gameFrameRate).toBe('30');
});

test('a grown account is written in not much more time than its texts take', async () => {
  // 30 modules with a list of 100 and a map of 50 entries each: about 40 kB.
  const many = Array.from(
    { length: 15 },
    (_, i) =>
      [
        [`Purse${i}`, Purse],
        [`Tree${i}`, Tree],
      ] as const,
  ).flat();
  const game = await startTestGame({}, Object.fromEntries(many));
  for (const [name, type] of many) {
    const module = director.root.find(name)!.get<Purse | Tree>(type)!;
    if (module instanceof Tree)
      module.setDataByKey(
        'leaves',
        Array.from({ length: 100 }, (_, i) => i * 1000),
      );
    else module.setDataByKey('bag', Object.fromEntries(Array.from({ length: 50 }, (_, i) => [`item${i}`, i])));
  }
  const data = game.get('DataMgr');
  const records = data.moduleNameList.map((name) => data.getModuleSaveData(name));
  const toTexts = () => {
    for (const record of records) JSON.stringify(record);
  };
  expect(timesAsLong(() => data.saveAllModuleData(), toTexts, 5)).toBeLessThan(5);
});

test.each([
  ['main', 599, false],
  ['main', 600, true],
  ['login', 3600, false],
])('away from the scene %s for %d seconds: restart %s', async (scene, seconds, isRestarted) => {
  const game = await start();
  director.scene = scene;
  const before = tree();
  page.emit('hide');
  game.host.setNow(game.host.now() + seconds * 1000);
  page.emit('show');
  await game.frames(3);
  expect(before.valid).toBe(!isRestarted);
});

test('locks: the map form still owes the player a word after unlocking, the tree form does not', async () => {
  const game = await start();
  const heard: string[] = [];
  GlobalEvent.onText('Purse_UNLOCK', () => heard.push('own'), game);
  GlobalEvent.on('MODULE_UNLOCK', (name) => heard.push(name), game);
  for (const module of [purse(), tree()]) {
    module.unlock();
    module.is_locked = 1;
    expect(module.isUnlock()).toBe(false);
    module.unlock();
    expect(module.isUnlock()).toBe(true);
  }
  expect(heard).toEqual(['Purse', 'own', 'Tree']);
  expect([purse().needShowUnlockTip(), tree().needShowUnlockTip()]).toEqual([true, false]);
  purse().onModulePanelOpened();
  expect(purse().needShowUnlockTip()).toBe(false);
});
