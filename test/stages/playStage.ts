// Plays a stage with a simulated player who is as strong as the stage recommends.
import { Define } from '../../src/core/Define';
import type { EquipmentBoxType } from '../../src/core/GameEnum';
import { GlobalEvent } from '../../src/core/GlobalEvent';
import { Utils } from '../../src/core/Utils';
import { Component } from '../../src/engine/component';
import { director } from '../../src/engine/director';
import { Node } from '../../src/engine/node';
import type { Machine } from '../driver/Play';
import { enterStage, openMap } from '../players/enterStage';
import { Fighter, type FightLine } from '../players/Fighter';
import { enter, start } from '../start';
import { StageLog } from './StageLog';

/** Hero level for each stage: the lowest one that reaches the recommended strength without equipment. */
const LEVELS = [1, 3, 4, 7, 10, 13, 18, 24, 30, 35, 40, 45, 56, 65, 73, 83, 93, 103, 116, 129, 141, 155, 240, 240];

/**
 * The last stages have no recommendation and need more than levels. From this stage on, the hero wears the best
 * equipment at its highest level.
 */
const NEEDS_BEST = 23;
const BEST: Record<EquipmentBoxType, string> = {
  weapon: 'SWORd_SupER_UniveRsE_1',
  shild: 'ArMOR_YONGHEnGJIngUangsHEnGkAi_1',
  ornament_1: 'oRNAmEnt_HUangJIaHuiZhANg_1',
  ornament_2: 'oRNAmEnt_HUangJIaHuiZhANg_1',
  ornament_3: 'oRNAmEnt_HUangJIaHuiZhANg_1',
  ornament_4: 'oRNAmEnt_HUangJIaHuiZhANg_1',
};

/** Seconds. */
const LONGEST = 1800;

export interface StageTask {
  stage: number;
  how: 'hand' | 'auto';
  /** Watches videos for a revival and a weapon. */
  videos: boolean;
  /** Minute of the hour at the start. It seeds the random numbers, and so changes cards and hits. */
  minute?: number;
}

export interface StageLine extends StageTask, Partial<FightLine>, Partial<StageLog['line']> {
  /** Coins paid to the player in addition to the run's ledger. */
  paid?: number;
  /** Milliseconds. */
  slowestFrame?: number;
  /** Additional components in the village after the fight; a leak if above 0. */
  components?: number;
  listeners?: number;
  failure?: string;
  errors: string[];
}

export async function playStage(task: StageTask): Promise<StageLine> {
  const { stage, how, videos, minute = 0 } = task;
  const play = await start({ storage: { yinsi_agree: 'true' }, now: Date.UTC(2026, 0, 5, 4, minute) });
  await enter(play, 'main');
  prepareHero(stage);
  Utils.getRootModel('AdventureMgr')!.curr_stage = stage;
  Utils.getRootModel('GuideMgr')!.setFlag('can_battle', 1);
  const log = director.root.attach(new Node('stageLog')).add(StageLog);
  director.persist(log.node);
  const slowest = timeFrames(play.machine);
  try {
    await openMap(play);
    const before = count();
    await enterStage(play, stage);
    const fight = await new Fighter(play, { auto: how === 'auto', videos }).fight(LONGEST);
    await play.until(() => play.find('AdventurePanel') && !director.root.find('TransformScene'));
    await play.seconds(1);
    const after = count();
    return {
      ...task,
      ...fight,
      ...log.line,
      paid: after.coins - before.coins,
      slowestFrame: slowest(),
      components: after.components - before.components,
      listeners: after.listeners - before.listeners,
      errors: play.errors(),
    };
  } catch (error) {
    return { ...task, failure: (error as Error).message, errors: play.errors() };
  }
}

/** Raises the hero to the recommended strength level by level, paying the price of each. */
export function prepareHero(stage: number): void {
  const level = LEVELS[stage - 1]!;
  const heroes = Utils.getRootModel('HeroMgr')!;
  const items = Utils.getRootModel('ItemMgr')!;
  const hero = Define.DEFAULT_HERO;
  for (let next = 2; next <= level; next++) {
    for (const column of ['upgradeUseResource', 'upgradeUseMaterial'] as const) {
      items.addItems(heroes.getUpgradeItem(hero, next, column) ?? []);
    }
    heroes.upgradeHero(hero);
  }
  if (heroes.getHeroLevel(hero) !== level) throw new Error(`The hero stays at level ${heroes.getHeroLevel(hero)}`);
  if (stage >= NEEDS_BEST) dress(hero);
}

function dress(hero: string): void {
  const equipment = Utils.getRootModel('EquipmentMgr')!;
  for (const [box, kind] of Object.entries(BEST) as [EquipmentBoxType, string][]) {
    const piece = equipment.addEquipment(kind);
    equipment.getEquipmentData(piece)!.level = equipment.getMaxLevel(piece);
    Utils.getRootModel('HeroMgr')!.setHeroEquipment(hero, box, piece);
  }
}

function count() {
  return {
    coins: Utils.getRootModel('Economic')!.getResource('coin'),
    components: director.root.getAllBelow(Component).length,
    listeners: GlobalEvent.count,
  };
}

function timeFrames(machine: Machine): () => number {
  let slowest = 0;
  const frame = machine.frame.bind(machine);
  machine.frame = async (seconds) => {
    const from = performance.now();
    await frame(seconds);
    slowest = Math.max(slowest, performance.now() - from);
  };
  return () => slowest;
}
