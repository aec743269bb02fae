// Simulated new player who follows the guide in the village: taps what the finger points at, dismisses the cat's texts,
// and closes panels that open by themselves.
import { GuideMaskPanel } from '../../src/activities/guide/GuideMaskPanel';
import type { GuideMgr } from '../../src/activities/guide/GuideMgr';
import { Utils } from '../../src/core/Utils';
import { director } from '../../src/engine/director';
import { screen } from '../../src/engine/screen';
import { UiPanel } from '../../src/ui/UiPanel';
import { isOnScreen } from '../driver/onScreen';
import type { Play } from '../driver/Play';

const THINK = 0.5;
/** Number of checks without a task before he considers himself free. */
const LOOKS = 10;
/** Buttons that close panels. */
const YES = ['确 定', '确定', '稍后领取'];

export class GuideFollower {
  readonly steps: string[] = [];
  /** Checks since his last task. */
  private quiet = 0;

  constructor(readonly play: Play) {}

  async follow(isDone: () => boolean, longest = 120): Promise<void> {
    const end = director.frames + longest * 60;
    this.quiet = 0;
    while (!isDone()) {
      if (director.frames > end) throw new Error(`The player is stuck: ${this.describe()}`);
      await this.act();
      await this.play.seconds(THINK);
    }
  }

  /** Whether the guide points at something or shows a text. Can be false during a step, while he is left to read. */
  get isTaught(): boolean {
    return this.overlay !== undefined;
  }

  /** Whether the guide has wanted nothing for a while. */
  get isLeftAlone(): boolean {
    return this.quiet > LOOKS;
  }

  private get overlay(): GuideMaskPanel | undefined {
    const overlays = director.root.getAllBelow(GuideMaskPanel);
    return overlays.find((one) => one.mask.running || isPointing(one));
  }

  private get guide(): GuideMgr {
    return Utils.getRootModel('GuideMgr')!;
  }

  async act(): Promise<void> {
    const { currGuideId } = this.guide;
    if (currGuideId && this.steps.at(-1) !== currGuideId) this.steps.push(currGuideId);
    const { overlay } = this;
    const yes = YES.find((words) => this.play.sees(words));
    this.quiet = overlay || yes ? 0 : this.quiet + 1;
    if (overlay && isPointing(overlay)) await this.play.tap(overlay.mask.toScreen());
    else if (overlay) await this.play.tap({ x: screen.width / 2, y: screen.height / 2 });
    // Reward panels cover the guide's target. They may still be opening or closing.
    else if (yes) await this.play.tap(yes).catch(() => {});
  }

  describe(): string {
    const { currGuideId, main_step } = this.guide;
    const panels = director.root.children.filter((node) => node.get(UiPanel)).map(({ name }) => name);
    return `${currGuideId ? 'runs' : 'waits for'} ${main_step}; ${panels.join(' ')}\nAfter ${this.steps.join(' ')}\n${this.play.texts().join(' | ')}`;
  }
}

/** False while the target is outside the screen, as when an open panel shows another building. */
const isPointing = ({ mask, fingerNode }: GuideMaskPanel): boolean => fingerNode.running && isOnScreen(mask.toScreen());
