// Buff icon with the number of stacks, if there is more than one.
import type { Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import { BuffIcon } from './BuffIcon';

export class BuffIconCount extends BuffIcon {
  countLabel!: Need<Label>;

  override updateValue(count: number): void {
    this.countLabel.text = count === 1 ? '' : String(count);
  }
}
