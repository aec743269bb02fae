// Item in the crafting panel: in the list with its quantity, or floating in a bowl without it.
import type { IconType } from '../../../core/GameEnum';
import { Utils } from '../../../core/Utils';
import type { Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import type { Label } from '../../../engine/visuals/Label';
import type { ClipPlayer } from '../../../engine/widgets/ClipPlayer';
import { IconBase, type IconOptions, type IconRecord } from '../../../ui/icons/IconBase';

const SHORT_FROM = 1000;

interface BenchOptions {
  /** Set for icons in a bowl. */
  hideQuantity?: boolean;
}

export class SynthieseItemIcon extends IconBase {
  quantityNode!: Need<Node>;
  quantityLabel!: Need<Label>;
  mask!: Need<Node>;
  /** Shown if the item fits the chosen ones. */
  light!: Need<Node>;
  animation!: Need<ClipPlayer>;
  initAnim = 'SynthieseItem@init';
  floatAnim = 'SynthieseItem@float';
  /** Type id. */
  tid = '';

  override init(iconType: IconType, data: IconRecord, options?: IconOptions): void {
    super.init(iconType, { ...data }, options);
    const { id, params } = data;
    this.tid = Utils.getRootModel('ItemMgr')!.getItemTid(id, params);
    this.qualitySprite!.node.active = !this.isInBowl;
    this.glow?.show(
      params && !this.isInBowl ? Utils.getRootModel('EquipmentMgr')!.getEquipmentConfigId(params) : undefined,
    );
    this.hideLight();
    this.updateQuantity();
    this.stop();
  }

  updateQuantity(): void {
    const { level } = this.data!;
    const quantity = this.getQuantity();
    const amount = quantity > 1 ? Utils.getNumStrWithUnit(quantity, 1, SHORT_FROM) : '';
    this.quantityLabel.text = level ? `${level}级` : amount;
    this.quantityNode.active = !this.isInBowl && this.quantityLabel.text !== '';
    this.mask.active = !this.isInBowl && quantity <= 0;
    // The guide finds the icon by this name, while it can be chosen.
    this.node.name = this.isInBowl || quantity <= 0 ? '' : this.id;
  }

  getQuantity(): number {
    return this.data!.quantity;
  }

  setQuantity(quantity: number): void {
    this.data!.quantity = Math.max(0, quantity);
    this.updateQuantity();
  }

  float(): void {
    this.animation.play(this.floatAnim);
  }

  stop(): void {
    this.animation.play(this.initAnim);
  }

  checkShowLight(tids: ReadonlySet<string>): void {
    this.light.active = tids.has(this.tid);
  }

  hideLight(): void {
    this.light.active = false;
  }

  private get isInBowl(): boolean {
    return (this.options as BenchOptions | undefined)?.hideQuantity === true;
  }
}
