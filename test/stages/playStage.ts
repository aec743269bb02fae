// One stage, played by a simulated person who is as strong as the stage recommends.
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

/** Of the hero, stage by stage: the lowest that reaches the recommended strength without equipment. */
const LEVELS = [1, 3, 4, 7, 10, 13, 18, 24, 30, 35, 40, 45, 56, 65, 73, 83, 93, 103, 116, 129, 141, 155, 240, 240];

/** The last stages recommend nothing, and levels alone don't win them: from here on she wears the best, at its last level. */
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
  /** For a revival and a weapon; else he has to do with what he has. */
  videos: boolean;
  /** Minute of the hour in which he begins: each brings him other cards and blows. */
  minute?: number;
}

export interface StageLine extends StageTask, Partial<FightLine>, Partial<StageLog['line']> {
  /** Paid to the player, beside what the run's ledger held. */
  paid?: number;
  /** Milliseconds. */
  slowestFrame?: number;
  /** How many more there are at home after the fight than before. */
  components?: number;
  listeners?: number;
  /** Why it did not end. */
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

/** As strong as a stage recommends: level by level, with the price of each in his purse. */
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
