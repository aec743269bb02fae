/*
 * Opens the player's bag through `UiMgr` when `onOpenBagPanel` is called.
 */
import { Component } from '../../engine/component';
import { UiMgr } from '../UiMgr';

export class BtnBag extends Component {
  onOpenBagPanel(): void {
    UiMgr.openPanel('PlayerBagPanel');
  }
}
