// Managers of `core` and `data` on a headless machine for tests, without scenes and screens.
import { classesOfData } from '../../src/data/data.names';
import type { Component } from '../../src/engine/component';
import { director } from '../../src/engine/director';
import { HeadlessHost, type HeadlessOptions } from '../../src/engine/host/headless';
import { setHost } from '../../src/engine/host/host';
import { log } from '../../src/engine/log';
import type { Classes } from '../../src/engine/names';
import { Node } from '../../src/engine/node';
import { page } from '../../src/engine/page';

type Manager = new () => Component;
type Managers = Record<string, Manager | readonly Manager[]>;

const { GameMgr, ConfigMgr, CommonUtils, CommonDataMgr, TimeMgr, RandomMgr, RedeemCodeMgr, PlayerMgr, PlayerSetting } =
  classesOfData;
const COMMON: Managers = { GameMgr, ConfigMgr, PlatformUtils: CommonUtils, DataMgr: CommonDataMgr };
const SAVED: Managers = { TimeMgr, RandomMgr, RedeemCodeMgr, PlayerMgr, PlayerSetting };

export interface TestGame {
  host: HeadlessHost;
  storage: Record<string, string>;
  frames(count: number, seconds?: number): Promise<void>;
  get<K extends keyof Classes & string>(name: K): Classes[K];
}

/**
 * Creates a node for each manager, named like it. `managers` adds or replaces some; an array puts several components on
 * one node.
 */
export async function startTestGame(options: HeadlessOptions = {}, managers: Managers = {}): Promise<TestGame> {
  const host = new HeadlessHost(options);
  setHost(host);
  log.clear();
  // Removes listeners of a previous test's game.
  page.clear();
  director.run(() => {
    for (const [name, type] of Object.entries({ ...COMMON, ...SAVED, ...managers })) {
      const node = new Node(name);
      for (const component of [type].flat()) node.add(component);
      director.root.attach(node);
    }
  });
  const game: TestGame = {
    host,
    storage: host.store.entries,
    async frames(count, seconds) {
      for (let i = 0; i < count; i++) await host.frame(seconds);
    },
    get: (name) => director.root.find(name)!.get(name)!,
  };
  await game.frames(2);
  return game;
}
