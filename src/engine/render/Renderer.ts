// Draws the tree of nodes on a canvas.
import type { Node } from '../node';
import type { PictureGroup } from '../pictures';
import type { PictureEffect } from '../visuals/effects';
import { Drawing } from './Drawing';
import { Gpu } from './Gpu';
import { Letters } from './Letters';
import { Pen } from './Pen';
import { Quads } from './Quads';
import { Sheets } from './Sheets';
import { type Blur, Walk } from './Walk';

export class Renderer implements Blur {
  /** Of the last frame. `memory` is in bytes; `isWhole` is false when a picture was missing. */
  readonly stats = { drawCalls: 0, views: 0, textures: 0, memory: 0, isWhole: true };
  /** True from the loss of the WebGL context until all pictures in sight are back. */
  away = false;
  private readonly gpu: Gpu;
  private readonly drawing: Drawing;
  private readonly quads: Quads;
  private readonly sheets: Sheets;
  private readonly letters: Letters;
  private readonly walk: Walk;
  /** Like `walk`, but without output: only finds missing pictures. */
  private readonly rehearsal: Walk;
  private readonly tried = new Quads({ draw() {} });
  private frame = 0;
  private lastEffect = 0;

  constructor(readonly canvas: HTMLCanvasElement) {
    this.gpu = new Gpu(canvas);
    this.drawing = new Drawing(this.gpu);
    this.quads = new Quads(this.drawing);
    this.sheets = new Sheets(this.gpu);
    this.letters = new Letters(this.gpu);
    this.walk = new Walk(new Pen(this.quads, this.sheets, this.letters), this);
    const plain = { beginBlur() {}, endBlur() {} };
    this.rehearsal = new Walk(new Pen(this.tried, this.sheets, this.letters), plain);
    canvas.addEventListener('webglcontextlost', (event) => {
      event.preventDefault();
      this.away = true;
    });
    canvas.addEventListener('webglcontextrestored', async () => {
      this.gpu.begin();
      this.drawAnew();
      this.letters.lost();
      await this.sheets.lost();
      this.away = this.gpu.gl.isContextLost();
    });
  }

  prepare(group: PictureGroup, isWanted: boolean): Promise<void> {
    return this.sheets.prepare(group, isWanted);
  }

  canShow(node: Node): boolean {
    const { tried } = this;
    tried.frame = this.frame;
    tried.lacksPictures = false;
    this.rehearsal.draw(node);
    return !tried.lacksPictures;
  }

  fetch(group: PictureGroup): Promise<void> {
    return this.sheets.fetch(group);
  }

  /** Throws when this device can't draw. Without this call, the first frame would throw. */
  finish(): void {
    this.gpu.finish();
  }

  /** Draws the next frame even if it equals the last one. */
  drawAnew(): void {
    this.drawing.forget();
  }

  drawLettersAnew(): void {
    this.letters.forget();
  }

  get isPreparing(): boolean {
    return this.sheets.isDrawing;
  }

  get lacksFiles(): boolean {
    return this.sheets.lacksFiles;
  }

  draw(root: Node): void {
    const { gpu, quads, stats } = this;
    if (gpu.gl.isContextLost()) return;
    this.frame++;
    quads.frame = this.frame;
    this.letters.keep();
    this.sheets.keep(this.frame);
    if (this.lastEffect === this.frame - 60) gpu.releaseAsides();
    quads.lacksPictures = false;
    this.walk.draw(root);
    this.drawing.show();
    stats.views = this.walk.views;
    stats.drawCalls = gpu.drawCalls;
    stats.textures = gpu.textures;
    stats.memory = gpu.memory;
    stats.isWhole = !quads.lacksPictures;
  }

  beginBlur(): void {
    this.quads.flush();
    this.drawing.beginAside();
    this.lastEffect = this.frame;
  }

  endBlur({ center, strength }: PictureEffect): void {
    this.quads.flush();
    this.drawing.endAside(center?.x ?? 0.5, center?.y ?? 0.5, strength);
  }
}
