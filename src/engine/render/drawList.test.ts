/*
 * Checks which frames and which quads a DrawList passes on to the GPU. A real QuadBatch and
 * DrawList run against a stub that keeps one number per frame in `sent`: beginFrame opens an
 * entry, and draw adds its quads to it. The tests draw through `quads`, and `show` flushes the
 * batch before it submits the list.
 */
import { beforeEach, expect, test } from 'vitest';
import { screen } from '../screen';
import { DrawList } from './DrawList';
import { newTransform, QuadBatch } from './QuadBatch';
import { Texture, type TextureRegion } from './Texture';

const canvas = { width: 360, height: 780 };
/** Number of quads in each frame that was sent to the GPU. */
let sent: number[] = [];
let drawing: DrawList;
let quads: QuadBatch;

beforeEach(() => {
  sent = [];
  const gpu = {
    canvas,
    beginFrame: () => sent.push(0),
    // Replaces the last entry by its sum with `count`: draws of 3 and 4 quads leave a single 7.
    // Needs the 0 from beginFrame.
    draw: (_: Uint8Array, count: number) => sent.push(sent.pop()! + count),
    beginOffscreen() {},
    endOffscreen() {},
  };
  drawing = new DrawList(gpu as never);
  quads = new QuadBatch(drawing);
});

function show(): void {
  quads.flush();
  drawing.submit();
}

function box({ x = 0, opacity = 1, width = screen.width, angle = 0 } = {}): void {
  const transform = newTransform();
  transform.set([Math.cos(angle), Math.sin(angle), -Math.sin(angle), Math.cos(angle), x, 0]);
  quads.tint(0x336699, opacity);
  quads.plain(transform, 0, width, 0, screen.height);
}

test("an unchanged frame isn't drawn again, and any change draws it once", () => {
  const texture = Object.assign(new Texture(), { handle: {} });
  const region: TextureRegion = { texture, u0: 0, u1: 1, vTop: 0, vBottom: 1, left: 0, right: 9, top: 9, bottom: 0 };
  let x = 0;
  const isDrawn = () => {
    const before = sent.length;
    quads.tint(0xffffff, 1);
    quads.picture(newTransform(), region);
    box({ x, width: 20 });
    show();
    return sent.length > before;
  };
  expect(isDrawn()).toBe(true);
  expect(isDrawn()).toBe(false);
  const changes = {
    'something has moved': () => x++,
    'a texture was redrawn': () => Object.assign(texture, { handle: {} }),
    'a texture was removed': () => Object.assign(texture, { handle: undefined }),
    'the window has a new size': () => canvas.height++,
    'the screen has lost its content': () => drawing.invalidate(),
  };
  for (const [what, change] of Object.entries(changes)) {
    change();
    expect(isDrawn(), what).toBe(true);
    expect(isDrawn(), what).toBe(false);
  }
});

test("what lies behind an opaque box that covers the screen isn't drawn, everything else is", () => {
  const drawnBelow = (cover: () => void) => {
    for (let i = 0; i < 5; i++) box({ x: i, width: 20 });
    cover();
    box({ width: 30 });
    show();
    // Takes off the cover and the box above it, so 7 quads mean that all five small boxes were
    // drawn, and 2 mean none.
    return sent.pop()! - 2;
  };
  expect(drawnBelow(() => box())).toBe(0);
  expect(drawnBelow(() => box({ opacity: 0.99 }))).toBe(5);
  // Shifted by one unit, the box leaves a strip at the left edge uncovered.
  expect(drawnBelow(() => box({ x: 1 }))).toBe(5);
  expect(drawnBelow(() => box({ width: screen.width - 1 }))).toBe(5);
  expect(drawnBelow(() => box({ angle: 0.1 }))).toBe(5);
  const blurred = () => {
    // The five boxes must leave the batch before the offscreen part begins, and the full-size box
    // before it ends, so that each lands on its own side.
    quads.flush();
    drawing.beginOffscreen();
    box();
    quads.flush();
    drawing.endOffscreen(0.5, 0.5, 0.1);
  };
  expect(drawnBelow(blurred)).toBe(5);
});
