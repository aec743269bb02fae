// Starts and abandons ten stages in one game, to find leaks.
import { expect, test } from 'vitest';
import { GlobalEvent } from '../../src/core/GlobalEvent';
import { Utils } from '../../src/core/Utils';
import { Component } from '../../src/engine/component';
import { director } from '../../src/engine/director';
import { timerCount } from '../../src/engine/scheduler';
import { Fighter } from '../players/Fighter';
import { enter, start } from '../start';

const STAGES = 10;
/** Seconds until he gives up. */
const ENOUGH = 25;

// Each stage goes from the map through a fight to the map again, and is sampled in the same place.
test('ten stages in a row leave no components, listeners or timers behind', async () => {
  const play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  const left: Record<string, number>[] = [];
  for (let stage = 1; stage <= STAGES; stage++) {
    Utils.loadSceneWithTransform('battle', 'battle', () => GlobalEvent.emit('START_BATTLE', stage, 'main'));
    await play.until(() => director.scene === 'battle', 20);
    // The timer belongs to the battle, so it can only be set once the battle scene is there.
    // Surrendering ends each fight after 25 seconds at the latest.
    Utils.fieldMgr('BattleMgr')!.startTimer(() => GlobalEvent.emit('PLAYER_SURRENDER'), ENOUGH);
    await new Fighter(play).fight();
    // Waits until the transition is gone as well, because its components would be counted too.
    await play.until(() => play.find('AdventurePanel') && !director.root.find('TransformScene'), 30);
    await play.seconds(1);
    // Asking for the base class finds components of every kind.
    const { length: components } = director.root.getAllBelow(Component);
    // Stores totals rather than growth: one component too many in any later stage makes its entry
    // differ from the first.
    left.push({ components, listeners: GlobalEvent.count, timers: timerCount() });
  }
  // The first stage also creates nodes that stay for good.
  expect(left.slice(1)).toEqual(Array.from({ length: STAGES - 1 }, () => left[0]));
});
