// Covers the game from the request for a reward video until its end, so that no button reacts meanwhile. Some phones
// keep the game running behind a video; only a touch on this overlay proves that no video is visible. After a long
// wait, such a touch lets the player continue.
import { BundleName } from '../../core/GameEnum';
import { getAsset } from '../../engine/bundles';
import { Component, type Need } from '../../engine/component';
import { director } from '../../engine/director';
import type { Label } from '../../engine/visuals/Label';
import { CommonTip } from '../dialogs/CommonTip';
import { TOP_ZINDEX } from '../layers';

/** Seconds until the player sees a message, and until a tap can end the wait. */
const MESSAGE_DELAY = 1;
const LONGEST_WAIT = 10;
/** The end of a video may be reported this late, in seconds. Taps right after a video land here too. */
const MAX_REPORT_DELAY = 0.6;

export class VideoWait extends Component {
  sign!: Need<Label>;
  private canGoOn = false;
  private goOn = () => {};

  /** Returns a function that ends the wait. `giveUp` runs if the player ends it first. */
  static begin(giveUp: () => void): () => void {
    // The game pauses during a video, so a message would go on after it.
    for (const { node } of director.root.getAllBelow(CommonTip)) node.destroy();
    const wait = getAsset(BundleName.UI, 'prefabs/VideoWait', 'prefab')?.().get(VideoWait);
    if (!wait) return () => {};
    const { node } = wait;
    node.zIndex = TOP_ZINDEX;
    director.root.attach(node);
    director.persist(node);
    const end = () => node.destroy();
    wait.goOn = () => {
      end();
      giveUp();
    };
    return end;
  }

  override onLoad(): void {
    this.node.on('TOUCH_START', this.onTouch, this);
    this.sign.node.parent!.active = false;
    this.scheduleOnce(() => this.say('视频加载中…'), MESSAGE_DELAY);
    this.scheduleOnce(() => {
      this.canGoOn = true;
      this.say('点一下继续');
    }, LONGEST_WAIT);
  }

  say(words: string): void {
    this.sign.text = words;
    this.sign.node.parent!.active = true;
  }

  private onTouch(): void {
    if (!this.canGoOn) return;
    this.canGoOn = false;
    this.sign.node.parent!.active = false;
    this.scheduleOnce(this.goOn, MAX_REPORT_DELAY);
  }
}
