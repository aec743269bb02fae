/** Random numbers from 0 to below 1 that are the same in every run; the seed selects the sequence. */
export function seededRandom(seed = 1): () => number {
  let state = seed;
  return () => {
    state = (state * 16807) % 2147483647;
    return state / 2147483647;
  };
}
