/*
 * Shows a buff's cooldown by passing the reported share on unchanged as the progress of a bar.
 */
import type { Need } from '../../engine/component';
import type { ProgressBar } from '../../engine/widgets/ProgressBar';
import { BuffIcon } from './BuffIcon';

export class BuffIconCd extends BuffIcon {
  cdProgress!: Need<ProgressBar>;

  override updateValue(share: number): void {
    this.cdProgress.progress = share;
  }
}
