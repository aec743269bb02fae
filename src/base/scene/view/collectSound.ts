// Sound of collected coins. With quick taps, the pitch rises and falls like a scale.
import { AUDIO_EFFECT_TAG } from '../../../core/GameEnum';
import { Utils } from '../../../core/Utils';
import { host } from '../../../engine/host/host';
import { eachRun } from '../../../engine/run';

/** Semitones, from the game's pentatonic scale. */
const STEPS = [0, 3, 5, 10, 12, 10, 5, 3];
const MAX_APART = 1000;

let step = 0;
let last = 0;

eachRun(() => {
  step = 0;
  last = 0;
});

/** Coins from auto-collect always have the base pitch. */
export function playCollectSound(isTapped: boolean): void {
  const now = host().now();
  if (isTapped) {
    step = now - last <= MAX_APART ? (step + 1) % STEPS.length : 0;
    last = now;
  }
  Utils.getRootModel('AudioMgr')?.playEffectByTag(
    'coin',
    AUDIO_EFFECT_TAG.Worker,
    isTapped ? 2 ** (STEPS[step]! / 12) : 1,
  );
}
