/** Numbers from 0 up to 1 that come in the same order in every run. */
export function sameChance(): () => number {
  let seed = 1;
  return () => {
    seed = (seed * 16807) % 2147483647;
    return seed / 2147483647;
  };
}
