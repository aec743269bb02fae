// Changes of a node and of what lies below it along a fixed time line, with events. Written by hand:
//   export default clip({ length: 0.3, tracks: { star: { scale: [[0, 0], [0.2, 1.2], [0.3, 1]] } } })
import type { Easing } from './tween';

/** Moments and values; the way to the next value is straight unless the key names an easing. */
export type ClipKeys<V = number> = readonly (readonly [at: number, value: V, easing?: Easing])[];

export interface ClipTrack {
  /** Counted from where the node stands, so that a clip does not know the layout. */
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
  /** How often it plays; 0: for ever. */
  plays?: number;
  /** Moments at which a method of the player's receiver is called: "playSound|ui_ding". */
  events?: readonly (readonly [at: number, text: string])[];
  /** By path from the player's node; '' is that node itself. */
  tracks?: Readonly<Record<string, ClipTrack>>;
}

export function clip(source: Clip): Clip {
  return source;
}
