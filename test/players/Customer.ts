// A person who goes shopping: she sees what can be taken or paid, and taps that.
import { ShopGemItem } from '../../src/activities/shop/ShopGemItem';
import { ShopVideoItem } from '../../src/activities/shop/ShopVideoItem';
import { director } from '../../src/engine/director';
import type { Node } from '../../src/engine/node';
import type { Play } from '../driver/Play';

export class Customer {
  constructor(private readonly play: Play) {}

  async enter(button: 'BtnShop' | 'BtnChest', title: string): Promise<void> {
    await this.play.tap(button);
    await this.play.until(() => this.play.sees(title), 3);
    await this.play.seconds(0.5);
  }

  async leave(panel: string): Promise<void> {
    await this.play.tap(this.play.find(panel)!.findDeep('BtnClose')!);
    await this.play.until(() => !this.play.find(panel), 3);
  }

  /** Five, from the upper left one on. */
  get offers(): ShopVideoItem[] {
    return director.root.getAllBelow(ShopVideoItem);
  }

  get goods(): ShopGemItem[] {
    return director.root.getAllBelow(ShopGemItem);
  }

  /** Watches for it as often as it takes. */
  async takeOffer({ Btn_reward: claim, Btn_normal: watch }: ShopVideoItem): Promise<void> {
    while (!claim.node.running) {
      await this.play.tap(watch.node);
      await this.play.seconds(1);
    }
    await this.take(claim.node);
  }

  async buy({ buyBtn }: ShopGemItem): Promise<void> {
    await this.take(buyBtn.node);
  }

  private async take(button: Node): Promise<void> {
    await this.play.tap(button);
    await this.play.until(() => this.play.sees('获得奖励'), 3);
    await this.play.seconds(0.5);
    await this.play.tap('确定');
    await this.play.until(() => !this.play.sees('获得奖励'), 3);
  }
}
