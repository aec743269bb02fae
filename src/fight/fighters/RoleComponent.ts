// Component of a role, such as movement, AI or health bar. These components never call each other; they communicate
// through the role's messages.
import { BaseModule } from '../../core/BaseModule';
import type { EventArgs } from '../../engine/signals';
import type { RoleMessages } from './messages';
import type { Role } from './Role';

type MessageName = keyof RoleMessages & string;

export abstract class RoleComponent<R extends Role = Role> extends BaseModule {
  role!: R;

  /** Called for each new life of a role, because nodes are reused. */
  initRole(role: R): void {
    this.role = role;
    this.onInitRole();
    this.offAllMessage();
    this.registMessage();
    if (this._update) this.onMessage('ON_UPDATE', this._update);
    this.onMessage('ON_REMOVE', this.offAllMessage);
  }

  /** Look up managers and reset all state here. */
  protected onInitRole(): void {}

  protected registMessage(): void {}

  /** Called every frame while the battle runs, also during hit stop: check `role.isPause`. */
  protected _update?(dt: number): void;

  onMessage<K extends MessageName>(name: K, fn: (this: this, ...args: EventArgs<RoleMessages, K>) => void): void {
    this.role.onMessage(name, fn, this);
  }

  onceMessage<K extends MessageName>(name: K, fn: (this: this, ...args: EventArgs<RoleMessages, K>) => void): void {
    this.role.onceMessage(name, fn, this);
  }

  offMessage<K extends MessageName>(name: K, fn: (this: this, ...args: EventArgs<RoleMessages, K>) => void): void {
    this.role.messages.off(name, fn, this);
  }

  offAllMessage(): void {
    this.role?.messages.offOwner(this);
  }

  emitMessage<K extends MessageName>(name: K, ...args: EventArgs<RoleMessages, K>): void {
    this.role.emitMessage(name, ...args);
  }

  override onDestroy(): void {
    super.onDestroy();
    this.offAllMessage();
  }
}
