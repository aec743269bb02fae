// Draws the tree of nodes on a canvas, and keeps what the graphics card needs for it.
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
  /** Of the last frame; `memory` in bytes, and whether all its pictures were there. */
  readonly stats = { drawCalls: 0, views: 0, textures: 0, memory: 0, isWhole: true };
  /** From the moment in which the device takes the graphics away until all pictures in sight are back. */
  away = false;
  private readonly gpu: Gpu;
  private readonly drawing: Drawing;
  private readonly quads: Quads;
  private readonly sheets: Sheets;
  private readonly letters: Letters;
  private readonly walk: Walk;
  /** Goes through a node like `walk`, but nothing appears. */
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

  /** Draws the sheets of these pictures; those that nobody wants yet, only where there is room. */
  prepare(group: PictureGroup, isWanted: boolean): Promise<void> {
    return this.sheets.prepare(group, isWanted);
  }

  /** Whether all pictures of a node are there. What is missing is drawn from now on. */
  canShow(node: Node): boolean {
    const { tried } = this;
    tried.frame = this.frame;
    tried.lacksPictures = false;
    this.rehearsal.draw(node);
    return !tried.lacksPictures;
  }

  /** Only brings their files. */
  fetch(group: PictureGroup): Promise<void> {
    return this.sheets.fetch(group);
  }

  /** Fails when this device cannot draw; the first frame would too. */
  finish(): void {
    this.gpu.finish();
  }

  /** The next frame is drawn, even if it looks like the last one. */
  drawAnew(): void {
    this.drawing.forget();
  }

  /** The font has come after the first texts were drawn. */
  drawLettersAnew(): void {
    this.letters.forget();
  }

  /** While it draws sheets, frames come late on any device. */
  get isPreparing(): boolean {
    return this.sheets.isDrawing;
  }

  /** Something in sight cannot be drawn, since its file has not come. */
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
