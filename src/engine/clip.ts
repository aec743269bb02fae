// Animation clips: keyframes and events for a node and the nodes below it. Example:
//   export default clip({ length: 0.3, tracks: { star: { scale: [[0, 0], [0.2, 1.2], [0.3, 1]] } } })
import type { Easing } from './tween';

/** Keyframes: seconds, value, and easing to the next key (linear by default). */
export type ClipKeys<V = number> = readonly (readonly [at: number, value: V, easing?: Easing])[];

export interface ClipTrack {
  /** Relative to the node's position, so that clips don't depend on the layout. The same for `y`. */
  x?: ClipKeys;
  y?: ClipKeys;
  scale?: ClipKeys;
  scaleX?: ClipKeys;
  scaleY?: ClipKeys;
  angle?: ClipKeys;
  opacity?: ClipKeys;
  width?: ClipKeys;
  height?: ClipKeys;
  color?: ClipKeys;
  active?: ClipKeys<boolean>;
}

export interface Clip {
  length: number;
  /** Number of plays; 0 loops forever. */
  plays?: number;
  /** Method calls at given seconds: "playSound|ui_ding". */
  events?: readonly (readonly [at: number, text: string])[];
  /** By node path from the player's node; '' is that node itself. */
  tracks?: Readonly<Record<string, ClipTrack>>;
}

export function clip(source: Clip): Clip {
  return source;
}
