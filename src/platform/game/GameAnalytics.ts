// Base class of analytics; reports nothing.
import { BaseModule } from '../../core/BaseModule';
import { director } from '../../engine/director';

export class GameAnalytics extends BaseModule {
  override onLoad(): void {
    director.persist(this.node);
  }

  /**
   * Empty, so game code can report events without asking which platform it runs on.
   */
  reportEvent(_name: string, _parameters?: Record<string, unknown>): void {}
}
