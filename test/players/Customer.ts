// Simulated player in the shop, who takes or buys what the screen offers.
import { ShopGemItem } from '../../src/activities/shop/ShopGemItem';
import { ShopVideoItem } from '../../src/activities/shop/ShopVideoItem';
import { director } from '../../src/engine/director';
import type { Node } from '../../src/engine/node';
import { screen } from '../../src/engine/screen';
import type { Play } from '../driver/Play';

const VAULT = '远古宝箱';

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

  /** The five offers, from the upper left. */
  get offers(): ShopVideoItem[] {
    return director.root.getAllBelow(ShopVideoItem);
  }

  get goods(): ShopGemItem[] {
    return director.root.getAllBelow(ShopGemItem);
  }

  /** Takes an offer, and watches as many videos as it requires. */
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

  /** Opens a chest, looks at the result and closes it. */
  async openChest(words: string): Promise<void> {
    await this.play.tap(words);
    await this.play.until(() => !this.play.sees(VAULT), 5);
    await this.play.seconds(3);
    await this.play.tap({ x: screen.width / 2, y: screen.height / 2 });
    await this.play.until(() => this.play.sees(VAULT), 2);
  }

  private async take(button: Node): Promise<void> {
    await this.play.tap(button);
    await this.play.until(() => this.play.sees('获得奖励'), 3);
    await this.play.seconds(0.5);
    await this.play.tap('确定');
    await this.play.until(() => !this.play.sees('获得奖励'), 3);
  }
}
