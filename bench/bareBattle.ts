// The same picture written by hand with PixiJS alone and nothing round it: the least that it can cost there.
import { Assets, Container, Rectangle, Sprite, Texture, WebGLRenderer } from 'pixi.js';
import type { PictureIndex } from '../src/engine/pictures';
import {
  FIGHTERS,
  FLYING,
  fighterPlace,
  flyingSpeed,
  flyingStart,
  NUMBERS,
  numberAt,
  numberPlace,
  PARTS,
  STEPS,
  wrap,
} from './crowd';

/**
 * `update` takes seconds and only moves things; nothing is drawn until `render`, so the two can be
 * timed together or apart.
 */
export interface BareBattle {
  update(dt: number): void;
  render(): void;
  gl: WebGL2RenderingContext;
}

/**
 * The canvas needs its final size in pixels before the call, because the renderer takes its width
 * and height from it. `scale` is the number of pixels for one unit of the 720 x 1280 picture.
 */
export async function bareBattle(canvas: HTMLCanvasElement, index: PictureIndex, scale: number): Promise<BareBattle> {
  const renderer = new WebGLRenderer();
  await renderer.init({ canvas, width: canvas.width, height: canvas.height, antialias: true });
  // `Promise.all` keeps the order of `index.sheets`, and `cut` relies on it when it looks a sheet
  // up by number. With `scale` as the resolution, the frames can be given in units instead of
  // pixels.
  const sheets = await Promise.all(
    index.sheets.map(({ url }) => Assets.load<Texture>({ src: url, data: { resolution: scale } })),
  );
  // `ox` and `oy` give the origin from the left and the bottom edge, while an anchor in PixiJS
  // counts from the top, hence the `1 -`: with `oy` 15 and `h` 60 the anchor is at 0.75.
  const cut = (name: string) => {
    const { sheet, x, y, w, h, ox, oy } = index.pictures[name]!;
    const texture = new Texture({ source: sheets[sheet]!.source, frame: new Rectangle(x, y, w, h) });
    return { texture, anchor: { x: ox / w, y: 1 - oy / h } };
  };

  const stage = new Container({ scale });
  const parts: { part: Container; way: number }[] = [];
  for (let i = 0; i < FIGHTERS; i++) {
    const { x, y } = fighterPlace(i);
    // In `crowd.ts` y grows upwards, in PixiJS downwards, so each place is mirrored at 1280: the
    // first fighter at y 480 stands at 800 here.
    const fighter = stage.addChild(new Container({ x, y: 1280 - y }));
    // Some parts overlap in another order than ours; as many pictures move as far.
    const bones = new Map<string, Container>();
    // Makes the parent first by calling itself, because `PARTS` goes by depth and not by descent:
    // the cape comes before the torso it hangs from. The map makes sure that each part gets one
    // container only.
    const bone = (name: string): Container => {
      let found = bones.get(name);
      if (!found) {
        const [, parent, px, py, way] = PARTS.find((part) => part[0] === name)!;
        found = (parent === null ? fighter : bone(parent)).addChild(new Container({ x: px, y: -py }));
        bones.set(name, found);
        // Degrees become radians, and the sign turns because the y axis does: a swing of 38 is
        // stored as about -0.66.
        parts.push({ part: found, way: (-way * Math.PI) / 180 });
      }
      return found;
    };
    for (const [name] of PARTS) bone(name).addChild(new Sprite(cut(`hero/${name}`)));
  }

  const { texture } = cut('hero/hand');
  const flying = Array.from({ length: FLYING }, (_, i) => {
    const { x, y } = flyingStart(i);
    return { sprite: stage.addChild(new Sprite({ texture, anchor: 0.5, x, y: 1280 - y })), speed: flyingSpeed(i) };
  });
  // Its own texts lay themselves out anew at each change; nobody who counts milliseconds would use them here.
  const digits = digitTextures(40 * scale);
  // Four sprites make one number, 19 units apart around its middle: at -28.5, -9.5, 9.5 and 28.5.
  // Their own scale undoes that of the stage, because the digits are already drawn in pixels.
  const numbers = Array.from({ length: NUMBERS }, (_, i) => {
    const { x, y } = numberPlace(i);
    return Array.from({ length: 4 }, (_, place) =>
      stage.addChild(
        new Sprite({ texture: digits[0]!, anchor: 0.5, scale: 1 / scale, x: x + (place - 1.5) * 19, y: 1280 - y }),
      ),
    );
  });

  let time = 0;
  let frame = 0;
  return {
    gl: renderer.gl as WebGL2RenderingContext,
    update(dt) {
      time += dt;
      // One full wave in `STEPS` seconds: 1 at the start, -1 after 0.3 s, and 1 again after 0.6 s.
      // The angles are set from the total time and not added up, so they cannot drift.
      const way = Math.cos((time / STEPS) * 2 * Math.PI);
      for (const one of parts) one.part.rotation = one.way * way;
      for (const { sprite, speed } of flying) {
        sprite.x = wrap(sprite.x + speed.x * dt, 720);
        // Minus, because y points down here; the spin is subtracted for the same reason.
        sprite.y = wrap(sprite.y - speed.y * dt, 1280);
        sprite.rotation -= (speed.spin * dt * Math.PI) / 180;
      }
      for (let i = 0; i < numbers.length; i++) {
        const text = numberAt(i, frame);
        // 48 is the character code of "0", so "1379" picks the textures 1, 3, 7 and 9. `numberAt`
        // gives exactly four digits, which fits the four places.
        for (let place = 0; place < 4; place++) numbers[i]![place]!.texture = digits[text.charCodeAt(place) - 48]!;
      }
      frame++;
    },
    render() {
      renderer.render(stage);
    },
  };
}

/**
 * Draws the ten digits side by side into one canvas, each in a square cell. All ten textures share
 * that source, so changing a digit changes only the frame that is read, not the image.
 */
function digitTextures(size: number): Texture[] {
  const canvas = document.createElement('canvas');
  canvas.width = size * 10;
  canvas.height = size;
  const pen = canvas.getContext('2d')!;
  pen.font = `${size * 0.8}px sans-serif`;
  pen.fillStyle = '#fff';
  for (let i = 0; i < 10; i++) pen.fillText(String(i), size * (i + 0.25), size * 0.8);
  const source = Texture.from(canvas).source;
  return Array.from({ length: 10 }, (_, i) => new Texture({ source, frame: new Rectangle(i * size, 0, size, size) }));
}
