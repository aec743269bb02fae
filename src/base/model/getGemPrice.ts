/** For ending a wait now: a gem for each minute that is left, also for one that has begun. Whatever is due ends for free. */
export function getGemPrice(secondsLeft: number): number {
  return Math.ceil(Math.max(secondsLeft, 0) / 60);
}
