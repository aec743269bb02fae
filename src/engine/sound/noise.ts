// Noise from a generator of its own, so that a sound is the same each time it is rendered.
let state = 1;

/** Called at the start of each sound. */
export function seedNoise(seed: number): void {
  state = seed | 1;
}

/** From −1 to 1. */
export function white(): number {
  state = (Math.imul(state, 1664525) + 1013904223) | 0;
  return state / 0x80000000;
}

export function fillWithNoise(block: Float32Array): void {
  let s = state;
  for (let i = 0; i < block.length; i++) {
    s = (Math.imul(s, 1664525) + 1013904223) | 0;
    block[i] = s / 0x80000000;
  }
  state = s;
}
