// A cat offers one thing, to take or to leave. Who need not watch a video for it can only take it.
import type { OpenParams } from '../../core/ui';
import type { Need } from '../../engine/component';
import { input } from '../../engine/input';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import { showIcon } from '../../ui/itemPicture';
import { OneVideo } from '../../ui/rewards/OneVideo';
import { UiComponent } from '../../ui/UiComponent';
import { afterVideo } from './afterVideo';
import type { OfferCat } from './OfferCat';

export interface OfferParams extends OpenParams {
  /** What she says. */
  content?: string;
  catIcon?: string;
  needWatchVideo?: number;
  /** The reward scene of the video. */
  videoPosition?: string;
}

interface Offered {
  name: string;
  desc: string;
  icon: string;
}

export abstract class OfferPanel extends UiComponent {
  cat!: Need<OfferCat>;
  contentLabel!: Need<Label>;
  nameLabel!: Need<Label>;
  descLabel!: Need<Label>;
  iconSprite!: Need<Sprite>;
  bgSprite!: Need<Sprite>;
  iconBox = 0;
  bgBox = 0;
  /** What belongs to an offer for a video, and what to one for nothing. */
  videoNodes!: Need<readonly Node[]>;
  freeNodes!: Need<readonly Node[]>;
  isChosen = false;
  isForVideo = false;
  private readonly video = new OneVideo();
  private rewardScene: string | undefined;

  /** It was taken. */
  protected abstract onChosen(): void;

  override onInit({ content = '', catIcon, needWatchVideo, videoPosition }: OfferParams): void {
    this.video.forget();
    this.isChosen = false;
    this.isForVideo = !!needWatchVideo;
    this.rewardScene = videoPosition;
    this.cat.show(catIcon);
    this.contentLabel.text = content;
    for (const node of this.videoNodes) node.active = this.isForVideo;
    for (const node of this.freeNodes) node.active = !this.isForVideo;
    input.multiTouch = false;
  }

  /** Nothing when no table knows it. */
  protected showOffered({ name, desc, icon }: Partial<Offered> = {}, background?: string): void {
    this.nameLabel.text = name ?? '';
    this.descLabel.text = desc ?? '';
    showIcon(this.iconSprite, this.iconBox, icon);
    showIcon(this.bgSprite, this.bgBox, background);
  }

  onPressedConfirm(): void {
    afterVideo(this.isForVideo && this.video, this.rewardScene, () => {
      if (this.isChosen) return;
      this.isChosen = true;
      this.onChosen();
      if (this.running) this.closePanel();
    });
  }

  /** Not while he watches for it. */
  get canRefuse(): boolean {
    return !this.video.isAwaited;
  }

  override onClosed(): void {
    input.multiTouch = true;
  }
}
