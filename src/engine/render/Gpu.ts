// WebGL 2: textures, off-screen buffers for effects, and the two shader programs.
import { Texture } from './Texture';

/** Textures per draw call; every WebGL 2 device supports 16. */
export const TEXTURE_SLOTS = 16;
/** 32-bit words per vertex: position (2), texture coordinates (2), tint, light with greyness, slot. */
export const WORDS_PER_VERTEX = 7;
export const MAX_QUADS = 8192;
/** Resolution of the off-screen buffers, as a factor of the canvas. Low, because their content gets blurred. */
const OFFSCREEN_SCALE = 0.5;

/** Nested branches, because some devices read all textures for one "slot == 0 ? … : …". */
const read = (first: number, last: number): string => {
  if (first === last) return `own = texture(textures[${first}], spot);`;
  const middle = (first + last) >> 1;
  return `if (slot <= ${middle}) { ${read(first, middle)} } else { ${read(middle + 1, last)} }`;
};

const QUADS = {
  vertex: `#version 300 es
    layout(location = 0) in vec2 placeIn;
    layout(location = 1) in vec2 spotIn;
    layout(location = 2) in vec4 tintIn;
    layout(location = 3) in vec4 lightIn;
    layout(location = 4) in float slotIn;
    uniform vec2 size;
    out vec2 spot;
    out vec4 tint;
    out vec4 light;
    flat out int slot;
    void main() {
      gl_Position = vec4(placeIn / size * 2.0 - 1.0, 0.0, 1.0);
      spot = spotIn;
      tint = tintIn;
      light = lightIn;
      slot = int(slotIn);
    }`,
  // Colours are premultiplied: a tint without alpha blends additively, in the same draw call.
  fragment: `#version 300 es
    precision highp float;
    uniform sampler2D textures[${TEXTURE_SLOTS}];
    in vec2 spot;
    in vec4 tint;
    in vec4 light;
    flat in int slot;
    out vec4 color;
    void main() {
      vec4 own = vec4(1.0);
      if (slot < ${TEXTURE_SLOTS}) { ${read(0, TEXTURE_SLOTS - 1)} }
      color = own * tint;
      color.rgb = mix(color.rgb, vec3(dot(color.rgb, vec3(0.3, 0.59, 0.11))), light.a);
      color.rgb += light.rgb * own.a;
    }`,
};

const BLUR = {
  vertex: `#version 300 es
    out vec2 spot;
    void main() {
      spot = vec2(gl_VertexID & 1, gl_VertexID >> 1) * 2.0;
      gl_Position = vec4(spot * 2.0 - 1.0, 0.0, 1.0);
    }`,
  fragment: `#version 300 es
    precision highp float;
    uniform sampler2D picture;
    uniform vec2 center;
    uniform float strength;
    in vec2 spot;
    out vec4 color;
    void main() {
      vec2 way = (center - spot) * strength / 11.0;
      color = vec4(0.0);
      for (int i = 0; i < 12; i++) color += texture(picture, spot + way * float(i));
      color /= 12.0;
    }`,
};

interface OffscreenBuffer {
  frame: WebGLFramebuffer;
  texture: Texture;
}

export class Gpu {
  readonly gl: WebGL2RenderingContext;
  drawCalls = 0;
  textures = 0;
  /** Bytes of all textures. */
  memory = 0;
  /** Number of initializations; a texture with another number was lost with its context. */
  private begun = 0;
  private quads!: WebGLProgram;
  private blur!: WebGLProgram;
  private isReady = false;
  private size!: WebGLUniformLocation | null;
  private offscreenBuffers: OffscreenBuffer[] = [];
  private depth = 0;
  /** Texture bound to each slot. */
  private bound: WebGLTexture[] = [];

  constructor(readonly canvas: HTMLCanvasElement) {
    // On dense screens, antialiasing costs more than it shows.
    const antialias = devicePixelRatio < 2;
    const gl = canvas.getContext('webgl2', { alpha: false, antialias, depth: false, stencil: false });
    if (!gl) throw new Error('This device cannot draw the game: it has no WebGL 2');
    this.gl = gl;
    this.begin();
  }

  /** Initializes the context, also after it was lost and restored. */
  begin(): void {
    const { gl } = this;
    this.begun++;
    this.offscreenBuffers = [];
    this.depth = 0;
    this.bound = [];
    this.textures = 0;
    this.memory = 0;
    this.quads = this.program(QUADS);
    this.blur = this.program(BLUR);
    this.isReady = false;

    gl.bindVertexArray(gl.createVertexArray());
    gl.bindBuffer(gl.ARRAY_BUFFER, gl.createBuffer());
    const stride = WORDS_PER_VERTEX * 4;
    const fields: [size: number, type: number, normalized: boolean, at: number][] = [
      [2, gl.FLOAT, false, 0],
      [2, gl.FLOAT, false, 8],
      [4, gl.UNSIGNED_BYTE, true, 16],
      [4, gl.UNSIGNED_BYTE, true, 20],
      [1, gl.UNSIGNED_BYTE, false, 24],
    ];
    fields.forEach(([size, type, normalized, at], i) => {
      gl.enableVertexAttribArray(i);
      gl.vertexAttribPointer(i, size, type, normalized, stride, at);
    });
    const order = new Uint16Array(MAX_QUADS * 6);
    for (let i = 0, corner = 0; i < order.length; i += 6, corner += 4) {
      order.set([corner, corner + 1, corner + 2, corner, corner + 2, corner + 3], i);
    }
    gl.bindBuffer(gl.ELEMENT_ARRAY_BUFFER, gl.createBuffer());
    gl.bufferData(gl.ELEMENT_ARRAY_BUFFER, order, gl.STATIC_DRAW);

    gl.enable(gl.BLEND);
    gl.blendFunc(gl.ONE, gl.ONE_MINUS_SRC_ALPHA);
    gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, true);
  }

  /** Waits until the shaders are compiled, so call it as late as possible. Throws when a shader is wrong. */
  finish(): void {
    if (this.isReady) return;
    this.isReady = true;
    const { gl, quads, blur } = this;
    for (const program of [quads, blur]) this.check(program);
    gl.useProgram(quads);
    this.size = gl.getUniformLocation(quads, 'size');
    gl.uniform1iv(
      gl.getUniformLocation(quads, 'textures'),
      Array.from({ length: TEXTURE_SLOTS }, (_, i) => i),
    );
  }

  private check(program: WebGLProgram): void {
    const { gl } = this;
    if (gl.getProgramParameter(program, gl.LINK_STATUS) || gl.isContextLost()) return;
    const [shader] = gl.getAttachedShaders(program) ?? [];
    throw new Error(`A shader is wrong: ${gl.getProgramInfoLog(program)} ${shader && gl.getShaderInfoLog(shader)}`);
  }

  private program({ vertex, fragment }: { vertex: string; fragment: string }): WebGLProgram {
    const { gl } = this;
    const program = gl.createProgram();
    for (const [type, source] of [
      [gl.VERTEX_SHADER, vertex],
      [gl.FRAGMENT_SHADER, fragment],
    ] as const) {
      const shader = gl.createShader(type);
      if (!shader) continue;
      gl.shaderSource(shader, source);
      gl.compileShader(shader);
      gl.attachShader(program, shader);
    }
    gl.linkProgram(program);
    return program;
  }

  upload(texture: Texture, image: TexImageSource, width: number, height: number): void {
    const { gl } = this;
    this.make(texture, width, height, true);
    gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, gl.RGBA, gl.UNSIGNED_BYTE, image);
    gl.generateMipmap(gl.TEXTURE_2D);
  }

  private bind(slot: number, handle: WebGLTexture): void {
    const { gl } = this;
    gl.activeTexture(gl.TEXTURE0 + slot);
    gl.bindTexture(gl.TEXTURE_2D, handle);
    this.bound[slot] = handle;
  }

  /** Creates an empty texture to be filled with `patch`. `withSmaller`: with mipmaps, which `complete` generates. */
  blank(texture: Texture, width: number, height: number, withSmaller = false): void {
    const { gl } = this;
    this.make(texture, width, height, withSmaller);
    gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, width, height, 0, gl.RGBA, gl.UNSIGNED_BYTE, null);
  }

  /** Copies the upper left part of an image to a position on a texture. */
  patch(texture: Texture, x: number, y: number, width: number, height: number, image: HTMLCanvasElement): void {
    const { gl } = this;
    if (!texture.handle) return;
    this.bind(0, texture.handle);
    gl.texSubImage2D(gl.TEXTURE_2D, 0, x, y, width, height, gl.RGBA, gl.UNSIGNED_BYTE, image);
  }

  /** Moves the content of a filled texture to another one. Returns false when the context was lost meanwhile. */
  complete(filled: Texture, texture: Texture): boolean {
    const { gl } = this;
    // Compared here, because asking the GPU would wait for all of its pending work.
    if (filled.begun !== this.begun || gl.isContextLost()) return false;
    this.bind(0, filled.handle!);
    gl.generateMipmap(gl.TEXTURE_2D);
    this.release(texture);
    const { handle, begun, width, height, bytes } = filled;
    Object.assign(texture, { handle, begun, width, height, bytes });
    return true;
  }

  release(texture: Texture): void {
    if (!texture.handle) return;
    this.gl.deleteTexture(texture.handle);
    texture.handle = undefined;
    this.textures--;
    this.memory -= texture.bytes;
  }

  private make(texture: Texture, width: number, height: number, withSmaller: boolean): void {
    const { gl } = this;
    this.release(texture);
    texture.handle = gl.createTexture();
    texture.begun = this.begun;
    texture.width = width;
    texture.height = height;
    this.textures++;
    texture.bytes = width * height * 4 * (withSmaller ? 4 / 3 : 1);
    this.memory += texture.bytes;
    this.bind(0, texture.handle);
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MIN_FILTER, withSmaller ? gl.LINEAR_MIPMAP_LINEAR : gl.LINEAR);
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_S, gl.CLAMP_TO_EDGE);
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_T, gl.CLAMP_TO_EDGE);
  }

  /** Starts a frame; `width` and `height` are the screen's size in design units. */
  beginFrame(width: number, height: number): void {
    const { gl, canvas } = this;
    this.finish();
    this.drawCalls = 0;
    gl.viewport(0, 0, canvas.width, canvas.height);
    gl.clearColor(0, 0, 0, 1);
    gl.clear(gl.COLOR_BUFFER_BIT);
    gl.uniform2f(this.size, width, height);
  }

  draw(corners: Uint8Array, quads: number, textures: readonly Texture[]): void {
    const { gl } = this;
    for (let i = 0; i < textures.length; i++) {
      if (textures[i]!.handle !== this.bound[i]) this.bind(i, textures[i]!.handle!);
    }
    gl.bufferData(gl.ARRAY_BUFFER, corners, gl.STREAM_DRAW, 0, quads * 4 * WORDS_PER_VERTEX * 4);
    gl.drawElements(gl.TRIANGLES, quads * 6, gl.UNSIGNED_SHORT, 0);
    this.drawCalls++;
  }

  /** Redirects drawing to an off-screen buffer that covers the whole screen. */
  beginOffscreen(): void {
    const { gl } = this;
    const { frame, texture } = this.offscreenBuffer(this.depth++);
    gl.bindFramebuffer(gl.FRAMEBUFFER, frame);
    gl.viewport(0, 0, texture.width, texture.height);
    gl.clearColor(0, 0, 0, 0);
    gl.clear(gl.COLOR_BUFFER_BIT);
  }

  /** Draws the buffer back with a radial blur. x and y are its centre as fractions of the screen. */
  endOffscreen(x: number, y: number, strength: number): void {
    const { gl, canvas } = this;
    const { texture } = this.offscreenBuffer(--this.depth);
    const around = this.depth > 0 ? this.offscreenBuffer(this.depth - 1) : undefined;
    gl.bindFramebuffer(gl.FRAMEBUFFER, around?.frame ?? null);
    gl.viewport(0, 0, around?.texture.width ?? canvas.width, around?.texture.height ?? canvas.height);
    this.bind(0, texture.handle!);
    gl.useProgram(this.blur);
    gl.uniform2f(gl.getUniformLocation(this.blur, 'center'), x, y);
    gl.uniform1f(gl.getUniformLocation(this.blur, 'strength'), strength);
    gl.drawArrays(gl.TRIANGLES, 0, 3);
    gl.useProgram(this.quads);
    this.drawCalls++;
  }

  private offscreenBuffer(depth: number): OffscreenBuffer {
    const { gl, canvas } = this;
    this.offscreenBuffers[depth] ??= { frame: gl.createFramebuffer(), texture: new Texture() };
    const aside = this.offscreenBuffers[depth];
    const { frame, texture } = aside;
    const width = Math.ceil(canvas.width * OFFSCREEN_SCALE);
    const height = Math.ceil(canvas.height * OFFSCREEN_SCALE);
    if (!texture.handle || texture.width !== width || texture.height !== height) {
      this.blank(texture, width, height);
      gl.bindFramebuffer(gl.FRAMEBUFFER, frame);
      gl.framebufferTexture2D(gl.FRAMEBUFFER, gl.COLOR_ATTACHMENT0, gl.TEXTURE_2D, texture.handle!, 0);
    }
    return aside;
  }

  releaseOffscreen(): void {
    for (const { frame, texture } of this.offscreenBuffers.splice(0)) {
      this.gl.deleteFramebuffer(frame);
      this.release(texture);
    }
  }
}
