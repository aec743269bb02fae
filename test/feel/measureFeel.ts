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
import { Fighter, type FightLine } from '../players/Fighter';
import crowdedFight, { fightCrowd, meetCrowd } from '../scripts/crowdedFight';
import { prepareHero } from '../stages/playStage';
import { enter, start } from '../start';
import { Control } from './Control';
import { EyeStrain } from './EyeStrain';
import { FightSound } from './FightSound';
import { HeroVisibility } from './HeroVisibility';
import { IdleTime } from './IdleTime';
import type { Measured } from './Measure';
import { measureMix } from './measureMix';
import { soundDifference } from './soundDifference';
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

/**
 * Starts the game, attaches the measures, plays the stage to its end and then collects the
 * results. The measures must be in place before the battle loads, or they would miss its first
 * events.
 */
export async function measureFeel(stage = 1): Promise<Feel> {
  const play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  prepareHero(stage);
  // One recording serves the sound and voice measures as well as the later mix.
  const heard = record(play.machine.host);
  const node = director.root.attach(new Node('measures'));
  // Keeps the measures alive when the scene changes to the battle.
  director.persist(node);
  const measures = [node.add(Control), node.add(EyeStrain), node.add(HeroVisibility), node.add(IdleTime)];
  const sound = node.add(FightSound, { heard });
  const voice = node.add(VoiceFeedback, { heard });
  const warnings = node.add(Warnings);
  // The battle starts from the callback of the scene change, and the fighter takes over once the
  // scene is there.
  Utils.loadSceneWithTransform('battle', 'battle', () => GlobalEvent.emit('START_BATTLE', stage, 'main'));
  await play.until(() => director.scene === 'battle', 20);
  const fight = await new Fighter(play, { videos: true }).fight();
  const results = [...measures, warnings, sound, voice].flatMap((one) => one.results());
  return {
    fight,
    results,
    // Mixing waits until it is asked for. The mix ends at the host's time at that moment, so call
    // this before the game plays on.
    listen: () => [...sound.results(), ...voice.results(), ...measureMix(heard)],
    unfair: warnings.unfair,
  };
}

export interface FightSounds {
  result: string;
  seconds: number;
  results: Measured[];
}

/**
 * Listens right after the fight, so that little later sound gets into the mix.
 */
export async function measureFightSound(stage: number): Promise<FightSounds> {
  const { fight, listen } = await measureFeel(stage);
  return { result: fight.result, seconds: fight.seconds, results: [...listen(), compareSwings()] };
}

/** The hero's and the enemies' swings must differ, or players can't hear an enemy's attack coming. */
function compareSwings(): Measured {
  // The most similar pair decides: differences of 1.2, 0.9 and 0.7 give 0.7, which breaks the
  // limit of 0.8.
  const smallest = Math.min(...Object.values(attack).map((swing) => soundDifference(enemies.enemy_base_wield!, swing)));
  return { what: 'difference of hero and enemy swing sounds', value: smallest, unit: '', limit: 0.8, least: true };
}

const ROUNDS = 12;
const SECONDS = 12;

/** How many times faster than real time a crowded fight runs headless. Each frame's lowest time counts. */
export async function measureSpeed(): Promise<number> {
  // Lowest milliseconds so far, by position in the fight. This relies on the rounds running alike,
  // so that the same index means the same moment; the minimum then drops delays from other work on
  // the computer.
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const play = startHeadless(crowdedFight.begin, { storage: { yinsi_agree: 'true' } });
    let time = 0;
    // Keeps the real method, bound to its machine, so that the replacement below can call it
    // without calling itself.
    const frame = play.machine.frame.bind(play.machine);
    // Wraps the frame in a stopwatch. The variable time holds just the latest frame, which the
    // callback below reads.
    play.machine.frame = async (seconds) => {
      const start = performance.now();
      await frame(seconds);
      time = performance.now() - start;
    };
    // The frames until the crowd is met are timed too, but not recorded.
    await meetCrowd(play);
    let i = 0;
    await fightCrowd(play, SECONDS, () => {
      // In the first round there is no earlier value, so the time is compared with itself. Rounds
      // of 4, 3 and 5 ms leave 3.
      times[i] = Math.min(time, times[i] ?? time);
      i++;
    });
  }
  // Play time divided by computing time, both in milliseconds. If frames of 1/60 s took 2 ms on
  // average, the result would be 16.7 / 2, about 8.3.
  return (1000 * FRAME * times.length) / times.reduce((sum, one) => sum + one, 0);
}
