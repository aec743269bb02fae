import type { Habits } from './Dweller';

export const habits: readonly Habits[] = [
  { name: 'eager', visits: [8, 13, 20], minutes: 20, videos: true },
  { name: 'lazy', visits: [21], minutes: 10, videos: false },
  { name: 'clumsy', visits: [7, 12, 18, 23.9], minutes: 8, videos: true, isClumsy: true },
];
