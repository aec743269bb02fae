// A behaviour of a role: how it moves, decides, shows its health. Behaviours never call each other; they say what
// happened with the role's messages and listen to those of the others.
import { BaseModule } from '../../core/BaseModule';
import type { EventArgs } from '../../engine/signals';
import type { RoleMessages } from './messages';
import type { Role } from './Role';

type MessageName = keyof RoleMessages & string;

export abstract class RoleComponent<R extends Role = Role> extends BaseModule {
  role!: R;

  /** Once more for every life of a role whose node is used again. */
  initRole(role: R): void {
    this.role = role;
    this.onInitRole();
    this.offAllMessage();
    this.registMessage();
    if (this._update) this.onMessage('ON_UPDATE', this._update);
    this.onMessage('ON_REMOVE', this.offAllMessage);
  }

  /** Look up what is needed and begin anew. */
  protected onInitRole(): void {}

  protected registMessage(): void {}

  /** Each frame in which the battle runs; a role that is frozen says so by `isPause`. */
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
