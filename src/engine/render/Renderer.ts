// Draws the tree of nodes on a canvas, and keeps what the graphics card needs for it.
import type { Node } from '../node';
import type { PictureGroup } from '../pictures';
import { screen } from '../screen';
import type { PictureEffect } from '../visuals/effects';
import { Gpu } from './Gpu';
import { Letters } from './Letters';
import { Pen } from './Pen';
import { Quads } from './Quads';
import { Sheets } from './Sheets';
import { type Blur, Walk } from './Walk';

export class Renderer implements Blur {
  /** Of the last frame; `memory` in bytes. */
  readonly stats = { drawCalls: 0, views: 0, textures: 0, memory: 0 };
  /** From the moment in which the device takes the graphics away until all pictures in sight are back. */
  away = false;
  private readonly gpu: Gpu;
  private readonly quads: Quads;
  private readonly sheets: Sheets;
  private readonly letters: Letters;
  private readonly walk: Walk;
  private frame = 0;
  private lastEffect = 0;

  constructor(readonly canvas: HTMLCanvasElement) {
    this.gpu = new Gpu(canvas);
    this.quads = new Quads(this.gpu);
    this.sheets = new Sheets(this.gpu);
    this.letters = new Letters(this.gpu);
    this.walk = new Walk(new Pen(this.quads, this.sheets, this.letters), this);
    canvas.addEventListener('webglcontextlost', (event) => {
      event.preventDefault();
      this.away = true;
    });
    canvas.addEventListener('webglcontextrestored', async () => {
      this.gpu.begin();
      this.letters.lost();
      await this.sheets.lost();
      this.away = this.gpu.gl.isContextLost();
    });
  }

  /** Draws the sheets of these pictures, so that all of them can be shown. */
  prepare(group: PictureGroup): Promise<void> {
    return this.sheets.prepare(group);
  }

  /** Only brings their files. */
  fetch(group: PictureGroup): Promise<void> {
    return this.sheets.fetch(group);
  }

  /** Fails when this device cannot draw; the first frame would too. */
  finish(): void {
    this.gpu.finish();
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
    gpu.beginFrame(screen.width, screen.height);
    this.walk.draw(root);
    stats.views = this.walk.views;
    stats.drawCalls = gpu.drawCalls;
    stats.textures = gpu.textures;
    stats.memory = gpu.memory;
  }

  beginBlur(): void {
    this.quads.flush();
    this.gpu.beginAside();
    this.lastEffect = this.frame;
  }

  endBlur({ center, strength }: PictureEffect): void {
    this.quads.flush();
    this.gpu.endAside(center?.x ?? 0.5, center?.y ?? 0.5, strength);
  }
}
