// Overview pages: many figures or effects side by side, to compare their style, and one motion frame by frame.
import { allAssets, getAsset, type Prefab } from '../src/engine/bundles';
import { Component, type Need } from '../src/engine/component';
import { director } from '../src/engine/director';
import type { FigureData } from '../src/engine/figure/FigureData';
import { Node } from '../src/engine/node';
import { DESIGN_WIDTH, screen, screenBox } from '../src/engine/screen';
import { Figure } from '../src/engine/visuals/Figure';
import { Label } from '../src/engine/visuals/Label';
import { RectMask } from '../src/engine/visuals/RectMask';
import { Fill } from '../src/engine/visuals/Shape';
import { Sprite } from '../src/engine/visuals/Sprite';
import { ClipPlayer } from '../src/engine/widgets/ClipPlayer';
import { type Size, sizeOf, spreadOf } from './sizeOf';

/** Second of each loop at which all exhibits show their strongest moment. */
export const STRONGEST_AT = 2;
const LOOP_SECONDS = 3.4;
const INK = 0x3a2a35;
/** Colour of the ground on which players see the effects. */
const MEADOW = 0x8fc96d;
const FRAME = 1 / 60;

/** Pages by the name in `?sheet=`. */
export const overviews: Readonly<Record<string, () => void>> = {
  figures: showFigures,
  effects: showEffects,
};

interface Exhibit {
  name: string;
  /** Called in every loop. */
  make: Prefab;
  /** Seconds from its start to its strongest moment. */
  moment: number;
}

class ExhibitLoop extends Component {
  exhibit!: Need<Exhibit>;
  private time = 0;
  private shown: Node | undefined;

  override update(dt: number): void {
    this.time += dt;
    if (!this.shown && this.time > STRONGEST_AT - this.exhibit.moment) {
      this.shown = this.node.attach(this.exhibit.make());
      // Full-screen effects centre this node on the screen; here it belongs in the box.
      const middle = this.shown.findDeep('middle');
      if (middle) middle.x = middle.y = 0;
      clipsOf(this.shown)?.play();
    }
    if (this.time < LOOP_SECONDS) return;
    this.shown?.destroy();
    this.shown = undefined;
    this.time = 0;
  }
}

function grid<T>(things: readonly T[], columns: number, show: (thing: T, box: Node) => void): void {
  const width = screen.width / columns;
  const height = screen.height / Math.ceil(things.length / columns);
  things.forEach((thing, i) => {
    const x = ((i % columns) + 0.5) * width;
    const y = screen.height - (Math.floor(i / columns) + 0.5) * height;
    show(thing, director.root.attach(new Node('box', { x, y, width, height })));
  });
}

function write(box: Node, text: string): void {
  const node = box.attach(new Node('name', { y: -box.height * 0.45, width: box.width * 0.95, height: 14 }));
  node.color = INK;
  node.add(Label, { fit: 'shrink', size: 13, text });
}

// Figures

function newFigure(data: FigureData, motion: string): Node {
  const node = new Node(motion);
  const figure = node.add(Figure, { data });
  figure.player!.attach('weapon1', getAsset('character', 'figures/weapons', 'figure'), 'weapon1');
  figure.play(motion, { times: 0, fade: 0 });
  return node;
}

/** Shows each figure at rest and during an attack, or being hit if it has no attack. */
function showFigures(): void {
  const figures = allAssets('figure').filter(({ bundle, path }) => bundle === 'character' && !path.endsWith('weapons'));
  grid(figures, 3, ({ path, asset }, box) => {
    const { motions } = asset;
    const momentOf = (name: string) => motions[name]?.events?.find(([, text]) => text === 'onAttack')?.[0];
    const attack = Object.keys(motions).find((name) => momentOf(name) !== undefined);
    const size = sizeOf(asset);
    const scale = Math.min((box.width * 0.34) / size.width, (box.height * 0.62) / size.height, 0.7);
    const other = attack ?? ['hit', 'prison_hit', 'npc_girl_cry', 'idle_zhuanpan'].find((name) => name in motions);
    const exhibits = [
      { name: 'idle', at: -0.27, moment: 0.5 },
      { name: other, at: 0.13, moment: attack ? momentOf(attack)! + FRAME : 0.08 },
    ];
    for (const { name, at, moment } of exhibits) {
      const motion = name && name in motions ? name : Object.keys(motions)[0]!;
      const stand = box.attach(new Node('stand', { x: at * box.width, y: -box.height * 0.32 }));
      stand.scale = scale;
      stand.add(ExhibitLoop, { exhibit: { name: motion, moment, make: () => newFigure(asset, motion) } });
    }
    write(box, path.split('/').at(-1)!);
  });
}

/** Shows each motion as a row of `count` frames, starting from the resting pose. */
export function showFrames(data: FigureData, motions: readonly string[], count: number): void {
  const size = sizeOf(data);
  const columns = motions.length === 1 ? Math.ceil(Math.sqrt(count * 0.5)) : count;
  const moments = motions.flatMap((motion) =>
    Array.from({ length: count }, (_, i) => ({ motion, time: (i * data.motions[motion]!.length) / (count - 1) })),
  );
  grid(moments, columns, ({ motion, time }, box) => {
    const node = box.attach(newFigure(data, 'idle' in data.motions ? 'idle' : motion));
    node.scale = Math.min((box.width * 0.6) / size.width, (box.height * 0.6) / size.height, 1.4);
    node.y = -box.height * 0.34;
    const figure = node.need(Figure);
    figure.player!.look();
    figure.play(motion, { times: 1 });
    figure.player!.advance(Math.max(time, 0.001));
    figure.timeScale = 0;
    write(box, `${motions.length > 1 && !time ? motion : ''} ${time.toFixed(2)}`);
  });
}

// Effects

function showEffects(): void {
  const ground = director.root.attach(screenBox('ground'));
  ground.color = MEADOW;
  ground.add(Fill);
  const effects = allAssets('prefab').filter(({ path }) => /^prefabs\/(effect|magicUnit)\//.test(path));
  const seen = effects.flatMap(({ path, asset }) => {
    const strongest = strongestOf(asset);
    return strongest ? [{ name: path.split('/').at(-1)!, make: asset, ...strongest }] : [];
  });
  grid(seen, 7, ({ size, ...exhibit }, box) => {
    const fits = Math.min((box.width * 0.9) / size.width, (box.height * 0.8) / size.height);
    const stand = box.attach(new Node('stand'));
    if (size.width > DESIGN_WIDTH) box.add(RectMask);
    // Full-screen effects are scaled to the width of the box.
    stand.scale = size.width > DESIGN_WIDTH ? box.width / DESIGN_WIDTH : Math.min(fits, 0.7);
    if (size.width <= DESIGN_WIDTH) {
      stand.x = -size.x * stand.scaleX;
      stand.y = box.height * 0.06 - size.y * stand.scaleY;
    }
    stand.add(ExhibitLoop, { exhibit });
    write(box, exhibit.name.replace(/^(battle_effect|skilleffect|magicunit)_/, ''));
  });
}

function clipsOf(node: Node): ClipPlayer | undefined {
  return node.getAllBelow(ClipPlayer).find(({ clips }) => Object.keys(clips).length > 0);
}

/**
 * Finds the moment in which the effect is most visible, and its size then. Returns undefined if nothing is ever
 * visible.
 */
function strongestOf(make: Prefab): { moment: number; size: Size } | undefined {
  const node = director.root.attach(make());
  const player = clipsOf(node);
  let best: { moment: number; size: Size } | undefined;
  let most = 0;
  const length = player?.lengthOf(player.first || Object.keys(player.clips)[0]!) ?? 0;
  for (let moment = FRAME; moment < length; moment += FRAME) {
    player!.play(undefined, { from: moment });
    const strength = strengthOf(node, 1, 1);
    if (strength <= most * 1.02) continue;
    most = strength;
    best = { moment, size: spreadOf(node) };
  }
  node.destroy();
  return best;
}

/** Estimates visibility by size and opacity. Soft lights count little, because they are always large. */
function strengthOf(node: Node, scale: number, opacity: number): number {
  if (!node.active) return 0;
  const own = scale * Math.sqrt(Math.abs(node.scaleX * node.scaleY));
  const seen = (opacity * node.opacity) / 255;
  const soft = node.get(Sprite)?.picture?.name.startsWith('light/') ? 0.1 : 1;
  let strength = node.visual ? seen * own * Math.sqrt(node.width * node.height) * soft : 0;
  for (const child of node.children) strength += strengthOf(child, own, seen);
  return strength;
}
