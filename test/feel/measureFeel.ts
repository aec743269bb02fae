// Plays a stage with all measures.

import { attack } from '../../src/content/sound/sounds/attack';
import { enemies } from '../../src/content/sound/sounds/enemy';
import { GlobalEvent } from '../../src/core/GlobalEvent';
import { Utils } from '../../src/core/Utils';
import { director } from '../../src/engine/director';
import { FRAME } from '../../src/engine/host/headless';
import { Node } from '../../src/engine/node';
import { startHeadless } from '../driver/headless';
import { listen as record } from '../driver/listen';
import { type FrameCost, mergeRounds } from '../frameCost';
import { Fighter, type FightLine } from '../players/Fighter';
import crowdedFight from '../scripts/crowdedFight';
import { prepareHero } from '../stages/playStage';
import { enter, start } from '../start';
import { Control } from './Control';
import { Crowd } from './Crowd';
import { Ears } from './Ears';
import { Eyes } from './Eyes';
import { hearMix } from './hearMix';
import type { Measured } from './Measure';
import { Pace } from './Pace';
import { unlikeness } from './unlikeness';
import { VoiceFeedback } from './VoiceFeedback';
import { Warnings } from './Warnings';

export interface Feel {
  fight: FightLine;
  results: Measured[];
  /** Also mixes the recorded sounds, which takes some seconds. */
  listen(): Measured[];
  /** Unfair hits, by attacker and reason. */
  unfair: Map<string, number>;
}

export async function measureFeel(stage = 1): Promise<Feel> {
  const play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  prepareHero(stage);
  const heard = record(play.machine.host);
  const node = director.root.attach(new Node('measures'));
  director.persist(node);
  const measures = [node.add(Control), node.add(Eyes), node.add(Crowd), node.add(Pace)];
  const ears = node.add(Ears, { heard });
  const clips = node.add(VoiceFeedback, { heard });
  const warnings = node.add(Warnings);
  Utils.loadSceneWithTransform('battle', 'battle', () => GlobalEvent.emit('START_BATTLE', stage, 'main'));
  await play.until(() => director.scene === 'battle', 20);
  const fight = await new Fighter(play, { videos: true }).fight();
  const results = [...measures, warnings, ears, clips].flatMap((one) => one.results());
  return {
    fight,
    results,
    listen: () => [...ears.results(), ...clips.results(), ...hearMix(heard)],
    unfair: warnings.faults,
  };
}

export interface HeardFight {
  result: string;
  seconds: number;
  results: Measured[];
}

export async function hearFight(stage: number): Promise<HeardFight> {
  const { fight, listen } = await measureFeel(stage);
  return { result: fight.result, seconds: fight.seconds, results: [...listen(), unlikeSwings()] };
}

/** The hero's and the enemies' swings must differ, or players can't hear an attack coming. */
function unlikeSwings(): Measured {
  const likest = Math.min(...Object.values(attack).map((swing) => unlikeness(enemies.enemy_base_wield!, swing)));
  return { what: "how unlike the hero's swing a foe's is", value: likest, unit: '', limit: 0.8, least: true };
}

const ROUNDS = 12;

/** How many times faster than real time a crowded fight runs headless. */
export async function measureSpeed(): Promise<number> {
  let best: FrameCost[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const play = startHeadless(crowdedFight.begin, { storage: { yinsi_agree: 'true' } });
    let script = 0;
    const frame = play.machine.frame.bind(play.machine);
    play.machine.frame = async (seconds) => {
      const start = performance.now();
      await frame(seconds);
      script = performance.now() - start;
    };
    globalThis.lastFrameCost = () => ({ script, drawing: 0, drawCalls: 0, garbage: 0 });
    best = mergeRounds(await crowdedFight.play(play), best);
  }
  return (1000 * FRAME * best.length) / best.reduce((sum, { script }) => sum + script, 0);
}
