import type { Habits } from './LongTermPlayer';

export const habits: readonly Habits[] = [
  { name: 'eager', visits: [8, 13, 20], minutes: 20, replays: 10, videos: true },
  { name: 'lazy', visits: [21], minutes: 10, replays: 10, videos: false },
  // More visits than the others, because accidents often close the game early.
  { name: 'clumsy', visits: [7, 7.2, 12, 12.2, 18, 18.2, 23.9], minutes: 8, replays: 8, videos: true, isClumsy: true },
];
