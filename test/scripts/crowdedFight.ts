// The last room of the first stage with the switch for auto-battle on: what its fullest frames cost.
import { Enemy } from '../../src/character/enemy/Enemy';
import { GlobalEvent } from '../../src/core/GlobalEvent';
import { Utils } from '../../src/core/Utils';
import { director } from '../../src/engine/director';
import { enter } from '../start';
import firstFight from './firstFight';
import type { Script } from './Script';

export interface FrameCost {
  /** Milliseconds. */
  script: number;
  drawCalls: number;
}

declare global {
  /** Set by whoever measures. */
  var lastFrameCost: (() => FrameCost) | undefined;
}

const CROWD = 15;
const FRAMES = 600;
/** Frames from one count of the foes to the next. */
const A_LOOK = 30;
const LAST_ROOM = 3;

export default {
  begin: firstFight.begin,
  async play(play) {
    await play.until(() => play.texts().length > 0);
    await enter(play, 'main');
    Utils.loadSceneWithTransform('battle', 'battle', () => GlobalEvent.emit('START_BATTLE', 1, 'main', LAST_ROOM));
    await play.until(() => play.find('BattleTcoItem'), 20);
    await play.seconds(1);
    await play.tap('BattleTcoItem');
    await play.until(() => !play.find('BattleTcoPanel'));
    await play.tap('AutoAttackSwitch');
    const isCrowded = () => director.root.getAllBelow(Enemy).filter((foe) => !foe.isDead()).length >= CROWD;
    const costs: FrameCost[] = [];
    while (costs.length < FRAMES) {
      await play.until(isCrowded, 60);
      globalThis.lastFrameCost!();
      for (let i = 0; i < A_LOOK; i++) {
        await play.frames(1);
        costs.push(globalThis.lastFrameCost!());
      }
    }
    return costs;
  },
} satisfies Script<FrameCost[]>;
