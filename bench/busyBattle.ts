// Scene for the benchmarks, written like game code: running fighters, flying pictures, and numbers that change in every
// frame.
import { Component, type Need } from '../src/engine/component';
import { type Bone, type BoneKey, figure } from '../src/engine/figure/FigureData';
import { Node } from '../src/engine/node';
import type { Picture } from '../src/engine/pictures';
import { Figure } from '../src/engine/visuals/Figure';
import { Label } from '../src/engine/visuals/Label';
import { Sprite } from '../src/engine/visuals/Sprite';

const FIGHTERS = 20;
const FLYING = 200;
const NUMBERS = 60;

/** Parts of a fighter, back to front: picture, parent part, position, and swing in degrees. */
const PARTS = [
  ['cape', 'torso', 2, 40, 16],
  ['hair-back', 'head', 0, 0, 6],
  ['arm-far', 'torso', 15, 36, 30],
  ['fore-far', 'arm-far', 0, -13, 20],
  ['leg-far', 'torso', 11, 0, 38],
  ['foot-far', 'leg-far', 0, -26, 14],
  ['leg-near', 'torso', -11, 0, -38],
  ['foot-near', 'leg-near', 0, -26, -14],
  ['torso', null, 0, 40, 4],
  ['head', 'torso', 0, 46, 5],
  ['face', 'head', 0, 0, 0],
  ['hair-front', 'head', 0, 0, 3],
  ['arm-near', 'torso', -17, 35, -30],
  ['fore-near', 'arm-near', 0, -13, -20],
] as const;

/** Seconds for two steps. */
const STEPS = 0.6;

/**
 * Rows of five: fighter 7 is in column 2 of row 1, at x 360 and y 620.
 */
const fighterPlace = (i: number) => ({ x: 90 + (i % 5) * 135, y: 480 + Math.floor(i / 5) * 140 });
/**
 * Multiplying and taking the remainder scatters the pictures without chance, so every run measures
 * the same scene. Number 10 starts at x 250 and y 710.
 */
const flyingStart = (i: number) => ({ x: (i * 97) % 720, y: 100 + ((i * 61) % 1000) });
/**
 * Units a second from -100 to 99 across and from -80 to 79 upwards, and a spin of 0 to 240 degrees
 * a second.
 */
const flyingSpeed = (i: number) => ({ x: ((i * 37) % 200) - 100, y: ((i * 53) % 160) - 80, spin: (i % 7) * 40 });
const numberPlace = (i: number) => ({ x: 60 + (i % 6) * 120, y: 160 + Math.floor(i / 6) * 100 });
/**
 * The remainder stays below 9000, so the text has four digits always, from 1000 to 9999. Number 1
 * in frame 2 shows 1393. From one frame to the next the value moves by 7, so no text stays the
 * same.
 */
const numberAt = (i: number, frame: number) => String(1000 + ((i * 379 + frame * 7) % 9000));

/**
 * Shifts by one size at most: 725 of 720 becomes 5. A step must therefore be shorter than `size`,
 * or the value stays outside for a while. The borders themselves, 0 and `size`, are left as they
 * are.
 */
const wrap = (value: number, size: number) => (value < 0 ? value + size : value > size ? value - size : value);

class Flying extends Component {
  speed!: Need<{ x: number; y: number; spin: number }>;

  override update(dt: number): void {
    const { node, speed } = this;
    node.x = wrap(node.x + speed.x * dt, 720);
    node.y = wrap(node.y + speed.y * dt, 1280);
    node.angle += speed.spin * dt;
  }
}

/**
 * `index` tells the numbers apart, and `frame` counts updates instead of seconds, so the text
 * changes in each update however long it took.
 */
class Counting extends Component {
  index!: Need<number>;
  label!: Need<Label>;
  private frame = 0;

  override update(): void {
    this.label.text = numberAt(this.index, this.frame++);
  }
}

/**
 * One pose of the run: each part turned to its full swing, or to the opposite with -1. Parts that
 * do not swing, such as the face, get no key at all.
 */
const swing = (sign: number): Record<string, BoneKey> =>
  Object.fromEntries(PARTS.filter(([, , , , way]) => way !== 0).map(([name, , , , way]) => [name, way * sign]));

/**
 * One description that all fighters share. The run has two keys, a pose at 0 and its mirror image
 * at 0.3 s, half of `STEPS`.
 */
const fighter = figure({
  pictures: 'hero',
  bones: Object.fromEntries(PARTS.map(([name, parent, x, y]): [string, Bone] => [name, [parent, x, y]])),
  slots: PARTS.map(([name]) => name),
  motions: { run: { length: STEPS, plays: 0, keys: { 0: swing(1), [STEPS / 2]: swing(-1) } } },
});

/**
 * Builds the nodes but attaches them nowhere; that is left to the caller. Fighters come first,
 * then the flying pictures, then the numbers.
 */
export function busyBattle(flyer: Picture | undefined): Node[] {
  const nodes: Node[] = [];
  for (let i = 0; i < FIGHTERS; i++) {
    const node = new Node(`fighter${i}`, fighterPlace(i));
    node.add(Figure, { data: fighter }).play('run');
    nodes.push(node);
  }
  for (let i = 0; i < FLYING; i++) {
    const node = new Node(`flying${i}`, flyingStart(i));
    node.add(Sprite, { picture: flyer });
    node.add(Flying, { speed: flyingSpeed(i) });
    nodes.push(node);
  }
  for (let i = 0; i < NUMBERS; i++) {
    const node = new Node(`number${i}`, numberPlace(i));
    // The label has to exist before `Counting` is added, which gets it handed over and writes into
    // it.
    const label = node.add(Label, { size: 32 });
    node.add(Counting, { index: i, label });
    nodes.push(node);
  }
  return nodes;
}
