/*
 * Writes a buff's time in whole seconds, rounded up, so 2.1 reads 3s and 0.4 still reads 1s.
 */
import type { Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import { BuffIcon } from './BuffIcon';

export class BuffIconDuration extends BuffIcon {
  durationLabel!: Need<Label>;
  override iconSize = 56;

  override updateValue(seconds: number): void {
    this.durationLabel.text = `${Math.ceil(seconds)}s`;
  }
}
