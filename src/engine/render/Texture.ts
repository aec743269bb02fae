// A texture on the GPU. Its pixels may be replaced or released while others keep this object.
export class Texture {
  /** Undefined while nothing is drawn on it. */
  handle: WebGLTexture | undefined;
  /** Number of the GPU's initialization that it belongs to. */
  begun = 0;
  /** This device can't decode the picture, so nothing waits for it. */
  isUnreadable = false;
  /** In pixels. */
  width = 0;
  height = 0;
  /** Memory on the GPU, including mipmaps. */
  bytes = 0;
  /** Frame in which it was last drawn. */
  used = 0;
  /** Batch that has bound it, and its slot there. */
  batch = -1;
  slot = 0;
}

/** A part of a texture, and the rectangle that it fills around its origin, in design units with y up. */
export interface TextureRegion {
  readonly texture: Texture;
  /** Texture coordinates, 0 to 1; v starts at the first row. */
  readonly u0: number;
  readonly u1: number;
  readonly vTop: number;
  readonly vBottom: number;
  readonly left: number;
  readonly right: number;
  readonly top: number;
  readonly bottom: number;
}
