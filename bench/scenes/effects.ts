// Prefabs of the battle side by side, each stopped at a moment of its clip, for judging them together:
//   ?folder=effect&at=0.1&page=0     &only=bomb,wave: some of them     &clip=name     &columns=4
import { allAssets } from '../../src/engine/bundles';
import { Component } from '../../src/engine/component';
import { director } from '../../src/engine/director';
import { Node } from '../../src/engine/node';
import { screen } from '../../src/engine/screen';
import { Label } from '../../src/engine/visuals/Label';
import { Particles } from '../../src/engine/visuals/Particles';
import { Fill, Shape } from '../../src/engine/visuals/Shape';
import { ClipPlayer } from '../../src/engine/widgets/ClipPlayer';
import { loadBattle } from '../battleContent';

/**
 * Lets an effect play up to `moment` and holds it there. Without a fitting `clip` the player is
 * left to choose what it plays.
 */
class StopAt extends Component {
  moment = 0.1;
  clip = '';
  private time = 0;

  /**
   * Starts only the first player below the node. A name that this player does not know is not
   * passed on, so one `clip` in the address can serve many prefabs that do not all have it.
   */
  override onLoad(): void {
    const player = this.node.getAllBelow(ClipPlayer)[0];
    if (player && Object.keys(player.clips).length > 0) player.play(this.clip in player.clips ? this.clip : undefined);
  }

  override update(dt: number): void {
    this.time += dt;
    // Holds at the first update that reaches the moment, so the picture can be up to one step
    // late. The lines below run again in each later update, which also catches players and
    // particles that appear afterwards.
    if (this.time < this.moment) return;
    for (const player of this.node.getAllBelow(ClipPlayer)) player.paused = true;
    // Replaces the method on this one object only; other particles go on moving.
    for (const particles of this.node.getAllBelow(Particles)) particles.animate = () => {};
  }
}

export default async function effects(): Promise<Node[]> {
  const search = new URLSearchParams(location.search);
  const folder = search.get('folder') ?? 'effect';
  const columns = Number(search.get('columns') ?? 4);
  const only = search.get('only')?.split(',');
  await loadBattle();

  // Slowly, so that the moment is met also where pictures take long.
  director.speed = 0.15;
  const ground = new Node('ground', { x: 360, y: 780, width: 720, height: 1600 });
  ground.add(Fill);
  ground.color = 0x7fb56a;
  const nodes = [ground];
  // With 4 columns a cell is 180 wide and, at 1.35 times that, 243 high. On a screen 1560 high
  // this gives 6 rows.
  const size = 720 / columns;
  const rows = Math.floor(screen.height / (size * 1.35));
  // Words in `only` may match any piece of the path, and one match is enough.
  const found = allAssets('prefab').filter(
    ({ path, bundle }) =>
      path.startsWith(`prefabs/${folder}/`) &&
      bundle === 'battleScene' &&
      (!only || only.some((word) => path.includes(word))),
  );
  // With 4 columns and 6 rows, page 1 starts at prefab 24. The slice cuts off only what comes
  // before; the check inside ends the page.
  found.slice(Number(search.get('page') ?? 0) * columns * rows).forEach(({ path, asset }, i) => {
    if (i >= columns * rows) return;
    const x = (i % columns) * size + size / 2;
    // y grows upwards, so the rows count down from the top edge. The last term lifts the origin
    // off the bottom of its row, which leaves space for the name: the first row of a screen 1560
    // high has its origin at 1371.
    const y = screen.height - (Math.floor(i / columns) + 1) * size * 1.35 + size * 0.3;
    const cell = new Node('cell', { x, y });
    // A cell shows 240 units across: at a width of 180 everything in it shrinks to 0.75, before
    // `scale` from the address is applied.
    cell.scaleX = cell.scaleY = (size / 240) * Number(search.get('scale') ?? 1);
    // A faint ellipse 140 high, standing on the origin, gives the effect something to be compared
    // with in size.
    const body = new Node('body');
    body.opacity = 70;
    cell.attach(body);
    body.add(Shape).draw({ kind: 'ellipse', x: 0, y: 70, radiusX: 38, radiusY: 70, fill: 0x3a2a35 });
    const effect = asset();
    cell.attach(effect);
    // Only for range tips, whose sprite needs a size from outside: 180 x 180 if its anchor is away
    // from the left edge, else a strip of 400 x 120.
    const tip = folder === 'rangeTip' && effect.find('spriteNode');
    if (tip) tip.setSize(tip.anchorX ? 180 : 400, tip.anchorX ? 180 : 120);
    effect.add(StopAt, { moment: Number(search.get('at') ?? 0.1), clip: search.get('clip') ?? '' });
    // A node beside the cell and not inside it, so that the text keeps its size whatever the scale
    // of the cell.
    const name = new Node('name', { x, y: y - size * 0.2 });
    name.add(Label, { text: path.split('/').pop()!.replace('battle_effect_', ''), size: 18 });
    nodes.push(cell, name);
  });
  return nodes;
}
