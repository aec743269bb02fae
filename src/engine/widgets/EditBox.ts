// Text field. The host provides the keyboard and the real input element.
import { Component, type Need } from '../component';
import { host } from '../host/host';
import { attempt } from '../log';
import type { Label } from '../visuals/Label';
import { Button } from './Button';

export class EditBox extends Component {
  label!: Need<Label>;
  placeholder = '';
  maxLength = 100;
  colors = { text: 0x6b4a3a, placeholder: 0xb59a80 };
  change: ((text: string) => void) | undefined;
  private typed = '';

  get text(): string {
    return this.typed;
  }

  /**
   * Does not call `change`; only a result from `edit()` does. With `maxLength` 5, 'abcdefg' is
   * kept as 'abcde'.
   */
  set text(text: string) {
    this.typed = text.slice(0, this.maxLength);
    // The text may be set before the label is assigned; `onLoad` shows it then.
    if (this.label) this.show();
  }

  override onLoad(): void {
    // An existing button is reused, but its `press` is replaced.
    const button = this.node.get(Button) ?? this.node.add(Button);
    button.press = () => this.edit();
    this.show();
  }

  edit(): void {
    host().editText(
      {
        text: this.typed,
        placeholder: this.placeholder,
        maxLength: this.maxLength,
        color: this.colors.text,
        at: this.node,
      },
      (text) => {
        // The host may answer after this component has gone.
        if (!this.valid) return;
        this.text = text;
        // Passes the text as shortened by the setter, not as the host sent it.
        if (this.change) attempt(() => this.change!(this.typed));
      },
    );
  }

  private show(): void {
    // The placeholder goes only to the label, so `text` stays empty.
    this.label.text = this.typed || this.placeholder;
    this.label.node.color = this.typed ? this.colors.text : this.colors.placeholder;
  }
}
