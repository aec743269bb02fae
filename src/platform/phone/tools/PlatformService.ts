// A service that the start scene makes once a run. A second one of the same kind leaves at once.
import { Component } from '../../../engine/component';
import { director } from '../../../engine/director';

export abstract class PlatformService extends Component {
  /** The place where the one service of this kind is kept. */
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
