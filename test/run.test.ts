// How runs end, played with the whole game: whoever stands against the hero falls at once.
import { expect, test } from 'vitest';
import type { StageEndRecord } from '../src/battle/types';
import { GlobalEvent } from '../src/core/GlobalEvent';
import { Utils } from '../src/core/Utils';
import { director } from '../src/engine/director';
import { enter, start } from './start';

const LAST_ROOM = 3;
const COINS_OF_ITS_CHEST = 180;

const field = () => director.root.find('BattleField');
const run = () => field()!.get('RoomMgr')!;
const coins = () => Utils.getRootModel('Economic')!.getResource('coin');

/** Into the last room of stage 1. */
async function startLastRoom() {
  const play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  await play.until(() => Utils.getRootModel('AssetMgr')?.loadedBundleList.battleScene);
  const ends: StageEndRecord[] = [];
  const exits: unknown[][] = [];
  GlobalEvent.on('ON_STAGE_END', (record) => ends.push(record), play);
  GlobalEvent.on('EXIT_BATTLE', (...exit) => exits.push(exit), play);
  director.loadScene('battle', () => GlobalEvent.emit('START_BATTLE', 1, 'main', LAST_ROOM));
  await play.until(() => field()?.get('RoomMgr')?.state === 'running', 20);
  const fight = (until: () => unknown) =>
    play.until(() => {
      strikeAll();
      return until();
    }, 60);
  return { play, ends, exits, fight };
}

function strikeAll(): void {
  for (const enemy of [...field()!.get('EnemyMgr')!.enemyList]) {
    if (enemy.state === 'come_out') enemy.idle();
    else if (!enemy.isDead()) enemy.receiveDamage(run().hero!, { damage: 1e6 });
    if (!enemy.isDeadState()) enemy.checkDead();
  }
}

test('a won run opens the next stage and pays what its chest held and who was freed, once', async () => {
  const { play, ends, exits, fight } = await startLastRoom();
  const before = coins();
  await fight(() => ends.length);
  await play.seconds(3);
  expect(ends).toMatchObject([{ result: 1, stageRecord: 1, starList: [1, 1, 1], rescueCount: 1 }]);
  expect(exits).toEqual([[1, 'main', 1]]);
  expect(coins() - before).toBe(COINS_OF_ITS_CHEST);
  const adventure = Utils.getRootModel('AdventureMgr')!;
  expect([adventure.curr_stage, adventure.getStageStarCount('main', 1)]).toEqual([2, 3]);
});

test('who gives up after the last blow has given up: there is one end, and no other room', async () => {
  const { play, ends, exits, fight } = await startLastRoom();
  await fight(() => run().state === 'over' && Utils.getRootModel('BattleRescueMgr')!.isAllRescued());
  await play.seconds(0.5);
  GlobalEvent.emit('PAUSE_BATTLE');
  GlobalEvent.emit('PLAYER_SURRENDER');
  GlobalEvent.emit('HERO_DEAD');
  await play.seconds(5);
  expect(ends).toMatchObject([{ result: 2, starList: [0, 0, 0], rescueCount: 1 }]);
  expect(exits).toEqual([[1, 'main', 2]]);
  expect(Utils.getRootModel('AdventureMgr')!.curr_stage).toBe(1);
});
