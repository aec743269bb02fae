// Lies over the whole game from the moment a reward video is asked for until it has ended, so that no button acts meanwhile.
// On some phones the game runs on behind a video: only a finger that reaches this node proves that none is shown. Once the
// player has waited for long, such a finger lets him go on.
import { BundleName } from '../../core/GameEnum';
import { getAsset } from '../../engine/bundles';
import { Component, type Need } from '../../engine/component';
import { director } from '../../engine/director';
import type { Label } from '../../engine/visuals/Label';
import { TOP_ZINDEX } from '../layers';

/** Seconds until the player reads what he waits for, and until he may go on without it. */
const SAYS_AFTER = 1;
const LONGEST_WAIT = 10;
/** The end of a video is heard so much later at most: whoever has just watched one taps here, too. */
const HEARD_WITHIN = 0.6;

export class VideoWait extends Component {
  sign!: Need<Label>;
  private canGoOn = false;
  private goOn = () => {};

  /** Returns what ends the waiting, unless the player has given up before. */
  static begin(giveUp: () => void): () => void {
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
    this.scheduleOnce(() => this.say('视频加载中…'), SAYS_AFTER);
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
    this.scheduleOnce(this.goOn, HEARD_WITHIN);
  }
}
