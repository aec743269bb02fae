/*
 * Plays an ice attack in which three spikes shoot up around the target point, hit once, and break
 * into shards and mist. The events carry the hit and its sound, while the parts only draw, so the
 * two are tied by nothing but their times.
 */
import { ICE } from '../../families/colors';
import { iceSpike, magicUnit } from '../../families/magicUnit';
import { flash, spread } from '../../families/tracks';

/**
 * The middle spike starts at 0.31, just before the hit and the floor wave at 0.32; the side spikes
 * follow at 0.36 and 0.38. Shards and mist live at most 0.3 seconds from 0.84, so they are gone by
 * 1.14, before the unit ends.
 */
export default magicUnit({
  clip: 'newAnimation',
  length: 1.15,
  events: [
    [0.32, 'onAttack'],
    [0.32, 'playSound|hit_stab_2'],
  ],
  parts: {
    frost: { picture: 'light/glow', y: 40, color: ICE[1], track: flash(2.6, 0.3, 0.4) },
    floor: {
      scaleY: 0.5,
      parts: { wave: { picture: 'light/wave', color: ICE[0], track: spread(0.5, 1.7, 0.32, 0.35) } },
    },
    left: { picture: 'thing/ice', x: -74, y: -6, angle: 20, track: iceSpike(0.36, 0.62) },
    right: { picture: 'thing/ice', x: 76, y: -8, angle: -18, track: iceSpike(0.38, 0.68) },
    middle: { picture: 'thing/ice', track: iceSpike(0.31, 1.05) },
    shards: {
      y: 80,
      sparks: {
        of: ['fx/shard', 'fx/flake'],
        at: 0.84,
        burst: 16,
        spread: { x: 60, y: 60 },
        speed: [120, 360],
        direction: [0, 180],
        gravity: { x: 0, y: -900 },
        life: [0.22, 0.3],
        startScale: [0.4, 0.9],
        colors: [ICE[0], ICE[1]],
      },
    },
    mist: {
      y: 30,
      sparks: {
        of: ['fx/puff'],
        at: 0.84,
        burst: 6,
        spread: { x: 80, y: 30 },
        speed: [20, 90],
        life: [0.2, 0.3],
        startScale: [0.4, 0.7],
        endScale: 0.9,
        startOpacity: 170,
        endOpacity: 0,
        colors: [ICE[0], ICE[1]],
      },
    },
  },
});
