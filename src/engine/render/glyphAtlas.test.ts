/*
 * Fills one atlas page after another with huge letters, against a stubbed canvas and GPU, and
 * counts the pages released.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { GlyphAtlas } from './GlyphAtlas';
import type { Texture } from './Texture';

afterEach(() => vi.unstubAllGlobals());

test('a full page of old letters is released, and never reused', () => {
  const ink = { actualBoundingBoxLeft: 0, actualBoundingBoxRight: 600, actualBoundingBoxAscent: 600 };
  const pen = {
    canvas: {},
    measureText: () => ({ ...ink, actualBoundingBoxDescent: 0 }),
    clearRect() {},
    fillText() {},
  };
  vi.stubGlobal('document', { createElement: () => ({ getContext: () => pen }) });
  // Holds textures that were blanked and not yet written to. `patch` takes its texture out, so a
  // second patch without a new `blank` fails the test.
  const clean = new Set<Texture>();
  const gpu = {
    blank: (texture: Texture) => clean.add(texture),
    patch: (texture: Texture) => expect(clean.delete(texture), 'a clean page').toBe(true),
    release: vi.fn(),
  };
  const letters = new GlyphAtlas(gpu as never);
  // Each letter fills a page.
  for (const letter of '一二三四五六七八九十') {
    // Called before each letter, as at the start of a frame.
    letters.clearIfFull();
    expect(letters.glyph(letters.face(600, false, 0), letter, 600, false, 0)).not.toBeNull();
  }
  // One more than the atlas keeps.
  expect(gpu.release).toHaveBeenCalledTimes(7);
});
