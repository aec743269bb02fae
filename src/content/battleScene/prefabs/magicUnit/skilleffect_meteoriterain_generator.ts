import { attackEvents, magicUnit } from '../../families/magicUnit';

const METEORS = 14;
const INTERVAL = 0.18;
/** Seconds from the appearance of a meteor to its impact. */
const FALL = 0.45;

/** Only every second impact is heard: the sound of all of them would drown the others. */
const sounds = Array.from(
  { length: METEORS / 2 },
  (_, i) => [FALL + 2 * i * INTERVAL, 'playSound|enemy_firecracker_bomb'] as const,
);

export default magicUnit({
  length: FALL + METEORS * INTERVAL,
  events: [...attackEvents(METEORS, INTERVAL), ...sounds],
});
