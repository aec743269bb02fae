// Simulated reward video. The reward is won at its end.
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import { Advert } from './Advert';
import type { Film } from './films/Film';
import { RealSeconds } from './RealSeconds';

const SECONDS = 5;

export class VideoAdvert extends Advert {
  film!: Need<Film>;
  story!: Need<Label>;
  counter!: Need<Label>;
  claim!: Need<Node>;
  readonly clock = new RealSeconds();

  /**
   * Sets up the first frame, so that the prefab's own texts and button state don't show before the
   * first update.
   */
  override onLoad(): void {
    this.show(0);
  }

  override update(): void {
    this.show(this.clock.count());
  }

  /**
   * Reads the time without counting, so asking doesn't advance the clock.
   */
  get isOver(): boolean {
    return this.clock.passed >= SECONDS;
  }

  close(): void {
    this.end(this.isOver ? 'finish' : 'cancel');
  }

  private show(seconds: number): void {
    const at = Math.min(1, seconds / SECONDS);
    this.film.show(at, seconds);
    // Takes the last subtitle that has begun, so a story must be in ascending order and start at
    // 0. In `CatFilm`, 3 s is 0.6 and picks the one from 0.54.
    this.story.text = this.film.story.filter(({ from }) => at >= from).at(-1)!.words;
    this.counter.text = this.isOver ? '奖励到手啦！' : `再看 ${Math.ceil(SECONDS - seconds)} 秒就有奖励`;
    this.claim.active = this.isOver;
  }
}
