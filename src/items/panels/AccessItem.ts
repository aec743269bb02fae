// One source of an item.
import { Component, type Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import type { TextButton } from '../../ui/kit';

export class AccessItem extends Component {
  desc!: Need<Label>;
  BtnGoto!: Need<TextButton>;

  /** Without `go`, the source has no button. */
  init(text: string, go?: () => void): void {
    this.desc.text = text;
    this.BtnGoto.node.active = go !== undefined;
    this.BtnGoto.press = go;
  }
}
