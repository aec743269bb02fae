// Fast runs in the whole game: enemies fall at once.
import { GlobalEvent } from '../src/core/GlobalEvent';
import { Utils } from '../src/core/Utils';
import { director } from '../src/engine/director';
import { findWaitingTrigger } from '../src/fight/run/goals';
import type { StageEndRecord } from '../src/fight/types';
import type { Play } from './driver/Play';
import { pickCard } from './help/testBattle';
import { skipGuide, start } from './start';

export const AGREED = { yinsi_agree: 'true' };

/**
 * Undefined outside of a fight, and so is `run`. Both look at the current scene at each call, so
 * don't keep their results across a change of scene.
 */
export const field = () => director.root.find('BattleField');
export const run = () => field()?.get('RoomMgr');
export const leftRun = () => Utils.getRootModel('StageMgr')!.getStageTempData();

/**
 * Works on a copy of the storage. `ends` and `exits` go on filling as the events arrive, and the
 * listeners are added before the first wait so that none is missed.
 */
export async function startHome(storage: Record<string, string> = AGREED) {
  const play = await start({ storage: { ...storage } });
  const ends: StageEndRecord[] = [];
  const exits: unknown[][] = [];
  GlobalEvent.on('ON_STAGE_END', (record) => ends.push(record), play);
  GlobalEvent.on('EXIT_BATTLE', (...exit) => exits.push(exit), play);
  // Also returns when a saved run is being restored, in which case the village isn't reached.
  await play.until(() => {
    skipGuide();
    return director.scene === 'main' || run()?.state === 'init';
  }, 30);
  await play.until(() => Utils.getRootModel('AssetMgr')!.loadedBundleList.battleScene);
  return { play, ends, exits };
}

export async function fight(play: Play, until: () => unknown, eachFrame = () => {}) {
  // The condition's source text is passed along to tell which wait it was.
  await play.until(
    () => {
      killAll();
      eachFrame();
      return until();
    },
    120,
    String(until),
  );
}

/** Also moves the hero to each trigger and picks what she is offered. */
function killAll(): void {
  // Comes before the check below, because cards are also offered while the run is still in `init`.
  pickCard();
  const hero = run()?.hero;
  if (!hero || run()!.state === 'init') return;
  // Goes through a copy, as deaths can change the list.
  for (const enemy of [...field()!.get('EnemyMgr')!.enemyList]) {
    // An enemy that is still coming out is only made idle, and gets its damage in the next frame.
    if (enemy.state === 'come_out') enemy.idle();
    else if (!enemy.isDead()) enemy.receiveDamage(hero, { damage: 1e6 });
    if (!enemy.isDeadState()) enemy.checkDead();
  }
  const waiting = findWaitingTrigger(run()!);
  if (waiting) hero.setLogicPosition(waiting.node.x, waiting.logicPosY);
}

/** Waits for the loading screen, then confirms the question whether to resume the run. */
export async function resumeRun(play: Play) {
  // The question can already be there behind the loading screen, so both are checked.
  await play.until(() => play.sees('已重新回到战斗') && !director.root.find('TransformScene'));
  await play.seconds(0.5);
  await play.tap('确定');
}
