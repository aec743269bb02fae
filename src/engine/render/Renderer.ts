// Draws the tree of nodes. It keeps no copy of it: each frame it walks through all that is to be seen and writes
// rectangles to one list, so there is nothing to keep in step and nothing to clean up.
import type { Component } from '../component';
import type { Node, Visual } from '../node';
import type { PictureGroup } from '../pictures';
import { screen } from '../screen';
import type { PictureEffect } from '../visuals/effects';
import { clipOf } from './clip';
import { drawAfterimage, drawFigure } from './drawFigure';
import { drawParticles } from './drawParticles';
import { drawFill, drawShape } from './drawShape';
import { drawSpotlight } from './drawSpotlight';
import { drawSprite } from './drawSprite';
import { drawText } from './drawText';
import { Gpu } from './Gpu';
import { Letters } from './Letters';
import { Pen } from './Pen';
import { newPlace, type Place, placeIn, Quads } from './Quads';
import { Sheets } from './Sheets';

type Draw = (visual: any, node: Node, pen: Pen) => void;

const DRAW: Readonly<Record<string, Draw>> = {
  sprite: drawSprite,
  label: drawText,
  figure: drawFigure,
  afterimage: drawAfterimage,
  particles: drawParticles,
  shape: drawShape,
  fill: drawFill,
  spotlight: drawSpotlight,
};

export class Renderer {
  /** Of the last frame; `memory` in bytes. */
  readonly stats = { drawCalls: 0, views: 0, textures: 0, memory: 0 };
  /** From the moment in which the device takes the graphics away until all pictures in sight are back. */
  away = false;
  private readonly gpu: Gpu;
  private readonly quads: Quads;
  private readonly sheets: Sheets;
  private readonly letters: Letters;
  private readonly pen: Pen;
  /** A space for each level of the tree. */
  private readonly places: Place[] = [newPlace()];
  private readonly own = new Float64Array(6);
  private frame = 0;
  private lastEffect = 0;

  constructor(readonly canvas: HTMLCanvasElement) {
    this.gpu = new Gpu(canvas);
    this.quads = new Quads(this.gpu);
    this.sheets = new Sheets(this.gpu);
    this.letters = new Letters(this.gpu);
    this.pen = new Pen(this.quads, this.sheets, this.letters);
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
    quads.clips = [];
    this.letters.keep();
    this.sheets.keep(this.frame);
    if (this.lastEffect === this.frame - 60) gpu.releaseAsides();
    gpu.beginFrame(screen.width, screen.height);
    stats.views = 0;
    this.pen.grey = 0;
    this.walk(root, 0, 1);
    quads.flush();
    stats.drawCalls = gpu.drawCalls;
    stats.textures = gpu.textures;
    stats.memory = gpu.memory;
  }

  private walk(node: Node, depth: number, above: number): void {
    const opacity = (above * node.opacity) / 255;
    if (!node.active || opacity <= 0) return;
    const place = this.placeOf(node, depth);
    const { pen, quads } = this;
    const { mask, effect } = node;
    const { grey } = pen;
    if (mask) quads.clips.push(clipOf(node, place, mask.inverted));
    if (effect?.kind === 'grey') pen.grey = Math.max(grey, effect.strength);
    const blurs = effect?.kind === 'radialBlur' && effect.strength > 0;
    if (blurs) this.beginBlur();

    const visual = node.visual as (Visual & Component) | undefined;
    if (visual?.enabled) {
      pen.place = place;
      pen.opacity = opacity;
      this.stats.views++;
      DRAW[visual.visualKind]?.(visual, node, pen);
    }
    const children = node.drawOrder;
    for (let i = 0; i < children.length; i++) this.walk(children[i]!, depth + 1, opacity);

    if (blurs) this.endBlur(effect);
    pen.grey = grey;
    if (mask) quads.clips.pop();
  }

  private placeOf(node: Node, depth: number): Place {
    const { own, places } = this;
    places[depth + 1] ??= newPlace();
    const place = places[depth + 1]!;
    const { scaleX, scaleY, angle } = node;
    if (angle === 0) {
      own[0] = scaleX;
      own[1] = 0;
      own[2] = 0;
      own[3] = scaleY;
    } else {
      const radians = (angle * Math.PI) / 180;
      const cos = Math.cos(radians);
      const sin = Math.sin(radians);
      own[0] = cos * scaleX;
      own[1] = sin * scaleX;
      own[2] = -sin * scaleY;
      own[3] = cos * scaleY;
    }
    own[4] = node.x;
    own[5] = node.y;
    placeIn(places[depth]!, own, 0, place);
    if (node.camera) see(node, place);
    return place;
  }

  private beginBlur(): void {
    this.quads.flush();
    this.gpu.beginAside();
    this.lastEffect = this.frame;
  }

  private endBlur({ center, strength }: PictureEffect): void {
    this.quads.flush();
    this.gpu.endAside(center?.x ?? 0.5, center?.y ?? 0.5, strength);
  }
}

/** A camera shows its subtree from its own point, whatever lies above it. */
function see(node: Node, place: Place): void {
  const zero = node.toScreen();
  const right = node.toScreen({ x: 1, y: 0 });
  const up = node.toScreen({ x: 0, y: 1 });
  place[0] = right.x - zero.x;
  place[1] = right.y - zero.y;
  place[2] = up.x - zero.x;
  place[3] = up.y - zero.y;
  place[4] = zero.x;
  place[5] = zero.y;
}
