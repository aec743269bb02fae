// Spinning saw of wind that moves ahead, hits ten times, and bursts.
import { blast } from '../../families/blast';
import { WIND } from '../../families/colors';
import { attackEvents, magicUnit, shadow } from '../../families/magicUnit';
import { spread, stay, turn, visible } from '../../families/tracks';

/**
 * The ten attacks run from 0.12 in steps of 0.25, the last at 2.37; the separate onAttack at 2.62
 * falls one step later and belongs to the burst. The saw stays until 2.64, so it overlaps the
 * burst a little and leaves no gap. The wide wave ends at 2.62 + 0.45 = 3.07, inside the length of
 * 3.1. The ring turns inside a flattened parent, so its ellipse stays level while it spins.
 */
export default magicUnit({
  clip: 'newAnimation',
  length: 3.1,
  events: [
    [0.1, 'forceMove|2450|300'],
    [0.1, 'playSound|sword_attack_5'],
    ...attackEvents(10, 0.25, 0.12),
    [2.62, 'onAttack'],
    [2.62, 'playSound|enemy_cycle_bomb'],
  ],
  parts: {
    shadow: shadow(1.8, 2.6),
    field: {
      scaleY: 0.5,
      parts: {
        ring: {
          picture: 'fx/arc',
          scale: 1.9,
          color: WIND[0],
          track: { ...turn(-4200, 0, 2.62), opacity: visible(0, 2.62, 0.1, 150) },
        },
      },
    },
    gusts: {
      y: 70,
      sparks: {
        of: ['fx/cut', 'fx/leaf'],
        rate: 26,
        duration: 2.5,
        speed: [220, 420],
        direction: [0, 360],
        life: [0.15, 0.3],
        startScale: [0.2, 0.5],
        colors: [WIND[0], WIND[1]],
      },
    },
    saw: { y: 70, parts: { disc: { picture: 'thing/saw', track: turn(-5800, 0, 2.62) } }, track: stay(1.15, 0, 2.64) },
    burst: { y: 40, parts: blast(WIND, 1.7, 2.62, { chips: ['fx/leaf', 'fx/star4'], smoke: false }) },
    wide: {
      scaleY: 0.5,
      parts: { wave: { picture: 'light/wave', color: WIND[0], track: spread(0.8, 4, 2.62, 0.45) } },
    },
  },
});
