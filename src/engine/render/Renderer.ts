// Draws the tree of nodes on a canvas.
import type { Node } from '../node';
import type { PictureGroup } from '../pictures';
import type { PictureEffect } from '../visuals/effects';
import { DrawList } from './DrawList';
import { GlyphAtlas } from './GlyphAtlas';
import { Gpu } from './Gpu';
import { Pen } from './Pen';
import { QuadBatch } from './QuadBatch';
import { Sheets } from './Sheets';
import { type Blur, TreeRenderer } from './TreeRenderer';

export class Renderer implements Blur {
  /** Of the last frame. `memory` is in bytes; `isWhole` is false when a picture was missing. */
  readonly stats = { drawCalls: 0, views: 0, textures: 0, memory: 0, isWhole: true };
  /** True from the loss of the WebGL context until all pictures in sight are back. */
  away = false;
  private readonly gpu: Gpu;
  private readonly drawList: DrawList;
  private readonly quads: QuadBatch;
  private readonly sheets: Sheets;
  private readonly glyphs: GlyphAtlas;
  private readonly treeRenderer: TreeRenderer;
  /** Draws nothing: only finds missing pictures. */
  private readonly dryRun: TreeRenderer;
  private readonly dryRunQuads = new QuadBatch({ draw() {} });
  private frame = 0;
  private lastEffect = 0;

  constructor(readonly canvas: HTMLCanvasElement) {
    this.gpu = new Gpu(canvas);
    this.drawList = new DrawList(this.gpu);
    this.quads = new QuadBatch(this.drawList);
    this.sheets = new Sheets(this.gpu);
    this.glyphs = new GlyphAtlas(this.gpu);
    this.treeRenderer = new TreeRenderer(new Pen(this.quads, this.sheets, this.glyphs), this);
    const plain = { beginBlur() {}, endBlur() {} };
    this.dryRun = new TreeRenderer(new Pen(this.dryRunQuads, this.sheets, this.glyphs), plain);
    canvas.addEventListener('webglcontextlost', (event) => {
      event.preventDefault();
      this.away = true;
    });
    canvas.addEventListener('webglcontextrestored', async () => {
      this.gpu.begin();
      this.forceRedraw();
      this.glyphs.lost();
      await this.sheets.lost();
      this.away = this.gpu.gl.isContextLost();
    });
  }

  prepare(group: PictureGroup, isWanted: boolean): Promise<void> {
    return this.sheets.prepare(group, isWanted);
  }

  canShow(node: Node): boolean {
    const { dryRunQuads } = this;
    dryRunQuads.frame = this.frame;
    dryRunQuads.lacksPictures = false;
    this.dryRun.draw(node);
    return !dryRunQuads.lacksPictures;
  }

  fetch(group: PictureGroup): Promise<void> {
    return this.sheets.fetch(group);
  }

  /** Throws when this device can't draw. Without this call, the first frame would throw. */
  finish(): void {
    this.gpu.finish();
  }

  /** Draws the next frame even if it equals the last one. */
  forceRedraw(): void {
    this.drawList.invalidate();
  }

  clearGlyphs(): void {
    this.glyphs.clear();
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
    this.glyphs.clearIfFull();
    this.sheets.update(this.frame);
    if (this.lastEffect === this.frame - 60) gpu.releaseOffscreen();
    quads.lacksPictures = false;
    this.treeRenderer.draw(root);
    this.drawList.submit();
    stats.views = this.treeRenderer.views;
    stats.drawCalls = gpu.drawCalls;
    stats.textures = gpu.textures;
    stats.memory = gpu.memory;
    stats.isWhole = !quads.lacksPictures;
  }

  beginBlur(): void {
    this.quads.flush();
    this.drawList.beginOffscreen();
    this.lastEffect = this.frame;
  }

  endBlur({ center, strength }: PictureEffect): void {
    this.quads.flush();
    this.drawList.endOffscreen(center?.x ?? 0.5, center?.y ?? 0.5, strength);
  }
}
