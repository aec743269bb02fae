// Simulated banner of the chat app, at the bottom of the screen.
import { director } from '../../engine/director';
import { Node } from '../../engine/node';
import { screen } from '../../engine/screen';
import { Label } from '../../engine/visuals/Label';
import { Fill } from '../../engine/visuals/Shape';
import { TOP_ZINDEX } from '../../ui/layers';
import type { BannerAd, BannerStyle } from '../wechat/runtime';

const HEIGHT = 96;

export class PretendBanner implements BannerAd {
  private strip: Node | undefined;

  /**
   * The object is kept, not copied: `show` reads it anew, so a change to `left` or `top` moves the
   * banner at the next `show`.
   */
  constructor(readonly style: BannerStyle) {}

  /**
   * Answers in a microtask, so the caller can finish its own setup first.
   */
  onResize(heard: (size: { width: number; height: number }) => void): void {
    queueMicrotask(() => heard({ width: this.style.width!, height: HEIGHT }));
  }

  /** Not needed: it always loads. */
  onError(): void {}

  onLoad(heard: () => void): void {
    queueMicrotask(heard);
  }

  show(): void {
    // Repeated calls must not leave an older strip behind.
    this.hide();
    const { left, top, width = 0 } = this.style;
    // Turns the top left corner, measured downwards, into a centre measured upwards. On a screen
    // 1280 high, a `top` of 1184 gives 1280 - 1184 - 48 = 48.
    const place = { x: left + width / 2, y: screen.height - top - HEIGHT / 2 };
    const strip = new Node('PretendBanner', { ...place, width, height: HEIGHT });
    strip.color = 0xcfe8b4;
    strip.add(Fill);
    const words = strip.attach(new Node('words'));
    words.color = 0x6b4a3a;
    words.add(Label, { text: '广告', size: 32 });
    // One below the simulated ads, which therefore cover the banner.
    strip.zIndex = TOP_ZINDEX;
    director.root.attach(strip);
    director.persist(strip);
    this.strip = strip;
  }

  hide(): void {
    this.strip?.destroy();
    this.strip = undefined;
  }

  destroy(): void {
    this.hide();
  }
}
