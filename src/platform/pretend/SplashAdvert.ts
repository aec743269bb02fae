// Simulated splash ad: the studio's logo for two seconds.
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { backOut } from '../../engine/tween';
import type { Label } from '../../engine/visuals/Label';
import { Advert } from './Advert';
import { RealSeconds } from './RealSeconds';

/** Just below 2 s, because the game queries the ad's state every 0.5 s. */
const SECONDS = 1.9;
const APPEARS_IN = 0.4;
/** Fade in and out, in seconds. */
const FADE = 0.25;

export class SplashAdvert extends Advert {
  sign!: Need<Node>;
  counter!: Need<Label>;
  readonly clock = new RealSeconds();

  override update(): void {
    const seconds = this.clock.count();
    this.node.opacity = 255 * Math.min(1, seconds / FADE, Math.max(0, SECONDS - seconds) / FADE);
    this.sign.scale = backOut(Math.min(1, seconds / APPEARS_IN));
    this.counter.text = `跳过 ${Math.max(1, Math.ceil(SECONDS - seconds))}`;
    if (seconds >= SECONDS) this.end('finish');
  }
}
