/** Gems for ending a wait now: one per started minute, none once it is due. */
export function getGemPrice(secondsLeft: number): number {
  return Math.ceil(Math.max(secondsLeft, 0) / 60);
}
