// Shows every kind of visual once. `test/kinds.test.ts` checks the pixels.
import { loadBundle, picture, registerBundle } from '../../src/engine/bundles';
import { Camera } from '../../src/engine/camera';
import { figure } from '../../src/engine/figure/FigureData';
import { Node } from '../../src/engine/node';
import type { Picture, PictureIndex } from '../../src/engine/pictures';
import { Spotlight } from '../../src/engine/visuals/effects';
import { Afterimage, Figure } from '../../src/engine/visuals/Figure';
import { Label } from '../../src/engine/visuals/Label';
import { Particles } from '../../src/engine/visuals/Particles';
import { RectMask } from '../../src/engine/visuals/RectMask';
import { RichText } from '../../src/engine/visuals/RichText';
import { Fill, Shape } from '../../src/engine/visuals/Shape';
import { Sprite } from '../../src/engine/visuals/Sprite';
import { loadFont } from '../loadFont';

/** The tile extends beyond its edges, as the build draws it, to avoid seams. */
const SHEET = `<svg xmlns="http://www.w3.org/2000/svg" width="256" height="128" viewBox="0 0 256 128">
  <path d="M1 1H31V31H1Z" fill="#e03030"/><path d="M31 1H61V31H31Z" fill="#30c030"/>
  <path d="M1 31H31V61H1Z" fill="#3050e0"/><path d="M31 31H61V61H31Z" fill="#f0d020"/>
  <rect x="66" y="2" width="58" height="58" rx="18" fill="#ffe9c4" stroke="#3a2a35" stroke-width="4"/>
  <path d="M128 0h42v42h-42z" fill="#86c55c"/><circle cx="149" cy="21" r="12" fill="#c3e28c"/>
  <circle cx="200" cy="30" r="26" fill="#fff"/>
</svg>`;

/**
 * A bundle's index written by hand. `ox` and `oy` are half of the size, which puts each origin in
 * the middle, and `x` and `y` leave out the outer pixel of the flag and the tile.
 */
const PICTURES: PictureIndex = {
  sheets: [{ url: `data:image/svg+xml,${encodeURIComponent(SHEET)}`, width: 256, height: 128 }],
  pictures: {
    'kinds/flag': { sheet: 0, x: 1, y: 1, w: 60, h: 60, ox: 30, oy: 30 },
    'kinds/frame': { sheet: 0, x: 64, y: 0, w: 62, h: 62, ox: 31, oy: 31, slice: [24, 24, 24, 24] },
    'kinds/tile': { sheet: 0, x: 129, y: 1, w: 40, h: 40, ox: 20, oy: 20 },
    'kinds/ball': { sheet: 0, x: 172, y: 2, w: 56, h: 56, ox: 28, oy: 28 },
  },
  layers: {},
};

/** Waves a flag that points to the left. */
const waver = figure({
  bones: { body: [null, 0, 0], flag: ['body', 50, 0] },
  pictures: 'kinds',
  slots: ['flag', { name: 'body', picture: 'ball' }],
  motions: { wave: { length: 1, plays: 0, keys: { 0: { flag: 90 } } } },
});

/**
 * Finds something only after the bundle `kinds` is loaded, so it must not be called while the
 * module is still being set up.
 */
const shown = (name: string) => picture('kinds', `kinds/${name}`);

/**
 * Makes a picture that belongs to no bundle: it carries its own bitmap in `source`, here a plain
 * orange square.
 */
async function fromElsewhere(): Promise<Picture> {
  const canvas = new OffscreenCanvas(8, 8);
  const pen = canvas.getContext('2d')!;
  pen.fillStyle = '#ff8000';
  pen.fillRect(0, 0, 8, 8);
  const source = await createImageBitmap(canvas);
  const sheet = { url: '', width: 8, height: 8 };
  return { name: '', width: 8, height: 8, anchorX: 0.5, anchorY: 0.5, sheet, x: 0, y: 0, source };
}

/**
 * The font and the bundle come first, because the labels and sprites below use them as soon as
 * they are made. Each node is one sample; they stand in rows, and the numbers 1380, 1180, 1060 and
 * so on are the heights of these rows.
 */
export default async function kinds(): Promise<Node[]> {
  await loadFont();
  // The bundle is handed over as an object from memory, so nothing has to be built for this scene.
  registerBundle('kinds', async () => ({ default: { modules: {}, pictures: PICTURES } }));
  await new Promise<void>((done) => loadBundle('kinds', () => done()));
  const nodes: Node[] = [];
  // Makes a node, names it after its place and collects it for the result. Things that go inside
  // another node are attached to that node instead and do not pass through here.
  const at = (x: number, y: number, width = 0, height = 0): Node => {
    const node = new Node(`${x},${y}`, { x, y, width, height });
    nodes.push(node);
    return node;
  };
  at(360, 780, 720, 1560).add(Fill);
  // The background is `nodes[0]` because it was made first; a call of `at` before it would give
  // the colour to another node.
  nodes[0]!.color = 0x24423c;

  // The flag has a different colour in each quarter, so a mirrored, turned or wrongly cut one can
  // be told from its pixels.
  const flags = 1180;
  at(60, flags).add(Sprite, { picture: shown('flag') });
  const mirrored = at(140, flags);
  mirrored.add(Sprite, { picture: shown('flag') });
  mirrored.scaleX = -1;
  at(220, flags).add(Sprite, { picture: shown('flag'), grey: true });
  at(300, flags).add(Sprite, { picture: shown('flag'), add: true });
  // A quarter of the 60 units is 15, so the edge falls inside the first colours and not on the
  // line between two.
  at(380, flags).add(Sprite, { picture: shown('flag'), mode: 'filled', fill: 'left', filled: 0.25 });
  at(460, flags).add(Sprite, { picture: shown('flag'), mode: 'filled', fill: 'top', filled: 0.25 });
  // 0.625 of a turn is 225 degrees, two and a half quarters, so the edge runs along a diagonal
  // through one colour.
  at(540, flags).add(Sprite, { picture: shown('flag'), mode: 'filled', fill: 'clock', filled: 0.625 });
  const turned = at(620, flags);
  turned.add(Sprite, { picture: shown('flag') });
  turned.angle = 20;

  // The picture is 62 wide with borders of 24, so only the 14 units between them stretch, here to
  // 152; the round corners keep their shape.
  at(120, 1060, 200, 100).add(Sprite, { picture: shown('frame'), mode: 'sliced' });
  // Neither side is a multiple of 40: 4.25 tiles across and 2.5 up, so that cut tiles are shown as
  // well.
  at(330, 1060, 170, 100).add(Sprite, { picture: shown('tile'), mode: 'tiled' });
  // The ball is white, so the colour of the node shows unchanged on it.
  const tinted = at(500, 1060);
  tinted.add(Sprite, { picture: shown('ball') });
  tinted.color = 0xff8040;
  const half = at(580, 1060);
  half.add(Sprite, { picture: shown('ball') });
  half.opacity = 128;

  // Chinese and Latin letters in one text, so both have to sit on the same line.
  at(200, 960).add(Label, { text: '苔民 Moss 123', size: 40 });
  at(520, 960).add(Label, {
    text: '描边 Outline',
    size: 40,
    outline: { color: 0x3a2a35, width: 4 },
    shadow: { color: 0x000000, x: 0, y: -4 },
  });
  at(200, 890).add(Label, { text: 'small text 小字 0123456789', size: 20 });
  at(520, 890).add(RichText, { text: '得到<color=#ffd040>1200</color>金币<size=40>!</size>', size: 28 });

  // The flag reaches from 10 to 70 across and the mask ends at 60, so a strip of 10 units on the
  // right is cut off.
  const masked = at(110, 780, 120, 60);
  masked.add(RectMask);
  masked.attach(new Node('flag', { x: 40 })).add(Sprite, { picture: shown('flag') });
  // Turned round: the fill of 100 x 80 shows only outside the 40 x 40 of the mask.
  const hole = at(260, 780, 40, 40);
  hole.add(RectMask, { inverted: true });
  hole.attach(new Node('fill', { width: 100, height: 80 })).add(Fill);
  // At 45 degrees the mask is no longer parallel to the screen, which an upright rectangle alone
  // could not cut.
  const tilted = at(400, 780, 60, 60);
  tilted.angle = 45;
  tilted.add(RectMask);
  tilted.attach(new Node('fill', { width: 100, height: 100 })).add(Sprite, { picture: shown('flag') });
  // The effect belongs to the node and acts on what is attached below it, whereas `grey` in the
  // row of flags belongs to a single sprite.
  const grey = at(530, 780);
  grey.effect = { kind: 'grey', strength: 1 };
  grey.attach(new Node('flag')).add(Sprite, { picture: shown('flag') });
  const blurred = at(640, 780);
  blurred.effect = { kind: 'radialBlur', strength: 0.1, center: { x: 0.5, y: 0.5 } };
  blurred.attach(new Node('flag')).add(Sprite, { picture: shown('flag') });

  at(110, 640).add(Shape, {
    drawn: [
      { kind: 'rect', x: -80, y: -50, width: 90, height: 90, radius: 20, fill: 0xf2ac48, line: 0x3a2a35, lineWidth: 4 },
      { kind: 'circle', x: 50, y: 0, radius: 36, fill: 0x5d9fdd, fillAlpha: 0.7 },
    ],
  });
  // The outline bends inwards at (0, -20), so the fill has to cope with a shape that is not
  // convex.
  at(300, 640).add(Shape, {
    drawn: [
      {
        kind: 'line',
        closed: true,
        points: [
          { x: -60, y: -50 },
          { x: 0, y: -20 },
          { x: 60, y: -50 },
          { x: 0, y: 60 },
        ],
        fill: 0xd9583f,
        line: 0xffffff,
        lineWidth: 5,
      },
    ],
  });
  // As with the background, the colour comes from the node and not from `Fill`.
  const fill = at(450, 640, 120, 90);
  fill.add(Fill, { radius: 24 });
  fill.color = 0x86c55c;

  // 40 a second that live for one second make about 40 at a time once it has run for a second.
  at(620, 640).add(Particles, {
    pictures: [shown('ball')!],
    rate: 40,
    life: 1,
    speed: [40, 90],
    startScale: 0.4,
    add: true,
    startColor: 0xffb030,
  });
  // The light sits 100 units left of the middle, so that a wrong sign or a wrong centre would
  // show.
  const night = at(360, 420, 680, 260);
  night.color = 0;
  night.add(Spotlight, { centerX: -100, radius: 70, soft: 40, strength: 0.7 });

  const figures = 1380;
  // Gives the figure back, so that the caller can change it or hand it to an afterimage.
  const actor = (x: number): Figure => {
    const one = at(x, figures).add(Figure, { data: waver, bundle: 'kinds' });
    one.play('wave');
    return one;
  };
  actor(60);
  Object.assign(actor(200), { glow: 0xff0000, glowStrength: 1 });
  // The figure that is copied stands at x 900, beyond the 720 of the background, so only its
  // afterimage is seen here.
  const past = at(340, figures);
  past.opacity = 128;
  past.add(Afterimage).take(actor(900));
  const seen = at(0, 0);
  // The zoom of 2 is evened out by the place of the flag: it hangs 690 above the eye, which
  // becomes 1380 and puts it in the row of the figures.
  const camera = new Camera(seen, new Node('eye', { x: 1000, y: 1000 }), { x: 0.7, y: 0 });
  camera.zoom = 2;
  seen.attach(new Node('flag', { x: 1000, y: 1000 + figures / 2 })).add(Sprite, { picture: shown('flag') });
  at(640, figures, 60, 60).add(Sprite, { picture: await fromElsewhere() });
  return nodes;
}
