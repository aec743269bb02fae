// A new player at home who does only what the screen tells him: he taps where the finger points, taps the cat's words away,
// and closes what was shown to him.
import { GuideMaskPanel } from '../../src/activities/guide/GuideMaskPanel';
import type { GuideMgr } from '../../src/activities/guide/GuideMgr';
import { Utils } from '../../src/core/Utils';
import { director } from '../../src/engine/director';
import { screen } from '../../src/engine/screen';
import { UiPanel } from '../../src/ui/UiPanel';
import type { Play } from '../driver/Play';

const THINK = 0.5;
/** How he closes what comes by itself. */
export const YES = ['确 定', '确定', '稍后领取'];

export class Pupil {
  /** The steps that he has seen running, in their order. */
  readonly steps: string[] = [];

  constructor(readonly play: Play) {}

  async follow(isDone: () => boolean, longest = 120): Promise<void> {
    const end = director.frames + longest * 60;
    while (!isDone()) {
      if (director.frames > end) throw new Error(`He is stuck: ${this.describe()}`);
      await this.act();
      await this.play.seconds(THINK);
    }
  }

  private get guide(): GuideMgr {
    return Utils.getRootModel('GuideMgr')!;
  }

  async act(): Promise<void> {
    const { currGuideId } = this.guide;
    if (currGuideId && this.steps.at(-1) !== currGuideId) this.steps.push(currGuideId);
    const overlay = director.root.getAllBelow(GuideMaskPanel).find(({ node }) => node.running);
    if (overlay?.fingerNode.running) await this.play.tap(overlay.mask.toScreen());
    else if (overlay?.mask.running) await this.play.tap({ x: screen.width / 2, y: screen.height / 2 });
    else {
      const yes = YES.find((words) => this.play.sees(words));
      // What was granted lies over what the guide points at. It may be on its way in or out.
      if (yes) await this.play.tap(yes).catch(() => {});
    }
  }

  describe(): string {
    const { currGuideId, main_step } = this.guide;
    const panels = director.root.children.filter((node) => node.get(UiPanel)).map(({ name }) => name);
    return `${currGuideId ? 'runs' : 'waits for'} ${main_step}; ${panels.join(' ')}\nAfter ${this.steps.join(' ')}\n${this.play.texts().join(' | ')}`;
  }
}
