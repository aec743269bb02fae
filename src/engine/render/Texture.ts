// A picture on the graphics card. Its pixels may be replaced or released; whoever draws from it keeps the same object.
export class Texture {
  /** None while nothing is drawn on it. */
  handle: WebGLTexture | undefined;
  /** Which of the card's beginnings it belongs to. */
  begun = 0;
  /** This device cannot read its picture, so nobody waits for it. */
  isUnreadable = false;
  /** In pixels. */
  width = 0;
  height = 0;
  /** On the graphics card, with the smaller copies that far pictures are drawn from. */
  bytes = 0;
  /** The frame in which it was last drawn from. */
  used = 0;
  /** The batch that has it bound, and where. */
  batch = -1;
  slot = 0;
}

/** A part of a texture, and the rectangle it fills round its own origin, in design units with y up. */
export interface Cut {
  readonly texture: Texture;
  /** On the texture, 0 to 1, counted from its first row. */
  readonly u0: number;
  readonly u1: number;
  readonly vTop: number;
  readonly vBottom: number;
  readonly left: number;
  readonly right: number;
  readonly top: number;
  readonly bottom: number;
}
