// The first manager of the first scene: from here to its end the bus and the touches of the whole screen are at hand.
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
