// Figure, clip, tween, timers, buttons and a scrolling list. Records everything that happens, to compare runs on
// different machines.
import { load, loadBundle, registerBundle } from '../../src/engine/bundles';
import type { Clip } from '../../src/engine/clip';
import { Component } from '../../src/engine/component';
import { director } from '../../src/engine/director';
import { Node } from '../../src/engine/node';
import { screenBox } from '../../src/engine/screen';
import { tween } from '../../src/engine/tween';
import { Figure } from '../../src/engine/visuals/Figure';
import { Label } from '../../src/engine/visuals/Label';
import { RectMask } from '../../src/engine/visuals/RectMask';
import { Fill } from '../../src/engine/visuals/Shape';
import { Button } from '../../src/engine/widgets/Button';
import { ClipPlayer } from '../../src/engine/widgets/ClipPlayer';
import { Layout } from '../../src/engine/widgets/Layout';
import { ScrollView } from '../../src/engine/widgets/ScrollView';
import type { Script } from './Script';

/**
 * Shared by all writers below; begin() replaces it, so a second run does not continue the first
 * one's log.
 */
let lines: string[] = [];
/**
 * The frame number in front makes a difference in timing visible, not just one in order.
 */
const write = (text: string) => lines.push(`${director.frames} ${text}`);

/**
 * Rises by 60 until 0.2 seconds, where its event fires, and is down again at 0.4.
 */
const hop: Clip = {
  length: 0.4,
  events: [[0.2, 'say|top of the hop']],
  tracks: {
    '': {
      y: [
        [0, 0],
        [0.2, 60],
        [0.4, 0],
      ],
    },
  },
};

class Narrator extends Component {
  private ticks = 0;

  override start(): void {
    write('start');
    this.schedule(this.tick, 0.3, 3);
    this.scheduleOnce(this.nextFrame);
    // Changes only x while the hop changes only y, so both can move the same node at once.
    // Rounding to three decimals keeps tiny differences in arithmetic out of the log.
    tween(this.node)
      .by(0.5, { x: 40 })
      .call(() => write(`moved to ${this.node.x.toFixed(3)}`))
      .start();
    load(this, 'character', 'figures/test_hero_1', 'figure', (error, data) => {
      write(error ? 'no figure' : 'figure');
      const figure = this.node.add(Figure, { data });
      // Both listeners are attached before the figure plays, so that neither an event nor the end
      // is missed.
      figure.events.on('EVENT', this.say, this);
      figure.events.on('END', this.ended, this);
      figure.play('attack_1');
    });
  }

  /**
   * Takes the text of the figure's events; the event of the hop clip carries the same name.
   */
  say(text: string): void {
    write(text);
  }

  private ended(name: string): void {
    write(`end of ${name}`);
  }

  private nextFrame(): void {
    write('next frame');
  }

  private tick(): void {
    write(`tick ${++this.ticks}`);
  }
}

function list(parent: Node): void {
  const view = parent.attach(new Node('list', { y: -300, width: 400, height: 320 }));
  view.add(RectMask);
  const content = view.attach(new Node('content', { width: 400 }));
  content.add(Layout, { kind: 'column', gapY: 8 });
  // Twelve rows of 80 with 11 gaps of 8 take 1048, far more than the 320 of the view, so there is
  // something to scroll.
  for (let i = 0; i < 12; i++) {
    const cell = content.attach(new Node(`cell ${i}`, { width: 400, height: 80 }));
    cell.add(Fill, { radius: 16 });
    // Logs the number in the row's label, which counts from 0: the row labelled 6 is the seventh.
    cell.add(Button, { press: () => write(`pressed ${i}`) });
    const label = cell.attach(new Node('label'));
    label.add(Label, { text: `第${i}行` });
    label.color = 0x6b4a3a;
  }
  const scroll = view.add(ScrollView, { content });
  // The resting place shows whether the list glides equally far on every machine.
  scroll.events.on('SCROLL_ENDED', () => write(`rests at ${scroll.offset.y.toFixed(2)}`), scroll);
}

export default {
  begin() {
    lines = [];
    registerBundle('character', () => import('../../src/content/character'));
    // Builds the scene only once the bundle is there, because the Narrator loads its figure from
    // it.
    loadBundle('character', () => {
      const canvas = director.root.attach(screenBox());
      const actor = canvas.attach(new Node('actor', { y: 200 }));
      actor.add(Narrator);
      actor
        .add(ClipPlayer, { clips: { hop }, playOnLoad: true })
        .events.on('END', (name) => write(`clip ${name}`), actor);
      list(canvas);
    });
  },

  async play(play) {
    // The list is built last, so once it is found the actor exists too.
    await play.until(() => play.find('list'));
    await play.seconds(2);
    await play.tap('第1行');
    // Row 6 starts 6 × 88 = 528 below the top of the first row, outside the view of 320. Only
    // after this pull upwards, and the seconds in which the list comes to rest, can it be tapped.
    await play.drag('第2行', { x: 0, y: 200 });
    await play.seconds(3);
    await play.tap('第6行');
    return lines;
  },
} satisfies Script<string[]>;
