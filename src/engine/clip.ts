// Changes of a node and of what lies below it along a fixed time line, with events.

export type ClipNumber = 'x' | 'y' | 'scale' | 'scaleX' | 'scaleY' | 'angle' | 'opacity' | 'width' | 'height' | 'color';

export interface Clip {
  length: number;
  /** How often it plays; 0: for ever. */
  plays?: number;
  /** Moments at which a method of the player's receiver is called: "playSound|ui_ding". */
  events?: readonly (readonly [at: number, text: string])[];
}
