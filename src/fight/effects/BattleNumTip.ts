// A number over a head: damage or healing.
import type { Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import type { EffectRequest } from '../types';
import { BattleEffect } from './BattleEffect';

export class BattleNumTip extends BattleEffect {
  numLabel!: Need<Label>;

  protected override onInit({ value = 0 }: EffectRequest): void {
    this.numLabel.text = String(Math.round(value));
  }
}
