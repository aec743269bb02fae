// A button that stays on or off. In a group just one is on.
import { Component } from '../component';
import { attempt } from '../log';
import { Button } from './Button';

export class ToggleGroup {
  readonly toggles: Toggle[] = [];

  get checked(): Toggle | undefined {
    return this.toggles.find((toggle) => toggle.checked);
  }
}

export class Toggle extends Component {
  group: ToggleGroup | undefined;
  value = '';
  /** Called when the player, or `check`, changes it; not by setting `checked`. */
  change: ((checked: boolean, value: string) => void) | undefined;
  look: ((checked: boolean) => void) | undefined;
  private on = false;

  get checked(): boolean {
    return this.on;
  }

  /** Switches without telling anybody. */
  set checked(on: boolean) {
    if (on && this.group) for (const other of this.group.toggles) if (other !== this) other.switchTo(false);
    this.switchTo(on);
  }

  override onLoad(): void {
    this.group?.toggles.push(this);
    const button = this.node.get(Button) ?? this.node.add(Button);
    button.press = () => this.tap();
    this.look?.(this.on);
  }

  override onDestroy(): void {
    const toggles = this.group?.toggles;
    toggles?.splice(toggles.indexOf(this), 1);
  }

  /** As if tapped: the change is reported. */
  check(on = true): void {
    if (on === this.on) return;
    this.checked = on;
    if (this.change) attempt(() => this.change!(on, this.value));
  }

  private tap(): void {
    if (this.group && this.on) return;
    this.check(!this.on);
  }

  private switchTo(on: boolean): void {
    if (on === this.on) return;
    this.on = on;
    this.look?.(on);
  }
}
