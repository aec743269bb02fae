/*
 * Portal barrier with a glow that swells and fades in a loop.
 */
import { barrier } from '../../families/barrier';
import { NIGHT } from '../../families/colors';
import { glimmer } from '../../families/tracks';

/**
 * The glow goes from 60 to 150 at 0.8 s and back at 1.6 s, the clip's length, so a repeat shows no
 * jump.
 */
export default barrier(
  {
    portal: { picture: 'barrier/portal' },
    glow: { picture: 'light/glow', y: 76, scale: 1.5, color: NIGHT[0], track: glimmer(60, 150, 1.6) },
  },
  { idle: { length: 1.6, plays: 0 } },
);
