// Button that stays on or off. In a group, only one is on.
import { Component } from '../component';
import { attempt } from '../log';
import { Button } from './Button';

export class ToggleGroup {
  readonly toggles = new Set<Toggle>();

  get checked(): Toggle | undefined {
    return [...this.toggles].find((toggle) => toggle.checked);
  }
}

export class Toggle extends Component {
  /** Called after a tap or `check`, but not when `checked` is set. */
  change: ((checked: boolean) => void) | undefined;
  look: ((checked: boolean) => void) | undefined;
  private on = false;
  private joined: ToggleGroup | undefined;

  get group(): ToggleGroup | undefined {
    return this.joined;
  }

  set group(group: ToggleGroup | undefined) {
    this.joined?.toggles.delete(this);
    group?.toggles.add(this);
    this.joined = group;
  }

  get checked(): boolean {
    return this.on;
  }

  /** Doesn't call `change`. */
  set checked(on: boolean) {
    if (on && this.group) for (const other of this.group.toggles) if (other !== this) other.switchTo(false);
    this.switchTo(on);
  }

  override onLoad(): void {
    const button = this.node.get(Button) ?? this.node.add(Button);
    button.press = () => this.tap();
    this.look?.(this.on);
  }

  override onDestroy(): void {
    this.group = undefined;
  }

  /** Like a tap: calls `change`. */
  check(on = true): void {
    if (on === this.on) return;
    this.checked = on;
    if (this.change) attempt(() => this.change!(on));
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
