// Base class of panels in which the cat makes a single offer. Only offers that need a video can be declined.
import type { OpenParams } from '../../core/ui';
import type { Need } from '../../engine/component';
import { input } from '../../engine/input';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import { showIcon } from '../../ui/itemPicture';
import { takeOffer } from '../../ui/rewards/takeOffer';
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

/** Reward scene of the video that an offer needs, or undefined if it is free. */
export function videoOf({ needWatchVideo, videoPosition = '' }: OfferParams): string | undefined {
  return needWatchVideo ? videoPosition : undefined;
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
  params!: P;

  protected abstract give(params: P): void;

  override onInit(params: P): void {
    const { content = '', catIcon, needWatchVideo } = params;
    this.params = params;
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

  /** Gives what is offered, after a video if it needs one, and closes the panel. */
  onPressedConfirm(): void {
    takeOffer(this, videoOf(this.params), (params) => this.give(params));
  }

  override onClosed(): void {
    input.multiTouch = true;
  }
}
