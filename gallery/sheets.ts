// Many things side by side, to see whether one hand has drawn them, and one motion frame by frame.
import { allAssets, getAsset, type Prefab } from '../src/engine/bundles';
import { Component, type Need } from '../src/engine/component';
import { director } from '../src/engine/director';
import type { FigureData } from '../src/engine/figure/FigureData';
import { Node } from '../src/engine/node';
import { screen } from '../src/engine/screen';
import { Figure } from '../src/engine/visuals/Figure';
import { Label } from '../src/engine/visuals/Label';
import { ClipPlayer } from '../src/engine/widgets/ClipPlayer';
import { sizeOf, spreadOf } from './sizeOf';

/** All that is on a sheet has its strongest moment together, this many seconds after its start, again and again. */
export const TOGETHER = 2;
/**
 * After the shared moment at 2 seconds this leaves 1.4 seconds for things to play out before they
 * are removed and the next round begins.
 */
const ROUND = 3.4;
const INK = 0x3a2a35;
/**
 * One frame at 60 per second. It is the step with which strongestOf searches a clip, and it is
 * added to the moment of a blow so that the event has just passed.
 */
const SMALLEST = 1 / 60;

/** By the name after `?sheet=`. */
export const sheets: Readonly<Record<string, () => void>> = {
  figures: showFigures,
  effects: showEffects,
};

interface Exhibit {
  name: string;
  /** Makes it anew for each round; it is put on the sheet `moment` seconds before all are at their best. */
  make: Prefab;
  moment: number;
}

/**
 * Shows its exhibit late enough for its moment to fall on TOGETHER, then removes it and starts
 * over. With a moment of 0.5 it appears at 1.5 seconds, is at its best at 2 and is destroyed at
 * 3.4.
 */
class Again extends Component {
  exhibit!: Need<Exhibit>;
  private time = 0;
  private shown: Node | undefined;

  override update(dt: number): void {
    this.time += dt;
    // A moment longer than TOGETHER makes this limit negative. The exhibit then appears on the
    // first update and reaches its best after the others.
    if (!this.shown && this.time > TOGETHER - this.exhibit.moment) {
      this.shown = this.node.attach(this.exhibit.make());
    }
    if (this.time < ROUND) return;
    this.shown?.destroy();
    this.shown = undefined;
    // The overshoot is dropped rather than carried over. Exhibits that get the same dt still
    // restart in the same frame and stay in step.
    this.time = 0;
  }
}

/** Rows of boxes that fill the screen. */
function grid<T>(things: readonly T[], columns: number, show: (thing: T, box: Node) => void): void {
  const width = screen.width / columns;
  // Rows are rounded up, so 10 things in 3 columns get 4 rows. An empty list divides by zero here,
  // but then no box is made.
  const height = screen.height / Math.ceil(things.length / columns);
  things.forEach((thing, i) => {
    const x = ((i % columns) + 0.5) * width;
    // Row 0 gets the largest y. On a screen 800 high with 4 rows, its middle is at 700.
    const y = screen.height - (Math.floor(i / columns) + 0.5) * height;
    show(thing, director.root.attach(new Node('box', { x, y, width, height })));
  });
}

/**
 * Positions count from the middle of the box, so -0.45 of the height puts the name just above the
 * lower edge.
 */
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

/** Everybody at rest and in the middle of a blow; who never strikes is struck. */
function showFigures(): void {
  // The weapons are stored as a figure too, but only serve as an attachment in newFigure.
  const figures = allAssets('figure').filter(({ bundle, path }) => bundle === 'character' && !path.endsWith('weapons'));
  grid(figures, 3, ({ path, asset }, box) => {
    const { motions } = asset;
    // An event is a list that starts with its time and its text. The result is the time of the
    // first 'onAttack', or undefined. A blow at time 0 is still a blow, so compare with undefined
    // and not for truth.
    const momentOf = (name: string) => motions[name]?.events?.find(([, text]) => text === 'onAttack')?.[0];
    const attack = Object.keys(motions).find((name) => momentOf(name) !== undefined);
    const size = sizeOf(asset);
    // Two figures share a box, so each gets only 38% of its width. A figure of 200 by 200 in a box
    // of 240 by 200 gets min(0.456, 0.62, 0.7) = 0.456.
    const scale = Math.min((box.width * 0.38) / size.width, (box.height * 0.62) / size.height, 0.7);
    const other = attack ?? ['hit', 'prison_hit', 'in', 'npc_girl_cry'].find((name) => name in motions);
    const exhibits = [
      { name: 'idle', at: -0.25, moment: 1 },
      { name: other, at: 0.22, moment: attack ? momentOf(attack)! + SMALLEST : 0.08 },
    ];
    for (const { name, at, moment } of exhibits) {
      // A figure without the wanted motion shows its first one, so both stands may show the same.
      const motion = name && name in motions ? name : Object.keys(motions)[0]!;
      // The stand carries place and scale, and outlives the rounds. Each new figure is attached
      // below it and needs neither.
      const stand = box.attach(new Node('stand', { x: at * box.width, y: -box.height * 0.32 }));
      stand.scale = scale;
      stand.add(Again, { exhibit: { name: motion, moment, make: () => newFigure(asset, motion) } });
    }
    write(box, path.split('/').at(-1)!);
  });
}

/** Each motion from left to right in so many moments, as it comes out of the resting pose. */
export function showFrames(data: FigureData, motions: readonly string[], count: number): void {
  const size = sizeOf(data);
  // Several motions get a row each, with one column for each moment. A single motion is wrapped
  // instead: 8 moments make 2 columns and 4 rows.
  const columns = motions.length === 1 ? Math.ceil(Math.sqrt(count * 0.5)) : count;
  // Both ends are included: a motion of 1.2 seconds in 4 moments gives 0, 0.4, 0.8 and 1.2. The
  // count must be at least 2, as 1 would divide by zero.
  const moments = motions.flatMap((motion) =>
    Array.from({ length: count }, (_, i) => ({ motion, time: (i * data.motions[motion]!.length) / (count - 1) })),
  );
  grid(moments, columns, ({ motion, time }, box) => {
    const node = box.attach(newFigure(data, 'idle' in data.motions ? 'idle' : motion));
    node.scale = Math.min((box.width * 0.6) / size.width, (box.height * 0.6) / size.height, 1.4);
    node.y = -box.height * 0.34;
    const figure = node.need(Figure);
    // Has the pose worked out while the resting motion is still the current one; the result itself
    // is not used. It must come before the next play.
    figure.player!.look();
    figure.play(motion, { times: 1 });
    // Even the first picture advances a little, so that the time passed is never 0.
    figure.player!.advance(Math.max(time, 0.001));
    // Holds the figure at this moment while game time goes on.
    figure.timeScale = 0;
    // The motion's name stands only at the start of its row, where the time is 0.
    write(box, `${motions.length > 1 && !time ? motion : ''} ${time.toFixed(2)}`);
  });
}

// Effects

function showEffects(): void {
  const effects = allAssets('prefab').filter(({ path }) => /^prefabs\/(effect|magicUnit)\//.test(path));
  // Effects without a strongest moment are left out, so the grid has no empty boxes.
  const seen = effects.flatMap(({ path, asset }) => {
    const strongest = strongestOf(asset);
    return strongest ? [{ name: path.split('/').at(-1)!, make: asset, ...strongest }] : [];
  });
  grid(seen, 7, ({ size, ...exhibit }, box) => {
    const scale = Math.min((box.width * 0.92) / size.width, (box.height * 0.8) / size.height, 0.7);
    // Moves the measured middle of the effect to the middle of the box, a little raised to leave
    // room for the name. With a middle at x 50 and a scale of 0.5, the stand goes to -25.
    const stand = box.attach(new Node('stand', { x: -size.x * scale, y: box.height * 0.06 - size.y * scale }));
    stand.scale = scale;
    stand.add(Again, { exhibit });
    write(box, exhibit.name.replace(/^(battle_effect|skilleffect|magicunit)_/, ''));
  });
}

/** When most of it is seen, and how much room it takes; nothing for what is never seen. */
function strongestOf(make: Prefab): { moment: number; size: ReturnType<typeof spreadOf> } | undefined {
  // The effect is on the root only during this call. It is destroyed before the function returns.
  const node = director.root.attach(make());
  const size = spreadOf(node);
  // An effect without any clip leaves `most` at 0 and so yields undefined.
  const player = node.getAllBelow(ClipPlayer).find(({ clips }) => Object.keys(clips).length > 0);
  let moment = 0;
  let most = 0;
  if (player) {
    const length = player.lengthOf(player.first || Object.keys(player.clips)[0]!);
    for (let at = SMALLEST; at < length; at += SMALLEST) {
      player.play(undefined, { from: at });
      const strength = strengthOf(node, 1, 1);
      // A later moment must be more than 2% stronger. After 100, a strength of 101 is passed over
      // and 103 is taken, so of nearly equal moments the earliest stays.
      if (strength <= most * 1.02) continue;
      most = strength;
      moment = at;
    }
  }
  node.destroy();
  return most > 0 ? { moment, size } : undefined;
}

/**
 * Adds up opacity times size over the node and all active nodes below it, with scale and opacity
 * handed down. A picture of 100 by 100 with scale 2 and opacity 51 counts 0.2 * 2 * 100 = 40.
 */
function strengthOf(node: Node, scale: number, opacity: number): number {
  if (!node.active) return 0;
  // The mean of both scales: 2 and 0.5 give 1. Mirrored nodes have a negative scale, hence the
  // absolute value.
  const own = scale * Math.sqrt(Math.abs(node.scaleX * node.scaleY));
  const seen = (opacity * node.opacity) / 255;
  // The root makes strength grow with length and not with area, so 200 by 200 counts twice as much
  // as 100 by 100.
  let strength = node.visual ? seen * own * Math.sqrt(node.width * node.height) : 0;
  for (const child of node.children) strength += strengthOf(child, own, seen);
  return strength;
}
