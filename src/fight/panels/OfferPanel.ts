// Base class of panels in which the cat makes a single offer. Only offers that need a video can be declined.
import type { OpenParams } from '../../core/ui';
import type { Need } from '../../engine/component';
import { input } from '../../engine/input';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import { showIcon } from '../../ui/itemPicture';
import { watchVideo } from '../../ui/rewards/watchVideo';
import { UiComponent } from '../../ui/UiComponent';
import type { OfferCat } from './OfferCat';

export interface OfferParams extends OpenParams {
  /** What the cat says. */
  content?: string;
  catIcon?: string;
  needWatchVideo?: number;
  /** Reward scene of the video. */
  videoPosition?: string;
}

interface Offered {
  name: string;
  desc: string;
  icon: string;
}

export abstract class OfferPanel<P extends OfferParams = OfferParams> extends UiComponent {
  cat!: Need<OfferCat>;
  contentLabel!: Need<Label>;
  nameLabel!: Need<Label>;
  descLabel!: Need<Label>;
  iconSprite!: Need<Sprite>;
  bgSprite!: Need<Sprite>;
  iconBox = 0;
  bgBox = 0;
  /** Nodes of offers that need a video, and of free ones. */
  videoNodes!: Need<readonly Node[]>;
  freeNodes!: Need<readonly Node[]>;
  private offer: { params: P; isTaken: boolean } | undefined;

  protected abstract give(params: P): void;

  override onInit(params: P): void {
    const { content = '', catIcon, needWatchVideo } = params;
    this.offer = { params, isTaken: false };
    this.cat.show(catIcon);
    this.contentLabel.text = content;
    for (const node of this.videoNodes) node.active = !!needWatchVideo;
    for (const node of this.freeNodes) node.active = !needWatchVideo;
    input.multiTouch = false;
  }

  /** Shows nothing for an item that no table has. */
  protected showOffered({ name, desc, icon }: Partial<Offered> = {}, background?: string): void {
    this.nameLabel.text = name ?? '';
    this.descLabel.text = desc ?? '';
    showIcon(this.iconSprite, this.iconBox, icon);
    showIcon(this.bgSprite, this.bgBox, background);
  }

  onPressedConfirm(): void {
    const offer = this.offer!;
    const { params } = offer;
    const take = () => {
      // The player may have started two videos.
      if (offer.isTaken) return;
      offer.isTaken = true;
      this.give(params);
      if (offer === this.offer) this.closePanel();
    };
    if (params.needWatchVideo) watchVideo(params.videoPosition ?? '', take);
    else take();
  }

  override onClosed(): void {
    input.multiTouch = true;
  }
}
