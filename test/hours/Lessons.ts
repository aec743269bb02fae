// Watches the guide: where it stands, and whether the cat explains what was learnt before, also before the game was closed.
import { Utils } from '../../src/core/Utils';
import { director } from '../../src/engine/director';
import { tables } from '../../src/tables';

/** What is begun again after a break. */
const lessonOf = (step: string): string => tables.GuideConfig[step]?.startStep ?? step;

export class Lessons {
  readonly repeated: string[] = [];
  private step = '';
  private running: string | undefined;
  private readonly seen = new Set<string>();
  private readonly learnt = new Set<string>();

  /** To be called in each frame. True at a moment of the guide that he has not come to before. */
  look(): boolean {
    const guide = Utils.getRootModel('GuideMgr');
    if (!guide || !['main', 'battle'].includes(director.scene)) return false;
    const { main_step, currGuideId } = guide;
    if (main_step === this.step && currGuideId === this.running) return false;
    if (lessonOf(main_step) !== lessonOf(this.step)) this.learnt.add(lessonOf(this.step));
    if (currGuideId && currGuideId !== this.running) this.hear(currGuideId);
    this.step = main_step;
    this.running = currGuideId;
    const moment = `${main_step} ${currGuideId}`;
    const isNew = !this.seen.has(moment);
    this.seen.add(moment);
    return isNew;
  }

  private hear(step: string): void {
    if (tables.GuideConfig[step]?.isCatTip && this.learnt.has(lessonOf(step))) this.repeated.push(step);
  }
}
