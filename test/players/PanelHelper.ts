// Helper for simulated players to use panels: waits until nothing covers them, then presses buttons and closes them.
import { GuideMaskPanel } from '../../src/activities/guide/GuideMaskPanel';
import { director } from '../../src/engine/director';
import type { Node } from '../../src/engine/node';
import { TextButton } from '../../src/ui/kit';
import { UiPanel } from '../../src/ui/UiPanel';
import type { Play } from '../driver/Play';

/** Banner that closes by itself. */
const BANNER = 'GrowAimOverTip';
/** Seconds until a panel is open or closed. */
const MOMENT = 0.7;
/** Number of failed taps on the same node that counts as a problem. */
const REFUSALS = 5;

export class PanelHelper {
  /** Nodes that stayed covered. */
  readonly problems: string[] = [];
  private readonly refused = new Map<string, number>();

  constructor(readonly play: Play) {}

  /** Top panel, without the guide's overlay and panels that are closing. */
  get openPanel(): Node | undefined {
    const open = director.root.children.filter(
      (node) =>
        node.running && node.name !== BANNER && node.get(UiPanel)?.isFrameHidden === false && !node.get(GuideMaskPanel),
    );
    const top = Math.max(...open.map(({ zIndex }) => zIndex));
    return open.findLast(({ zIndex }) => zIndex === top);
  }

  /** Throws if the mask over the screen doesn't go away. */
  async untilFree(): Promise<void> {
    await this.play.until(() => !director.root.find('TopMask')?.running, 20, 'the mask has gone');
  }

  async press(button: string | Node): Promise<void> {
    await this.untilFree();
    await this.play.tap(button);
  }

  /** Taps a node that may still be moving or covered. Repeated failures go to `problems`. */
  async tryTo(node: Node): Promise<void> {
    await this.play.tap(node).catch(({ message }: Error) => {
      const times = (this.refused.get(message) ?? 0) + 1;
      this.refused.set(message, times);
      if (times === REFUSALS) this.problems.push(message);
    });
    await this.play.seconds(MOMENT);
  }

  async open(button: string, name: string): Promise<Node> {
    await this.press(button);
    return this.panel(name);
  }

  panel(name: string): Promise<Node> {
    const open = () => {
      const node = this.play.find(name);
      return node?.get(UiPanel)?.isOpening === false ? node : undefined;
    };
    return this.play.until(open, 5, name);
  }
}

export const buttonOf = (panel: Node, words: string): Node | undefined =>
  panel.getAllBelow(TextButton).find(({ text, node, disabled }) => node.running && !disabled && text === words)?.node;

export const hasRedPoint = (node: Node | undefined): boolean =>
  Boolean(node?.running && node.children.some(({ name, running }) => name === 'badge' && running));

export const redPointsBelow = (node: Node): Node[] =>
  node.children.flatMap((child) => (hasRedPoint(child) ? [child] : redPointsBelow(child)));
