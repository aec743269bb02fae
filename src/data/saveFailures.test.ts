// The player's progress survives damaged saves, full storage, crashes and a second window.
import { expect, test, vi } from 'vitest';
import { startTestGame } from '../../test/help/testGame';
import {
  errors,
  LAYOUT,
  MANAGERS,
  notices,
  playedGame,
  readCoin,
  start,
  Tree,
  tree,
  Wallet,
  wallet,
} from '../../test/help/testSave';
import { GlobalEvent } from '../core/GlobalEvent';
import { ui } from '../core/ui';
import { director } from '../engine/director';
import { browserStore } from '../engine/host/browserStore';
import { MemoryStore } from '../engine/host/MemoryStore';
import { log } from '../engine/log';
import { page } from '../engine/page';
import { CommonUtils } from './CommonUtils';

test('an unreadable entry is backed up, the player is told, and all others load', async () => {
  const { storage, id } = await playedGame();
  // Without its last characters the JSON is incomplete and can't be parsed.
  const cut = storage[`${id}_Wallet`]!.slice(0, -5);
  const game = await start({ ...storage, [`${id}_Wallet`]: cut });
  // The damaged module starts with its defaults, 200 coins, while the tree keeps its saved age.
  expect(wallet().coin).toBe(200);
  expect(tree().getDataByKey('age')).toBe(12);
  expect(notices()).toEqual([expect.stringContaining('原存档已保留')]);
  // The backup must be the damaged text, character for character, while the entry itself already
  // holds a fresh, readable record.
  expect(game.storage[`${id}_Wallet-kept`]).toBe(cut);
  expect(JSON.parse(game.storage[`${id}_Wallet`]!)).toHaveProperty('0', 3);
});

// All three results can still be parsed, so a parse error can't reveal them. For a repeated key
// `JSON.parse` silently keeps the last value. Cutting from field 4 to field 5 gives field 4 the
// value of field 5. Removing a comma joins two numbers, which moves all later values of the list
// one place forward.
test.each([
  ['two fields with one name', 'Wallet', (text: string) => text.replace('"4":', '"5":')],
  ['a map instead of a number', 'Wallet', (text: string) => text.replace(/"4":.*?"5":/, '"4":')],
  ['a list instead of a number', 'Tree', (text: string) => text.replace(/,(\d+),\[/, '$1,[')],
])('a readable but damaged entry is backed up, and the player is told: %s', async (_, name, damage) => {
  const { storage, id } = await playedGame();
  const damaged = damage(storage[`${id}_${name}`]!);
  const game = await start({ ...storage, [`${id}_${name}`]: damaged });
  wallet().coin++;
  tree().save();
  await game.frames(1);
  // The second save starts from an already repaired entry. It must neither add another backup nor
  // replace the first one by the repaired text.
  wallet().coin++;
  await game.frames(1);
  const kept = Object.entries(game.storage).filter(([key]) => key.includes('-kept'));
  expect(kept).toEqual([[`${id}_${name}-kept`, damaged]]);
  expect(notices()).toEqual([expect.stringContaining('原存档已保留')]);
});

test('two swapped entries are recognised and backed up', async () => {
  const { storage, id } = await playedGame();
  // Both texts are intact, so the swap shows only if an entry is checked against the module that
  // loads it. Otherwise each module would read the other's values as its own.
  const [a, b] = [storage[`${id}_Wallet`]!, storage[`${id}_Tree`]!];
  const game = await start({ ...storage, [`${id}_Wallet`]: b, [`${id}_Tree`]: a });
  expect([wallet().coin, tree().getDataByKey('age')]).toEqual([200, 0]);
  expect([game.storage[`${id}_Wallet-kept`], game.storage[`${id}_Tree-kept`]]).toEqual([b, a]);
});

test('an error in a loading hook loses no data: the original entry is backed up', async () => {
  const { storage, id } = await playedGame();
  // Read now, because `storage` is handed to the game without a copy and the game writes into it.
  const old = storage[`${id}_Tree`];
  const hook = vi.spyOn(Tree.prototype, 'onDataLoaded').mockImplementation(function (this: Tree) {
    // The list is emptied before the error, so the module is left half changed. Saving it would
    // lose the leaves for good if the original text were not kept.
    this.setDataByKey('leaves', []);
    throw new Error('error in the hook');
  });
  const game = await start(storage);
  hook.mockRestore();
  expect(errors()).toEqual([expect.stringContaining('error in the hook')]);
  log.clear();
  // The values read before the hook failed stay in use. The module is not reset to its defaults.
  expect(tree().getDataByKey('age')).toBe(12);
  tree().save();
  await game.frames(1);
  expect(storage[`${id}_Tree-kept-failed`]).toBe(old);
  // The stored text was intact, so the player gets no notice. The error is only in the log.
  expect(notices()).toEqual([]);
});

test('fields added by a newer version of the game are kept', async () => {
  const { storage, id } = await playedGame();
  // The tree is saved as a list, so a field unknown to this version is an additional element at
  // its end. It has to be written back although no field of the module refers to it.
  storage[`${id}_Tree`] = storage[`${id}_Tree`]!.replace(/]$/, ',"added later"]');
  const game = await start(storage);
  tree().setDataByKey('age', 13, true);
  await game.frames(1);
  expect(storage[`${id}_Tree`]).toMatch(/,"added later"]$/);
});

test('a save of a newer version of the game is not changed at all', async () => {
  const { storage, id } = await playedGame(LAYOUT + 1);
  storage[`${id}_Tree`] = storage[`${id}_Tree`]!.replace(/]$/, ',"new field"]');
  // Left out of the expected texts: `toMatchObject` below ignores additional keys, so the game may
  // write a session entry of its own, but all other entries must keep their texts.
  delete storage[`${id}-session`];
  const ready = vi.fn();
  // Closing the notice ends the game. The replacement records this without really ending it in the
  // middle of the test.
  const exit = vi.spyOn(director, 'end').mockImplementation(() => {});
  const game = await startTestGame(
    { storage: { ...storage } },
    {
      ...MANAGERS,
      Listener: class extends Wallet {
        /**
         * Subscribes during the startup. A listener added after `startTestGame` has returned could
         * come too late and would prove nothing.
         */
        override onLoad(): void {
          this.on('PLAYER_DATA_LOADED', ready);
        }
      },
    },
  );
  expect([wallet().coin, tree().getDataByKey('age')]).toEqual([777, 12]);
  wallet().coin = 1;
  tree().setDataByKey('age', 1, true);
  await game.frames(3);
  wallet().coin = 2;
  // Hiding the page saves waiting changes without a frame, so this second way of writing must be
  // blocked, too.
  page.emit('hide');
  expect(ready).not.toHaveBeenCalled();
  expect(notices()).toEqual(['存档版本高于客户端版本！\n请把游戏更新到最新版本。']);
  expect(game.storage).toMatchObject(storage);
  vi.mocked(ui.openDialogTip).mock.calls[0]![0].closeCallback!();
  expect(exit).toHaveBeenCalled();
  exit.mockRestore();
});

test('if a newer version wrote one module, the game continues and backs up the old text once', async () => {
  const { storage, id } = await playedGame();
  // Raises the version of this one module from 1 to 2. Field 0, the version of the whole layout,
  // stays as it is, so the save as a whole doesn't count as newer.
  storage[`${id}_Wallet`] = storage[`${id}_Wallet`]!.replace('"1":1', '"1":2');
  const old = storage[`${id}_Wallet`];
  // Each round starts the game from the storage that the round before has written, so the coins
  // must go on from 777 to 778 and 779.
  for (const coin of [777, 778, 779]) {
    const game = await start(storage);
    expect(wallet().coin).toBe(coin);
    wallet().coin++;
    await game.frames(1);
  }
  const kept = Object.entries(storage).filter(([key]) => key.includes('-kept'));
  // Three starts leave one backup. It is named after the version of the module and still holds the
  // text from before the first start.
  expect(kept).toEqual([[`${id}_Wallet-kept-module2`, old]]);
});

test('entries of an older format are reset as a whole, and their texts are backed up', async () => {
  const { storage, id } = await playedGame(LAYOUT - 1);
  // The start and the save replace the texts in `storage`, so the originals are copied first.
  const old = { ...storage };
  const game = await start(storage);
  // These are the defaults of a new player. Not even the tree's values are taken over from the
  // older layout.
  expect([wallet().coin, tree().getDataByKey('age'), tree().getDataByKey('leaves')]).toEqual([200, 0, []]);
  wallet().coin++;
  await game.frames(1);
  // The end of the key names the layout that the text was written in, one below the current one.
  for (const name of ['Wallet', 'Tree']) expect(storage[`${id}_${name}-kept-data2`]).toBe(old[`${id}_${name}`]);
  expect(notices()).toEqual([]);
});

test("a change before the saved game has loaded doesn't overwrite it", async () => {
  const { storage, id } = await playedGame();
  const old = { ...storage };
  class SlowClock extends CommonUtils {
    /**
     * The saved game isn't loaded before the server time is known, so this keeps the game in the
     * state before loading for the whole test.
     */
    override isServerTimeLoaded = () => false;
  }
  const game = await startTestGame({ storage }, { ...MANAGERS, PlatformUtils: SlowClock });
  wallet().coin = 5;
  // The modules still hold defaults here. Writing them would replace a good save by an almost
  // empty one.
  tree().is_locked = 1;
  await game.frames(2);
  page.emit('hide');
  for (const name of ['Wallet', 'Tree']) expect(storage[`${id}_${name}`]).toBe(old[`${id}_${name}`]);
});

test('full storage: the player is told once, and the old save stays', async () => {
  const { storage } = await playedGame();
  const game = await start(storage);
  // From now on each write fails. The game has started normally and holds the loaded values.
  game.host.store.failure = new Error('full');
  wallet().coin = 900;
  await game.frames(2);
  wallet().coin = 901;
  await game.frames(2);
  // Two changes fail one after the other, but the player sees a single notice.
  expect(notices()).toEqual([expect.stringContaining('存储空间不足')]);
  expect((await readCoin(game.storage)).coin).toBe(777);
});

test("full storage: a damaged entry that can't be backed up is not overwritten", async () => {
  const { storage, id } = await playedGame();
  const cut = storage[`${id}_Wallet`]!.slice(0, -5);
  storage[`${id}_Wallet`] = cut;
  // Full storage: new keys fail, but existing ones can be replaced.
  const set = vi.spyOn(MemoryStore.prototype, 'set').mockImplementation(function (this: MemoryStore, key, text) {
    if (!(key in this.entries)) throw new Error('full');
    this.entries[key] = text;
  });
  const game = await start(storage);
  wallet().coin = 5;
  await game.frames(2);
  // Writing this entry would have worked, because its key exists. Only the failed backup holds it
  // back, as the damaged text would otherwise be gone.
  expect(storage[`${id}_Wallet`]).toBe(cut);
  set.mockRestore();
  await game.frames(2, 6);
  // With space again, both steps are made up for: the backup of the cut text and the entry with
  // the changed coin.
  expect([storage[`${id}_Wallet-kept`], (await readCoin(storage)).coin]).toEqual([cut, 5]);
});

test('full storage: a price is never saved without the goods', async () => {
  const game = await start((await playedGame()).storage);
  const set = vi.spyOn(MemoryStore.prototype, 'set').mockImplementation(function (this: MemoryStore, key, text) {
    // Only a text longer than the stored one fails. The wallet could thus be written, because 777
    // and 677 have the same number of digits, but the tree with one more leaf could not.
    if (text.length > (this.entries[key]?.length ?? 0)) throw new Error('full');
    this.entries[key] = text;
  });
  wallet().coin -= 100;
  tree().setDataByKey('leaves', [5, 6, 7, 8], true);
  await game.frames(2);
  // Change without a purchase.
  wallet().coin--;
  // This change must wait as well. Saving the wallet for its sake would also save the price that
  // was paid, while the tree is still without the new leaf.
  await game.frames(2);
  // What a player would find who closed the game while the storage was full.
  const closed = { ...game.storage };
  set.mockRestore();
  await game.frames(2, 6);
  const owned = [];
  for (const storage of [closed, { ...game.storage }]) {
    await start(storage);
    owned.push([wallet().coin, tree().getDataByKey('leaves').length]);
  }
  // Either the state before the purchase or the complete one: 777 - 100 - 1 = 676 coins with the
  // fourth leaf. A pair of 676 and 3 would be a price without goods.
  expect(owned).toEqual([
    [777, 3],
    [676, 4],
  ]);
});

test('full storage: the waiting changes are saved as soon as there is space again', async () => {
  const game = await start((await playedGame()).storage);
  game.host.store.failure = new Error('full');
  wallet().coin = 900;
  await game.frames(2);
  game.host.store.failure = undefined;
  // Nothing changes after the space is back, so the game has to try again by itself.
  await game.frames(2, 6);
  expect((await readCoin(game.storage)).coin).toBe(900);
});

test.each([
  ['there is space again', undefined],
  ['the storage is still full', new Error('full')],
])('full storage: a player who returns much later loses nothing; %s', async (_, failure) => {
  const game = await start((await playedGame()).storage);
  director.scene = 'main';
  game.host.store.failure = new Error('full');
  wallet().coin = 900;
  await game.frames(2);
  page.emit('hide');
  game.host.store.failure = failure;
  // 700 seconds are over the limit of 600, after which a return to the main scene restarts the
  // game. A restart that simply read the storage would bring back the 777 coins.
  game.host.setNow(game.host.now() + 700_000);
  page.emit('show');
  await game.frames(3);
  // If the storage is still full, the 900 coins exist only in the running game, so they must not
  // be thrown away.
  expect(wallet().coin).toBe(900);
});

test.each([
  ['after the next change', 5, 0],
  ['after a long absence', 777, 700_000],
])(
  "if the browser's site data is cleared while the game is open, all modules are saved again %s",
  async (_, coin, away) => {
    const game = await start((await playedGame()).storage);
    director.scene = 'main';
    page.emit('hide');
    // Emptied in place, because this is the object that the running game stores its texts in.
    for (const key of Object.keys(game.storage)) delete game.storage[key];
    // Only the wallet changes, yet the tree's entry is gone, too. Saving just the changed module
    // would leave an incomplete account.
    if (away === 0) wallet().coin = coin;
    else {
      game.host.setNow(game.host.now() + away);
      page.emit('show');
    }
    await game.frames(3);
    // A second game loads a copy of what was written, which shows that the account can be found
    // and read again without help from the first one.
    await start({ ...game.storage });
    expect([wallet().coin, tree().getDataByKey('age')]).toEqual([coin, 12]);
  },
);

test('if the save was cleared in another window, this one writes nothing back', async () => {
  const { storage } = await playedGame();
  // Started at another time, so that the other window has a new account with an id of its own.
  const cleared = { ...(await start({}, Date.UTC(2026, 6, 1))).storage };
  const game = await start(storage);
  for (const key of Object.keys(storage)) delete storage[key];
  // Refilled in place: the running game keeps using the same object and now finds the other
  // window's account in it.
  Object.assign(storage, cleared);
  wallet().coin = 5;
  await game.frames(2);
  // An exact comparison: not even an additional entry of the old account may appear.
  expect([storage, notices()]).toEqual([cleared, [expect.stringContaining('另一个窗口')]]);
});

test("one damaged version number doesn't lock out the player and loses nothing", async () => {
  const { storage, id } = await playedGame();
  // Layout 7 would be newer than the game, but only this entry claims it. The others still say 3,
  // so it counts as damage to one number and not as a newer save.
  const damaged = { ...storage, [`${id}_PlayerMgr`]: storage[`${id}_PlayerMgr`]!.replace('"0":3', '"0":7') };
  const game = await start(damaged);
  await game.frames(1);
  expect([wallet().coin, game.get('PlayerMgr').level, notices()]).toEqual([777, 3, []]);
  // The next save puts the number right again.
  expect(JSON.parse(game.storage[`${id}_PlayerMgr`]!)['0']).toBe(LAYOUT);
});

test("a module that can't be written as JSON is reported, and survives a restart of the game", async () => {
  const game = await start((await playedGame()).storage);
  const bag: Record<string, unknown> = {};
  // The bag contains itself, and `JSON.stringify` throws for such a circle.
  bag.bag = bag;
  wallet().setDataByKey('bag', bag, true);
  tree().setDataByKey('age', 13, true);
  await game.frames(2);
  log.clear();
  expect(notices()).toHaveLength(1);
  GlobalEvent.emit('RESTART_GAME');
  await game.frames(3);
  log.clear();
  // No text can hold this bag, so it can only have been carried over the restart in memory. The
  // tree's change must not be lost together with it.
  expect([wallet().getDataByKey('bag'), tree().getDataByKey('age')]).toEqual([bag, 13]);
});

test('a change is saved even if the page is closed right after it, also in the background', async () => {
  const game = await start((await playedGame()).storage);
  const time = game.get('TimeMgr');
  // Makes one waiting module fail while the page is being hidden, when there is no later frame to
  // count on.
  vi.spyOn(time, 'getSaveData').mockImplementation(() => {
    throw new Error('this module fails, and must not block the others');
  });
  time.save();
  wallet().coin = 1234;
  page.emit('hide');
  // Copied directly after the event, without waiting: a page that is being closed may not get
  // another turn.
  const closed = { ...game.storage };
  wallet().coin = 1235;
  // The caller may change more in the same task.
  await undefined;
  const closedLater = { ...game.storage };
  expect([(await readCoin(closed)).coin, (await readCoin(closedLater)).coin]).toEqual([1234, 1235]);
});

test("an entry that can't be read for a moment is not overwritten, and the player is told", async () => {
  const { storage, id } = await playedGame();
  const old = storage[`${id}_Tree`];
  const get = vi.spyOn(MemoryStore.prototype, 'get').mockImplementation(function (this: MemoryStore, key) {
    // The entry exists but reading it fails, which is different from a missing one, for which the
    // store returns null.
    if (key.endsWith('_Tree')) throw new Error('not now');
    return this.entries[key] ?? null;
  });
  const game = await start(storage);
  get.mockRestore();
  // The tree runs with defaults although its saved text is intact, so writing it would destroy
  // good data. Reading works again by now, but the module must still stay unsaved.
  tree().setDataByKey('age', 1, true);
  await game.frames(2);
  expect([storage[`${id}_Tree`], notices()]).toEqual([old, [expect.stringContaining('暂时无法读取')]]);
});

test('if the browser allows no saving, the player is told once', async () => {
  const game = await start();
  const denied = () => {
    throw new Error('denied');
  };
  // A browser that blocks site data throws as soon as `localStorage` is accessed, so the getter
  // throws and not a method of the storage.
  vi.stubGlobal('window', Object.defineProperty({}, 'localStorage', { get: denied }));
  // Has to happen between stubbing and unstubbing, so that `browserStore` meets the denied access.
  Object.assign(game.host, { store: browserStore() });
  vi.unstubAllGlobals();
  // The notice must not come back with the second restart.
  for (let i = 0; i < 2; i++) {
    GlobalEvent.emit('RESTART_GAME');
    await game.frames(3);
  }
  expect(notices()).toEqual([expect.stringContaining('不允许保存')]);
});

test('after the clock was set back the game can be saved, and the save still counts as newer', async () => {
  const { storage, id } = await playedGame();
  const version = Number(storage[`${id}-dataVersion`]);
  const game = await start(storage, Date.UTC(2001, 0, 1));
  wallet().coin = 5;
  await game.frames(2);
  // The clock shows 2001, so the time alone would give a smaller number than the stored one and
  // make the new save look older.
  expect(Number(game.storage[`${id}-dataVersion`])).toBeGreaterThan(version);
  expect((await readCoin(game.storage)).coin).toBe(5);
});

test('two windows: the later one can save, the earlier one tells the player and writes nothing more', async () => {
  const { storage, id } = await playedGame();
  const ownerOfSave = async (random: () => number) => {
    // Each start writes its own session entry, whose value depends on `random`. Two different
    // sources therefore act as two windows.
    await startTestGame({ storage, random }, MANAGERS);
    return storage[`${id}-session`];
  };
  const later = await ownerOfSave(() => 0.7);
  expect(await ownerOfSave(() => 0.2)).not.toBe(later);

  const first = await start(storage);
  // The start has just claimed the save for this window. Putting back the other value makes it
  // look as if the other window had opened afterwards.
  storage[`${id}-session`] = later!;
  const before = { ...storage };
  for (const coin of [1, 2]) {
    wallet().coin = coin;
    await first.frames(2);
  }
  // Neither of the two changes is written, and the session of the other window is not taken back,
  // either.
  expect(storage).toEqual(before);
  expect(notices()).toEqual([expect.stringContaining('另一个窗口')]);
  // Closing the notice restarts this window. It drops its own changes, loads the 777 coins and
  // becomes the owner of the save, so that the next change is written again.
  vi.mocked(ui.openDialogTip).mock.calls[0]![0].closeCallback!();
  await first.frames(3);
  expect(wallet().coin).toBe(777);
  wallet().coin = 2;
  await first.frames(1);
  expect((await readCoin(first.storage)).coin).toBe(2);
});

test('two windows: a player who returns to the earlier one is told at once', async () => {
  const { storage, id } = await playedGame();
  await start(storage);
  director.scene = 'main';
  page.emit('hide');
  storage[`${id}-session`] = 'another window';
  // The owner is compared on return, without a change or a frame. The player learns of it before
  // playing on in vain.
  page.emit('show');
  expect(notices()).toEqual([expect.stringContaining('另一个窗口')]);
});

test.each([
  ['alone', ''],
  ['and the time of the save is missing', '-dataVersion'],
])('a save is found again if the stored account id is damaged, %s', async (_, missing) => {
  const { storage: played, id } = await playedGame();
  // Backups stay after an older save was cleared, and other pages of the same site have entries, too.
  const others = { [`${'A'.repeat(16)}_PlayerMgr-kept`]: '{}', [`${'B'.repeat(16)}_theme`]: 'dark' };
  const storage = { ...others, ...played };
  // With an empty `missing` the key is the bare account id, which has no entry, so nothing is
  // deleted in the first case.
  delete storage[id + missing];
  // Has the length and letters of a valid id but belongs to no save, so checking the form of an id
  // is not enough.
  const wrongLetter = id.slice(0, -1) + (id.endsWith('a') ? 'b' : 'a');
  for (const miniAccount of [id.slice(0, 7), '', wrongLetter]) {
    // Another time, so that a new account would get another id.
    const game = await start({ ...storage, miniAccount }, Date.UTC(2026, 6, 1));
    // The stored id is repaired as well, so the next start needs no search.
    expect([wallet().coin, game.storage.miniAccount]).toEqual([777, id]);
  }
});

test('clearing the save starts a new player, even if an older save is on the device', async () => {
  const { storage, id } = await playedGame();
  const other = await start({}, Date.UTC(2026, 6, 1));
  // The device holds two accounts. The later spread wins, so `miniAccount` names the second one.
  const game = await start({ ...storage, ...other.storage }, Date.UTC(2026, 6, 2));
  GlobalEvent.emit('CLEAR_SAVE_DATA');
  GlobalEvent.emit('RESTART_GAME');
  await game.frames(3);
  // The search for a lost save must not step in after a clearing. It would find the first account
  // and its 777 coins.
  expect([wallet().coin, game.storage.miniAccount === id]).toEqual([200, false]);
});

test('with random damage in the saved texts, the game starts, can be played, and loses no intact data', async () => {
  const { storage } = await playedGame();
  const keys = Object.keys(storage);
  // A fixed first state gives the same damage in each run, so a failure can be repeated. Adding or
  // removing a draw changes everything after it.
  let state = 7;
  const draw = (count: number) => {
    // The product stays below 2 ** 53 and is therefore exact. From 7 the next state is 337897, and
    // `draw(5)` returns 2.
    state = (state * 48271) % 2147483647;
    return state % count;
  };
  const pick = <T>(list: readonly T[]): T => list[draw(list.length)]!;
  const oddValues = [0, -1, 7.5, 1e15, true, null, '', 'text', [], {}, [[]], [0, -1, null], { 0: {}, 4: [], 5: 7 }];
  /** Replaces a random value within the record by an odd one. */
  const damageValue = (value: unknown): unknown => {
    const fields = Object.keys(Object(value));
    // Stops at values without fields and at texts, otherwise with a chance of one in five at each
    // level. In the other cases it goes down into one random field.
    if (fields.length === 0 || typeof value === 'string' || draw(5) === 0) return pick(oddValues);
    const copy = structuredClone(value) as Record<string, unknown>;
    const field = pick(fields);
    copy[field] = damageValue(copy[field]);
    return copy;
  };
  const damageValueIn = (text: string) => (/^[[{]/.test(text) ? JSON.stringify(damageValue(JSON.parse(text))) : text);
  const cutOut = (text: string) => {
    const at = draw(text.length);
    // Removes 1 to 20 characters, or fewer at the end of the text.
    return text.slice(0, at) + text.slice(at + 1 + draw(20));
  };
  // Repeated entries are drawn more often: cuts and odd values each make up 3 of the 11.
  const damage: ((text: string) => string)[] = [
    cutOut,
    cutOut,
    cutOut,
    (text) => text.slice(0, draw(text.length)),
    (text) => text.slice(draw(text.length)),
    () => storage[pick(keys)]!,
    () => pick(['', '\u0000', '[1e999]', 'undefined', JSON.stringify(pick(oddValues))]),
    (text) => text.replace(/\d+/g, (number) => (draw(3) ? number : String(draw(1e9) - 1e6))),
    damageValueIn,
    damageValueIn,
    damageValueIn,
  ];
  /** JSON of all values in a record. Short ones are left out, because they could match by chance. */
  const partsOf = (value: unknown): string[] => {
    // `typeof null` is "object", too, but `Object(null)` has no values, so the descent ends there.
    const inside = typeof value === 'object' ? Object.values(Object(value)).flatMap(partsOf) : [];
    return [JSON.stringify(value), ...inside].filter((text) => text.length > 3);
  };
  const parts = keys
    .filter((key) => /^[[{]/.test(storage[key]!))
    .map((key) => ({ key, texts: partsOf(JSON.parse(storage[key]!)) }));
  // Recounted from the list of days.
  const dayCount = '1788';
  /** Values that were intact in the damaged text but are in neither the new text nor a backup. */
  const findLost = (damaged: Record<string, string>, now: Record<string, string>) =>
    parts.flatMap(({ key, texts }) => {
      // Backups have the key of their entry as a prefix, so this finds both the entry and all of
      // its backups.
      const all = Object.entries(now).flatMap(([name, text]) => (name.startsWith(key) ? text : []));
      return texts.filter(
        (text) => text !== dayCount && damaged[key]!.includes(text) && !all.some((one) => one.includes(text)),
      );
    });
  for (let round = 0; round < 500; round++) {
    const damaged = { ...storage };
    // Counts down to 0 inclusive, which gives one to four hits. A key that is hit twice keeps only
    // the last damage, because each one starts from the intact text.
    for (let i = draw(4); i >= 0; i--) {
      const key = pick(keys);
      damaged[key] = pick(damage)(storage[key]!);
    }
    const game = await start({ ...damaged });
    wallet().getDataByKey('bag', {});
    // Writes all modules without waiting for a change, so that whatever the loading has dropped is
    // missing from the storage now.
    game.get('DataMgr').saveAllModuleData();
    // `damaged` is on both sides only so that a failure shows the texts that caused it.
    expect({ damaged, lost: findLost(damaged, game.storage) }).toEqual({ damaged, lost: [] });
    // Damage can make the save look newer than the game. The game then refuses it and saves
    // nothing, so the play below is left out.
    const isRefused = notices().some((text) => text.includes('存档版本高于'));
    vi.mocked(ui.openDialogTip).mockClear();
    const [player, random] = [game.get('PlayerMgr'), game.get('RandomMgr')];
    if (!isRefused) {
      wallet().coin = 42;
      player.addCacheExp(50);
      player.claimAppExcitation('another game');
      game.get('TimeMgr').checkNewDay();
      await game.frames(1);
    }
    // A report about an unreadable entry is expected after such damage. Any other error is a
    // failure.
    const unexpected = errors().filter((text) => !/^Saved entry of \w+ cannot be read/.test(text));
    // `!(x >= 0)` also catches NaN, which `x < 0` would let through.
    const isWrong = !(player.getExpPercent() >= 0) || ![0, 1, 2, 3].includes(random.random('bTco', 3));
    expect({ round, unexpected, isWrong }).toEqual({ round, unexpected: [], isWrong: false });
    if (!isRefused && round % 10 === 0) expect((await readCoin(game.storage)).coin).toBe(42);
  }
});
