// The busy picture as game code would write it: components on nodes.
import { Component, type Need } from '../src/engine/component';
import { type Bone, type BoneKey, figure } from '../src/engine/figure/FigureData';
import { Node } from '../src/engine/node';
import type { Picture } from '../src/engine/pictures';
import { Figure } from '../src/engine/visuals/Figure';
import { Label } from '../src/engine/visuals/Label';
import { Sprite } from '../src/engine/visuals/Sprite';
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

class Flying extends Component {
  speed!: Need<{ x: number; y: number; spin: number }>;

  override update(dt: number): void {
    const { node, speed } = this;
    node.x = wrap(node.x + speed.x * dt, 720);
    node.y = wrap(node.y + speed.y * dt, 1280);
    node.angle += speed.spin * dt;
  }
}

class Counting extends Component {
  index!: Need<number>;
  label!: Need<Label>;
  private frame = 0;

  override update(): void {
    this.label.text = numberAt(this.index, this.frame++);
  }
}

const swing = (sign: number): Record<string, BoneKey> =>
  Object.fromEntries(PARTS.filter(([, , , , way]) => way !== 0).map(([name, , , , way]) => [name, way * sign]));

const fighter = figure({
  pictures: 'hero',
  bones: Object.fromEntries(PARTS.map(([name, parent, x, y]): [string, Bone] => [name, [parent, x, y]])),
  slots: PARTS.map(([name]) => name),
  motions: { run: { length: STEPS, plays: 0, keys: { 0: swing(1), [STEPS / 2]: swing(-1) } } },
});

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
    const label = node.add(Label, { size: 32 });
    node.add(Counting, { index: i, label });
    nodes.push(node);
  }
  return nodes;
}
