// Sounds of skills: fire, light, thunder, and the red ghost.
import {
  at,
  bell,
  boom,
  crumbs,
  effects,
  noise,
  repeat,
  run,
  rush,
  SAW,
  SOFT,
  type Sound,
  snap,
  thump,
  tone,
  voice,
  withReverb,
} from '../kit';

/**
 * One maker serves every sound below, so they share the 'Skills' label and the value -16, and a
 * change here touches them all. A call takes a title, a number for the length, and then the layers
 * as separate arguments.
 */
const skill = effects('Skills', -16);
/**
 * Spread first in each ghost voice, so that a key written after it wins. The drawn-in soul keeps
 * `small`, `breath` and `vibrato` this way, but replaces the attack of 0.15 and the fall of 0.7
 * with 0.4 each.
 */
const GHOST = { small: 1.1, breath: 0.5, attack: 0.15, vibrato: [5, 1.2], fall: 0.7 } as const;

/**
 * A constant, because two keys below share it. The pitch climbs from 230 to 520 while the rush
 * climbs from 500 to 2600.
 */
const ghostCame = skill(
  'Red ghost comes',
  0.9,
  voice({ ...GHOST, say: 'uouau', pitch: [230, 330, 520], length: 0.8 }),
  rush(0.8, [500, 2600], 0.25),
  withReverb(0.8, 0.3),
);
/**
 * Counterpart of the coming: the pitch sinks from 560 to 220 and the rush runs its two corners
 * backwards. Change both sounds together, or they stop mirroring each other.
 */
const ghostReturned = skill(
  'Red ghost returns',
  0.8,
  voice({ ...GHOST, say: 'auouu', pitch: [560, 390, 220], length: 0.7 }),
  rush(0.7, [2600, 500], 0.25),
  withReverb(0.8, 0.3),
);

/**
 * Starts below the given pitch, reaches it and ends slightly above: 780 becomes 546, 780, 819.
 * Larger rings stack several of these, each starting a little later.
 */
const ring = (length: number, pitch: number) =>
  tone({ pitch: [pitch * 0.7, pitch, pitch * 1.05], length, wave: SOFT, bend: [1.5, 1.6], attack: 0.02, fall: 1.6 });

/**
 * Object keys are case-sensitive, so the two ghost sounds stand under both spellings. In the
 * lightning, three cracks start at 0, 0.05 and 0.09, and the boom waits until 0.1 so that it
 * follows the last of them.
 */
export const skills: Record<string, Sound> = {
  effect_skillDrainSoul: skill(
    'Soul drawn in',
    0.95,
    voice({ ...GHOST, say: 'hauou', pitch: [200, 260, 420, 640], length: 0.85, attack: 0.4, fall: 0.4 }),
    rush(0.9, [300, 900, 3200], 0.4, 3),
  ),
  skilleffect_radio_1: skill('Small ring of light', 0.35, ring(0.33, 780)),
  skilleffect_radio_2: skill('Ring of light', 0.5, ring(0.45, 587), at(0.06, ring(0.4, 880))),
  skilleffect_radio_3: skill(
    'Great ring of light',
    0.75,
    ring(0.6, 392),
    at(0.07, ring(0.6, 587)),
    at(0.14, ring(0.6, 784)),
    thump(0.3, 220, 80, 0.4),
  ),
  skilleffect_fire: skill(
    'Fire',
    0.9,
    noise({ length: 0.85, pass: 'low', corner: [400, 2600, 1400, 500], attack: 0.12, fall: 1.2 }),
    crumbs(0.85, 18, 2300, 0.35),
    rush(0.3, [300, 1200], 0.6, 1),
  ),
  skillRedGhost_comeback: ghostReturned,
  skillRedGhost_in: ghostCame,
  skillredghost_comeback: ghostReturned,
  skillredghost_in: ghostCame,
  skilleffect_lightball: skill(
    'Ball of light',
    0.6,
    run('g5 b5 d6', 0.05, (note) => bell(note, 0.35, 0.5)),
    tone({ pitch: [330, 660, 590], length: 0.5, vibrato: [22, 0.5], wave: SOFT, level: 0.6, fall: 1.2 }),
  ),
  skilleffect_lighting: skill(
    'Lightning',
    0.95,
    ...[0, 0.05, 0.09].map((time) => at(time, snap(0.09, [7500, 2200]))),
    tone({ pitch: [1900, 240, 90], length: 0.16, wave: SAW, level: 0.5 }),
    at(0.1, boom(0.8, 0.9)),
    repeat([0.2, 0.33], noise({ length: 0.3, pass: 'low', corner: [700, 200], level: 0.5 }), 0.6),
  ),
};
