// Effect with a text from its table row, such as "攻击提升".
import type { Label } from '../../engine/visuals/Label';
import { BattleEffect } from './BattleEffect';

export class BattleEffectLabel extends BattleEffect {
  label: Label | undefined;

  protected override onInit(): void {
    if (!this.label) return;
    const text = this.config?.params ?? '';
    this.label.node.active = text !== '';
    this.label.text = text;
  }
}
