// One of everything that a node can show, each at its own place: for the eye, and for the test that looks at pixels.

import { registerBundle } from '../../src/engine/bundles';
import { figure } from '../../src/engine/figure/FigureData';
import { host } from '../../src/engine/host/host';
import { Node } from '../../src/engine/node';
import { type Picture, type PictureGroup, toPictures } from '../../src/engine/pictures';
import { Spotlight } from '../../src/engine/visuals/effects';
import { Afterimage, Figure } from '../../src/engine/visuals/Figure';
import { Label } from '../../src/engine/visuals/Label';
import { Particles } from '../../src/engine/visuals/Particles';
import { RectMask } from '../../src/engine/visuals/RectMask';
import { RichText } from '../../src/engine/visuals/RichText';
import { Fill, Shape } from '../../src/engine/visuals/Shape';
import { Sprite } from '../../src/engine/visuals/Sprite';

void [figure, registerBundle, Afterimage, Figure];

const SHEET = `<svg xmlns="http://www.w3.org/2000/svg" width="256" height="128" viewBox="0 0 256 128">
  <path d="M1 1H31V31H1Z" fill="#e03030"/><path d="M31 1H61V31H31Z" fill="#30c030"/>
  <path d="M1 31H31V61H1Z" fill="#3050e0"/><path d="M31 31H61V61H31Z" fill="#f0d020"/>
  <rect x="66" y="2" width="58" height="58" rx="18" fill="#ffe9c4" stroke="#3a2a35" stroke-width="4"/>
  <path d="M129 1h40v40h-40z" fill="#86c55c"/><circle cx="149" cy="21" r="12" fill="#c3e28c"/>
  <circle cx="200" cy="30" r="26" fill="#fff"/>
</svg>`;

const GROUP: PictureGroup = {
  sheets: [{ url: `data:image/svg+xml,${encodeURIComponent(SHEET)}`, width: 256, height: 128 }],
  pictures: {
    flag: { sheet: 0, x: 1, y: 1, w: 60, h: 60, ox: 30, oy: 30 },
    frame: { sheet: 0, x: 64, y: 0, w: 62, h: 62, ox: 31, oy: 31, slice: [24, 24, 24, 24] },
    tile: { sheet: 0, x: 129, y: 1, w: 40, h: 40, ox: 20, oy: 20 },
    ball: { sheet: 0, x: 172, y: 2, w: 56, h: 56, ox: 28, oy: 28 },
  },
};

export default async function kinds(): Promise<Node[]> {
  await host().prepare(GROUP);
  const pictures = toPictures(GROUP);
  const picture = (name: string): Picture => pictures.get(name)!;
  const nodes: Node[] = [];
  const at = (x: number, y: number, width = 0, height = 0): Node => {
    const node = new Node(`${x},${y}`, { x, y, width, height });
    nodes.push(node);
    return node;
  };
  at(360, 780, 720, 1560).add(Fill);
  nodes[0]!.color = 0x24423c;

  const flags = 1180;
  at(60, flags).add(Sprite, { picture: picture('flag') });
  at(140, flags).add(Sprite, { picture: picture('flag'), flipX: true });
  at(220, flags).add(Sprite, { picture: picture('flag'), grey: true });
  at(300, flags).add(Sprite, { picture: picture('flag'), add: true });
  at(380, flags).add(Sprite, { picture: picture('flag'), mode: 'filled', fill: 'left', filled: 0.25 });
  at(460, flags).add(Sprite, { picture: picture('flag'), mode: 'filled', fill: 'top', filled: 0.25 });
  at(540, flags).add(Sprite, { picture: picture('flag'), mode: 'filled', fill: 'clock', filled: 0.625 });
  const turned = at(620, flags);
  turned.add(Sprite, { picture: picture('flag') });
  turned.angle = 20;

  at(120, 1060, 200, 100).add(Sprite, { picture: picture('frame'), mode: 'sliced' });
  at(330, 1060, 170, 100).add(Sprite, { picture: picture('tile'), mode: 'tiled' });
  const tinted = at(500, 1060);
  tinted.add(Sprite, { picture: picture('ball') });
  tinted.color = 0xff8040;
  const half = at(580, 1060);
  half.add(Sprite, { picture: picture('ball') });
  half.opacity = 128;

  at(200, 960).add(Label, { text: '苔民 Moss 123', size: 40 });
  at(520, 960).add(Label, {
    text: '描边 Outline',
    size: 40,
    outline: { color: 0x3a2a35, width: 4 },
    shadow: { color: 0x000000, x: 0, y: -4 },
  });
  at(200, 890).add(Label, { text: 'small text 小字 0123456789', size: 20 });
  at(520, 890).add(RichText, { text: '得到<color=#ffd040>1200</color>金币<size=40>!</size>', size: 28 });

  const masked = at(110, 780, 120, 60);
  masked.add(RectMask);
  masked.attach(new Node('flag', { x: 40 })).add(Sprite, { picture: picture('flag') });
  const hole = at(260, 780, 40, 40);
  hole.add(RectMask, { inverted: true });
  hole.attach(new Node('fill', { width: 100, height: 80 })).add(Fill);
  const tilted = at(400, 780, 60, 60);
  tilted.angle = 45;
  tilted.add(RectMask);
  tilted.attach(new Node('fill', { width: 100, height: 100 })).add(Sprite, { picture: picture('flag') });
  const grey = at(530, 780);
  grey.effect = { kind: 'grey', strength: 1 };
  grey.attach(new Node('flag')).add(Sprite, { picture: picture('flag') });
  const blurred = at(640, 780);
  blurred.effect = { kind: 'radialBlur', strength: 0.1, center: { x: 0.5, y: 0.5 } };
  blurred.attach(new Node('flag')).add(Sprite, { picture: picture('flag') });

  at(110, 640).add(Shape, {
    drawn: [
      { kind: 'rect', x: -80, y: -50, width: 90, height: 90, radius: 20, fill: 0xf2ac48, line: 0x3a2a35, lineWidth: 4 },
      { kind: 'circle', x: 50, y: 0, radius: 36, fill: 0x5d9fdd, fillAlpha: 0.7 },
    ],
  });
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
  const fill = at(450, 640, 120, 90);
  fill.add(Fill, { radius: 24 });
  fill.color = 0x86c55c;

  at(620, 640).add(Particles, {
    pictures: [picture('ball')],
    rate: 40,
    life: 1,
    speed: [40, 90],
    startScale: 0.4,
    add: true,
    startColor: 0xffb030,
  });
  at(360, 420, 680, 260).add(Spotlight, { centerX: -100, radius: 70, soft: 40, strength: 0.7 });
  return nodes;
}
