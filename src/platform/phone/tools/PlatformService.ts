// Base class of singleton services created by the start scene. A second instance destroys itself.
import { Component } from '../../../engine/component';
import { director } from '../../../engine/director';

export abstract class PlatformService extends Component {
  /** Class whose `Instance` holds the singleton. */
  protected abstract readonly home: { Instance: PlatformService | undefined };

  override onLoad(): void {
    const { home } = this;
    if (home.Instance?.valid) {
      this.node.destroy();
      return;
    }
    home.Instance = this;
    director.persist(this.node);
  }
}
