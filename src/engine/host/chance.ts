/** Numbers from 0 up to 1 that come in the same order in every run; another seed has other ones. */
export function sameChance(seed = 1): () => number {
  let state = seed;
  return () => {
    state = (state * 16807) % 2147483647;
    return state / 2147483647;
  };
}
