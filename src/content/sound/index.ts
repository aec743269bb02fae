// All sound effects by their path in the sound table, with their variants.
import type { BundleContent } from '../../engine/bundles';
import type { Sound } from './kit';
import { attack } from './sounds/attack';
import { bosses } from './sounds/boss';
import { common } from './sounds/common';
import { skills } from './sounds/effect';
import { enemies } from './sounds/enemy';
import { hero } from './sounds/hero';
import { hits } from './sounds/hit';
import { life, rooms, units } from './sounds/life';
import { interfaceSounds } from './sounds/ui';
import { voices } from './sounds/voice';

/**
 * The keys are path prefixes and must end in a slash, except the empty one, which puts its sounds
 * directly under `./sounds/`.
 */
const FOLDERS: Record<string, Record<string, Sound>> = {
  'attack/': attack,
  'boss/': bosses,
  'effect/': skills,
  'enemy/': enemies,
  'hero/': hero,
  'hit/': hits,
  'life/': life,
  'room/': rooms,
  'ui/': interfaceSounds,
  'unit/': units,
  'voice/': voices,
  '': common,
};

/**
 * Filled once on import, with keys shaped like file paths though the sounds are plain objects.
 */
const modules: Record<string, Sound> = {};
for (const [folder, sounds] of Object.entries(FOLDERS)) {
  for (const [key, sound] of Object.entries(sounds)) {
    modules[`./sounds/${folder}${key}.ts`] = sound;
    // The sound itself counts as the first take, so the others are numbered from 2:
    // `sword_attack_1` also yields `./sounds/attack/sword_attack_1_take_2.ts`. No key of its own
    // may end like that, or one would overwrite the other.
    for (const [i, take] of (sound.takes ?? []).entries()) modules[`./sounds/${folder}${key}_take_${i + 2}.ts`] = take;
  }
}

export default { modules } satisfies BundleContent;
