// A stage, played from its first room by a hero as strong as it recommends; the address names it. Whoever takes pictures can ask
// where she is on them, and who is about to strike.
import { GlobalEvent } from '../../src/core/GlobalEvent';
import { Utils } from '../../src/core/Utils';
import { director } from '../../src/engine/director';
import { screen } from '../../src/engine/screen';
import type { Character } from '../../src/fight/fighters/Character';
import { Fighter, type FightLine } from '../players/Fighter';
import { prepareHero } from '../stages/playStage';
import { enter } from '../start';
import firstFight from './firstFight';
import type { Script } from './Script';

/** By shares of the screen, from its upper left. */
export interface Box {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

export interface Glance {
  hero: Box;
  foes: number;
  aboutToStrike: Box[];
}

declare global {
  /** Nothing while there is no fight to be seen. */
  var glance: (() => Glance | undefined) | undefined;
}

function boxOf({ node, realBodyHeight, realBodyRadius }: Character): Box {
  const { x, y } = node.toScreen();
  const half = Math.max(realBodyRadius, 0.3 * realBodyHeight);
  return {
    left: (x - half) / screen.width,
    right: (x + half) / screen.width,
    top: 1 - (y + realBodyHeight) / screen.height,
    bottom: 1 - y / screen.height,
  };
}

const isSeen = ({ left, right }: Box) => left > 0 && right < 1;

function lookAround(): Glance | undefined {
  const battle = director.scene === 'battle' ? Utils.fieldMgr('BattleMgr') : undefined;
  const hero = battle?.getHero();
  if (!hero || battle!.isPause || battle!.isOver || hero.isDead() || hero.state === 'ult') return undefined;
  const foes = Utils.fieldMgr('EnemyMgr')!.enemyList.filter((foe) => foe.node.running && !foe.isDead());
  const seen = foes.filter((foe) => isSeen(boxOf(foe)));
  if (seen.length === 0) return undefined;
  return { hero: boxOf(hero), foes: seen.length, aboutToStrike: seen.filter((foe) => foe.hasRangeTip).map(boxOf) };
}

export default {
  begin: firstFight.begin,
  async play(play) {
    const stage = Number(new URLSearchParams(location.search).get('stage'));
    globalThis.glance = lookAround;
    await enter(play, 'main');
    prepareHero(stage);
    Utils.loadSceneWithTransform('battle', 'battle', () => GlobalEvent.emit('START_BATTLE', stage, 'main'));
    await play.until(() => director.scene === 'battle', 20);
    return new Fighter(play, { videos: true }).fight();
  },
} satisfies Script<FightLine>;
