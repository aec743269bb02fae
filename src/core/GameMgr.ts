// First manager to load. Sends touches over the event bus, and removes all listeners of the bus when the game ends.
import { Component } from '../engine/component';
import { director } from '../engine/director';
import { GlobalEvent } from './GlobalEvent';
import './ScreenTouchHelper';

export class GameMgr extends Component {
  override onLoad(): void {
    director.persist(this.node);
  }

  override onDestroy(): void {
    GlobalEvent.clear();
  }
}
