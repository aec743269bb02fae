import { describe, expect, it } from 'vitest';
import { BaseModule } from '../src/core/BaseModule';
import { GlobalEvent } from '../src/core/GlobalEvent';
import { director } from '../src/engine/director';
import { log } from '../src/engine/log';
import { named } from '../src/engine/names';
import { Node } from '../src/engine/node';
import { UiMgr } from '../src/ui/UiMgr';
import { startHeadless } from './driver/headless';
import { playInBrowser, testInBrowser } from './inBrowser';
import firstStart from './scripts/firstStart';
import { enter, start } from './start';

const AGREE = '同意并继续使用';
const returning = { yinsi_agree: 'true' };

/** Stands in for the managers that tell where the player left off. */
class LeftRun extends BaseModule {
  getStageTempData = () => '{"stage":3}';
}
class FirstGuide extends BaseModule {
  main_step = 'new_guide_start_battle_skill_1';
  currGuideId = undefined;
}

async function startWith(name: string, manager: new () => BaseModule) {
  named({ [name]: manager });
  const play = await start({ storage: { ...returning } });
  await play.until(() => director.scene === 'login');
  const node = new Node(name);
  node.add(manager);
  director.persist(director.root.attach(node));
  return play;
}

describe('from the first picture into the game', () => {
  it('leads a new player home by what the screen offers, and asks for consent only once', async () => {
    const play = await start({ answers: { splash: 'player' } });
    await play.tap(AGREE);
    await play.until(() => play.sees('跳过'));
    await play.until(() => play.sees('健康游戏忠告'));
    await play.until(() => play.sees('正在载入游戏...'));
    await enter(play, 'main');

    const again = await start({ storage: play.machine.host.store.entries });
    await again.until(() => {
      expect(again.sees(AGREE)).toBe(false);
      return director.scene === 'main';
    }, 20);
    expect(play.errors()).toEqual([]);
  }, 30_000);

  it('leads a new player home by the test helper alone', async () => enter(await start(), 'main'));

  it.each([
    ['StageMgr', LeftRun, 'START_BATTLE_WITH_TEMP_DATA', ['{"stage":3}']],
    ['GuideMgr', FirstGuide, 'START_BATTLE', [1, 'main']],
  ])('leads into a battle when %s says so', async (name, manager, event, expected) => {
    const play = await startWith(name, manager);
    const heard: unknown[][] = [];
    GlobalEvent.onText(event, (...args) => heard.push(args), play);
    await enter(play, 'battle');
    expect(heard).toEqual([expected]);
    expect(play.errors()).toEqual([]);
  });

  it('says that there is no video when the ad service has failed, and lets the player ask again', async () => {
    const play = await start({ storage: { ...returning }, answers: { init: 'error' } });
    await enter(play, 'main');
    UiMgr.openPanel('DoubleRewardPanel', { itemList: [{ id: 'coin', quantity: 5 }], rewardScene: 'x' });
    await play.seconds(1);
    for (let tries = 0; tries < 2; tries++) {
      await play.tap('领 取');
      await play.until(() => play.sees('暂无视频'), 3);
      await play.until(() => !play.sees('暂无视频'), 5);
    }
  });

  it('tells the same story after every restart', async () => {
    const play = await start({ storage: { ...returning } });
    const stories: string[][] = [];
    for (let run = 0; run < 3; run++) {
      await enter(play, 'main');
      stories.push(log.lines.map((line) => line.text));
      log.clear();
      director.restart();
      await play.frames(1);
    }
    expect(stories[0]!.length).toBeGreaterThan(5);
    expect(stories[1]).toEqual(stories[0]);
    expect(stories[2]).toEqual(stories[1]);
  });

  testInBrowser(
    'tells the same story with and without pictures',
    async () => {
      const headless = await firstStart.play(startHeadless(firstStart.begin));
      expect(headless.filter((line) => line.startsWith('error'))).toEqual([]);
      expect(await playInBrowser('firstStart')).toEqual(headless);
    },
    180_000,
  );
});
