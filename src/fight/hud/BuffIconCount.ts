// How many of it she has; a single one is not counted.
import type { Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import { BuffIcon } from './BuffIcon';

export class BuffIconCount extends BuffIcon {
  countLabel!: Need<Label>;

  override updateValue(count: number): void {
    this.countLabel.text = count === 1 ? '' : String(count);
  }
}
