// Plays a stage, selected by the page's address, with a hero as strong as it recommends. `glance()` returns where the
// hero and the enemies about to attack are on the screen.
import { GlobalEvent } from '../../src/core/GlobalEvent';
import { Utils } from '../../src/core/Utils';
import { director } from '../../src/engine/director';
import { PART } from '../../src/engine/figure/pose';
import type { Point } from '../../src/engine/node';
import { screen } from '../../src/engine/screen';
import { Figure } from '../../src/engine/visuals/Figure';
import type { Character } from '../../src/fight/fighters/Character';
import { ATTACK_WARNING } from '../../src/fight/fighters/enemies/AttackWarning';
import { Fighter, type FightLine } from '../players/Fighter';
import { prepareHero } from '../stages/playStage';
import { enter } from '../start';
import firstFight from './firstFight';
import type { Script } from './Script';

/** Shares of the screen, from its upper left corner. */
export interface Box {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** Margin around a joint. */
const SKIN = 20;

export interface Glance {
  hero: Box;
  enemies: number;
  aboutToStrike: Box[];
  /** Warning signs above these enemies, or beside the hero if she covers them. */
  signs: Box[];
}

declare global {
  /** Returns undefined while no fight is visible. */
  var glance: (() => Glance | undefined) | undefined;
}

/** Bounding box of a character's joints and head in the current pose. */
function boxOf({ spriteNode, node, realBodyHeight }: Character): Box {
  const { parts, solid } = spriteNode.need(Figure).player!.look();
  const joints = solid.flatMap((isBody, i) => {
    return isBody ? spriteNode.toScreen({ x: parts[i * PART + 4]!, y: parts[i * PART + 5]! }) : [];
  });
  return boxRound([...joints, node.toScreen({ x: 0, y: realBodyHeight - SKIN })]);
}

function boxRound(points: readonly Point[], margin = SKIN): Box {
  const [xs, ys] = [points.map(({ x }) => x), points.map(({ y }) => y)];
  return {
    left: (Math.min(...xs) - margin) / screen.width,
    right: (Math.max(...xs) + margin) / screen.width,
    top: 1 - (Math.max(...ys) + margin) / screen.height,
    bottom: 1 - (Math.min(...ys) - margin) / screen.height,
  };
}

const isSeen = ({ left, right }: Box) => left > 0 && right < 1;

function lookAround(): Glance | undefined {
  const battle = director.scene === 'battle' ? Utils.fieldMgr('BattleMgr') : undefined;
  const hero = battle?.getHero();
  if (!hero || battle!.isPause || battle!.isOver || hero.isDead() || hero.state === 'ult') return undefined;
  const enemies = Utils.fieldMgr('EnemyMgr')!.enemyList.filter((enemy) => enemy.node.running && !enemy.isDead());
  const seen = enemies.filter((enemy) => isSeen(boxOf(enemy)));
  if (seen.length === 0) return undefined;
  const signs = Utils.fieldMgr('RoomMgr')!.currRoom!.hpBarLayer.children.filter(({ name }) => name === ATTACK_WARNING);
  return {
    hero: boxOf(hero),
    enemies: seen.length,
    aboutToStrike: seen.filter((enemy) => enemy.hasRangeTip).map(boxOf),
    signs: signs.map((sign) => boxRound([sign.toScreen()], sign.height / 2)),
  };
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
